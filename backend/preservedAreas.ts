// A project's preserve mask. It is drawn by the user, made of the objects that a render names, or of the guidance.
import { maskAround } from "./pictures/detectObjects";
import { storeBytes } from "./pictures/incoming";
import { findPicture } from "./pictures/pictureStore";
import { mentions } from "./pictures/wishes";
import { pictureById } from "./projectAccess";
import { changeInput, sideOf, type StoredProject } from "./stores/projects";

export const deleteMask = (stored: StoredProject) =>
  changeInput(stored, { mask_asset: undefined, mask_source: undefined, current_mask_object_ids: [] });

async function shadeObjects(stored: StoredProject, labels: string[], mask_source: "objects" | "auto") {
  const photo = await pictureById(stored.project.input.user_asset.asset_id);
  const { id } = await storeBytes(await maskAround(photo, sideOf(stored), labels));
  changeInput(stored, { mask_asset: { asset_id: id }, mask_source, current_mask_object_ids: labels });
}

/** Black over what a render with these objects keeps, white where it may change the picture. */
export async function openArea(stored: StoredProject, labels: string[] = []): Promise<Buffer | undefined> {
  const { mask_source, current_mask_object_ids = [] } = stored.project.input;
  const isOfObjects = mask_source === "objects" || mask_source === "auto";
  const isUpToDate = isOfObjects && String(labels) === String(current_mask_object_ids);
  if (labels.length && !isUpToDate) await shadeObjects(stored, labels, "objects");
  if (!labels.length && mask_source === "objects") deleteMask(stored);
  const id = stored.project.input.mask_asset?.asset_id;
  return id ? (await findPicture(id))?.data : undefined;
}

/** "Keep the sofa and the lamp" shades those, once they have been detected. A drawn shade stays. */
export async function shadeByGuidance(stored: StoredProject, guidance: string) {
  const wish = /\b(?:keep|preserve|retain)\b([^.;]*?)(?:[.;]|\bbut\b|$)/i.exec(guidance)?.[1] ?? "";
  const labels = (stored.project.labeled_objects ?? [])
    .map(({ originalObject }) => originalObject)
    .filter((label) => mentions(wish, label));
  if (labels.length && stored.project.input.mask_source !== "user")
    await shadeObjects(stored, labels, "auto");
}
