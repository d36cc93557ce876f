// Attribution links: what an opened link carries, and who signed in. Every open arrives in two steps; the open that
// started the app is replayed to a subscriber that comes late.
import { incomingLinks } from "@/core/device/incomingLinks";
import { currentLaunch } from "@/core/device/incomingLinks/launch";
import { auth } from "../auth/auth";
import { phoneAdapters } from "../phoneAdapters";
import type { Attribution, LinkOpenListener, LinkOpenParams } from "./types";

const linkParameters = [
  "image_url",
  "deep_link",
  "deeplink",
  "$deeplink_path",
  "consultationId",
  "referralCode",
];

/** Without an attribution service a link carries its parameters itself, in its query. */
function readParams(uri: string): LinkOpenParams {
  const query = URL.canParse(uri) ? Object.fromEntries(new URL(uri).searchParams) : {};
  const isOwnLink = linkParameters.some((name) => name in query);
  return isOwnLink ? { ...query, "+clicked_branch_link": true } : { "+non_branch_link": uri };
}

function report({ onOpenStart, onOpenComplete }: LinkOpenListener, uri: string, isReplay = false) {
  const params = readParams(uri);
  onOpenStart?.({ uri, cachedInitialEvent: isReplay });
  onOpenComplete({ uri, params: isReplay ? { ...params, "+rn_cached_initial_event": true } : params });
}

/** Whoever subscribes after another has left, as after an error screen, has missed the start. */
let launchThatIsOver: number | undefined;

/** Reports the links that reach the app itself, of which `isMeant` picks some. */
function readLinks(listener: LinkOpenListener, isMeant: (uri: string, isFromApp?: boolean) => boolean) {
  const launch = currentLaunch();
  const isLate = launchThatIsOver === launch;
  let isEnded = false;
  void incomingLinks.startLink().then((uri) => {
    if (!uri || isEnded || !isMeant(uri)) return;
    // A sign-in link works once: replayed, it could only fail.
    if (!(isLate && auth.isSignInLink(uri))) report(listener, uri, isLate);
  });
  const stop = incomingLinks.subscribe((uri, isFromApp) => isMeant(uri, isFromApp) && report(listener, uri));
  return () => {
    isEnded = true;
    launchThatIsOver = launch;
    stop();
  };
}

const local: Attribution = {
  setIdentity: () => undefined,
  subscribe: (listener) => readLinks(listener, () => true),
};

const real = phoneAdapters.attribution;

export const attribution: Attribution = real
  ? {
      setIdentity: (userId) => real.tell((service) => service.setIdentity(userId)),
      subscribe(listener) {
        let stop: (() => void) | undefined;
        real.tell((service) => (stop = service.subscribe(listener)));
        // The service never sees a link that the app opens itself, and withholds the address of most that sign in.
        const stopOwn = readLinks(listener, (uri, isFromApp) => isFromApp || auth.isSignInLink(uri));
        return () => {
          stopOwn();
          real.tell(() => stop?.());
        };
      },
    }
  : local;
