// The audience service: who its users say they are.
import { Hono } from "hono";
import { readJson, refuse, signedIn, type BackendEnv } from "../http";
import { keepReport } from "./analytics";

/**
 * Takes the audience a signed-in user picks and keeps it as a report, the only place where this
 * route puts it.
 */
export const audienceRoutes = new Hono<BackendEnv>();

const audiences = ["homeowner", "realtor", "designer", "architect", "construction", "educator", "other"];

audienceRoutes.post("/update-user", async (c) => {
  const { uid } = signedIn(c);
  const { userId, onboardingAudience = "" } = await readJson<{ userId: string; onboardingAudience: string }>(
    c,
  );
  // The id in the body must be the asker's own; a mismatch ends the request before anything is
  // kept.
  if (userId !== uid) refuse(403, "This is not your account");
  if (!audiences.includes(onboardingAudience)) refuse(400, "There is no such audience");
  keepReport(c, "audience", { onboardingAudience });
  return c.json({ success: true });
});
