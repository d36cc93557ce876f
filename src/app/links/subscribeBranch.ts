// Links that the attribution service resolves: blog links, consultations, referral codes, e-mail sign-in and the
// support chat. An open arrives in two steps; its replay to a late subscriber is only tracked, never opened again.
import { scheme } from "@/core/device/incomingLinks/types";
import { whenNavigationReady } from "@/core/navigation";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { attribution } from "@/core/services/attribution/attribution";
import type { LinkOpenParams } from "@/core/services/attribution/types";
import { isCancelled } from "@/core/services/auth/types";
import { openLiveChat } from "@/core/services/support/openLiveChat";
import { withoutSecrets } from "@/core/utils/withoutSecrets";
import { handleEmailLinkAuth } from "@/screens/signIn/handleEmailLinkAuth";
import { handleDeeplinkUrl } from "./handleDeeplinkUrl";

/**
 * What the app keeps of a blog link. The optional texts are undefined when the link left them out
 * or empty.
 */
export type BlogLink = { imageUrl: string; tellOlvo?: string; ref?: string; article?: string };

type Callbacks = {
  onReferralCode: (code: string) => void;
  setDeepLinkLoading: (loading: boolean) => void;
  onBlogDeepLink: (link: BlogLink) => void;
};

/**
 * Passes on what `attribution.subscribe` returns, which `listenForLinks` calls to end the
 * subscription.
 */
export function subscribeBranch(callbacks: Callbacks) {
  // Bridges the two steps: the completion may come without an address and then takes the one seen
  // at the start.
  let startedUri: string | undefined;
  return attribution.subscribe({
    onOpenStart: ({ uri, cachedInitialEvent = false }) => {
      startedUri = uri;
      // Only the tracking is skipped here; the completion of the same open still runs.
      if (!uri || isDevelopmentLauncher(uri)) return;
      trackEvent("deep_link_opened", {
        uri: withoutSecrets(uri),
        source: "branch",
        cached_initial_event: cachedInitialEvent,
      });
    },
    onOpenComplete: async ({ error, params, uri = startedUri }) => {
      // The default for `uri` has been read by now, so clearing this loses nothing. It keeps a
      // later completion without an address from taking over this one.
      startedUri = undefined;
      if (error) return reportOpenError(error, uri);
      // Sign-in has the first say and doesn't wait for the navigation. Only when it makes nothing
      // of the link is the link opened as something else.
      if (uri && (await signInByLink(uri, params, callbacks.setDeepLinkLoading))) return;
      // Opening can change the stack, so it is held back until the navigation is ready.
      if (params) whenNavigationReady(() => openLink(params, uri, callbacks));
    },
  });
}

const isDevelopmentLauncher = (uri: string) => uri.includes("expo-development-client");

function reportOpenError(error: unknown, uri = "") {
  crashReporting.captureException(error, {
    tags: { location: "branch", operation: "onOpenComplete" },
    extra: { uri: withoutSecrets(uri), error_message: String(error) },
  });
}

/** True when nothing else is to be made of the link. */
async function signInByLink(
  uri: string,
  params: LinkOpenParams = {},
  setLoading: (loading: boolean) => void,
) {
  // Missing params count as an empty object, so the open is then taken for a first delivery.
  const isInitialEvent = Boolean(params["+rn_cached_initial_event"]);
  const seen = { uri: withoutSecrets(uri), source: "branch_email_auth" };
  try {
    const handled = await handleEmailLinkAuth(uri, isInitialEvent, setLoading);
    if (handled)
      trackEvent("deep_link_opened", { ...seen, is_initial_event: isInitialEvent, auth_result: "success" });
    return handled;
  } catch (error) {
    // A cancelled sign-in isn't sent to crash reporting, but it is still tracked below with the
    // result `error`.
    if (!isCancelled(error))
      crashReporting.captureException(error, {
        tags: { location: "branch", operation: "email_link_auth" },
        extra: { uri: seen.uri },
      });
    const message = error instanceof Error ? error.message : String(error);
    trackEvent("deep_link_opened", { ...seen, auth_result: "error", error: message });
    // A failed sign-in also ends the matter: the link isn't tried as a consultation or chat link
    // afterwards.
    return true;
  }
}

function openLink(params: LinkOpenParams, fullUri: string | undefined, callbacks: Callbacks) {
  const uri = withoutSecrets(fullUri ?? "");
  const replay = params["+rn_cached_initial_event"];
  // This must stay the first check, or a replay would open its blog page or consultation, or apply
  // its referral code, once more.
  if (replay) return trackEvent("deep_link_cached_event", { cached_event_value: replay, uri });
  if (params["+clicked_branch_link"]) return openOwnLink(params, uri, callbacks);
  // The test looks at the full address, since `uri` has already lost its query and fragment. A
  // missing address becomes an empty text and doesn't match.
  if (params["+non_branch_link"] && /chat/.test(fullUri ?? "")) {
    trackEvent("deep_link_chat_opened", { uri, link_type: "non_branch_link" });
    openLiveChat();
  }
}

function openOwnLink(params: LinkOpenParams, uri: string, { onBlogDeepLink, onReferralCode }: Callbacks) {
  const link_type = "branch_link";
  // The empty defaults give the tracked event a text for each field, even when the link leaves one
  // out.
  const { image_url, tell_olvo = "", ref = "", article = "", referralCode } = params;

  if (image_url && /^https?:\/\//i.test(image_url)) {
    trackEvent("blog_deep_link_opened", {
      image_url: withoutSecrets(image_url),
      tell_olvo,
      ref,
      article,
      uri,
      link_type,
    });
    // Turns empty into undefined: `tell_olvo=` is tracked as an empty text but handed on as no
    // value.
    const given = (text: string) => text || undefined;
    return onBlogDeepLink({
      imageUrl: image_url,
      tellOlvo: given(tell_olvo),
      ref: given(ref),
      article: given(article),
    });
  }
  const url = buildConsultationUrlFromBranchParams(params);
  if (url) {
    // The source tells only how the link was sent; both kinds are opened in the same way below.
    const source =
      params.entryPoint === "email_deeplink" ? "branch_consultation_email" : "branch_consultation";
    trackEvent("deep_link_opened", { uri: withoutSecrets(url), source, link_type });
    return handleDeeplinkUrl(url);
  }
  // Reached only by a link with neither a usable picture nor a consultation address.
  if (referralCode) {
    trackEvent("deep_link_referral_applied", { referral_code: referralCode, uri, link_type });
    onReferralCode(referralCode);
  }
}

/**
 * Finds the address from the most complete statement to the least: a whole address, then a path
 * below `consultations/`, then a bare identifier. With only `consultationId=c3` the result is the
 * scheme followed by `consultations/c3`. Undefined means that the link names no consultation.
 */
export function buildConsultationUrlFromBranchParams(params: LinkOpenParams): string | undefined {
  const complete = params.deep_link ?? params.deeplink;
  if (complete) return complete;
  const path = params.$deeplink_path;
  // Other paths are passed over, so a `consultationId` beside them can still be used.
  if (typeof path === "string" && path.startsWith("consultations/")) return scheme + path;
  if (params.consultationId) return `${scheme}consultations/${params.consultationId}`;
}
