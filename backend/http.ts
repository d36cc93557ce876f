// What every route shares: who asks, reading bodies with a clear refusal, and failing with a message.
import type { Context } from "hono";
import { HTTPException } from "hono/http-exception";
import type { ContentfulStatusCode } from "hono/utils/http-status";
import type { Account } from "./stores/accounts";

export type BackendEnv = { Variables: { account?: Account } };
export type Ask = Context<BackendEnv>;
export type Json = Record<string, unknown>;

/** Ends the request with this status and a JSON body that holds the message. */
export function refuse(status: ContentfulStatusCode, message: string, extra: Json = {}): never {
  throw new HTTPException(status, { res: Response.json({ message, ...extra }, { status }) });
}

/** The account that asks; 401 without one. */
export function signedIn(c: Ask): Account {
  return c.get("account") ?? refuse(401, "Sign in first");
}

/** The JSON object in the body; an absent body counts as empty, anything else is refused. */
export async function readJson<T extends object = Json>(c: Ask): Promise<Partial<T>> {
  const text = await c.req.text();
  if (!text) return {};
  try {
    const value: unknown = JSON.parse(text);
    if (value && typeof value === "object" && !Array.isArray(value)) return value as Partial<T>;
  } catch {
    // refused below
  }
  return refuse(400, "The body must be a JSON object");
}

export const readForm = (c: Ask): Promise<FormData> =>
  c.req.formData().catch(() => refuse(400, "The body must be a multipart form"));

export function requireText(value: unknown, name: string): string {
  if (typeof value === "string" && value.trim()) return value;
  return refuse(400, `"${name}" must be a text`);
}

export function optionalText(value: unknown): string | undefined {
  return typeof value === "string" && value ? value : undefined;
}
