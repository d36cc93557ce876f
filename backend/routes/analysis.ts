// What the service reads out of pictures and writes about them: masks, objects, captions, suggestions.
import { randomUUID } from "node:crypto";
import { Hono } from "hono";
import type { Style } from "@/core/api/projectTypes";
import { lookOf } from "../bubbleRender";
import { stylesOfSide } from "../catalogue/styles";
import { styleTraits } from "../catalogue/styleTraits";
import { optionalText, readForm, readJson, refuse, signedIn, type Ask, type BackendEnv } from "../http";
import { storeBytes, storeFile, storeReference } from "../pictures/incoming";
import { fromBase64 } from "../pictures/mask";
import { describeScene } from "../pictures/describe";
import { detectObjects } from "../pictures/detectObjects";
import { lineSketch } from "../pictures/sketch";
import { pictureUrl } from "../pictures/pictureUrl";
import { deleteMask, shadeByGuidance } from "../preservedAreas";
import { chosenPicture, ownProject, pictureById, projectOfBody } from "../projectAccess";
import { byAccount } from "../stores/accountDeletion";
import { changeInput, changeProject, projectAnswer, sideOf, type StoredProject } from "../stores/projects";
import { addStyleIdeas } from "../styleIdeas";

export const analysisRoutes = new Hono<BackendEnv>();

/**
 * Keeps "not sent" apart from "none chosen": anything but an array gives undefined, while [] stays
 * []. Entries that are not strings are dropped, so [1, "bed"] becomes ["bed"].
 */
const labels = (value: unknown): string[] | undefined =>
  Array.isArray(value) ? value.filter((one) => typeof one === "string") : undefined;

analysisRoutes.post("/collection/mask", async (c) => {
  const body = await readJson(c);
  const stored = projectOfBody(c, body);
  const drawn = optionalText(body.base64UserMask);
  const current_mask_object_ids = labels(body.mask_label_ids);
  if (body.deleteMask) {
    deleteMask(stored);
  } else {
    const picture = drawn ? await storeBytes(fromBase64(drawn)) : undefined;
    // A fresh drawing wins over the id of a stored mask when both are sent.
    const assetId = picture?.id ?? optionalText(body.mask_image_id);
    // Spreading undefined adds nothing, so absent fields leave the input as it was. A mask without
    // labels empties the object list, labels without a mask change only the list, and neither
    // changes nothing. The source "user" also keeps later guidance from replacing the drawing.
    changeInput(stored, {
      ...(assetId && { mask_asset: { asset_id: assetId }, mask_source: "user" }),
      // A drawn shade takes the place of the objects.
      ...((assetId || current_mask_object_ids) && { current_mask_object_ids: current_mask_object_ids ?? [] }),
    });
  }
  return c.json(projectAnswer(stored));
});

analysisRoutes.post("/v2/collection/fetchObjects", async (c) => {
  const stored = projectOfBody(c, await readJson(c));
  const photo = await pictureById(stored.project.input.user_asset.asset_id);
  const labeled_objects = await detectObjects(photo, sideOf(stored));
  // Guidance such as "keep the bed" is matched against this stored list, so it has no effect on
  // the mask before this call was made.
  changeProject(stored, { labeled_objects });
  changeInput(stored, { segmentation_info: { objects: labeled_objects.length } });
  return c.json(projectAnswer(stored));
});

analysisRoutes.post("/collection/input/guidance", async (c) => {
  const body = await readJson(c);
  const stored = projectOfBody(c, body);
  stored.legacyInput = {
    ...stored.legacyInput,
    guidance: typeof body.guidance === "string" ? body.guidance : "",
  };
  const current_mask_object_ids = labels(body.selectedMaskLabelIds);
  // Done before shadeByGuidance, which overwrites the list if it finds objects to keep. With
  // "lamp" selected and the guidance "keep the bed", a detected bed leaves just "bed", unless the
  // mask was drawn by the user.
  changeInput(stored, { ...(current_mask_object_ids && { current_mask_object_ids }) });
  await shadeByGuidance(stored, stored.legacyInput.guidance ?? "");
  return c.json(projectAnswer(stored));
});

const descriptionOf = async (stored: StoredProject) =>
  describeScene(await pictureById(stored.project.input.user_asset.asset_id), stored.project.name);

analysisRoutes.post("/collection/analyzer/description", async (c) => {
  const stored = projectOfBody(c, await readJson(c));
  changeInput(stored, { image_description: await descriptionOf(stored) });
  return c.json(projectAnswer(stored));
});

