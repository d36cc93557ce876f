// Icons that the packaged glyphs lack, as strokes on a 24 by 24 grid in the weight of the glyphs.
import Svg, { Path } from "react-native-svg";

/**
 * Each value is the data of a single SVG path, with a new `M` for every separate stroke. Nothing
 * is filled, so a closed shape shows just its outline. Dots are strokes of almost no length, such
 * as `h.1` in `keyboard`: the round caps turn them into points as wide as the line. `Icon` looks
 * here before it tries its short names and the packaged glyphs, so a key that equals one of those
 * would take its place.
 */
const paths = {
  compare:
    "M12 3v18M9 6H5.5A1.5 1.5 0 0 0 4 7.5v9A1.5 1.5 0 0 0 5.5 18H9M15 6h3.5A1.5 1.5 0 0 1 20 7.5v9a1.5 1.5 0 0 1-1.5 1.5H15M7 10l-1.5 2L7 14M17 10l1.5 2L17 14",
  lasso:
    "M7 15.5C4.5 14.5 3 12.7 3 10.5 3 6.9 7 4 12 4s9 2.9 9 6.5S17 17 12 17c-.9 0-1.7-.1-2.5-.2M9.5 16.5a2 2 0 1 1-4 0 2 2 0 0 1 4 0ZM7.8 18.5c.3 1-.3 2-1.8 2.5",
  bricks: "M3.5 5h17v14h-17ZM3.5 9.7h17M3.5 14.3h17M12 5v4.7M8 9.7v4.6M16 9.7v4.6M12 14.3V19",
  "prompt-history":
    "M20 12.5V7a2 2 0 0 0-2-2H6a2 2 0 0 0-2 2v8a2 2 0 0 0 2 2h1v3l3.5-3M8 9h8M8 12.5h3.5M21 17.5a3.5 3.5 0 1 1-7 0 3.5 3.5 0 0 1 7 0ZM17.5 15.9v1.7l1.1.7",
  sofa: "M5 11V8a3 3 0 0 1 3-3h8a3 3 0 0 1 3 3v3M3 13a2 2 0 0 1 4 0v1.5h10V13a2 2 0 0 1 4 0v3.5a1.5 1.5 0 0 1-1.5 1.5h-15A1.5 1.5 0 0 1 3 16.5ZM6 18v1.5M18 18v1.5",
  hat: "M3 11.5h18M6 11.5 7.7 5.3a1 1 0 0 1 1.3-.7l3 .9 3-.9a1 1 0 0 1 1.3.7l1.7 6.2M10.3 17a2.7 2.7 0 1 1-5.4 0 2.7 2.7 0 0 1 5.4 0ZM19.1 17a2.7 2.7 0 1 1-5.4 0 2.7 2.7 0 0 1 5.4 0ZM10.3 16.7c1.1-.7 2.3-.7 3.4 0",
  "floor-plan": "M4 4h16v16H4ZM4 11h6M13 11h1.5M14.5 4v7M14.5 15v5",
  "select-area":
    "M4 7V6a2 2 0 0 1 2-2h1M17 4h1a2 2 0 0 1 2 2v1M20 17v1a2 2 0 0 1-2 2h-1M7 20H6a2 2 0 0 1-2-2v-1M10.5 4h3M10.5 20h3M4 10.5v3M20 10.5v3",
  "cooking-pot": "M2.5 12h19M5 12v5.5A2.5 2.5 0 0 0 7.5 20h9a2.5 2.5 0 0 0 2.5-2.5V12M5 9h14M10 9V6.5h4V9",
  shower:
    "M4 21V7.5a4 4 0 0 1 8-.5V8M7.5 12.5a4.5 4.5 0 0 1 9 0ZM9 15.5v1M12 15.5v1M15 15.5v1M8.5 19v1M12 19v1M15.5 19v1",
  trees:
    "M7 21v-7M7 16a3.8 3.8 0 0 1-2.7-6.5 2.9 2.9 0 1 1 5.4 0A3.8 3.8 0 0 1 7 16ZM16.5 21v-3M16.5 3.5l3.5 7h-1.8l3.3 7.5h-10l3.3-7.5H13Z",
  baby: "M20.5 12.5a8.5 8.5 0 1 1-17 0 8.5 8.5 0 0 1 17 0ZM12 4c2 1 2 3.8-.5 3.8M9 12v.3M15 12v.3M9.5 15.8a3.8 3.8 0 0 0 5 0",
  keyboard:
    "M4 6h16a1.5 1.5 0 0 1 1.5 1.5v9A1.5 1.5 0 0 1 20 18H4a1.5 1.5 0 0 1-1.5-1.5v-9A1.5 1.5 0 0 1 4 6ZM6.5 9.5h.1M10.2 9.5h.1M13.8 9.5h.1M17.5 9.5h.1M8.3 12h.1M12 12h.1M15.7 12h.1M8 15h8",
  pushpin: "M8.5 3.5h7M9.8 3.5v6L6.5 14.5h11l-3.3-5v-6M12 14.5V21",
  "paint-roller":
    "M5 3.5h11.5a1 1 0 0 1 1 1v3a1 1 0 0 1-1 1H5a1 1 0 0 1-1-1v-3a1 1 0 0 1 1-1ZM17.5 6H20v6h-9v3M9.5 15h3v5.5h-3Z",
  "blur-linear":
    "M4 4.5h16M4 19.5h16M5 8.5v7M9.5 8.5v2.5M9.5 13v2.5M14 9v.5M14 11.8v.5M14 14.5v.5M18.5 10.3v.1M18.5 13.6v.1",
  "high-quality":
    "M4.5 5h15A1.5 1.5 0 0 1 21 6.5v11a1.5 1.5 0 0 1-1.5 1.5h-15A1.5 1.5 0 0 1 3 17.5v-11A1.5 1.5 0 0 1 4.5 5ZM6.5 9v6M10.5 9v6M6.5 12h4M14.5 9h2a1 1 0 0 1 1 1v4a1 1 0 0 1-1 1h-2a1 1 0 0 1-1-1v-4a1 1 0 0 1 1-1ZM16 14l1.5 2.3",
  "image-search":
    "M10 5H5.5A1.5 1.5 0 0 0 4 6.5v12A1.5 1.5 0 0 0 5.5 20h12a1.5 1.5 0 0 0 1.5-1.5V15M4.5 18 9 13l3 3.5 2-2 4.5 4.5M19.5 7a3.2 3.2 0 1 1-6.4 0 3.2 3.2 0 0 1 6.4 0ZM18.7 9.4l2.5 2.5",
  eraser:
    "M8.5 19 4 14.5a1.5 1.5 0 0 1 0-2L12.5 4a1.5 1.5 0 0 1 2 0L20 9.5a1.5 1.5 0 0 1 0 2L12.5 19ZM8.5 8l7.5 7.5M8.5 19H20",
};

/**
 * Comes from the keys above, so a new path is at once a valid name for `Icon`, too.
 */
export type DrawnIconName = keyof typeof paths;

/**
 * Narrows the type as well: after a false answer `Icon` treats the name as a short name or a
 * glyph's own.
 */
export const isDrawn = (name: string): name is DrawnIconName => name in paths;

/**
 * `size` is both width and height, as the grid is square; `color` paints the strokes.
 */
type Look = { size: number; color: string };

/**
 * Just looks up the path; the drawing is left to `LineDrawing`, so both kinds of icon share one
 * line style.
 */
export const DrawnIcon = ({ name, ...look }: Look & { name: DrawnIconName }) => (
  <LineDrawing path={paths[name]} {...look} />
);

/** Any path on that grid, for icons that one feature keeps to itself. */
export function LineDrawing({ path, size, color }: Look & { path: string }) {
  // The view box scales the line along with the shape: 1.5 wide at size 24, 3 at size 48. The
  // drawing is hidden from screen readers, so a button that holds nothing else needs a label of
  // its own.
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none" aria-hidden>
      <Path d={path} stroke={color} strokeWidth={1.5} strokeLinecap="round" strokeLinejoin="round" />
    </Svg>
  );
}
