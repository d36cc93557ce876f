// What the service reads out of pictures and writes about them: masks, objects, captions, suggestions.
import { randomUUID } from "node:crypto";
import { Hono } from "hono";
import type { LabeledObject, Style } from "@/core/api/projectTypes";
import { interiorStyles } from "../catalogue/styles";
import { optionalText, readForm, readJson, refuse, signedIn, type BackendEnv } from "../http";
import { storeBytes, storeFile, storeReference } from "../pictures/incoming";
import { fromBase64 } from "../pictures/mask";
import { describeScene } from "../pictures/describe";
import { lineSketch } from "../pictures/sketch";
import { pictureUrl } from "../pictures/pictureUrl";
import { ownProject, pictureById, projectOfBody } from "../projectAccess";
import { changeInput, changeProject, projectAnswer, type StoredProject } from "../stores/projects";
import { addStyleIdeas } from "../styleIdeas";

export const analysisRoutes = new Hono<BackendEnv>();

const labels = (value: unknown): string[] | undefined =>
  Array.isArray(value) ? value.filter((one) => typeof one === "string") : undefined;

analysisRoutes.post("/collection/mask", async (c) => {
  const body = await readJson(c);
  const stored = projectOfBody(c, body);
  const drawn = optionalText(body.base64UserMask);
  const current_mask_object_ids = labels(body.mask_label_ids);
  if (body.deleteMask) {
    changeInput(stored, { mask_asset: undefined, mask_source: undefined, current_mask_object_ids: [] });
  } else {
    const picture = drawn ? await storeBytes(fromBase64(drawn)) : undefined;
    const assetId = picture?.id ?? optionalText(body.mask_image_id);
    changeInput(stored, {
      ...(assetId && { mask_asset: { asset_id: assetId }, mask_source: "user" }),
      ...(current_mask_object_ids && { current_mask_object_ids }),
    });
  }
  return c.json(projectAnswer(stored));
});

const objects: Record<"interior" | "exterior", string[]> = {
  interior: ["Wall", "Floor", "Ceiling", "Window", "Sofa", "Table", "Lamp", "Rug"],
  exterior: ["Façade", "Roof", "Door", "Windows", "Lawn", "Path", "Sky"],
};

analysisRoutes.post("/v2/collection/fetchObjects", async (c) => {
  const stored = projectOfBody(c, await readJson(c));
  const side = stored.project.mode.startsWith("renovateExterior") ? "exterior" : "interior";
  const labeled_objects: LabeledObject[] = objects[side].map((name) => ({
    originalObject: name.toLowerCase(),
    name,
  }));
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
  changeInput(stored, { ...(current_mask_object_ids && { current_mask_object_ids }) });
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
  const reference = optionalText(form.get("userAssetId")) ?? optionalText(form.get("imageUri"));
  const picture =
    file instanceof File ? await storeFile(file) : reference && (await storeReference(reference));
  if (!picture) {
    addStyleIdeas(c, stored, optionalText(form.get("styleIdFromGallery")));
    return c.json(projectAnswer(stored));
  }
  const count = stored.project.customStyles?.length ?? 0;
  const style: Style = {
    id: `custom_${randomUUID()}`,
    name: stored.legacyInput.guidance?.slice(0, 40) || `My Style ${count + 1}`,
    type: "image",
    previewImage: pictureUrl(c, picture.id, 600),
    isCustom: true,
  };
  changeProject(stored, { customStyles: [style, ...(stored.project.customStyles ?? [])] });
  return c.json(projectAnswer(stored));
});

// Words

const styleSuggestions = (seed = "") =>
  interiorStyles
    .filter((_, index) => (index + seed.length) % 3 === 0)
    .slice(0, 5)
    .map(({ name }) => `${name} with natural light, layered textures and one strong accent`);

analysisRoutes.post("/image/caption/styles", async (c) => {
  signedIn(c);
  const body = await readJson(c);
  const seed = optionalText(body.imageCaption) ?? optionalText(body.customGuidance);
  return c.json({ styleSuggestions: styleSuggestions(seed) });
});

analysisRoutes.post("/image/caption", async (c) => {
  signedIn(c);
  const form = await readForm(c);
  const file = form.get("image");
  const drawing = optionalText(form.get("base64UserDrawing"));
  if (!(file instanceof File) && !drawing) return refuse(400, "There is no picture to describe");
  const picture = file instanceof File ? await storeFile(file) : await storeBytes(fromBase64(drawing!));
  return c.json({
    imageCaption: await describeScene(picture, "room"),
    styleSuggestions: form.get("includeSuggestions") === "true" ? styleSuggestions() : undefined,
  });
});

analysisRoutes.post("/image/mlsd", async (c) => {
  signedIn(c);
  const file = (await readForm(c)).get("image");
  if (!(file instanceof File)) return refuse(400, "There is no picture to trace");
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
  const start = (before_image ?? "").length % instructions.length;
  const chosen = [...instructions.slice(start), ...instructions.slice(0, start)].slice(0, 4);
  return c.json({ suggestions: chosen.map((instruction) => ({ instruction })) });
});
