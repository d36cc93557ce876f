// Estimates of a project's results, and those that were saved for it.
import { randomUUID } from "node:crypto";
import type { CostEstimate, SavedEstimateEntry } from "@/core/api/costTypes";
import type { Project } from "@/core/api/projectTypes";
import { exteriorStyles, interiorStyles } from "../catalogue/styles";
import { findPicture, type StoredPicture } from "../pictures/pictureStore";
import { recognise } from "../pictures/recognise";
import { byAccount } from "../stores/accountDeletion";
import { totalOf } from "./charges";
import { estimateCost } from "./estimate";

type Result = { before: StoredPicture; after: StoredPicture; toolUsed?: string };

/**
 * Works without a project too: the style then stays undefined, and the space rests on recognition
 * alone. Both pictures are needed, `before` to recognise the room and `after` to be priced.
 */
export async function estimateResult(project: Project | undefined, { before, after, toolUsed }: Result) {
  const { input, outputs = [], name = "" } = project ?? {};
  // The style is looked up through the output whose asset is the `after` picture. A picture that
  // is not among the outputs, or an output without a transformation, leaves the style name
  // undefined.
  const styleId = outputs.find(({ asset }) => asset.asset_id === after.id)?.transformation?.style_id;
  const style = [...interiorStyles, ...exteriorStyles].find(({ id }) => id === styleId);
  // `||` rather than `??`, so an empty room type falls through as well. Recognition is awaited
  // only when the project names neither a room nor an exterior; the project's name comes last.
  const space =
    input?.room_type || input?.exterior_type || (await recognise(before, "interior"))?.scene.name || name;
  return estimateCost({ space, styleName: style?.name, toolUsed, after });
}

/** The pictures are known by their ids: an address depends on who asks. */
type EstimateFacts = { id: string; projectId: string; beforeImageId: string; afterImageId: string };
export type KeptEstimate = Omit<SavedEstimateEntry, "beforeImageUrl" | "afterImageUrl"> & EstimateFacts;

/** By owner, then by id. */
const kept = byAccount<Map<string, KeptEstimate>>();

/**
 * The owner's map is made on first use, even by a mere lookup. Callers get the live map, so their
 * `set` and `delete` change what is kept.
 */
function estimatesOf(uid: string) {
  if (!kept.has(uid)) kept.set(uid, new Map());
  return kept.get(uid)!;
}

export const findEstimate = (uid: string, id: string) => estimatesOf(uid).get(id);
export const deleteEstimate = (uid: string, id: string) => estimatesOf(uid).delete(id);

/** Newest first. */
export const savedEstimates = (uid: string, projectId: string) =>
  [...estimatesOf(uid).values()].filter((estimate) => estimate.projectId === projectId).reverse();

/**
 * `savedEstimates` builds a new array, so deleting while walking it skips nothing. The owner's
 * estimates for other projects stay.
 */
export const deleteEstimates = (uid: string, projectId: string) =>
  savedEstimates(uid, projectId).forEach(({ id }) => deleteEstimate(uid, id));

/** Takes the place of an earlier one with this id, and keeps its date. */
export function keepEstimate(uid: string, estimate: CostEstimate & EstimateFacts, date = new Date()) {
  // The new value is built before `set` runs, which is why the earlier entry's date can still be
  // read here. `calculatedTotal` follows the spread, so a total that came in with the estimate is
  // replaced by a fresh one.
  estimatesOf(uid).set(estimate.id, {
    ...estimate,
    calculatedTotal: totalOf(estimate),
    dateCreated:
      findEstimate(uid, estimate.id)?.dateCreated ??
      date.toLocaleDateString("en-US", { dateStyle: "medium" }),
  });
}

/** Prices each of the project's saved results and keeps the estimates. */
export async function seedEstimates(uid: string, project: Project) {
  // Every seeded estimate gets a random id and so never replaces an older one. Without this,
  // seeding twice would keep each result twice.
  deleteEstimates(uid, project.project_id);
  const before = (await findPicture(project.input.user_asset.asset_id))!;
  for (const { asset, created_at } of project.outputs.filter(({ is_saved }) => is_saved)) {
    const after = (await findPicture(asset.asset_id))!;
    const estimate = await estimateResult(project, { before, after });
    const facts = {
      id: randomUUID(),
      projectId: project.project_id,
      beforeImageId: before.id,
      afterImageId: after.id,
    };
    // The id is new, so no earlier date is found and the output's own creation date is kept
    // instead of today's.
    keepEstimate(uid, { ...estimate, ...facts }, new Date(created_at));
  }
}
