// Attribution links: what an opened link carries, and who signed in. Every open arrives in two steps; the open that
// started the app is replayed to a subscriber that comes late.
import { incomingLinks } from "@/core/device/incomingLinks";
import { currentLaunch } from "@/core/device/incomingLinks/launch";
import { auth } from "../auth/auth";

/** Parameters of an opened link, as far as the app reads them. */
export type LinkOpenParams = {
  /** The replay of the open that started the app. */
  "+rn_cached_initial_event"?: boolean;
  /** The link is one of the attribution service's own. */
  "+clicked_branch_link"?: boolean;
  /** The app was opened by some other link, passed through. */
  "+non_branch_link"?: string;
  image_url?: string;
  tell_olvo?: string;
  ref?: string;
  article?: string;
  deep_link?: string;
  deeplink?: string;
  $deeplink_path?: string;
  consultationId?: string;
  entryPoint?: string;
  referralCode?: string;
};

export type LinkOpen = { error?: unknown; params?: LinkOpenParams; uri?: string };

export type LinkOpenListener = {
  onOpenStart?(open: { uri?: string; cachedInitialEvent?: boolean }): void;
  onOpenComplete(open: LinkOpen): void;
};

export type Attribution = {
  setIdentity(userId: string): void;
  /** Answers with the function that ends the subscription. */
  subscribe(listener: LinkOpenListener): () => void;
};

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

export const attribution: Attribution = {
  setIdentity: () => undefined,
  subscribe: (listener) => {
    const launch = currentLaunch();
    const isLate = launchThatIsOver === launch;
    let isEnded = false;
    void incomingLinks.startLink().then((uri) => {
      // A sign-in link works once: replayed, it could only fail.
      if (uri && !isEnded && !(isLate && auth.isSignInLink(uri))) report(listener, uri, isLate);
    });
    const stop = incomingLinks.subscribe((uri) => report(listener, uri));
    return () => {
      isEnded = true;
      launchThatIsOver = launch;
      stop();
    };
  },
};
