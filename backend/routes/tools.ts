// The tools that change one picture outside any project: styles, wall paint, removal, upscaling and transforms.
import { randomUUID } from "node:crypto";
import { Hono } from "hono";
import type {
  BrandColors,
  RemovedObject,
  StyleResult,
  TransformResult,
  WallDetection,
} from "@/core/api/panelToolsApi";
import { nearestPaint } from "../catalogue/paintColors";
import { findProp, objText } from "../catalogue/props";
import {
  optionalText,
  readForm,
  readJson,
  refuse,
  requireText,
  signedIn,
  type Ask,
  type BackendEnv,
} from "../http";
import { storeReference } from "../pictures/incoming";
import { storePicture, type StoredPicture } from "../pictures/pictureStore";
import { pictureUrl } from "../pictures/pictureUrl";
import { areaOfMask } from "../pictures/pixels/area";
import { parseColour, rgbOfHex, type Rgb } from "../pictures/pixels/colour";
import { clamp } from "../pictures/pixels/raster";
import { closePhoto, openPhoto } from "../pictures/regions/photo";
import { blendProp } from "../pictures/tools/blendProp";
import { editArea } from "../pictures/tools/editArea";
import { removeMarked } from "../pictures/tools/removeObject";
import { isRestylingTool, restyle } from "../pictures/tools/restyle";
import { roomToGrow, upscale, UPSCALED_EDGE } from "../pictures/tools/upscale";
import { markersOf, paintWalls, wallsOf } from "../pictures/tools/walls";
import { colourNamedIn } from "../pictures/wishes";
import { byAccount } from "../stores/accountDeletion";
import { isNumbers, jsonField, optionalPicture, requirePicture } from "./toolInput";

/**
 * Changes single pictures on request, without a project to keep the results in. The form routes
 * share one path: check the sign-in, read the form, take pictures through `toolInput`, run a tool
 * from the pictures folder, then store the result or return its address. Wall painting and brand
 * colours take JSON instead, and painted walls come back as base64 text. A tool that finds nothing
 * to change leads to `notDetected`. The only state held here is the count of transforms per
 * account.
 */
export const toolRoutes = new Hono<BackendEnv>();

/**
 * The account is checked before the body is read, so a request without one is turned away before
 * its upload is taken in.
 */
function signedInForm(c: Ask) {
  signedIn(c);
  return readForm(c);
}

/** Keeps a result and gives the address of all its pixels. */
const published = async (c: Ask, picture: Buffer) =>
  pictureUrl(c, (await storePicture(picture)).id, UPSCALED_EDGE);

/**
 * Does not return, which is why it can stand after `??` where a picture is expected.
 */
const notDetected = () => refuse(422, "The areas to change were not detected");

/**
 * Entries that cannot be read as a colour are dropped, and an absent field gives an empty list.
 * Callers that need a colour must therefore check the length.
 */
function toneOf(form: FormData): Rgb[] {
  const { colors } = (jsonField(form, "colorTone") || {}) as { colors?: unknown };
  return Array.isArray(colors) ? colors.map(parseColour).filter((colour) => colour !== undefined) : [];
}

