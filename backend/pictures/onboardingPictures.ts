// The onboarding's pictures, laid out from the example rooms. They hold no words: the onboarding has three languages.
import sharp from "sharp";
import { libraryPath } from "./libraryFiles";
import { offerPicture } from "./pictureStore";

type Box = [x: number, y: number, width: number, height: number];

const BRAND = "#5552FF";

const rect = ([x, y, width, height]: Box, radius: number, look = "") =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" ${look}/>`;

/**
 * With both sides given, sharp fills the size and crops what juts out, so a room is never
 * stretched.
 */
const cut = (look: string, width: number, height: number) =>
  sharp(libraryPath(`${look}.jpg`))
    .resize(width, height)
    .jpeg({ quality: 92 })
    .toBuffer();

/** A room in a box with round corners, or the left `share` of it. */
async function photo(look: string, box: Box, radius: number, share = 1) {
  const [x, y, width, height] = box;
  // Clip ids must differ within one sheet. `phone` draws two rooms in the same box, and only the
  // share tells them apart: 100 and 50.
  const id = `clip-${box.join("-")}-${share * 100}`;
  const data = (await cut(look, width, height)).toString("base64");
  // The inner clip rounds the corners of the full box and the outer one cuts straight at the
  // share. The image keeps its full width, so a half lies exactly over the same half of a whole
  // picture in that box.
  return `<clipPath id="${id}">${rect(box, radius)}</clipPath>
    <clipPath id="${id}-share">${rect([x, y, width * share, height], 0)}</clipPath>
    <g clip-path="url(#${id}-share)"><image x="${x}" y="${y}" width="${width}" height="${height}"
      clip-path="url(#${id})" href="data:image/jpeg;base64,${data}"/></g>`;
}

/** The same as a print with a white edge and a shadow, turned about its middle. */
async function print(look: string, box: Box, turn = 0) {
  const [x, y, width, height] = box;
  // The edge is 10 wide, so its corner radius is the photo's 28 plus 10. The `shadow` filter is
  // defined by `sheet`, so a print works only as one of its parts.
  return `<g transform="rotate(${turn} ${x + width / 2} ${y + height / 2})">
    ${rect([x - 10, y - 10, width + 20, height + 20], 38, 'fill="#fff" filter="url(#shadow)"')}
    ${await photo(look, box, 28)}</g>`;
}

/**
 * Parts may still be loading, but `Promise.all` keeps their order, and later parts are painted
 * over earlier ones.
 */
