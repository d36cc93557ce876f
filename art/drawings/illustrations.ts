import { AMBER, INDIGO, PINK, WHITE } from "../animations/palette";
import { mark } from "../../src/assets/mark";
import { box, disc, type Drawing, fill, group, line, sparkle, square } from "./svg";

const GOLD = "#E9C97E";
const PALE_GOLD = "#F8E7B9";

/** The left branch of a wreath: pairs of leaves along an arc, smaller towards its tip. */
function branch() {
  const [centreX, centreY, radius] = [98, 50, 42];
  const at = (degrees: number) => {
    const angle = (degrees * Math.PI) / 180;
    return `${centreX + radius * Math.cos(angle)} ${centreY + radius * Math.sin(angle)}`;
  };
  const leaf = (degrees: number, tilt: number, size: number, paint: string) =>
    group(
      `translate(${at(degrees)}) rotate(${degrees + 90 + tilt}) scale(${size})`,
      fill("M0 0C4-4.5 11-4 16 0 11 4 4 4.5 0 0Z", paint),
    );
  const pairs = Array.from({ length: 7 }, (_, index) => {
    const [degrees, size] = [120 + index * 15, 1.05 - index * 0.05];
    return leaf(degrees, -32, size, GOLD) + leaf(degrees + 3, 44, size * 0.9, PALE_GOLD);
  });
  return [
    line(`M${at(106)}A${radius} ${radius} 0 0 1 ${at(220)}`, GOLD, 1.3),
    ...pairs,
    leaf(219, 6, 0.8, GOLD),
  ];
}

/** A wreath around the app's mark, for a dark ground. */
export const laurel: Drawing = {
  width: 240,
  height: 100,
  body: [
    ...branch(),
    group("translate(240 0) scale(-1 1)", ...branch()),
    group(
      "translate(97.6 29) scale(1.4)",
      fill(mark.house, WHITE),
      fill(mark.door, AMBER),
      fill(mark.plinth, WHITE),
    ),
    sparkle(145, 29, 6, PALE_GOLD),
    sparkle(95, 27, 3.5, GOLD),
  ].join(""),
};

/** A picture of a room on its way to two people. */
export const share = square(
  disc(48, 48, 44, "#EEEEFF"),
  line("M52 44 75 27M52 52l23 17", "#B9B6FF", 1.5),
  group(
    "rotate(-6 34 48)",
    box(13, 27, 43, 43, 6, WHITE),
    box(16, 30, 37, 30, 4, "#DEDCFF"),
    box(39, 34, 9, 9, 1.5, WHITE),
    box(23, 45, 22, 9, 3, INDIGO),
    box(20, 50, 28, 7, 2.5, "#8A88FF"),
    box(16, 63.5, 20, 2.5, 1.25, "#D0D5DD"),
  ),
  ...[
    { y: 27, paint: PINK },
    { y: 69, paint: AMBER },
  ].map(({ y, paint }) =>
    group(
      `translate(75 ${y})`,
      disc(0, 0, 11, paint),
      disc(0, -2.5, 3.5, WHITE),
      fill("M-6 6.5a6.2 5 0 0 1 12 0 9 9 0 0 1-12 0Z", WHITE),
    ),
  ),
  sparkle(44, 16, 5, AMBER),
);
