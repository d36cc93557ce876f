// The tools that change or read one picture outside any project. Paint under a finger is in `paintApi.ts`.
import { compVisionService, service } from "./clients";
import { HttpError } from "./createClient";
import { appendFile } from "./filePart";
import type { Style } from "./projectTypes";
import { keepGood, oneOf, optional, type Shape } from "./shape";
import { addressOf, appendFields, appendPicture, type ToolPicture } from "./toolPicture";

/**
 * Used in shapes for values without which the result is useless, so an empty text is refused like
 * a missing one.
 */
const filled = (value: unknown) => typeof value === "string" && value !== "";

const post = async <Answer>(path: string, body: unknown, expect: Shape, signal?: AbortSignal) =>
  (await service.post<Answer>(path, body, { expect, signal })).data;

/** A refusal is about the picture, unless it is for want of a sign-in or for a limit. */
export function isPictureRefused(error: unknown) {
  // Stays 0 for an error of another kind or one without a response, which falls outside the range
  // below. So 422 counts as a refusal, while 429, 500 and a lost connection do not.
  const status = (error instanceof HttpError && error.response?.status) || 0;
  return status >= 400 && status < 500 && ![401, 403, 429].includes(status);
}

// Styles

export type StyleChoices = {
  toolId?: string;
  styleId?: string;
  customStyle?: string;
  subOptionId?: string;
  aiGuidance?: string;
  colorTone?: object;
  /**
   * The object must be given even without a mask; both of its fields may then be absent.
   */
  customMask: { base64?: string; maskId?: string };
};

export type StyleResult = {
  originalImageId: string;
  newImageId: string;
  customMaskId?: string;
  customStyle?: Style;
};

/**
 * Absent ids and the custom style are sent as empty fields, while missing guidance or colour tone
 * is handed on as undefined. The colour tone travels as JSON, since a form field can't hold an
 * object.
 */
export async function restylePicture(picture: ToolPicture, request: StyleChoices, signal: AbortSignal) {
  const { toolId = "", styleId = "", customStyle = "", subOptionId = "", colorTone } = request;
  const form = appendFields(new FormData(), {
    styleId,
    customStyle,
    toolId,
    subOptionId,
    aiGuidance: request.aiGuidance || undefined,
    colorTone: colorTone && JSON.stringify(colorTone),
  });
  // The names tell `appendPicture` which field takes a stored reference and which takes the
  // picture's data.
  await appendPicture(form, picture, { reference: "imageId", base64: "imageBase64" });
  const { base64 = "", maskId = "" } = request.customMask;
  // Either value brings both fields along, the other one empty. Without a mask neither is sent.
  if (base64 || maskId) appendFields(form, { customMaskBase64: base64, customMaskId: maskId });
  return post<StyleResult>("tools/general", form, { newImageId: filled, originalImageId: filled }, signal);
}

export async function saveColorTone(colors: string[]) {
  // The service may answer with a number as well as a text. The id is returned unconverted, so
  // don't rely on the declared string for string methods.
  const expect = { colorToneId: oneOf(filled, "number") };
  return (await post<{ colorToneId: string }>("project/colorTones", { colors }, expect)).colorToneId;
}

// Object removal

/** `image` is a stored picture's id, a web address or a data URI. */
export type RemovedObject = { id?: string; image: string };

/** `mask` is a picture, white where something is to go. */
export async function removeObject(picture: ToolPicture, mask: string, signal: AbortSignal) {
  // The mask is attached under its own field; the picture goes in one of three ways, depending on
  // what `ToolPicture` holds.
  const form = new FormData();
  await appendFile(form, "mask", mask, "object_mask.jpeg");
  await appendPicture(form, picture, {
    reference: "image_url",
    base64: "image_base64",
    file: "object_mask.jpg",
  });
  // The field `image_url` is still sent, though empty, when the picture has no reference.
  if (!picture.reference) form.append("image_url", "");
  return post<RemovedObject>("project/remove-object/v2", form, { image: filled }, signal);
}

// Upscaling

export type Resolution = { width: number; height: number };
export type Upscaled = { afterImage: string; beforeRes?: Resolution; afterRes?: Resolution };

/**
 * The sizes may be missing altogether, but one that is present needs both numbers.
 */
const resolution = optional({ width: "number", height: "number" });
/**
 * One field serves for both forms of the picture, so the two names are deliberately equal.
 */
const upscaleFields = { reference: "image_id", base64: "image_id" };

/**
 * Shared by both upscalers. It renames `upscaled_image` to `afterImage`, so callers don't depend
 * on the service's name; an empty picture counts as a failed answer.
 */
async function postUpscale(path: string, form: FormData, signal?: AbortSignal): Promise<Upscaled> {
  const expect = { upscaled_image: filled, beforeRes: resolution, afterRes: resolution };
  const answer = await post<Upscaled & { upscaled_image: string }>(path, form, expect, signal);
  return { afterImage: answer.upscaled_image, beforeRes: answer.beforeRes, afterRes: answer.afterRes };
}

export async function enhancePicture(picture: ToolPicture, signal?: AbortSignal) {
  const form = appendFields(new FormData(), { v2: "true" });
  await appendPicture(form, picture, upscaleFields);
  return postUpscale("/image/upscale", form, signal);
}

