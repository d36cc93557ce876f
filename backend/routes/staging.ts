// Staging projects: one photo each, and the furnished renders of it.
import { randomUUID } from "node:crypto";
import { Hono } from "hono";
import type { VirtualStagingProject } from "@/core/api/sessionTypes";
import type { StagedRoom, StageRequest } from "@/core/api/virtualStagingApi";
import { wait } from "../faultGate";
import { optionalText, readForm, readJson, refuse, signedIn, type BackendEnv } from "../http";
import { storeFile, storeReference } from "../pictures/incoming";
import { storePicture } from "../pictures/pictureStore";
import { exampleLayoutOf } from "../pictures/regions/photo";
import { stageRoom, STAGING_ROOM_TYPES, STAGING_STYLES } from "../pictures/tools/stage";
import { pictureById } from "../projectAccess";
import { jobMsOf } from "../renderJobs";
import { byAccount } from "../stores/accountDeletion";
import { personOf } from "../stores/people";

/**
 * Keeps each account's staging projects in memory and adds furnished renders to them. Creating a
 * project stores or finds its photo; staging looks the project up by id, renders that photo and
 * appends the output to the same object the list route returns. A separate route judges from a
 * picture whether staging should be suggested.
 */
export const stagingRoutes = new Hono<BackendEnv>();

/**
 * Counted by requests in `asked`, not by finished outputs.
 */
const MOST_RENDERS = 20;

/** `asked` has the room type and style of every render, so that asking again gives other furniture. */
const stagings = byAccount<{ project: VirtualStagingProject; asked: string[] }[]>();
/**
 * The empty list for a new account is not stored; the map gets its entry with the first project.
 */
const stagingsOf = (uid: string) => stagings.get(uid) ?? [];

stagingRoutes.get("/virtual-staging/projects", (c) =>
  c.json(stagingsOf(signedIn(c).uid).map(({ project }) => project)),
);

stagingRoutes.post("/virtual-staging/project", async (c) => {
  const account = signedIn(c);
  // The photo comes either as a file in a multipart form or as an id in a JSON body. The body is
  // read only in the way its type calls for.
  const isForm = c.req.header("content-type")?.startsWith("multipart/");
  const file = isForm ? (await readForm(c)).get("image") : undefined;
  const assetId = isForm ? undefined : optionalText((await readJson(c)).asset_id);
  // The id may be that of an upload, which is then exchanged for its asset id. An id that matches
  // no upload is used as an asset id itself.
  const upload = personOf(account).uploads.find(({ id }) => id === assetId);
  const picture =
    file instanceof File ? await storeFile(file) : await pictureById(upload?.asset_id ?? assetId);
  const project: VirtualStagingProject = {
    project_id: randomUUID(),
    updated_at: new Date().toISOString(),
    input_asset: { asset_id: picture.id, width: picture.width, height: picture.height },
    outputs: [],
  };
  // Newest first, so the list route needs no sorting.
  stagings.set(account.uid, [{ project, asked: [] }, ...stagingsOf(account.uid)]);
  return c.json(project);
});

// Staging is suggested for a room without furniture, which only the example rooms can be known to be.
stagingRoutes.post("/project/smart_suggestion", async (c) => {
  signedIn(c);
  const imageUri =
    optionalText((await readJson(c)).imageUri) ?? refuse(400, "There is no picture to look at");
  // A picture that is not recognised as an example has no layout or example, and the comparison
  // then gives false.
  const layout = await exampleLayoutOf(await storeReference(imageUri));
  return c.json({ virtual_staging: layout?.example?.look.name === "empty" });
});

stagingRoutes.post("/virtual-staging/stage", async (c) => {
  const { uid } = signedIn(c);
  const { project_id, room_type: roomType = "", style = "" } = await readJson<StageRequest>(c);
  const { project, asked } =
    stagingsOf(uid).find((one) => one.project.project_id === project_id) ?? refuse(404, "No such project");
  if (!STAGING_ROOM_TYPES.includes(roomType)) return refuse(400, "No such room type");
  if (!STAGING_STYLES.includes(style)) return refuse(400, "No such style");
  if (asked.length >= MOST_RENDERS) return refuse(409, `A project holds ${MOST_RENDERS} renders at most`);

  const wish = `${roomType} ${style}`;
  // The number of earlier requests with the same room type and style: the third such request gets
  // variant 2.
  const variant = asked.filter((earlier) => earlier === wish).length;
  // Recorded before the first await that follows, so that a second request arriving during the
  // render sees it. It then gets another variant, and the limit holds for requests that overlap.
  asked.push(wish);
  const photo = await pictureById(project.input_asset.asset_id);
  // The wait runs beside the render, so the answer takes at least the job time but not the sum of
  // both.
  const [staged] = await Promise.all([stageRoom(photo, { roomType, style, variant }), wait(jobMsOf(uid))]);
  const asset = { asset_id: (await storePicture(staged)).id };
  const newOutput = { output_id: randomUUID(), created_at: new Date().toISOString(), asset };
  project.outputs.push(newOutput);
  // The project and its latest output carry the same time.
  project.updated_at = newOutput.created_at;
  return c.json<StagedRoom>({ project, newOutput });
});
