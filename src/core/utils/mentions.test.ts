import {
  countMentions,
  getFirstMaterialMention,
  withoutMentions,
  valueWithMaxOneMention,
  writeMention,
} from "./mentions";

const oak = writeMention({ id: "m1", name: "Light Oak" });
const tile = { id: "m2", name: "Tile" };
const odd = writeMention({ id: "a)b", name: "Tile [white] \\ (new)" });

test.each([
  ["nothing written", "", 0, undefined, "", ""],
  ["an address is no mention", "a@b.org [c](d)", 0, undefined, "a@b.org [c](d)", "a@b.org [c](d)"],
  ["one mention", `Lay ${oak} here`, 1, "m1", `Lay ${writeMention(tile)} here`, "Lay Light Oak here"],
  ["any sign in a name", `${odd}!`, 1, "a)b", `${writeMention(tile)}!`, "Tile [white] \\ (new)!"],
  [
    "only the first stays",
    `${oak}, ${odd}`,
    2,
    "m1",
    `${writeMention(tile)}, Tile [white] \\ (new)`,
    "Light Oak, Tile [white] \\ (new)",
  ],
  [
    "the same one twice",
    `${oak}, ${oak}`,
    2,
    "m1",
    `${writeMention(tile)}, Light Oak`,
    "Light Oak, Light Oak",
  ],
])("%s", (_, prompt, count, firstId, replaced, read) => {
  expect(countMentions(prompt)).toBe(count);
  expect(getFirstMaterialMention(prompt)?.id).toBe(firstId);
  expect(valueWithMaxOneMention(prompt, tile)).toBe(replaced);
  expect(withoutMentions(prompt)).toBe(read);
});
