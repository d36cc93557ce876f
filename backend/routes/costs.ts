// The cost service: what a renovation would cost, and the estimates saved for each project.
import { Hono } from "hono";
import type { CostEstimateRequest, SavedEstimateEntry } from "@/core/api/costTypes";
import { deleteEstimates, estimateResult, savedEstimates } from "../costs/projectEstimates";
import { readJson, refuse, requireText, signedIn, type BackendEnv } from "../http";
import { storeReference } from "../pictures/incoming";
import { pictureUrl } from "../pictures/pictureUrl";
import { findProject } from "../stores/projects";

export const costRoutes = new Hono<BackendEnv>();

costRoutes.post("/estimate-cost-pro", async (c) => {
  const { uid } = signedIn(c);
  const { beforeImage, afterImage, toolUsed, projectId } = await readJson<CostEstimateRequest>(c);
  await storeReference(requireText(beforeImage, "beforeImage"));
  const after = await storeReference(requireText(afterImage, "afterImage"));
  const stored = projectId ? findProject(projectId) : undefined;
  if (projectId && stored?.ownerId !== uid) return refuse(404, "No such project");
  return c.json(await estimateResult(stored?.project, after, toolUsed));
});

costRoutes.get("/project/:id/estimates", (c) => {
  const estimates = savedEstimates(signedIn(c).uid, c.req.param("id")).map(
    (estimate): SavedEstimateEntry => ({
      ...estimate,
      beforeImageUrl: pictureUrl(c, estimate.beforeImageId, 1366),
      afterImageUrl: pictureUrl(c, estimate.afterImageId, 1366),
    }),
  );
  return c.json({ estimates });
});

costRoutes.delete("/project/:id/estimates", (c) => {
  deleteEstimates(signedIn(c).uid, c.req.param("id"));
  return c.json({ success: true });
});
