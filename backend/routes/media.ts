// The videos of the tutorials and of the web site, in ranges, as players ask for them. One of
// them also introduces the new interface.
import { join } from "node:path";
import { serveStatic } from "@hono/node-server/serve-static";
import { Hono } from "hono";
import type { BackendEnv } from "../http";

export const mediaRoutes = new Hono<BackendEnv>();

mediaRoutes.get(
  "/media/videos/staging.mp4",
  serveStatic({ path: join(__dirname, "../pictures/library/videos/staging.mp4") }),
);

mediaRoutes.get(
  "/media/*",
  serveStatic({
    root: join(__dirname, "../pictures/library/lessons"),
    rewriteRequestPath: (path) => path.replace("/media", "").replace("uiintro.mov", "change-one-area.mp4"),
  }),
);
