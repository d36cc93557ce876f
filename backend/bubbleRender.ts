// What a list of bubbles asks of a render. The list is the whole wish: nothing is preserved without its bubble.
import sharp from "sharp";
import type { Bubble, BubbleType, Project } from "@/core/api/projectTypes";
import { stylesOfSide } from "./catalogue/styles";
import { maskAround } from "./pictures/detectObjects";
import { storeReference } from "./pictures/incoming";
import { findPicture } from "./pictures/pictureStore";
import { parseColour, type Rgb } from "./pictures/pixels/colour";
import { recognise } from "./pictures/recognise";
import type { RenderRequest } from "./pictures/render";
import { pictureById } from "./projectAccess";

type Side = RenderRequest["side"];

/**
 * Rounding comes first because a Buffer cuts fractions off: 127.6 becomes "80" here, where the
 * bare value would give "7f".
 */
const hexOf = (rgb: Rgb) => `#${Buffer.from(rgb.map(Math.round)).toString("hex")}`;
/**
 * Zero for any gray, and higher the more vivid the colour: #c0694a gives 192 - 74 = 118.
 */
const chromaOf = (rgb: Rgb) => Math.max(...rgb) - Math.min(...rgb);

/**
 * Unreadable colours drop out before the sort, and the earlier one wins a tie. With none left the
 * result is undefined, which lets the caller fall back to the reference's colour.
 */
function strongestOf(colors: string[] = []) {
  const readable = colors.map(parseColour).filter((rgb) => rgb !== undefined);
  const [strongest] = readable.sort((one, other) => chromaOf(other) - chromaOf(one));
  return strongest && hexOf(strongest);
}

/** A reference gives its style where the service knows that, else its colour. */
export async function lookOf(project: Project, side: Side, id?: string): Promise<Partial<RenderRequest>> {
  const reference = project.customStyles?.find((style) => style.id === id);
  if (!reference?.previewImage) return {};
  // Checked before the picture is stored, so an id from this side's catalogue needs neither
  // storing nor recognition.
  if (stylesOfSide(side).some((style) => style.id === id)) return { styleId: id };
  const picture = await storeReference(reference.previewImage);
  const styleId = (await recognise(picture, side))?.styleId;
  if (styleId) return { styleId };
  const { r, g, b } = (await sharp(picture.data).stats()).dominant;
  return { colour: hexOf([r, g, b]) };
}

/**
 * Turns the filled bubbles into a render request, leaving `attempt` to the caller. Where several
 * bubbles of a type are filled, the last style counts but the first colour and the first
 * reference, while all prompts are joined with commas. A style or colour bubble outranks what the
 * reference gives.
 */
export async function bubbleRender(
  project: Project,
  side: Side,
  bubbles: Bubble[],
  labels: string[],
): Promise<Omit<RenderRequest, "attempt">> {
  const filled = (type: BubbleType) =>
    bubbles.filter(({ bubbleType, status }) => bubbleType === type && status === "filled");
  const reference = await lookOf(project, side, filled("reference_image")[0]?.bubbleId);
  // Without a filled mask bubble the project's mask asset is ignored, even if it is still there.
  const drawnId = filled("mask_image").length ? project.input.mask_asset?.asset_id : undefined;
  const drawn = drawnId ? (await findPicture(drawnId))?.data : undefined;
  const descriptors = filled("prompt").map(({ content }) => content);
  return {
    inputId: project.input.user_asset.asset_id,
    side,
    styleId: filled("style").at(-1)?.bubbleId ?? reference.styleId,
    prompt: descriptors.join(", ") || undefined,
    colour: strongestOf(filled("color")[0]?.colors) ?? reference.colour,
    mask: labels.length
      ? await maskAround(await pictureById(project.input.user_asset.asset_id), side, labels)
      : drawn,
  };
}
