// The SDK hands the open that started the app to its first subscriber alone. So it gets one, and the latest open is
// kept here for those that subscribe after it.
import branch from "react-native-branch";
import { auth } from "../auth/auth";
import type { Attribution, LinkOpen, LinkOpenListener, LinkOpenParams } from "./types";

export function createBranch(): Attribution {
  const listeners = new Set<LinkOpenListener>();
  /** It is over once somebody who was told of it has left, as before an error screen. */
  let latest: { open: LinkOpen; isOver: boolean } | undefined;

  branch.subscribe({
    onOpenStart: (start) => listeners.forEach(({ onOpenStart }) => onOpenStart?.(start)),
    onOpenComplete: ({ error, params, uri }) => {
      // What is missing arrives as null.
      const open = {
        error,
        params: (params ?? undefined) as LinkOpenParams | undefined,
        uri: uri ?? undefined,
      };
      latest = { open, isOver: false };
      listeners.forEach(({ onOpenComplete }) => onOpenComplete(open));
    },
  });

  function catchUp({ onOpenStart, onOpenComplete }: LinkOpenListener) {
    if (!latest) return;
    const { open, isOver } = latest;
    // A sign-in link works once: replayed, it could only fail.
    if (isOver && auth.isSignInLink(open.uri ?? "")) return;
    onOpenStart?.({ uri: open.uri, cachedInitialEvent: isOver });
    onOpenComplete(isOver ? { ...open, params: { ...open.params, "+rn_cached_initial_event": true } } : open);
  }

  return {
    setIdentity: (userId) => branch.setIdentity(userId),
    subscribe(listener) {
      listeners.add(listener);
      catchUp(listener);
      return () => {
        listeners.delete(listener);
        if (latest) latest.isOver = true;
      };
    },
  };
}
