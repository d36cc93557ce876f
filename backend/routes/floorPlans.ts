/*
 * Draws a floor plan from the numbers of rooms and floors, an area and optional details, and
 * answers with the stored picture's id. A request is checked in full first, then held against the
 * account's hourly limit, and only then drawn, so a malformed one uses up nothing. The times of
 * accepted requests are kept in memory for each account.
 */
import { Hono } from "hono";
import type { FloorPlanRequest } from "@/core/api/floorPlanApi";
import { wait } from "../faultGate";
import { optionalText, readJson, refuse, signedIn, type BackendEnv } from "../http";
import { drawFloorPlan } from "../pictures/floorPlan/drawFloorPlan";
import { storePicture } from "../pictures/pictureStore";
import { jobMsOf } from "../renderJobs";
import { byAccount } from "../stores/accountDeletion";

export const floorPlanRoutes = new Hono<BackendEnv>();

const PLANS_AN_HOUR = 20;
const HOUR = 3_600_000;
/** When each of an account's plans of the last hour was asked for. */
const recentPlans = byAccount<number[]>();

/**
 * Takes whole numbers from 0 to 10. So 2.5, 11 and the text "3" are refused, and so is a missing
 * field: a kind of room that is not wanted must be sent as 0.
 */
const count = (value: unknown) =>
  typeof value === "number" && Number.isInteger(value) && value >= 0 && value <= 10
    ? value
    : refuse(400, "Rooms and floors are counted from 0 to 10");

floorPlanRoutes.post("/floorplan/generate", async (c) => {
  const { uid } = signedIn(c);
  const body = await readJson<FloorPlanRequest>(c);
  const rooms = {
    bedroom: count(body.bedroom),
    livingRoom: count(body.livingRoom),
    bathroom: count(body.bathroom),
    kitchen: count(body.kitchen),
  };
  // Zero counts as false, so four zeros are refused while a single bathroom is enough.
  if (!Object.values(rooms).some(Boolean)) return refuse(400, "A plan needs a room");
  if (typeof body.area !== "number" || body.area <= 0) return refuse(400, '"area" must be above 0');
  const wish = {
    ...rooms,
    floor: count(body.floor),
    area: body.area,
    additionalDetails: optionalText(body.additionalDetails),
    enableVivid: body.enableVivid === true,
  };

  // A sliding hour: times older than that drop out here. With 20 left the request is refused and
  // not recorded, so trying again does not lengthen the wait.
  const recent = (recentPlans.get(uid) ?? []).filter((time) => Date.now() - time < HOUR);
  if (recent.length >= PLANS_AN_HOUR) return refuse(429, "No more floor plans in this hour");
  // Recorded before drawing starts and with no await since the check, so requests sent together
  // cannot pass the limit. A plan that then fails still counts.
  recentPlans.set(uid, [...recent, Date.now()]);
  // The drawing also gets the number of earlier plans in the hour, from 0 to 19. It runs alongside
  // the wait, so the longer of the two sets the time.
  const [plan] = await Promise.all([drawFloorPlan(wish, recent.length), wait(jobMsOf(uid))]);
  return c.json({ image: (await storePicture(plan)).id });
});
