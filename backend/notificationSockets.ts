// The two live roads to a device: the notification service's socket, which speaks Phoenix frames and says that a feed
// has grown, and the one by which a browser gets what a phone would get as a push message.
import type { IncomingMessage } from "node:http";
import type { Server } from "node:net";
import type { Duplex } from "node:stream";
import { type WebSocket, WebSocketServer } from "ws";
import { countsOf, deliveries, type Notice, plain } from "./stores/notifications";
import { tokensByAccount } from "./stores/pushTokens";

type Frame = [joinRef: string | null, ref: string | null, topic: string, event: string, payload: object];

/** `readers` are the feeds of one client, which the message must name to be noticed. */
type Membership = { joinRef: Frame[0]; readers: string[] };

/**
 * For each feed socket, its memberships by topic.
 */
const members = new Map<WebSocket, Map<string, Membership>>();
/**
 * The push token each browser socket came with. With null the socket stays listed but is sent
 * nothing.
 */
const devices = new Map<WebSocket, string | null>();

const send = (socket: WebSocket, frame: Frame) => socket.send(JSON.stringify(frame));

function serveFeeds(socket: WebSocket) {
  const topics = new Map<string, Membership>();
  // The map registered here is the same one the handler below changes, so a delivery sees joins
  // and leaves at once.
  members.set(socket, topics);
  socket.on("message", (text) => {
    try {
      const [joinRef, ref, topic, event, payload] = JSON.parse(String(text)) as Frame;
      // Joining a topic again replaces its membership. The join reference is kept because later
      // messages on the topic have to carry it.
      if (event === "phx_join") topics.set(String(topic), { joinRef, readers: Object.keys(payload) });
      if (event === "phx_leave") topics.delete(topic);
      // Any frame that can be read is answered, heartbeats included; a Phoenix client that gets no
      // reply to those takes the connection for dead.
      send(socket, [joinRef, ref, topic, "phx_reply", { status: "ok", response: {} }]);
    } catch {
      socket.close(1003, "Not a frame");
    }
  });
}

/**
 * Reaches every socket that holds one of the tokens. Without a button or a message id, the
 * undefined field simply drops out of the JSON.
 */
export function push(tokens: string[], { title, body, buttons }: Notice, messageId?: string) {
  const data = { deeplink: buttons?.[0]?.link, knock_message_id: messageId };
  for (const [socket, token] of devices)
    if (token && tokens.includes(token)) socket.send(JSON.stringify({ title, body: plain(body), data }));
}

deliveries.on("message", (uid, message, notice) => {
  const metadata = countsOf(uid);
  for (const [socket, topics] of members) {
    for (const [topic, { joinRef, readers }] of topics) {
      // The colon matters: without it the uid "2" would also match a topic that ends in ":12".
      if (!topic.endsWith(`:${uid}`)) continue;
      const data = Object.fromEntries(readers.map((reader) => [reader, { metadata }]));
      send(socket, [
        joinRef,
        null,
        topic,
        "new-message",
        { event: "new-message", attn: readers, metadata, data },
      ]);
    }
  }
  // A notice with an `at` of its own still reaches the feeds above, but is not pushed to devices.
  if (!notice.at) push(tokensByAccount.get(uid) ?? [], notice, message.id);
});

const roads: Record<string, (socket: WebSocket, query: URLSearchParams) => void> = {
  "/ws/v1/websocket": serveFeeds,
  "/push/socket": (socket, query) => devices.set(socket, query.get("token")),
};

export function openNotificationSockets(server: Server) {
  const sockets = new WebSocketServer({ noServer: true });
  server.on("upgrade", (request: IncomingMessage, stream: Duplex, head: Buffer) => {
    const [path = "", query] = (request.url ?? "").split("?");
    // Looks only at the table's own keys. A path without an entry has its connection dropped.
    const serve = Object.hasOwn(roads, path) ? roads[path] : undefined;
    if (!serve) return void stream.destroy();
    sockets.handleUpgrade(request, stream, head, (socket) => {
      socket.on("error", () => socket.terminate());
      // A socket is in just one of the two maps. The first delete returns false when it was not a
      // feed, and then the second one runs.
      socket.on("close", () => members.delete(socket) || devices.delete(socket));
      serve(socket, new URLSearchParams(query));
    });
  });
}
