// The notification service, as far as its client library needs it, and push topics. As with the real service, a request
// carries the app's public key and names its user: there is no identity token here.
import { randomUUID } from "node:crypto";
import { Hono } from "hono";
import { createMiddleware } from "hono/factory";
import { faultGate } from "../faultGate";
import { type Ask, type BackendEnv, readJson, refuse, requireText, signedIn } from "../http";
import { findAccount } from "../stores/accounts";
import { countsOf, feedOf, findMessage, type Message } from "../stores/notifications";
import { follow, tokensByAccount } from "../stores/pushTokens";

export const notificationRoutes = new Hono<BackendEnv>();

const PAGE_SIZE = 50;

async function askedIds(c: Ask): Promise<unknown[]> {
  const id = c.req.param("id");
  const ids = id ? [id] : (await readJson(c)).message_ids;
  return Array.isArray(ids) ? ids : refuse(400, '"message_ids" must be a list');
}

async function namedUser(c: Ask): Promise<string | undefined> {
  if (c.req.method !== "POST") return undefined;
  const { user_ids } = await readJson<{ user_ids?: string[] }>(c);
  return user_ids?.[0];
}

/** The user of the path or the body, or the recipient of the message. Faults that a test asked for are that user's too. */
const forUser = createMiddleware<BackendEnv>(async (c, next) => {
  if (!c.req.header("authorization")?.startsWith("Bearer ")) refuse(401, "The public key is missing");
  const uid = c.req.param("user") ?? (await namedUser(c)) ?? findMessage((await askedIds(c))[0])?.uid;
  const account = findAccount(uid ?? "");
  c.set("account", account && !account.disabled ? account : refuse(404, "No such user or message"));
  return faultGate(c as never, next);
});

notificationRoutes.get("/v1/users/:user/feeds/:channel", forUser, (c) => {
  const { uid } = signedIn(c);
  const { before = "", mode } = c.req.query();
  const entries = feedOf(uid)
    .filter(({ __cursor }) => __cursor > before)
    .slice(0, PAGE_SIZE)
    .map((message) => (mode === "rich" ? message : { ...message, blocks: undefined }));
  const page_info = { before: null, after: null, page_size: PAGE_SIZE };
  return c.json({ entries, meta: countsOf(uid), page_info });
});

async function mark(c: Ask, ...fields: (keyof Message & `${string}_at`)[]) {
  const found = (await askedIds(c)).map(findMessage);
  const messages = found.flatMap((one) => (one?.uid === signedIn(c).uid ? one.message : []));
  for (const message of messages) for (const field of fields) message[field] ??= new Date().toISOString();
  return messages;
}

notificationRoutes.post("/v1/messages/batch/read", forUser, async (c) => c.json(await mark(c, "read_at")));

notificationRoutes.post("/v1/messages/batch/archived", forUser, async (c) =>
  c.json(await mark(c, "archived_at")),
);

/** All that there is for the named user, on the feed's first page and beyond it. */
notificationRoutes.post("/v1/channels/:channel/messages/bulk/read", forUser, async (c) => {
  const { uid } = signedIn(c);
  for (const message of feedOf(uid)) message.read_at ??= new Date().toISOString();
  return c.json({ id: randomUUID(), status: "completed" });
});

notificationRoutes.put("/v1/messages/:id/interacted", forUser, async (c) =>
  c.json((await mark(c, "read_at", "interacted_at"))[0]),
);

notificationRoutes.on(["GET", "PUT"], "/v1/users/:user/channel_data/:channel", forUser, async (c) => {
  const { uid } = signedIn(c);
  if (c.req.method === "PUT") {
    const tokens = (await readJson<{ data: { tokens?: unknown } }>(c)).data?.tokens;
    if (!Array.isArray(tokens)) return refuse(422, '"data.tokens" must be a list');
    tokensByAccount.set(uid, tokens.map(String));
  }
  return c.json({ channel_id: c.req.param("channel"), data: { tokens: tokensByAccount.get(uid) ?? [] } });
});

notificationRoutes.post("/push/topics", async (c) => {
  const { topic, token } = await readJson(c);
  follow(requireText(topic, "topic"), requireText(token, "token"));
  return c.json({ success: true });
});
