/*
 * Turns whether a post is watched, and by how many, into the icon name, colours and words to show.
 */
import { counted } from "@/core/utils/text";

export const getWatcherIcon = (isWatching: boolean) => (isWatching ? "eye" : "eye-off");

export const getWatcherIndicatorColor = (isWatching: boolean) =>
  isWatching ? { bg: "#E3F2FD", color: "#1565C0" } : { bg: "#F3F4F6", color: "#4B5563" };

export const getWatcherStatusText = (isWatching: boolean) =>
  isWatching ? "Watching This Post" : "Watch This Post";

export const getWatcherCountText = (count: number) => (count ? counted(count, "watcher") : "No watchers");

export function getWatcherCountAbbreviated(count: number) {
  if (count < 1000) return String(count);
  if (count < 10_000) return `${(count / 1000).toFixed(1)}K`;
  // Cut and not rounded, unlike the steps with a decimal: 12,900 gives "12K", while 1,500 gives
  // "1.5K" and 2,500,000 gives "2.5M".
  if (count < 1_000_000) return `${Math.floor(count / 1000)}K`;
  return `${(count / 1_000_000).toFixed(1)}M`;
}
