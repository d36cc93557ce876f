// An estimate as a PDF to hand to a contractor: both pictures, every line as the user left it, the notes, the total.
import sharp from "sharp";
import type { CostEstimate, CostMaterialLine } from "@/core/api/costTypes";
import type { StoredPicture } from "../pictures/pictureStore";
import { chargesOf, totalOf, type Charge } from "./charges";
import { createPageWriter, inks } from "./pageWriter";

const small = { size: 9, ink: inks.faint };
const heading = { size: 13, bold: true };

/** With two decimals or none, as the app shows it. */
const figureOf = (amount: number) =>
  amount.toLocaleString("en-US", { minimumFractionDigits: 2, maximumFractionDigits: 2 }).replace(/\.00$/, "");

/**
 * `rotate()` without an angle turns the picture as its EXIF data says, which the JPEG written here
 * would otherwise lose. The longer side becomes 1000: 4000 × 3000 shrinks to 1000 × 750. JPEG has
 * no transparency, hence the white ground, and JPEG is what the page writer's `pictures` embeds.
 */
const forPrint = ({ data }: StoredPicture) =>
  sharp(data)
    .rotate()
    .resize(1000, 1000, { fit: "inside" })
    .flatten({ background: "white" })
    .jpeg()
    .toBuffer();

/** Paper has no links and no bold to press: a link shows its address, and the marks go. */
const plainNotes = (markdown: string) =>
  markdown
    .replace(/!?\[([^\]]*)\]\(([^)]*)\)/g, "$1 ($2)")
    .replace(/(\*{1,3}|`+)(\S(?:.*?\S)?)\1/g, "$2")
    .replace(/^(\s*)[-*] /gm, "$1• ")
    .replace(/^#+ /gm, "");

/**
 * Parts that don't apply turn into falsy values and drop out before the join. A custom line with
 * quantity 3 and no colours reads "Qty: 3  ·  Added by you".
 */
function describe({ quantity, detectedColor, materialStatus }: CostMaterialLine) {
  const colours = Object.values(detectedColor?.brandColors ?? {}).join(", ");
  return [
    `Qty: ${quantity ?? ""}`,
    colours && `Color: ${colours}`,
    materialStatus === "custom" && "Added by you",
  ]
    .filter(Boolean)
    .join("  ·  ");
}

/** Resolves with the file as base64. */
export async function writeReport(estimate: CostEstimate, before: StoredPicture, after: StoredPicture) {
  const { location, totalCost, detectedChanges, materials, permits } = estimate;
  const money = (amount: number) => `${estimate.currency || "$"} ${figureOf(amount)}`;
  // The star marks a price that the user changed; the footnote near the end of the report explains
  // it.
  const figure = ({ amount, isEdited }: Charge) => `${isEdited ? "* " : ""}${money(amount)}`;
  // A location is either ready text, printed as it is, or an object, of which only city and state
  // are shown. With neither, the line under the title holds just the date.
  const place =
    typeof location === "string" ? location : [location?.city, location?.state].filter(Boolean).join(", ");
  const today = new Date().toLocaleDateString("en-US", { dateStyle: "long" });
  const paper = await createPageWriter("Plinthora renovation estimate");

  paper.write("Plinthora", { size: 11, bold: true, ink: inks.accent });
  paper.write("Renovation Cost Estimate", { size: 22, bold: true });
  paper.write([place, today].filter(Boolean).join("  ·  "), { ink: inks.faint });
  paper.skip(14);
  await paper.pictures([
    ["Before", await forPrint(before)],
    ["After", await forPrint(after)],
  ]);
  paper.skip(10);
  paper.write("Initial Estimated Cost", heading, `${money(totalCost.min)} - ${money(totalCost.max)}`);
  for (const change of detectedChanges ?? []) paper.write(`• ${change}`, { ink: inks.faint });

  paper.skip(14);
  paper.write("Components & Costs", heading);
  paper.rule(inks.text);
  for (const line of materials) {
    const [price, ...extras] = chargesOf(line);
    // Keeps a component's heading, description and extra charges on one page. With two extras, 32
    // + 28 = 60 is reserved, and the single lines take 16.5 + 13.5 + 2 × 13.5 = 57. Notes and
    // wrapped lines are not counted: `write` turns the page for them itself. Larger text sizes
    // need a larger reserve.
    paper.reserve(32 + 14 * extras.length);
    paper.write(price.label, { size: 11, bold: true }, figure(price));
    paper.write(describe(line), small);
    for (const extra of extras) paper.write(extra.label, { size: 9, indent: 12 }, figure(extra));
    if (line.notes) paper.write(`Notes: ${plainNotes(line.notes)}`, { ...small, indent: 12 });
    paper.rule();
  }

  // Holds the closing block together, so that the total doesn't part from its footnotes. With
  // permits and the star note it takes 30.5 + 22.5 + 6 + 27 = 86.
  paper.reserve(100);
  if (permits) {
    paper.write("Permits & Fees", { size: 11, bold: true }, money(permits));
    paper.rule();
  }
  paper.write("Total Estimated Costs", { size: 15, bold: true }, money(totalOf(estimate)));
  paper.skip(6);
  // Looks through the extras as well as the main prices, since `figure` can star either.
  if (materials.flatMap(chargesOf).some(({ isEdited }) => isEdited)) paper.write("* Your own price.", small);
  paper.write("Made from pictures and local averages. Ask for quotes before you start.", small);
  return paper.finish();
}
