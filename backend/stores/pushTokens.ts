// Which devices get whose push messages, and which topics they follow.
import { byAccount } from "./accountDeletion";

export const tokensByAccount = byAccount<string[]>();

const followers = new Map<string, Set<string>>();

export const follow = (topic: string, token: string) =>
  followers.set(topic, (followers.get(topic) ?? new Set<string>()).add(token));

export const followersOf = (topic: string) => [...(followers.get(topic) ?? [])];
