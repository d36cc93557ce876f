// What tests ask of the backend itself, always for the account that asks.
import { Hono } from "hono";
import { seedChat } from "../chat/seedChat";
import { seedConsultations } from "../consultations/seedConsultations";
import { seedEstimates } from "../costs/projectEstimates";
import { fillForum } from "../forum/seedForum";
import { readJson, refuse, signedIn, type BackendEnv } from "../http";
import { push } from "../notificationSockets";
import { setJobSeconds } from "../renderJobs";
import { seedBoards, seedControlLayers, seedFavorites, seedProjects, seedUploads } from "../seed";
import { seedBubbles } from "../seedBubbles";
import { exteriorStyles, interiorStyles } from "../catalogue/styles";
import { shownStyles } from "./catalogue";
import { seedHistory } from "../seedHistory";
import { addFault, clearFaults, type Fault } from "../stores/faults";
import { type Notice, notify } from "../stores/notifications";
import { projectsOf, storedProjectsOf } from "../stores/projects";
import { followersOf } from "../stores/pushTokens";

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
 * boards. With {estimates: true} every saved result has a saved cost estimate. {consultations} adds finished ones.
 * {chatMessages} adds one chat of that length. With {controlLayers: true} the projects get theirs. With {bubbles: true} the results were made in the bubble workspace.
 * {history} gives the newest project what the classic workspaces show.
 * {forumPosts} fills the forum up to that many.
 */
controlRoutes.post("/seed", async (c) => {
  const account = signedIn(c);
  const {
    estimates = false,
    favorites = 0,
    projects = 10,
    outputs,
    pictures = 0,
    boards = 0,
    consultations = 0,
    chatMessages = 0,
    forumPosts = 0,
    ownPictures,
    history,
    controlLayers,
    bubbles,
  } = await readJson<{
    estimates: boolean;
    favorites: number;
    projects: number;
    outputs: number;
    pictures: number;
    boards: number;
    consultations: number;
    chatMessages: number;
    forumPosts: number;
    ownPictures: boolean;
    history: true | "sketch";
    controlLayers: boolean;
    bubbles: boolean;
  }>(c);
  if (!(projects >= 0 && projects <= MAX_SEEDED)) return refuse(400, `Up to ${MAX_SEEDED} projects`);
  await seedProjects(account.uid, projects, outputs, ownPictures);
  if (bubbles) seedBubbles(account.uid, shownStyles(c, [...interiorStyles, ...exteriorStyles]));
  if (controlLayers) await seedControlLayers(account.uid);
  const [newest] = storedProjectsOf(account.uid);
  if (history && newest) seedHistory(c, newest, history);
  if (estimates) for (const project of projectsOf(account.uid)) await seedEstimates(account.uid, project);
  seedConsultations(account, Math.min(consultations, MAX_SEEDED));
  seedChat(account.uid, Math.min(chatMessages, MAX_SEEDED));
  await fillForum(account.uid, Math.min(forumPosts, MAX_SEEDED));
  seedFavorites(account.uid, favorites);
  if (pictures) seedUploads(account, pictures);
  seedBoards(account.uid, boards);
  return c.json({});
});

/** {seconds}: how long this account's renders take. */
controlRoutes.post("/speed", async (c) => {
  const { seconds } = await readJson<{ seconds: number }>(c);
  setJobSeconds(signedIn(c).uid, Math.max(0, Number(seconds) || 0));
  return c.json({});
});

/** A `Notice` for this account. With {topic} it is a bare push message, to that topic's devices. */
controlRoutes.post("/notify", async (c) => {
  const { uid } = signedIn(c);
  const { topic, title = "", body = "", ...more } = await readJson<Notice & { topic: string }>(c);
  if (topic) push(followersOf(topic), { title, body, ...more });
  else notify(uid, { title, body, ...more });
  return c.json({});
});