toolRoutes.post("/tools/general", async (c) => {
  const form = await signedInForm(c);
  const text = (field: string) => optionalText(form.get(field));
  const toolId = requireText(form.get("toolId"), "toolId");
  if (!isRestylingTool(toolId)) return refuse(400, "No such tool");
  const tone = toneOf(form);
  // Checked after parsing, so a tone made up only of unreadable colours is refused as well. It
  // comes before the pictures are taken in, so nothing is stored for a refused request.
  if (["paintExterior", "paintCabinets"].includes(toolId) && !tone.length)
    return refuse(400, "Paint needs a colour tone");
  const picture = await requirePicture(form, "imageId", "image", "imageBase64");
  const mask = await optionalPicture(form, "customMaskBase64", "customMaskId");
  const ownStyle = text("customStyle");
  // The user's own style and the guidance become one prompt, in that order, with a missing one
  // left out. No result means that the area to change was not found.
  const result = await restyle(picture, {
    toolId,
    tone,
    styleId: text("styleId"),
    subOptionId: text("subOptionId"),
    prompt: [ownStyle, text("aiGuidance")].filter(Boolean).join(" "),
    mask: mask?.data,
  });
  const { id } = await storePicture(result ?? notDetected());
  return c.json<StyleResult>({
    newImageId: id,
    originalImageId: picture.id,
    customMaskId: mask?.id,
    customStyle: ownStyle
      ? {
          id: text("styleId") ?? randomUUID(),
          name: ownStyle,
          previewImage: pictureUrl(c, id, 300),
        }
      : undefined,
  });
});

/** Without "paint_indexes" it only finds the walls. Colours come as blue, green, red. */
toolRoutes.post("/walls/paint", async (c) => {
  signedIn(c);
  const { image_url, paint_indexes: indexes = [], colors = [] } = await readJson(c);
  // Colours and indexes belong together by position, so the lists must be equally long and each
  // colour must have three finite numbers. Two empty lists pass, which is the case of only finding
  // the walls.
  if (
    !Array.isArray(indexes) ||
    !Array.isArray(colors) ||
    colors.length !== indexes.length ||
    !colors.every((color) => isNumbers(color, 3))
  ) {
    return refuse(400, "Each wall to paint needs a colour");
  }
  const photo = await openPhoto(await storeReference(requireText(image_url, "image_url")), "interior");
  const walls = wallsOf(photo);
  if (!walls.length) return notDetected();
  // An index counts into the list that `wallsOf` has just returned. Negative, fractional or too
  // large ones are refused before anything is painted.
  const chosen = indexes.map(
    (index) => (Number.isInteger(index) ? walls[index] : undefined) ?? refuse(400, "No such wall"),
  );
  // Reversing gives the red, green, blue order that the painter takes: [200, 120, 40] becomes [40,
  // 120, 200].
  paintWalls(
    photo,
    chosen,
    colors.map((color) => color.toReversed() as Rgb),
  );
  const image = (await closePhoto(photo)).toString("base64");
  return c.json<WallDetection & { image: string }>({
    center_locations_ratios: markersOf(photo, walls),
    image,
  });
});

toolRoutes.post("/project/remove-object/v2", async (c) => {
  const form = await signedInForm(c);
  const mask = await requirePicture(form, "mask");
  const photo = await openPhoto(await requirePicture(form, "image_url", "image", "image_base64"), "interior");
  // The mask is turned into an area against this photo's raster, so the photo has to be opened
  // first. The removal changes the opened photo itself, which is why closing it afterwards gives
  // the result.
  await removeMarked(photo, await areaOfMask(mask.data, photo.raster));
  return c.json<RemovedObject>({ id: randomUUID(), image: await published(c, await closePhoto(photo)) });
});

const sizeOf = ({ width, height }: StoredPicture) => ({ width, height });

/**
 * Shared by both upscaling routes, which differ in the most they allow and in whether a creativity
 * is passed. The factor comes from `roomToGrow`, and one below 1.05 is refused as not worth a new
 * picture. The answer has the size before and after.
 */
async function answerUpscaled(c: Ask, form: FormData, most: number, creativity?: number) {
  const picture = await requirePicture(form, "image", "image_id");
  const factor = roomToGrow(picture, most);
  if (factor < 1.05) return refuse(422, "The picture is as large as it can become");
  const result = await storePicture(await upscale(picture, factor, creativity));
  const upscaled_image = pictureUrl(c, result.id, UPSCALED_EDGE);
  return c.json({ upscaled_image, beforeRes: sizeOf(picture), afterRes: sizeOf(result) });
}