export async function upscaleCreatively(picture: ToolPicture, creativity: number, signal: AbortSignal) {
  const form = new FormData();
  await appendPicture(form, picture, upscaleFields);
  // `appendFields` fills the form it is given and returns that same form, which is why it can
  // stand as the argument.
  return postUpscale("/image/clarityUpscale", appendFields(form, { creativity }), signal);
}

// Walls

/** One point for each wall, in shares of the picture. A wall is known by its place in the list. */
export type WallDetection = { center_locations_ratios: { x: number; y: number }[] };

/** Every colour is [blue, green, red]. */
type WallPaint = { rgbColor: number[]; paint_indexes: number[]; colors: number[][] };

/**
 * The prefix is cut from JPEG data URLs alone: "data:image/jpeg;base64,AAAA" becomes "AAAA", while
 * a web address or another picture type passes unchanged. The labels make pillars and columns
 * count as walls.
 */
const wallsBody = async (picture: ToolPicture, { rgbColor, paint_indexes, colors }: WallPaint) => ({
  image_url: (await addressOf(picture)).replace(/^data:image\/jpeg;base64,/, ""),
  labels: ["wall .", "walls .", "pillar .", "column ."],
  rgbColor,
  providedDetections: [],
  paint_indexes,
  colors,
});

/**
 * Detection uses the same route as painting, with no wall and no colour chosen, and reads the
 * centre points instead of a picture. Their order matters: a wall's place in this list is what
 * `paint_indexes` refers to.
 */
export async function detectWalls(picture: ToolPicture, signal: AbortSignal) {
  const body = await wallsBody(picture, { rgbColor: [255, 255, 255], paint_indexes: [], colors: [] });
  const expect = { center_locations_ratios: [{ x: "number", y: "number" }] } as const;
  return post<WallDetection>("walls/paint", body, expect, signal);
}

/** `image` is the painted picture in base64. */
export const paintWalls = async (picture: ToolPicture, paint: WallPaint, signal: AbortSignal) =>
  post<{ image: string }>("walls/paint", await wallsBody(picture, paint), { image: filled }, signal);

// The colour finder

export type DominantColor = {
  colorId: string | number;
  color: [number, number, number];
  /** In shares of the picture. */
  avgPosition: [number, number];
};

/**
 * `behr` must be present and not empty; the other two may be missing.
 */
export type BrandColors = { behr: string; sherwin_williams?: string; benjamin_moore?: string };

/**
 * Malformed entries are dropped one by one, and an answer without the list gives an empty array.
 * The shape checks that `color` and `avgPosition` hold numbers, not how many, so the tuple lengths
 * rest on the service.
 */
export async function findDominantColors(picture: ToolPicture, signal: AbortSignal) {
  const form = appendFields(new FormData(), { image_url: await addressOf(picture) });
  const color = { colorId: oneOf("text", "number"), color: ["number"], avgPosition: ["number"] } as const;
  // Sets its own limit of 30 seconds for this request.
  const options = { expect: { dominant_colors: optional(keepGood(color)) }, timeout: 30_000, signal };
  const { data } = await compVisionService.post<{ dominant_colors?: DominantColor[] }>(
    "/find_colors",
    form,
    options,
  );
  return data.dominant_colors ?? [];
}

export async function getBrandColors(rgb: number[], signal: AbortSignal) {
  const name = optional("text");
  const expect = { brandColors: { behr: filled, sherwin_williams: name, benjamin_moore: name } };
  // Takes the inner record out of the answer, so callers get the names directly.
  return (await post<{ brandColors: BrandColors }>("copilot/getBrandColors", { rgb }, expect, signal))
    .brandColors;
}

// The transform tool

export type TransformResult = { uri: string };

type TransformRequest = {
  /** A web address, or any picture that has to be sent along. */
  picture?: string;
  input: string;
  mask?: string;
  /** A picture of the placed prop, and which prop it is. */
  scene?: { snapshot: string; propId?: string };
};

/**
 * The signal reaches the request alone; attaching the files beforehand is not interrupted by it.
 */
export async function transformPicture(
  { picture, input, mask, scene }: TransformRequest,
  signal: AbortSignal,
) {
  // The mask, the scene and the picture are each optional, but files are awaited one after another
  // so that the form is complete before it is sent.
  const form = appendFields(new FormData(), { input });
  if (mask) await appendFile(form, "transform_mask", mask, "transform_mask.jpg");
  if (scene) await appendFile(form, "scene_snapshot", scene.snapshot, "image.jpg");
  appendFields(form, { prop_id: scene?.propId });
  // "http" also matches "https". Such an address goes as text in `image_url`, any other reference
  // is attached as a file in `image`, and without a picture neither field is sent.
  if (picture?.startsWith("http")) form.append("image_url", picture);
  else if (picture) await appendFile(form, "image", picture, "image.jpg");
  const expect = { results: optional([{ uri: filled }]) };
  // An answer without results becomes an empty list and not an error, so callers have to handle
  // getting no picture.
  return (await post<{ results?: TransformResult[] }>("tools/transform", form, expect, signal)).results ?? [];
}
