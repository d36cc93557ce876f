// The app's own faces: its icon in the forms that Android and browsers ask for, and the assistant Olvo.
import { mark, markColors } from "../../src/assets/mark";
import { box, disc, fill, ground, group, line, sparkle, square } from "./svg";

const WHITE = "#FFFFFF";
const NIGHT = "#1E1B5E";

const violet = (radius?: number) => ground("#7B6CFF", "#3F3AE0", radius);

/** The mark in the middle of the square, `size` wide. */
const markAt = (size: number, { house, door, plinth }: typeof markColors) =>
  group(
    `translate(48 48) scale(${size / 32}) translate(-16 -16.5)`,
    fill(mark.house, house),
    fill(mark.door, door),
    fill(mark.plinth, plinth),
  );

const onViolet = { house: WHITE, door: markColors.door, plinth: "#CFCCFF" };
const silhouette = { house: WHITE, door: "none", plinth: WHITE };

export const appIcon = square(violet(), markAt(56, onViolet));
/** Loses nothing when a screen cuts it to a circle. */
export const roundedIcon = square(violet(22), markAt(58, onViolet));
export const favicon = square(violet(22), markAt(68, onViolet));

// A launcher shows only the middle two thirds of these layers, in a shape of its own choice.
export const adaptiveBackground = square(violet());
export const adaptiveForeground = square(markAt(38, onViolet));
export const adaptiveMonochrome = square(markAt(38, silhouette));

/** Android cuts the splash picture to a circle. */
export const splash = square(markAt(64, markColors));
/** Android keeps only the outline of a notification's icon. */
export const notification = square(markAt(84, silhouette));

/** Olvo is the mark's house come alive. */
export const agent = square(
  violet(48),
  fill(
    "M42 19a9.5 9.5 0 0 1 12 0l18 14.8a11 11 0 0 1 4 8.5V62a14 14 0 0 1-14 14H34a14 14 0 0 1-14-14V42.3a11 11 0 0 1 4-8.5Z",
    WHITE,
  ),
  box(26.5, 39, 43, 29, 13.5, NIGHT),
  box(36.5, 46, 6, 9.5, 3, WHITE),
  box(53.5, 46, 6, 9.5, 3, WHITE),
  line("M43.5 59.5q4.5 3.8 9 0", markColors.door, 2.8),
  sparkle(73, 23, 9, markColors.door),
  disc(48, 29.5, 3, markColors.house),
);
