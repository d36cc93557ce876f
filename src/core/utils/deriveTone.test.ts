import { deriveTone } from "./deriveTone";

test.each([
  ["rgba(240, 234, 214, 1)", ["241, 241, 213", "234, 243, 211", "242, 228, 212", "241, 221, 213"]],
  ["rgba(80,80,80,0.5)", ["84, 78, 76", "88, 80, 72", "86, 74, 77", "82, 78, 80"]],
  ["#ff0000", ["0, 0, 0", "0, 0, 0", "0, 0, 0", "0, 0, 0"]],
])("the tone of %s", (base, channels) => {
  expect(deriveTone(base)).toEqual(channels.map((rgb) => `rgba(${rgb}, 1)`));
});