toolRoutes.post("/image/upscale", async (c) => answerUpscaled(c, await signedInForm(c), 4));

toolRoutes.post("/image/clarityUpscale", async (c) => {
  const form = await signedInForm(c);
  // A missing or unreadable creativity counts as 0, and 25 is brought down to 10. The picture may
  // grow by 2 at most here, against 4 in the plain route.
  return answerUpscaled(c, form, 2, clamp(Number(form.get("creativity")) || 0, -10, 10));
});

toolRoutes.post("/copilot/getBrandColors", async (c) => {
  signedIn(c);
  const { rgb } = await readJson(c);
  if (!isNumbers(rgb, 3)) return refuse(400, '"rgb" must be three numbers');
  // The nearest paint is looked up for each maker separately, so every maker gets an answer for
  // the same colour.
  const match = (maker: string) => {
    const { name, vendorColorId } = nearestPaint(rgb as Rgb, maker);
    return `${name} (${vendorColorId})`;
  };
  return c.json<{ brandColors: BrandColors }>({
    brandColors: {
      behr: match("Behr"),
      sherwin_williams: match("Sherwin-Williams"),
      benjamin_moore: match("Benjamin Moore"),
    },
  });
});

/**
 * How many results come when no number is given, and the upper limit.
 */
const TRANSFORMS = { usual: 3, most: 4 };
/** By account: counts up, so that asking again gives other pictures. */
const transformsMade = byAccount<number>();

/** Makes one result of a transform. A placed prop holds over a marked area. */
async function transformerOf(form: FormData): Promise<(variant: number) => Promise<Buffer | undefined>> {
  const picture = await requirePicture(form, "image_url", "image");
  const prompt = optionalText(form.get("input")) ?? "";
  const snapshot = await optionalPicture(form, "scene_snapshot");
  // Without a snapshot of a placed prop this is an edit of a marked area, and then the mask is
  // required. Pictures are read once here, and the returned function can be called for each
  // variant.
  if (!snapshot) {
    const mask = (await requirePicture(form, "transform_mask")).data;
    return (variant) => editArea(picture, { mask, prompt, variant, staysInMask: true });
  }
  const prop = findProp(form.get("prop_id")) ?? refuse(400, "No such prop");
  // The colour named in the prompt comes first, or else the prop's own. Variants go round the
  // three finishes, so variant 4 takes the second one.
  const finishes = [colourNamedIn(prompt) ?? prop.colour, "#e4ddd0", "#55605a"];
  return (variant) => blendProp(picture, snapshot.data, rgbOfHex(finishes[variant % finishes.length]!));
}

toolRoutes.post("/tools/transform", async (c) => {
  const { uid } = signedIn(c);
  const form = await readForm(c);
  // Comes before the count is raised, so a form that is refused here uses up no variants.
  const transform = await transformerOf(form);
  // Missing, unreadable or zero becomes 3; 9 becomes 4 and -2 becomes 1.
  const count = clamp(Math.round(Number(form.get("num_outputs"))) || TRANSFORMS.usual, 1, TRANSFORMS.most);
  const first = transformsMade.get(uid) ?? 0;
  // The numbers are taken before rendering starts, with no await since the count was read, so
  // overlapping requests get different variants. An account at 3 that asks for 2 gets variants 3
  // and 4, and its next request starts at 5.
  transformsMade.set(uid, first + count);
  const results = Array.from({ length: count }, async (_, turn) => ({
    uri: await published(c, (await transform(first + turn)) ?? notDetected()),
  }));
  // The results are made at the same time and keep their order. If one of them finds no area to
  // change, the whole request is refused.
  return c.json<{ results: TransformResult[] }>({ results: await Promise.all(results) });
});

// A model loader sends no token.
toolRoutes.get("/props/:file", (c) =>
  c.text(objText((findProp(c.req.param("file").replace(/\.obj$/, "")) ?? refuse(404, "No such prop")).faces)),
);
