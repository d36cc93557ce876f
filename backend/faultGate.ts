// Plays the failures that a test asked for, before or instead of the real answer.
import type { HttpBindings } from "@hono/node-server";
import { createMiddleware } from "hono/factory";
import { HTTPException } from "hono/http-exception";
import type { ContentfulStatusCode } from "hono/utils/http-status";
import type { BackendEnv, Json } from "./http";
import { takeFault, type Fault } from "./stores/faults";

export const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

const isRecord = (value: unknown): value is Json =>
  typeof value === "object" && value !== null && !Array.isArray(value);

function laidOver(base: unknown, patch: Json): Json {
  const result: Json = isRecord(base) ? { ...base } : {};
  for (const [key, value] of Object.entries(patch)) {
    result[key] = isRecord(value) ? laidOver(result[key], value) : value;
  }
  return result;
}

type GateEnv = BackendEnv & { Bindings: HttpBindings; Variables: { fault?: Fault } };

export const faultGate = createMiddleware<GateEnv>(async (c, next) => {
  const account = c.get("account");
  const fault = account && takeFault(account.uid, c.req.method, c.req.path);
  if (!fault) return next();
  if (fault.delayMs) await wait(fault.delayMs);
  if (fault.kind === "lost-answer") {
    await next();
    // Not a broken connection: a browser would send the request once more by itself.
    c.res = c.body(null, 504);
    return;
  }
  if (fault.kind === "lost-connection") {
    c.env.incoming.socket.destroy();
    return c.body(null, 503);
  }
  if (fault.kind === "web-page") return c.html("<!doctype html><title>Wi-Fi</title><h1>Please sign in</h1>");
  if (fault.kind === "low-confidence") return c.json({ message: "confidence check failed" }, 422);
  if (fault.status) {
    const { body = { message: "Asked for by a test" } } = fault;
    return c.json(body, fault.status as ContentfulStatusCode);
  }
  c.set("fault", fault);
  await next();
  if (fault.patch) c.res = Response.json(laidOver(await c.res.json(), fault.patch), c.res);
});

/** Errors become JSON with a message; an unexpected one is logged with its road. */
export function answerError(error: Error): Response {
  if (error instanceof HTTPException) return error.getResponse();
  console.error(error);
  return Response.json({ message: "Something went wrong in the backend" }, { status: 500 });
}
