// The cost service: estimates, their prices elsewhere, the report, and what people saved for each project.
import { Hono } from "hono";
import type {
  CostEstimateRequest,
  CostMaterialLine,
  CostReportRequest,
  PriceRefreshResult,
  SavedCostEstimate,
  SavedEstimateEntry,
} from "@/core/api/costTypes";
import { interiorStyles, exteriorStyles } from "../catalogue/styles";
import { estimateCost, repriced, totalOf } from "../costs/estimate";
import { costReport } from "../costs/report";
import { readJson, refuse, requireText, signedIn, type BackendEnv } from "../http";
import { storeReference } from "../pictures/incoming";
import { findProject } from "../stores/projects";

export const costRoutes = new Hono<BackendEnv>();

const saved = new Map<string, (SavedEstimateEntry & { projectId: string })[]>();
const savedBy = (uid: string) => saved.get(uid) ?? [];

costRoutes.get("/status", (c) => c.json({ status: "ok" }));

costRoutes.post("/estimate-cost-pro", async (c) => {
  const { uid } = signedIn(c);
  const { beforeImage, afterImage, toolUsed, projectId } = await readJson<CostEstimateRequest>(c);
  await storeReference(requireText(beforeImage, "beforeImage"));
  const after = await storeReference(requireText(afterImage, "afterImage"));
  const stored = projectId ? findProject(projectId) : undefined;
  if (projectId && stored?.ownerId !== uid) return refuse(404, "No such project");
  const { input, outputs = [], name = "" } = stored?.project ?? {};
  const styleId = outputs.find(({ asset }) => asset.asset_id === after.id)?.transformation?.style_id;
  const style = [...interiorStyles, ...exteriorStyles].find(({ id }) => id === styleId);
  return c.json(
    await estimateCost({
      space: input?.room_type || input?.exterior_type || name,
      styleName: style?.name,
      toolUsed,
      after,
    }),
  );
});

const listOfLines = (value: unknown): CostMaterialLine[] =>
  Array.isArray(value) ? value : refuse(400, '"materials" must be a list');

costRoutes.post("/refresh-prices", async (c) => {
  signedIn(c);
  const body = await readJson<{ materials: CostMaterialLine[]; location: string }>(c);
  const location = requireText(body.location, "location");
  const result: PriceRefreshResult = {
    ...repriced(listOfLines(body.materials), location),
    location,
    currency: "$",
  };
  return c.json(result);
});

costRoutes.post("/generate-pdf", async (c) => {
  signedIn(c);
  const { estimate } = await readJson<CostReportRequest>(c);
  if (!estimate) return refuse(400, "There is no estimate to report");
  listOfLines(estimate.materials);
  const addresses = [estimate.beforeImageUrl, estimate.afterImageUrl].filter((one) => one !== undefined);
  const report = await costReport({ estimate }, await Promise.all(addresses.map(storeReference)));
  return c.text(report.toString("base64"));
});

costRoutes.post("/save-estimate", async (c) => {
  const { uid } = signedIn(c);
  const { estimate, ...record } = await readJson<SavedCostEstimate>(c);
  const projectId = requireText(record.projectId, "projectId");
  const afterImageId = requireText(record.afterImageId, "afterImageId");
  if (!estimate) return refuse(400, "There is no estimate to save");
  const id = requireText(estimate.id, "estimate.id");
  const entry = {
    ...estimate,
    ...(record as SavedCostEstimate),
    ...{ id, projectId, afterImageId },
    calculatedTotal: totalOf({ ...estimate, materials: listOfLines(estimate.materials) }),
    dateCreated: new Date().toLocaleDateString("en-US", { dateStyle: "medium" }),
  };
  saved.set(uid, [entry, ...savedBy(uid).filter((one) => one.id !== id)]);
  return c.json({ success: true, id });
});

costRoutes.get("/load-estimate", (c) => {
  const entry = savedBy(signedIn(c).uid).find(({ id }) => id === c.req.query("id"));
  return c.json(entry ?? refuse(404, "No such estimate"));
});

costRoutes.delete("/delete-estimate", (c) => {
  const { uid } = signedIn(c);
  const left = savedBy(uid).filter(({ id }) => id !== c.req.query("id"));
  if (left.length === savedBy(uid).length) return refuse(404, "No such estimate");
  saved.set(uid, left);
  return c.json({ success: true });
});

costRoutes.get("/project/:id/estimates", (c) => {
  const estimates = savedBy(signedIn(c).uid).filter(({ projectId }) => projectId === c.req.param("id"));
  return c.json({ estimates });
});

costRoutes.delete("/project/:id/estimates", (c) => {
  const { uid } = signedIn(c);
  const left = savedBy(uid).filter(({ projectId }) => projectId !== c.req.param("id"));
  const deleted = savedBy(uid).length - left.length;
  saved.set(uid, left);
  return c.json({ success: true, deleted });
});
