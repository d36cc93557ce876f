// The local backend: one process that stands for every service the app talks to, each under its own prefix.
// State lives in memory and is gone when the process ends.
import { serve } from "@hono/node-server";
import { Hono } from "hono";
import { cors } from "hono/cors";
import type { AddressInfo } from "node:net";
import { answerError, faultGate } from "./faultGate";
import { refuse, type BackendEnv } from "./http";
import { openNotificationSockets } from "./notificationSockets";
import { accountRoutes } from "./routes/accounts";
import { analysisRoutes } from "./routes/analysis";
import { analyticsRoutes, reportRoutes } from "./routes/analytics";
import { audienceRoutes } from "./routes/audience";
import { boardRoutes } from "./routes/boards";
import { catalogueRoutes } from "./routes/catalogue";
import { chatRoutes } from "./routes/chat";
import { configurationRoutes } from "./routes/configuration";
import { consultationRoutes, photoStorageRoutes } from "./routes/consultations";
import { contactRoutes } from "./routes/contacts";
import { controlRoutes } from "./routes/control";
import { costRoutes } from "./routes/costs";
import { describeRoutes } from "./routes/describe";
import { documentRoutes } from "./routes/documents";
import { feedbackRoutes } from "./routes/feedback";
import { forumRoutes } from "./routes/forum";
import { guidanceRoutes } from "./routes/guidance";
import { floorPlanRoutes } from "./routes/floorPlans";
import { imageRoutes } from "./routes/images";
import { communityRoutes, inspirationHubRoutes } from "./routes/inspiration";
import { invitationRoutes } from "./routes/invitations";
import { libraryRoutes } from "./routes/library";
import { mediaRoutes } from "./routes/media";
import { notificationRoutes } from "./routes/notifications";
import { outputRoutes } from "./routes/outputs";
import { pageRoutes } from "./routes/pages";
import { productSearchRoutes } from "./routes/productSearch";
import { projectRoutes } from "./routes/projects";
import { referralRoutes } from "./routes/referrals";
import { releaseNoteRoutes } from "./routes/releaseNotes";
import { renderRoutes } from "./routes/renders";
import { speechRoutes } from "./routes/speech";
import { stagingRoutes } from "./routes/staging";
import { startUpRoutes } from "./routes/startUp";
import { supportRoutes } from "./routes/support";
import { toolRoutes } from "./routes/tools";
import { updateRoutes } from "./routes/updates";
import { userRoutes } from "./routes/user";
import { visionRoutes } from "./routes/vision";
import { accountOfToken } from "./stores/accounts";

// The app joins paths as "jobs/" and "styles/?…"; both forms of a path are the same here.
const app = new Hono<BackendEnv>({ strict: false });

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

app.route("/", notificationRoutes);

// Start-up asks before anybody is signed in, so a missing token is fine here; a bad one never is.
app.use(async (c, next) => {
  const token = /^Bearer (.+)$/.exec(c.req.header("authorization") ?? "")?.[1];
  if (token)
    c.set("account", accountOfToken(token) ?? refuse(401, "The identity token is not valid any more"));
  await next();
});

app.route("/images", imageRoutes);
app.route("/", mediaRoutes);
app.route("/control", controlRoutes);
app.route("/control", reportRoutes);

app.use(faultGate);
app.route("/accounts", accountRoutes);
for (const routes of [
  startUpRoutes,
  userRoutes,
  referralRoutes,
  catalogueRoutes,
  projectRoutes,
  renderRoutes,
  outputRoutes,
  toolRoutes,
  stagingRoutes,
  floorPlanRoutes,
  analysisRoutes,
  guidanceRoutes,
  productSearchRoutes,
  chatRoutes,
  describeRoutes,
  communityRoutes,
  analyticsRoutes,
  boardRoutes,
  forumRoutes,
]) {
  app.route("/main", routes);
}
// What the outside analytics services take.
app.route("/live", analyticsRoutes);
app.route("/public/v1/consultations", consultationRoutes);
app.route("/storage", photoStorageRoutes);
app.route("/public/v1/library", libraryRoutes);
app.route("/inspiration-hub/api/v1/inspiration", inspirationHubRoutes);
app.route("/audience", audienceRoutes);
app.route("/vision", visionRoutes);
app.route("/speech", speechRoutes);
app.route("/cost/api", costRoutes);
app.route("/feedback/api", feedbackRoutes);
app.route("/release-notes", releaseNoteRoutes);
app.route("/support", supportRoutes);
app.route("/invitations", invitationRoutes);
app.route("/pages", pageRoutes);
app.route("/", documentRoutes);
app.route("/", configurationRoutes);
app.route("/", updateRoutes);
app.route("/", contactRoutes);

/**
 * Starts on the given port, or on a free one for 0, and answers with its address. Only this machine reaches it, also for
 * a phone behind `adb reverse`: it has known accounts, and doors for tests.
 */
export function startBackend(port: number): Promise<string> {
  return new Promise((resolve, reject) => {
    const server = serve({ fetch: app.fetch, port, hostname: "127.0.0.1" }, (info: AddressInfo) =>
      resolve(`http://localhost:${info.port}`),
    );
    openNotificationSockets(server);
    // A busy client does not notice that an idle connection was closed, and loses its next request on it. Node would also
    // end a large photo on a slow line after five minutes.
    Object.assign(server, { keepAliveTimeout: 0, headersTimeout: 0, requestTimeout: 0 });
    server.on("error", reject);
  });
}
