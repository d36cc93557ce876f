// What the stories viewer plays, and how it moves through it.
import type { ReactNode } from "react";

export type Story = {
  id: string;
  picture: string;
  subtitle: string;
  /** Drawn over the picture. While it has switched the interaction off, the story stands still and takes no taps. */
  renderOverlay: (setInteraction: (isOn: boolean) => void) => ReactNode;
};

/** The stories behind one avatar; at least one. */
export type Reel = { id: string | number; name: string; avatar?: string; stories: Story[] };

/** For each reel that was opened, the last story that the user got to. */
export type Progress = { reelId: Reel["id"]; storyId: string }[];

export type Place = { reel: number; story: number };

function seenCount({ id, stories }: Reel, progress: Progress) {
  const last = progress.find(({ reelId }) => reelId === id);
  return stories.findIndex((story) => story.id === last?.storyId) + 1;
}

export const isSeen = (reel: Reel, progress: Progress) => seenCount(reel, progress) === reel.stories.length;

/** Watching an earlier story again takes nothing back. */
export function withSeen(progress: Progress, reel: Reel, story: number): Progress {
  if (story < seenCount(reel, progress)) return progress;
  const others = progress.filter(({ reelId }) => reelId !== reel.id);
  return [...others, { reelId: reel.id, storyId: reel.stories[story]!.id }];
}

/** A reel opens on its first unseen story, or anew. */
export function startOf(reels: Reel[], reel: number, progress: Progress): Place | undefined {
  const opened = reels[reel];
  return opened && { reel, story: seenCount(opened, progress) % opened.stories.length };
}

/** Nothing after the last story of the last reel. */
export const placeAfter = (reels: Reel[], { reel, story }: Place, progress: Progress) =>
  story + 1 < reels[reel]!.stories.length ? { reel, story: story + 1 } : startOf(reels, reel + 1, progress);

export function placeBefore(reels: Reel[], { reel, story }: Place): Place {
  const earlier = reels[reel - 1];
  if (story > 0 || !earlier) return { reel, story: Math.max(0, story - 1) };
  return { reel: reel - 1, story: earlier.stories.length - 1 };
}
