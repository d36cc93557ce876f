// What a feed item says and how it looks. Items are written by hand at the service, so any field may be missing.
import type { IconName } from "@/components/icons/Icon";
import { isRecord } from "@/core/api/shape";
import type {
  NotificationActionButton,
  NotificationBlock,
  NotificationFeedItem,
  NotificationType,
} from "@/core/services/notifications/types";
import { counted } from "@/core/utils/text";

const noBody = "You have a new notification";

export const firstText = (...values: unknown[]) =>
  values.find((value): value is string => typeof value === "string" && value !== "");

const bodyBlock = ({ blocks }: NotificationFeedItem) => blocks?.find(({ name }) => name === "body");

export const extractNotificationTitle = ({ data }: NotificationFeedItem) =>
  firstText(data?.title, data?.data?.title, data?.feature_name, data?.data?.feature_name) ?? "Notification";

function textsIn(content: unknown): string[] {
  if (typeof content === "string") return [content];
  return typeof content === "object" && content ? Object.values(content).flatMap(textsIn) : [];
}

export function extractNotificationBody(item: NotificationFeedItem) {
  const { blocks, data } = item;
  const collected = textsIn(blocks?.map(({ content }) => content))
    .join(" ")
    .toLowerCase();
  return (firstText(bodyBlock(item)?.content, collected, data?.body, data?.data?.body) ?? noBody).trim();
}

/** One plain line. */
export function extractToastBody(item: NotificationFeedItem) {
  const block = bodyBlock(item);
  const isText = block?.type === "text" || block?.type === "markdown";
  const body = firstText(isText && block.content, item.data?.body) ?? noBody;
  return body
    .replace(/\*\*(.*?)\*\*/g, "$1")
    .replace(/\s+/g, " ")
    .trim();
}

const DAY = 24 * 60;

/** Each unit with its minutes, the longest first. */
const units = [
  ["year", 360 * DAY],
  ["month", 30 * DAY],
  ["week", 7 * DAY],
  ["day", DAY],
  ["hour", 60],
  ["minute", 1],
] as const;

export function formatNotificationTime(insertedAt: string | undefined, now: number) {
  const minutes = (now - Date.parse(insertedAt ?? "")) / 60_000;
  const unit = units.find(([, length]) => minutes >= length);
  return unit ? `${counted(Math.floor(minutes / unit[1]), unit[0])} ago` : "Just now";
}

const buttonKeys = ["label", "action", "url"] as const;

export const extractActionButtons = (blocks: NotificationBlock[] | undefined): NotificationActionButton[] =>
  (blocks ?? []).flatMap((block) => {
    if (Array.isArray(block.buttons)) return block.buttons.filter(isRecord);
    if (!Array.isArray(block.content)) return buttonKeys.some((key) => block[key]) ? [block] : [];
    return block.content.filter((part) => isRecord(part) && buttonKeys.some((key) => key in part));
  });

const kinds: Record<NotificationType, [icon: IconName, color: string]> = {
  success: ["checkmark-circle-outline", "#10B981"],
  error: ["close-circle-outline", "#EF4444"],
  warning: ["warning-outline", "#F59E0B"],
  feature: ["sparkles-outline", "#7F56D9"],
  personal: ["gift-outline", "#10B981"],
  info: ["information-circle-outline", "#3B82F6"],
};

export const kindOf = ({ data }: NotificationFeedItem) => firstText(data?.type, data?.data?.type);

export function getNotificationConfig({ type: named = "info" }: { type?: string }) {
  const type = Object.hasOwn(kinds, named) ? (named as NotificationType) : "info";
  const [icon, color] = kinds[type];
  return { type, icon, iconColor: color, borderColor: color };
}

const LONGEST_TEXT = 100;

export const getAvatarText = (item: NotificationFeedItem) => [...extractNotificationTitle(item)][0] ?? "N";
export const shouldTruncateText = (text: string) => text.length > LONGEST_TEXT;
export const truncateText = (text: string, isExpanded: boolean) =>
  shouldTruncateText(text) && !isExpanded ? `${text.slice(0, LONGEST_TEXT)}...` : text;
