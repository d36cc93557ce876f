// The notification service's messages, by recipient. Whatever happens that somebody should hear of calls `notify`.
import { randomUUID } from "node:crypto";
import { EventEmitter } from "node:events";
import type { NotificationBlock, NotificationType } from "@/core/services/notifications/types";
import { byAccount } from "./accountDeletion";

export type Notice = {
  title: string;
  /** Markdown. Pass what other people wrote through `plain`. */
  body: string;
  type?: NotificationType;
  /** Its first one is also where a tapped push leads. */
  buttons?: { label: string; link: string }[];
  /** For a message of the past, which is not pushed. */
  at?: string;
};

export type Message = {
  id: string;
  /** Ascends with time. */
  __cursor: string;
  inserted_at: string;
  read_at: string | null;
  interacted_at: string | null;
  archived_at: string | null;
  data: { title: string; type: NotificationType };
  blocks: NotificationBlock[];
};

const messages = byAccount<Message[]>();

export const deliveries = new EventEmitter<{ message: [uid: string, message: Message, notice: Notice] }>();

let sent = 0;

export function notify(uid: string, notice: Notice) {
  const { title, body, type = "info", buttons = [], at = new Date().toISOString() } = notice;
  const actions = buttons.map(({ label, link }) => ({ name: label, label, action: link }));
  const message: Message = {
    id: randomUUID(),
    __cursor: String(++sent).padStart(12, "0"),
    inserted_at: at,
    read_at: null,
    interacted_at: null,
    archived_at: null,
    data: { title, type },
    blocks: [{ name: "body", type: "markdown", content: body }],
  };
  if (actions.length) message.blocks.push({ name: "actions", type: "button_set", buttons: actions });
  messages.set(uid, [message, ...(messages.get(uid) ?? [])]);
  deliveries.emit("message", uid, message, notice);
}

/** Somebody's own words, shortened, and without the signs that would make links or emphasis of them. */
export function plain(text: string, most = 140) {
  const bare = text.replace(/[*_`~[\]<>]/g, "").replace(/\s+/g, " ");
  return (bare.length > most ? `${bare.slice(0, most)}…` : bare).trim();
}

/** Newest first, without the archived ones. */
export const feedOf = (uid: string) => (messages.get(uid) ?? []).filter(({ archived_at }) => !archived_at);

export function countsOf(uid: string) {
  const feed = feedOf(uid);
  const unread = feed.filter(({ read_at }) => !read_at).length;
  return { total_count: feed.length, unread_count: unread, unseen_count: unread };
}

export function findMessage(id: unknown) {
  for (const [uid, list] of messages) {
    const message = list.find((one) => one.id === id);
    if (message) return { uid, message };
  }
  return undefined;
}
