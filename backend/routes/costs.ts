// The cost service: what a renovation would cost, there or elsewhere, its report, and each project's saved estimates.
import { Hono } from "hono";
import type {
  CostEstimate,
  CostEstimateRequest,
  CostMaterialLine,
  CostReportRequest,
  SavedCostEstimate,
  SavedEstimateEntry,
} from "@/core/api/costTypes";
import { findComponent } from "../costs/components";
import { repriceLines } from "../costs/estimate";
import { marketOf } from "../costs/markets";
import {
  deleteEstimate,
  deleteEstimates,
  estimateResult,
  findEstimate,
  keepEstimate,
  savedEstimates,
  type KeptEstimate,
} from "../costs/projectEstimates";
import { readJson, refuse, requireText, signedIn, type Ask, type BackendEnv } from "../http";
import { storeReference } from "../pictures/incoming";
import { pictureUrl } from "../pictures/pictureUrl";
import { ownProject } from "../projectAccess";

export const costRoutes = new Hono<BackendEnv>();

/**
 * Takes either form in which a client may name a picture, an id or an address, and gives back the
 * stored picture. The field's name is passed along so that a refusal can say which one is at
 * fault.
 */
const requirePicture = (reference: unknown, name: string) => storeReference(requireText(reference, name));

/**
 * Checks only that each line has a text name; prices and quantities pass through as sent. An empty
 * list is accepted, because `every` is true for no lines.
 */
const requireLines = (lines?: CostMaterialLine[]) =>
  Array.isArray(lines) && lines.every((line) => typeof line?.name === "string")
    ? lines
    : refuse(400, '"materials" must be a list of named lines');

/**
 * `requireLines` is called here for its refusal: what it returns is an array and therefore truthy,
 * even when empty. So an estimate with no materials passes, while one without a `totalCost` is
 * refused.
 */
const requireEstimate = <Estimate extends CostEstimate>(estimate?: Estimate) =>
  estimate?.totalCost && requireLines(estimate.materials)
    ? estimate
    : refuse(400, '"estimate" is not complete');

/**
 * The lookup goes by the asker's uid as well as the id, so an id unknown under this account ends
 * in a 404.
 */
const askedEstimate = (c: Ask) =>
  findEstimate(signedIn(c).uid, requireText(c.req.query("id"), "id")) ?? refuse(404, "No such estimate");

/**
 * Estimates are kept with picture ids. The addresses are made for each answer, from the request at
 * hand, and overwrite any that came in with the saved estimate.
 */
const entryOf = (c: Ask, estimate: KeptEstimate): SavedEstimateEntry => ({
  ...estimate,
  beforeImageUrl: pictureUrl(c, estimate.beforeImageId, 1366),
  afterImageUrl: pictureUrl(c, estimate.afterImageId, 1366),
});

costRoutes.get("/status", (c) => c.json({ status: "ok" }));

costRoutes.post("/estimate-cost-pro", async (c) => {
  // Called only for its check, since the estimate is not tied to the account.
  signedIn(c);
  const { beforeImage, afterImage, toolUsed, projectId } = await readJson<CostEstimateRequest>(c);
  // The project is optional. When one is named it has to be the asker's own, and this is settled
  // before any picture is stored.
  const project = projectId ? ownProject(c, projectId).project : undefined;
  const before = await requirePicture(beforeImage, "beforeImage");
  const after = await requirePicture(afterImage, "afterImage");
  return c.json(await estimateResult(project, { before, after, toolUsed }));
});

costRoutes.post("/refresh-prices", async (c) => {
  signedIn(c);
  const { materials, location } = await readJson<{ materials: CostMaterialLine[]; location: string }>(c);
  // The place comes from the body and the region from a header; `marketOf` weighs both, and
  // finding no market is a 404.
  const market =
    (await marketOf(requireText(location, "location"), c.req.header("region-code"))) ??
    refuse(404, "No such place");
  return c.json(repriceLines(requireLines(materials), market));
});

costRoutes.post("/material-lookup", async (c) => {
  signedIn(c);
  const found =
    findComponent(requireText((await readJson(c)).name, "name")) ?? refuse(404, "No such material");
  // The catalogue holds a cost for a whole quantity, so a component that costs 120 for 4 is
  // answered as 30 each.
  return c.json({ name: found.name, unitCost: found.cost / found.quantity, currency: "$" });
});

costRoutes.post("/generate-pdf", async (c) => {
  signedIn(c);
  const estimate = requireEstimate((await readJson<CostReportRequest>(c)).estimate);
  const before = await requirePicture(estimate.beforeImageUrl, "beforeImageUrl");
  const after = await requirePicture(estimate.afterImageUrl, "afterImageUrl");
  // The PDF library is large, and most runs never need it.
  const { writeReport } = await import("../costs/report");
  return c.text(await writeReport(estimate, before, after));
});

costRoutes.post("/save-estimate", async (c) => {
  const { uid } = signedIn(c);
  const saved = await readJson<SavedCostEstimate>(c);
  // The id is read from the project that was found, so what follows compares and stores the
  // project's own id, not the text sent.
  const projectId = ownProject(c, requireText(saved.projectId, "projectId")).project.project_id;
  const estimate = requireEstimate(saved.estimate);
  const id = requireText(estimate.id, "id");
  const earlier = findEstimate(uid, id);
  // Saving under a known id replaces that estimate, but only within its project. Otherwise a save
  // for one project would take the estimate away from another.
  if (earlier && earlier.projectId !== projectId) return refuse(409, "The estimate is another project's");
  // The first that is present wins: the id sent now, the one kept earlier, then the address. The
  // picture after the change has no such fallback and must come with each save.
  const before = saved.beforeImageId ?? earlier?.beforeImageId ?? saved.beforeImageUrl;
  // The checked values follow the spread, so they win over fields of the same name in the
  // estimate. Both pictures are awaited while the argument is built, so a refused picture leaves
  // the earlier save as it was.
  keepEstimate(uid, {
    ...estimate,
    id,
    projectId,
    beforeImageId: (await requirePicture(before, "beforeImageId")).id,
    afterImageId: (await requirePicture(saved.afterImageId, "afterImageId")).id,
    toolUsed: saved.toolUsed ?? earlier?.toolUsed,
  });
  return c.json({ success: true, id });
});

costRoutes.get("/load-estimate", (c) => c.json(entryOf(c, askedEstimate(c))));

costRoutes.delete("/delete-estimate", (c) => {
  // The argument is worked out first, so an unknown id is refused with a 404 before anything is
  // deleted.
  deleteEstimate(signedIn(c).uid, askedEstimate(c).id);
  return c.json({ success: true });
});

// Entries are looked up by account and project id together; the project itself is not looked up
// here.
costRoutes.get("/project/:id/estimates", (c) =>
  c.json({ estimates: savedEstimates(signedIn(c).uid, c.req.param("id")).map((kept) => entryOf(c, kept)) }),
);

costRoutes.delete("/project/:id/estimates", (c) => {
  deleteEstimates(signedIn(c).uid, c.req.param("id"));
  return c.json({ success: true });
});
