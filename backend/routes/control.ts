// What tests ask of the backend itself, always for the account that asks.
import { Hono } from "hono";
import { seedEstimates } from "../costs/projectEstimates";
import { readJson, refuse, signedIn, type BackendEnv } from "../http";
import { setJobSeconds } from "../renderJobs";
import { seedBoards, seedProjects, seedUploads } from "../seed";
import { addFault, clearFaults, type Fault } from "../stores/faults";
import { projectsOf } from "../stores/projects";

export const controlRoutes = new Hono<BackendEnv>();

controlRoutes.post("/faults", async (c) => {
  addFault(signedIn(c).uid, await readJson<Fault>(c));
  return c.json({});
});

controlRoutes.delete("/faults", (c) => {
  clearFaults(signedIn(c).uid);
  return c.json({});
});

const MAX_SEEDED = 1000;

/**
 * {projects, outputs, pictures, boards}: adds that many projects, each with that many results, uploaded pictures and
 * boards. With {estimates: true} every saved result has a saved cost estimate.
 */
controlRoutes.post("/seed", async (c) => {
  const account = signedIn(c);
  const {
    estimates = false,
    projects = 10,
    outputs,
    pictures = 0,
    boards = 0,
    ownPictures,
  } = await readJson<{
    estimates: boolean;
    projects: number;
    outputs: number;
    pictures: number;
    boards: number;
    ownPictures: boolean;
  }>(c);
  if (!(projects >= 0 && projects <= MAX_SEEDED)) return refuse(400, `Up to ${MAX_SEEDED} projects`);
  await seedProjects(account.uid, projects, outputs, ownPictures);
  if (estimates) for (const project of projectsOf(account.uid)) await seedEstimates(account.uid, project);
  if (pictures) await seedUploads(account, pictures);
  seedBoards(account.uid, boards);
  return c.json({});
});

/** {seconds}: how long this account's renders take. */
controlRoutes.post("/speed", async (c) => {
  const { seconds } = await readJson<{ seconds: number }>(c);
  setJobSeconds(signedIn(c).uid, Math.max(0, Number(seconds) || 0));
  return c.json({});
});
