// The Firebase adapter as the app holds it from its first line on, while the SDK is still on its way.
import { logger } from "@/core/logger";
import { loadOnce } from "../loadOnce";
import type { Auth } from "./types";

type Adapter = Omit<Auth, "isSignInLink">;

const retryPause = 2000;

/** The mail's link for a phone wraps the one that signs in, in its parameter "link". */
function isSignInLink(address: string): boolean {
  if (!URL.canParse(address)) return false;
  const parameters = new URL(address).searchParams;
  return (
    (parameters.get("mode") === "signIn" && parameters.has("oobCode")) ||
    isSignInLink(parameters.get("link") ?? "")
  );
}

export function deferredAuth(load: () => Promise<Adapter>): Auth {
  let loaded: Adapter | undefined;
  const { get } = loadOnce(async () => (loaded = await load()));

  return {
    currentUser: () => loaded?.currentUser() ?? null,
    getIdToken: async () => (await get()).getIdToken(),
    onAuthStateChanged(report) {
      let isEnded = false;
      let stop: (() => void) | undefined;
      // The start waits for the first report, so a load that failed is not the end.
      const listen = () =>
        get().then(
          (adapter) => void (isEnded || (stop = adapter.onAuthStateChanged(report))),
          (error: unknown) => {
            logger.error("Failed to load the identity service:", error);
            if (!isEnded) setTimeout(listen, retryPause);
          },
        );
      void listen();
      return () => {
        isEnded = true;
        stop?.();
      };
    },
    signInAnonymously: async () => (await get()).signInAnonymously(),
    linkWithCredential: async (credential) => (await get()).linkWithCredential(credential),
    signInWithCredential: async (credential) => (await get()).signInWithCredential(credential),
    sendSignInLink: async (email, settings) => (await get()).sendSignInLink(email, settings),
    isSignInLink,
    updateDisplayName: async (displayName) => (await get()).updateDisplayName(displayName),
    reloadCurrentUser: async () => (await get()).reloadCurrentUser(),
    signOut: async () => (await get()).signOut(),
  };
}
