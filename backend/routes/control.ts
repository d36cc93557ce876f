// What tests ask of the backend itself, always for the account that asks.
import { Hono } from "hono";
import { readJson, signedIn, type BackendEnv } from "../http";
import { addFault, clearFaults, type Fault } from "../stores/faults";

export const controlRoutes = new Hono<BackendEnv>();

controlRoutes.post("/faults", async (c) => {
  addFault(signedIn(c).uid, await readJson<Fault>(c));
  return c.json({});
});

controlRoutes.delete("/faults", (c) => {
  clearFaults(signedIn(c).uid);
  return c.json({});
});
