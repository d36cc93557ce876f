// Attribution links: what an opened link carries, and who signed in. Every open arrives in two steps; the open that
// started the app is replayed to a subscriber that comes late.
import { Linking } from "react-native";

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
function readLink(uri: string): LinkOpen {
  const query = URL.canParse(uri) ? Object.fromEntries(new URL(uri).searchParams) : {};
  const isOwnLink = linkParameters.some((name) => name in query);
  return {
    uri,
    params: isOwnLink ? { ...query, "+clicked_branch_link": true } : { "+non_branch_link": uri },
  };
}

/** The browser gives the page's own address when no link opened the app. */
const isPageItself = (uri: string) => /^https?:/.test(uri) && !new URL(uri).search;

/** Whoever subscribes after another has left, as after an error screen, has missed the start. */
let isStartOver = false;

async function reportStart({ onOpenStart, onOpenComplete }: LinkOpenListener, isEnded: () => boolean) {
  const cachedInitialEvent = isStartOver;
  const uri = await Linking.getInitialURL();
  if (!uri || isEnded() || isPageItself(uri)) return;
  // A link opens the app once: the browser would open it again with every reload of the page.
  globalThis.history?.replaceState(null, "", globalThis.location.pathname);
  const { params } = readLink(uri);
  onOpenStart?.({ uri, cachedInitialEvent });
  onOpenComplete({
    uri,
    params: cachedInitialEvent ? { ...params, "+rn_cached_initial_event": true } : params,
  });
}

export const attribution: Attribution = {
  setIdentity: () => undefined,
  subscribe: (listener) => {
    let ended = false;
    void reportStart(listener, () => ended);
    const incoming = Linking.addEventListener("url", ({ url }) => {
      listener.onOpenStart?.({ uri: url, cachedInitialEvent: false });
      listener.onOpenComplete(readLink(url));
    });
    return () => {
      ended = true;
      isStartOver = true;
      incoming.remove();
    };
  },
};