async function sheet(width: number, height: number, parts: (string | Promise<string>)[]) {
  // The filter's region reaches beyond the print on all sides, or the blurred shadow would be cut
  // off.
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
    <filter id="shadow" x="-30%" y="-30%" width="160%" height="170%">
      <feDropShadow dy="12" stdDeviation="16" flood-color="#101828" flood-opacity="0.2"/></filter>
    ${rect([0, 0, width, height], 0, 'fill="#fff"')}${(await Promise.all(parts)).join("")}</svg>`;
  return sharp(Buffer.from(svg)).removeAlpha().jpeg({ quality: 92 }).toBuffer();
}

/**
 * Keys go into the picture's id, values name the file in `living-room`. The two may differ, as for
 * `traditional`.
 */
const styles = {
  modern: "modern",
  industrial: "industrial",
  "mid-century": "mid-century",
  farmhouse: "farmhouse",
  traditional: "art-deco",
};

// This only registers the sources; a picture is cut when `findPicture` first asks for its id.
for (const [style, look] of Object.entries(styles))
  offerPicture(`onboarding-style-${style}`, () => cut(`living-room/${look}`, 600, 600));

/** A phone that compares a room before and after, above more results. Small screens show only its upper end. */
function phone(scene: string, [before, after, ...more]: string[]) {
  // The divider and its knob are written out for this box: its middle is 38 + 544 / 2 = 310 across
  // and 38 + 480 / 2 = 278 down. Move them together.
  const canvas: Box = [38, 38, 544, 480];
  // `after` fills the canvas first, then `before` covers its left half. Below, `after` comes again
  // as the first, outlined tile. Tile 3 lies at 42 + 276 = 318 and 540 + 216 = 756 and ends at
  // 956, just above the bar at 980, so there is room for four tiles and thus five looks.
  return sheet(620, 1240, [
    rect([10, 10, 600, 1220], 88, 'fill="#F9FAFB" stroke="#111827" stroke-width="18"'),
    photo(`${scene}/${after}`, canvas, 62),
    photo(`${scene}/${before}`, canvas, 62, 0.5),
    `<path d="M310 38v480" stroke="#fff" stroke-width="6"/><circle cx="310" cy="278" r="38" fill="#fff"/>
      <path d="M300 263l-14 15 14 15M320 263l14 15-14 15" fill="none" stroke="${BRAND}" stroke-width="7"
        stroke-linecap="round" stroke-linejoin="round"/>`,
    ...[after, ...more].map((look, index) =>
      photo(`${scene}/${look}`, [42 + (index % 2) * 276, 540 + Math.floor(index / 2) * 216, 260, 200], 28),
    ),
    rect([42, 540, 260, 200], 28, `fill="none" stroke="${BRAND}" stroke-width="8"`),
    rect([42, 980, 536, 96], 48, 'fill="#fff" stroke="#D0D5DD" stroke-width="3"'),
    rect([80, 1019, 300, 18], 9, 'fill="#D0D5DD"'),
    `<circle cx="528" cy="1028" r="34" fill="${BRAND}"/><path d="M528 1043v-30m-13 13 13-13 13 13" fill="none"
      stroke="#fff" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>`,
  ]);
}

/**
 * The order of the looks counts: before, after, then the further tiles. Each must be a file in the
 * scene's folder.
 */
const audiences: Record<string, [scene: string, looks: string]> = {
  homeowner: ["living-room", "original mid-century bohemian coastal art-deco"],
  realtor: ["dining-room", "empty modern bohemian japandi art-deco"],
  architect: ["facade", "original modern mediterranean scandinavian colonial"],
  construction: ["kitchen", "original modern industrial farmhouse art-deco"],
  designer: ["bedroom", "original art-deco mid-century bohemian japandi"],
};

for (const [audience, [scene, looks]] of Object.entries(audiences))
  offerPicture(`onboarding-info-${audience}`, () => phone(scene, looks.split(" ")));

/**
 * The three circles of the graph sit on the points where this path's segments meet: 210 770, 550
 * 620 and 890 370. The filled area closes it down to 850 and back to its start at 60, so a change
 * here needs those numbers changed too.
 */
const curve = "M60 790C120 790 150 782 210 770S440 700 550 620 790 410 890 370 1000 335 1040 330";

// A room that gets better with each edit, along a rising curve.
offerPicture("onboarding-visual-graph", () =>
  sheet(1100, 880, [
    `<linearGradient id="under" x2="0" y2="1"><stop stop-color="${BRAND}" stop-opacity="0.3"/>
      <stop offset="1" stop-color="${BRAND}" stop-opacity="0.02"/></linearGradient>
      <path d="M60 250h980M60 450h980M60 650h980M60 850h980" stroke="#EAECF0" stroke-width="3" stroke-dasharray="10 12"/>
      <path d="${curve}V850H60Z" fill="url(#under)"/>
      <path d="${curve}" fill="none" stroke="${BRAND}" stroke-width="10" stroke-linecap="round"/>`,
    ...["210 770", "550 620", "890 370"].map(
      (point) =>
        `<circle transform="translate(${point})" r="17" fill="#fff" stroke="${BRAND}" stroke-width="9"/>`,
    ),
    print("living-room/original", [90, 535, 240, 180]),
    print("living-room/scandinavian", [355, 280, 290, 218]),
    print("living-room/mid-century", [700, 45, 340, 255]),
  ]),
);

/**
 * Drawn around 0 0, so that a translation alone puts its middle in place.
 */
const star = "M0-52 15-18 52-14 24 10 32 47 0 28-32 47-24 10-52-14-15-18Z";

// The upright print comes last of the three to lie over the tilted ones. The stars stand 145 apart
// around 585, half the width, from 295 to 875.
offerPicture("onboarding-request-rating", () =>
  sheet(1170, 1040, [
    print("kitchen/modern", [90, 170, 400, 500], -9),
    print("garden/mediterranean", [680, 170, 400, 500], 9),
    print("living-room/bohemian", [335, 70, 500, 640]),
    ...[-2, -1, 0, 1, 2].map(
      (place) => `<path transform="translate(${585 + place * 145} 890)" d="${star}" fill="#FDB022"
        stroke="#FDB022" stroke-width="14" stroke-linejoin="round"/>`,
    ),
  ]),
);
