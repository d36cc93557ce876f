// Single results of a project: kept, added, edited, upscaled, removed.
import { Hono } from "hono";
import type { ProjectOutput } from "@/core/api/projectTypes";
import { optionalText, readJson, refuse, requireText, type BackendEnv } from "../http";
import { storeReference } from "../pictures/incoming";
import { storePicture } from "../pictures/pictureStore";
import { roomToGrow, upscale } from "../pictures/tools/upscale";
import { pictureById, projectOfBody } from "../projectAccess";
import {
  addOutputs,
  assetOf,
  changeOutput,
  changeProject,
  collectionOf,
  newOutput,
  projectAnswer,
  type StoredProject,
} from "../stores/projects";

/**
 * Changes the outputs of one stored project. The handlers share a pattern: read the body, find the
 * project with `projectOfBody`, apply the change through the project store, and answer with the
 * project as it then stands. Favourites are kept apart from the outputs, as a set of picture ids,
 * so a handler that deals with them must translate an output's id first or carry the mark over to
 * a new picture.
 */
export const outputRoutes = new Hono<BackendEnv>();

/** Outputs are named by their own id or by their picture's. */
const namedBy = (id: unknown) => (output: ProjectOutput) =>
  output.output_id === id || output.asset.asset_id === id;

/**
 * Takes the first match. Without one, `refuse` ends the request, so callers need no check of their
 * own.
 */
const findOutput = ({ project }: StoredProject, id: unknown) =>
  project.outputs.find(namedBy(id)) ?? refuse(404, "No such output");

// The optional "un" lets one route match "save" and "unsave"; only the exact word "save" sets the
// flag.
outputRoutes.post("/project/outputs/:wish{(?:un)?save}", async (c) => {
  const body = await readJson(c);
  const stored = projectOfBody(c, body);
  changeOutput(stored, findOutput(stored, body.output_id).output_id, {
    is_saved: c.req.param("wish") === "save",
  });
  return c.json(projectAnswer(stored));
});

outputRoutes.post("/project/outputs", async (c) => {
  const body = await readJson<{ imageUri: string }>(c);
  const stored = projectOfBody(c, body);
  const picture = await storeReference(requireText(body.imageUri, "imageUri"));
  // An added picture is recorded as derived from the project's input picture.
  const source = stored.project.input.user_asset.asset_id;
  const output = newOutput(picture, { original_asset: { asset_id: source }, original_asset_id: source });
  addOutputs(stored, [output]);
  return c.json({ ...projectAnswer(stored), image_id: picture.id, output_id: output.output_id });
});

outputRoutes.post("/project/output/edit", async (c) => {
  const body = await readJson(c);
  const stored = projectOfBody(c, body);
  const output = findOutput(stored, body.outputIdToReplace);
  // The first edit makes the current picture the original, and later edits keep it. Showing A, an
  // edit to B gives asset B with original A, an edit to C gives asset C with original still A, and
  // a revert brings back A and clears the original.
  const original = output.original_asset_id ?? output.asset.asset_id;
  const picture = body.revert
    ? await pictureById(original)
    : await storeReference(requireText(body.newImage, "newImage"));
  changeOutput(stored, output.output_id, {
    asset: assetOf(picture),
    original_asset_id: body.revert ? undefined : original,
  });
  return c.json({ ...projectAnswer(stored), imageIdToSelect: picture.id });
});

outputRoutes.post("/collection/deleteOutputs", async (c) => {
  const body = await readJson<{ outputIds: string[] }>(c);
  const stored = projectOfBody(c, body);
  const { outputIds } = body;
  if (!Array.isArray(outputIds)) return refuse(400, '"outputIds" must be a list');
  // Each id may name an output or its picture. Ids that match nothing are passed over, whereas the
  // single deletion below answers 404.
  const outputs = stored.project.outputs.filter((output) => !outputIds.some((id) => namedBy(id)(output)));
  changeProject(stored, { outputs });
  return c.json(projectAnswer(stored));
});

outputRoutes.post("/collection/deleteImage", async (c) => {
  const body = await readJson(c);
  const stored = projectOfBody(c, body);
  const gone = findOutput(stored, body.imageId);
  // Compared by identity, so another output that shows the same picture stays.
  changeProject(stored, { outputs: stored.project.outputs.filter((output) => output !== gone) });
  return c.json(projectAnswer(stored));
});

outputRoutes.post("/collection/output/favorite", async (c) => {
  const body = await readJson(c);
  const stored = projectOfBody(c, body);
  // Whichever id was sent, the favourite is stored under the picture's id.
  const imageId = findOutput(stored, body.imageId).asset.asset_id;
  if (body.favorite) stored.favorites.add(imageId);
  else stored.favorites.delete(imageId);
  return c.json({ collection: collectionOf(stored) });
});

outputRoutes.post("/job/sync/upscaleCollection", async (c) => {
  const body = await readJson(c);
  const stored = projectOfBody(c, body);
  const imageId = optionalText(body.imageId);
  const picture = await pictureById(imageId);
  const upscaled = await storePicture(await upscale(picture, roomToGrow(picture, 2)));
  const output = stored.project.outputs.find(namedBy(imageId));
  // `delete` returns true only if the picture was a favourite, so the mark moves to the upscaled
  // picture and is not given to one that had none.
  if (stored.favorites.delete(picture.id)) stored.favorites.add(upscaled.id);
  // The output keeps its own id and gets the new picture. A picture that is no output of the
  // project becomes a new one.
  if (output) changeOutput(stored, output.output_id, { asset: assetOf(upscaled), is_upscaled: true });
  else addOutputs(stored, [newOutput(upscaled, { is_upscaled: true })]);
  return c.json({ ...projectAnswer(stored), status: "succeeded", imageIdToSet: upscaled.id });
});
