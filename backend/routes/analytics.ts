// Sinks for what the app reports. They keep the last entries, so that a test can see what arrived.
import { Hono } from "hono";
import { readJson, signedIn, type BackendEnv, type Json } from "../http";

export const analyticsRoutes = new Hono<BackendEnv>();

type Report = { uid?: string; path: string; headers: Record<string, string>; body: Json };
const KEPT = 2000;
const reports: Report[] = [];

analyticsRoutes.post("/analytics/*", async (c) => {
  const { authorization: _, ...headers } = c.req.header();
  const path = c.req.path.replace(/^.*?\/analytics\//, "");
  reports.push({ uid: c.get("account")?.uid, path, headers, body: await readJson(c) });
  if (reports.length > KEPT) reports.shift();
  return c.json({ success: true });
});

export const reportRoutes = new Hono<BackendEnv>();

/** What the asking account has reported, oldest first. */
reportRoutes.get("/reports", (c) => {
  const { uid } = signedIn(c);
  return c.json({ reports: reports.filter((report) => report.uid === uid) });
});
