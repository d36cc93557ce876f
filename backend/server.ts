// The local backend: one process that stands for every service the app talks to, each under its own prefix.
// State lives in memory and is gone when the process ends.
import { serve } from "@hono/node-server";
import { Hono } from "hono";
import { cors } from "hono/cors";
import type { AddressInfo } from "node:net";
import { answerError, faultGate } from "./faultGate";
import { refuse, type BackendEnv } from "./http";
import { accountRoutes } from "./routes/accounts";
import { analyticsRoutes, reportRoutes } from "./routes/analytics";
import { controlRoutes } from "./routes/control";
import { imageRoutes } from "./routes/images";
import { accountOfToken } from "./stores/accounts";

const app = new Hono<BackendEnv>();

app.use(
  cors({
    // Without a list, every header that the browser asks about is admitted.
    origin: "*",
    allowMethods: ["GET", "POST", "PUT", "PATCH", "DELETE"],
    exposeHeaders: ["ETag", "Retry-After", "X-Remote-Config-Source"],
    maxAge: 7200,
  }),
);
app.onError((error) => answerError(error));
app.notFound((c) => c.json({ message: `No ${c.req.method} ${c.req.path}` }, 404));

// Start-up asks before anybody is signed in, so a missing token is fine here; a bad one never is.
app.use(async (c, next) => {
  const token = /^Bearer (.+)$/.exec(c.req.header("authorization") ?? "")?.[1];
  if (token)
    c.set("account", accountOfToken(token) ?? refuse(401, "The identity token is not valid any more"));
  await next();
});

app.route("/images", imageRoutes);
app.route("/control", controlRoutes);
app.route("/control", reportRoutes);

app.use(faultGate);
app.route("/accounts", accountRoutes);
app.route("/main", analyticsRoutes);

export type Backend = { url: string; close: () => Promise<void> };

/** Starts on the given port, or on a free one. */
export function startBackend({ port = 0 } = {}): Promise<Backend> {
  return new Promise((resolve, reject) => {
    const server = serve({ fetch: app.fetch, port }, (info: AddressInfo) =>
      resolve({
        url: `http://localhost:${info.port}`,
        close: () => {
          if ("closeAllConnections" in server) server.closeAllConnections();
          return new Promise((done) => server.close(() => done()));
        },
      }),
    );
    server.on("error", reject);
  });
}