analysisRoutes.post("/collection/analyzer/styles", async (c) => {
  const form = await readForm(c);
  const stored = ownProject(c, form.get("collectionId"));
  const file = form.get("image");
  const chosen = optionalText(form.get("userAssetId"));
  const address = optionalText(form.get("imageUri"));
  // The first source present wins: an uploaded file, then a picture from the user's assets, then
  // an address. With none of them, `picture` is falsy and the call suggests style ideas instead.
  const picture =
    file instanceof File
      ? await storeFile(file)
      : await (chosen ? chosenPicture(signedIn(c), chosen) : address && storeReference(address));
  if (!picture) {
    addStyleIdeas(c, stored, optionalText(form.get("styleIdFromGallery")));
    return c.json(projectAnswer(stored));
  }
  const count = stored.project.customStyles?.length ?? 0;
  // Named after the first 40 characters of the guidance. `||` also passes over an empty guidance,
  // so a project with two custom styles then gets "My Style 3".
  const style: Style = {
    id: `custom_${randomUUID()}`,
    name: stored.legacyInput.guidance?.slice(0, 40) || `My Style ${count + 1}`,
    type: "image",
    previewImage: pictureUrl(c, picture.id, 600),
    isCustom: true,
  };
  changeProject(stored, { customStyles: [style, ...(stored.project.customStyles ?? [])] });
  // Kept under the style's id, where renderOutputs looks it up when a render names this style. The
  // style joins the project first, as lookOf receives the project and only the id.
  stored.ideas.set(style.id, await lookOf(stored.project, sideOf(stored), style.id));
  return c.json(projectAnswer(stored));
});

// Words

const SUGGESTIONS_AT_A_TIME = 4;
/**
 * How many suggestions each account has been given. The number only grows and is wrapped when it
 * is used.
 */
const suggestedTo = byAccount<number>();

/** Each time that an account asks, it gets the next few. */
function styleSuggestions(c: Ask, mode: unknown) {
  // A prefix test, so "renovateExteriorWithMask" counts as exterior too. A missing mode becomes
  // the text "undefined" and falls to interior.
  const styles = stylesOfSide(String(mode).startsWith("renovateExterior") ? "exterior" : "interior");
  const { uid } = signedIn(c);
  const first = suggestedTo.get(uid) ?? 0;
  suggestedTo.set(uid, first + SUGGESTIONS_AT_A_TIME);
  return Array.from({ length: SUGGESTIONS_AT_A_TIME }, (_, place) => {
    // Wraps round at the end of the list. With ten styles, the third request starts at 8 and takes
    // 8, 9, 0 and 1.
    const { name } = styles[(first + place) % styles.length]!;
    return `${name} with ${styleTraits[name]}`;
  });
}

analysisRoutes.post("/image/caption/styles", async (c) => {
  const body = await readJson(c);
  // A project's own mode takes precedence over the one in the body, and naming a project also
  // checks that it is the caller's.
  const mode = body.collectionId ? projectOfBody(c, body).project.mode : body.mode;
  return c.json({ styleSuggestions: styleSuggestions(c, mode) });
});

analysisRoutes.post("/image/caption", async (c) => {
  signedIn(c);
  const form = await readForm(c);
  const file = form.get("image");
  const drawing = optionalText(form.get("base64UserDrawing"));
  if (!(file instanceof File) && !drawing) return refuse(400, "There is no picture to describe");
  const picture = file instanceof File ? await storeFile(file) : await storeBytes(fromBase64(drawing!));
  // Form fields are text, hence the comparison with "true". Otherwise the suggestions are never
  // drawn, so the account's place in the list does not move, and JSON leaves the undefined field
  // out.
  return c.json({
    imageCaption: await describeScene(picture, "room"),
    styleSuggestions:
      form.get("includeSuggestions") === "true" ? styleSuggestions(c, form.get("mode")) : undefined,
  });
});

analysisRoutes.post("/image/mlsd", async (c) => {
  signedIn(c);
  const file = (await readForm(c)).get("image");
  if (!(file instanceof File)) return refuse(400, "There is no picture to trace");
  // The upload is stored first because the sketch is made from the stored picture's bytes. The
  // result travels inside the JSON as base64.
  return c.json({ mlsdBase64: (await lineSketch((await storeFile(file)).data)).toString("base64") });
});

const instructions = [
  "Add a large plant in the corner",
  "Paint the walls a soft sage green",
  "Swap the floor for light oak",
  "Bring in warm evening light",
  "Hang a big abstract painting",
  "Add a wool rug under the table",
  "Replace the curtains with white linen",
  "Make the furniture mid-century",
  "Add built-in shelves with books",
];

analysisRoutes.post("/copilot/renovation/suggestions", async (c) => {
  signedIn(c);
  const { before_image } = await readJson<{ before_image: string }>(c);
  // The length of the text picks the starting point, so the same picture gets the same four
  // suggestions each time. A length of 25 gives 25 % 9 = 7, and so entries 7, 8, 0 and 1. A
  // missing picture starts at 0.
  const start = (before_image ?? "").length % instructions.length;
  const chosen = [...instructions.slice(start), ...instructions.slice(0, start)].slice(0, 4);
  return c.json({ suggestions: chosen.map((instruction) => ({ instruction })) });
});
