// Sinks for what the app reports. They keep the last entries, so that a test can see what arrived.
import { Hono } from "hono";
import { readJson, signedIn, type Ask, type BackendEnv, type Json } from "../http";

export const analyticsRoutes = new Hono<BackendEnv>();

type Report = { uid?: string; path: string; headers: Record<string, string>; body: Json };
const KEPT = 2000;
const reports: Report[] = [];

export function keepReport(c: Ask, path: string, body: Json) {
  const { authorization: _, ...headers } = c.req.header();
  reports.push({ uid: c.get("account")?.uid, path, headers, body });
  if (reports.length > KEPT) reports.shift();
}

analyticsRoutes.post("/analytics/*", async (c) => {
  keepReport(c, c.req.path.replace(/^.*?\/analytics\//, ""), await readJson(c));
  return c.json({ success: true });
});

export const reportRoutes = new Hono<BackendEnv>();

/** What the asking account has reported, oldest first. */
reportRoutes.get("/reports", (c) => {
  const { uid } = signedIn(c);
  return c.json({ reports: reports.filter((report) => report.uid === uid) });
});
