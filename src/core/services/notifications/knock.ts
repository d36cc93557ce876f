// The notification service through its own client library. That library trusts every answer, waits without end, and
// keeps an optimistic change that the service refused: each of the three is set right here.
import Knock from "@knocklabs/client";
import { HttpError } from "@/core/api/createClient";
import { admits, keepGood, optional, type Shape } from "@/core/api/shape";
import { config } from "@/core/config";
import type { NotificationClient, NotificationFeed, NotificationFeedItem } from "./types";

const TIME_LIMIT_MS = 30_000;

/** By the address that was asked; any other answer is a record. */
const shapes: [RegExp, Shape][] = [
  [
    /\/feeds\//,
    { entries: keepGood({ id: "text", blocks: optional(["record"]) }), meta: { unread_count: "number" } },
  ],
  [/\/batch\//, "list"],
  [/\/bulk\//, { id: "text" }],
];

function checkAnswers(knock: Knock) {
  const api = knock.client();
  const send = api.makeRequest.bind(api);
  api.makeRequest = async (request) => {
    const limit = new AbortController();
    const timer = setTimeout(() => limit.abort(), TIME_LIMIT_MS);
    const answer = await send({ ...request, signal: limit.signal });
    clearTimeout(timer);
    const shape = shapes.find(([address]) => address.test(request.url ?? ""))?.[1] ?? "record";
    if (answer.statusCode === "ok" && admits(answer.body, shape)) return answer;
    // The library throws only an error that has no response: any other it hands on as the result.
    const code = answer.error?.response ? undefined : "ERR_NETWORK";
    const error = new HttpError(`The notification service failed (${answer.status})`, { code });
    return { statusCode: "error", status: answer.status, error };
  };
}

function openFeed(knock: Knock): NotificationFeed {
  // Without "rich", items come without their blocks.
  const feed = knock.feeds.initialize(config.keys.knockInAppChannelId, { mode: "rich" });
  const own = ({ id }: NotificationFeedItem) => feed.getState().items.filter((item) => item.id === id);

  // The library skips a fetch while another runs, and an answer would undo a mark made meanwhile.
  let lastStep: Promise<unknown> = Promise.resolve();
  function inTurn(step: () => Promise<unknown>) {
    const done = lastStep.then(async () => void (await step()));
    lastStep = done.catch(() => undefined);
    return done;
  }

  let nextFetch: Promise<void> | undefined;
  const fetch = () =>
    (nextFetch ??= inTurn(async () => {
      nextFetch = undefined;
      const { networkStatus, setNetworkStatus } = feed.getState();
      const answer = feed.fetch();
      // A failure stands until a fetch succeeds: it does not go and come with each further attempt.
      setNetworkStatus(networkStatus);
      const result = await answer;
      if (result?.status === "error") throw result.data;
    }));

  const change = (send: () => Promise<unknown>) =>
    inTurn(async () => {
      const before = feed.getState();
      await send().catch((error) => {
        feed.store.setState(before);
        throw error;
      });
    });

  // Until the first fetch is asked for there is nothing to catch up with.
  let isInUse = false;
  const catchUp = async () => (isInUse ? fetch().catch(() => undefined) : undefined);
  feed.handleSocketEvent = catchUp;
  // Nothing is replayed of what came while the socket was down, as it is in the background.
  const { socket } = knock.client();
  const watch = socket?.onOpen(catchUp);
  feed.listenForUpdates();

  return {
    getState: () => feed.getState() as ReturnType<NotificationFeed["getState"]>,
    subscribe: (onChange) => feed.store.subscribe(onChange),
    fetch() {
      isInUse = true;
      return fetch();
    },
    markAsRead: (items) => change(() => feed.markAsRead(items.flatMap(own))),
    markAllAsRead: () => change(() => feed.markAllAsRead()),
    archive: (item) => change(() => feed.markAsArchived(own(item))),
    dispose() {
      if (watch) socket?.off([watch]);
      feed.dispose();
    },
  };
}

/** A library's client for each user: its feeds stay bound to the one they were made for. */
export function createNotificationClient(userId: string): NotificationClient {
  const knock = new Knock(config.keys.knockPublicApiKey, { host: config.hosts.knock });
  knock.authenticate({ id: userId }, undefined, { identificationStrategy: "skip" });
  checkAnswers(knock);
  const channelId = config.keys.knockPushChannelId;

  return {
    userId,
    openFeed: () => openFeed(knock),
    markInteracted: async (messageId) =>
      void (await knock.messages.updateStatus(encodeURIComponent(messageId), "interacted")),
    setPushToken: async (token) =>
      void (await knock.user.setChannelData({ channelId, channelData: { tokens: [token] } })),
    async removePushToken(formerUserId, token) {
      const url = `/v1/users/${formerUserId}/channel_data/${channelId}`;
      const { status, body, error } = await knock.client().makeRequest({ method: "GET", url });
      // A deleted user has no tokens.
      if (status === 404) return;
      if (error) throw error;
      const tokens: string[] = body.data?.tokens ?? [];
      if (!tokens.includes(token)) return;
      const data = { data: { tokens: tokens.filter((other) => other !== token) } };
      const written = await knock.client().makeRequest({ method: "PUT", url, data });
      if (written.error) throw written.error;
    },
    close: () => knock.teardown(),
  };
}
