import { elapsedSince } from "./elapsed";
import { counted } from "./text";

/** How long ago, in words. No text for a time that is missing or cannot be read; "Just now" for one to come. */
export function formatDate(time: Date | string | null | undefined, now: number) {
  const age = elapsedSince(time, now);
  if (!age) return "";
  const { minutes, hours, days } = age;
  const weeks = Math.floor(days / 7);
  const months = Math.floor(days / 30);
  if (minutes < 1) return "Just now";
  if (minutes < 60) return `${counted(minutes, "minute")} ago`;
  if (hours < 24) return `${counted(hours, "hour")} ago`;
  if (days < 7) return `${counted(days, "day")} ago`;
  if (weeks < 5) return `${counted(weeks, "week")} ago`;
  if (months < 12) return `${counted(months, "month")} ago`;
  return `${counted(Math.max(1, Math.floor(days / 365)), "year")} ago`;
}
