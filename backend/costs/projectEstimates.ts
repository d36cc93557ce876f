// Estimates of a project's results, and those that were saved for it.
import { randomUUID } from "node:crypto";
import type { SavedEstimateEntry } from "@/core/api/costTypes";
import type { Project } from "@/core/api/projectTypes";
import { exteriorStyles, interiorStyles } from "../catalogue/styles";
import { findPicture, type StoredPicture } from "../pictures/pictureStore";
import { estimateCost } from "./estimate";

export function estimateResult(project: Project | undefined, after: StoredPicture, toolUsed?: string) {
  const { input, outputs = [], name = "" } = project ?? {};
  const styleId = outputs.find(({ asset }) => asset.asset_id === after.id)?.transformation?.style_id;
  const style = [...interiorStyles, ...exteriorStyles].find(({ id }) => id === styleId);
  const space = input?.room_type || input?.exterior_type || name;
  return estimateCost({ space, styleName: style?.name, toolUsed, after });
}

/** The pictures are known by their ids: an address depends on who asks. */
type KeptEstimate = Omit<SavedEstimateEntry, "beforeImageUrl" | "afterImageUrl"> & { beforeImageId: string };

const kept = new Map<string, KeptEstimate[]>();
const keyOf = (uid: string, projectId: string) => `${uid}/${projectId}`;

export const savedEstimates = (uid: string, projectId: string) => kept.get(keyOf(uid, projectId)) ?? [];
export const deleteEstimates = (uid: string, projectId: string) => kept.delete(keyOf(uid, projectId));

/** Prices each of the project's saved results and keeps the estimates. */
export async function seedEstimates(uid: string, project: Project) {
  const results = project.outputs.filter(({ is_saved }) => is_saved);
  const estimates = results.map(async ({ asset, created_at }): Promise<KeptEstimate> => {
    const estimate = await estimateResult(project, (await findPicture(asset.asset_id))!);
    return {
      ...estimate,
      id: randomUUID(),
      beforeImageId: project.input.user_asset.asset_id,
      afterImageId: asset.asset_id,
      calculatedTotal: Math.round((estimate.totalCost.min + estimate.totalCost.max) / 2),
      dateCreated: new Date(created_at).toLocaleDateString("en-US", { dateStyle: "medium" }),
    };
  });
  kept.set(keyOf(uid, project.project_id), await Promise.all(estimates));
}
