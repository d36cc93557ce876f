// The over-the-air update service. An update is published for the asking account alone, so that trying one out
// restarts nobody else's app, and is offered until it has been downloaded.
import { Hono } from "hono";
import type { UpdateCheck } from "@/core/services/updates/types";
import { optionalText, readJson, refuse, signedIn, type BackendEnv } from "../http";
import { byAccount } from "../stores/accountDeletion";

export const updateRoutes = new Hono<BackendEnv>();

const published = byAccount<UpdateCheck>();

/** {strategy}: "silent", "silent_pending" or "mandatory". */
updateRoutes.post("/control/update", async (c) => {
  const otaStrategy = optionalText((await readJson(c)).strategy);
  const manifest = { extra: { expoClient: { extra: { otaStrategy } } } };
  published.set(signedIn(c).uid, { isAvailable: true, isNew: true, manifest });
  return c.json({});
});

updateRoutes.get("/updates/latest", (c) =>
  c.json(published.get(c.get("account")?.uid ?? "") ?? { isAvailable: false }),
);

updateRoutes.post("/updates/download", (c) =>
  published.delete(signedIn(c).uid) ? c.json({}) : refuse(404, "There is no update to download"),
);
