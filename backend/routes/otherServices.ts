// Calls that the app makes at start or in passing to services whose screens do not exist yet: correct and empty.
import { Hono } from "hono";
import { readJson, signedIn, type BackendEnv } from "../http";

export const otherServiceRoutes = new Hono<BackendEnv>();

otherServiceRoutes.get("/main/boards", (c) => c.json({ boards: [] }));

otherServiceRoutes.post("/audience/update-user", async (c) => {
  signedIn(c);
  await readJson(c);
  return c.json({ success: true });
});

otherServiceRoutes.delete("/cost/api/project/:id/estimates", (c) => {
  signedIn(c);
  return c.json({ success: true, deleted: 0 });
});

otherServiceRoutes.on("GET", ["/public/v1/consultations", "/public/v1/consultations/"], (c) => {
  signedIn(c);
  return c.json({ consultations: [] });
});
