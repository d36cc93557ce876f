// The pictures and icons of the onboarding's pages, which its built-in remote document names too.
import { config } from "./config";

/**
 * `box` is both the width and the height of the frame that the picture is fitted into, so
 * `picture("style-modern", 300)` asks for `fit:300:300`. The addresses are built while the module
 * loads, and need `config` by then.
 */
const picture = (id: string, box = 5000) =>
  `${config.hosts.imageProxy}/qix/resize:fit:${box}:${box}:0/watermark:0:re/plain/s3://${config.imageBucket}/onboarding-${id}`;

/**
 * The ids name the stored pictures and may differ from the keys, as `style-farmhouse` does. A key
 * can be renamed along with its uses, but a changed id points to another picture.
 */
export const onboardingPictures = {
  styleModern: picture("style-modern", 300),
  styleIndustrial: picture("style-industrial", 300),
  styleMidCentury: picture("style-mid-century", 300),
  styleModernFarmhouse: picture("style-farmhouse", 300),
  styleTraditional: picture("style-traditional", 300),
  visualGraph: picture("visual-graph"),
  requestRating: picture("request-rating"),
};

/** A page shows one of them, by an earlier answer. */
export const olvoInfoPictures = {
  homeowner: picture("info-homeowner"),
  realtor: picture("info-realtor"),
  architect: picture("info-architect"),
  construction: picture("info-construction"),
  designer: picture("info-designer"),
};

/**
 * Gives SVG text, not a component. The path is inserted as it stands, so it must not contain a
 * double quote, and its coordinates belong to a box of 24 by 24.
 */
const icon = (path: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="24" height="24" viewBox="0 0 24 24" fill="none" stroke="black" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round"><path d="${path}"/></svg>`;

export const spaceIcons = {
  kitchen: icon("M4 3h16v18H4zM4 9h16M8 6h.01M12 6h.01M16 6h.01M7 12h10v6H7z"),
  bathroom: icon("M3 12h18v3a4 4 0 0 1-4 4H7a4 4 0 0 1-4-4zM6 12V6a2 2 0 0 1 4 0M7 19v2M17 19v2"),
  livingRoom: icon("M5 11V7a2 2 0 0 1 2-2h10a2 2 0 0 1 2 2v4M3 11h4v3h10v-3h4v7H3zM6 18v2M18 18v2"),
  exterior: icon("M3 21h18M5 21V4h14v17M9 8h1M14 8h1M9 12h1M14 12h1M10 21v-5h4v5"),
  other: icon("M3 11l9-8 9 8M6 9v12h12V9"),
};
