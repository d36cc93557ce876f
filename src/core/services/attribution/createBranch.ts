// The SDK hands the open that started the app to its first subscriber alone. So it gets one, and the latest open is
// kept here for those that subscribe after it.
import branch from "react-native-branch";
import { currentLaunch } from "@/core/device/incomingLinks/launch";
import { auth } from "../auth/auth";
import type { Attribution, LinkOpen, LinkOpenListener, LinkOpenParams } from "./types";

/** The SDK opens a session twice for each link to a running app. It says this of the second before it answers the first. */
const isNoAnswer = (error: unknown) => /Session initialization already happened/.test(String(error));

/** The app reads these links itself: the SDK suspects a secret in them, and often says nothing of their address. */
const isAppsOwn = (uri: string | null | undefined) => auth.isSignInLink(uri ?? "");

export function createBranch(): Attribution {
  const listeners = new Set<LinkOpenListener>();
  /** The address of the link whose answer is awaited. */
  let announced: string | undefined;
  let answeredLaunch: number | undefined;
  /** It is over once somebody who was told of it has left, as before an error screen. */
  let latest: { open: LinkOpen; isOver: boolean } | undefined;

  /** A start is announced before anybody listens. Every later answer names no address, or the start's. */
  function takeAddress(uri: string | null | undefined, params: LinkOpenParams | undefined) {
    const ofStart = answeredLaunch === currentLaunch() ? undefined : (uri ?? params?.["+non_branch_link"]);
    const address = announced ?? ofStart;
    answeredLaunch = currentLaunch();
    announced = undefined;
    return address;
  }

  branch.subscribe({
    onOpenStart: (start) => {
      announced = start.uri ?? undefined;
      if (!isAppsOwn(start.uri)) listeners.forEach(({ onOpenStart }) => onOpenStart?.(start));
    },
    onOpenComplete: ({ error, params: given, uri }) => {
      if (isNoAnswer(error)) return;
      // What is missing arrives as null.
      const params = (given ?? undefined) as LinkOpenParams | undefined;
      const open = { error, params, uri: takeAddress(uri, params) };
      if (isAppsOwn(open.uri)) return;
      latest = { open, isOver: false };
      listeners.forEach(({ onOpenComplete }) => onOpenComplete(open));
    },
  });

  function catchUp({ onOpenStart, onOpenComplete }: LinkOpenListener) {
    if (!latest) return;
    const { open, isOver } = latest;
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
