// The videos of the tutorials, in ranges, as players ask for them.
import { join } from "node:path";
import { serveStatic } from "@hono/node-server/serve-static";
import { Hono } from "hono";
import type { BackendEnv } from "../http";

export const mediaRoutes = new Hono<BackendEnv>();

mediaRoutes.get(
  "/media/*",
  serveStatic({
    root: join(__dirname, "../pictures/library/lessons"),
    rewriteRequestPath: (path) => path.replace("/media", ""),
  }),
);
