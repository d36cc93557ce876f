// Keeps the session's user in step with the account that is signed in. Every run has an account: when nobody is
// signed in, an anonymous one is made, however long the network takes to come back.
import { AppState } from "react-native";
import { hideToast, showToast } from "@/core/overlays";
import { logger } from "@/core/logger";
import { appAnalytics } from "@/core/services/analytics/appAnalytics";
import { productAnalytics } from "@/core/services/analytics/productAnalytics";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { attribution } from "@/core/services/attribution/attribution";
import { auth } from "@/core/services/auth/auth";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";
import { nativeCrashes } from "@/core/services/crashReporting/nativeCrashes";
import { inAppMessages } from "@/core/services/inAppMessages/inAppMessages";
import { dispatch, getState } from "@/core/storeAccessors";
import { getChats, getUserAssets } from "./accountThunks";
import { getReleasePosts } from "./appThunks";
import { selectIsLoginForced } from "./remoteConfigSelectors";
import { resetStateOnLogout, setUser } from "./sessionActions";
import { selectIsInitialUserSet, selectUserId } from "./sessionSelectors";

const firstPause = 500;
const secondPause = 2 * firstPause;
const longestPause = 4000;
const offlineToast = "offline-start";

let stopListening: (() => void) | undefined;

/** Registers once for the whole run, however often start-up runs. Answers with the function that ends it. */
export function setAuthListener() {
  stopListening ??= auth.onAuthStateChanged((account) => {
    if (!account) {
      dispatch(setUser(undefined));
      void signInAnonymously();
    } else if (account.uid !== selectUserId(getState())) {
      onUserSignedIn();
    }
  });
  return stopAuthListener;
}

function stopAuthListener() {
  stopListening?.();
  stopListening = undefined;
}

/** Resolves after the pause, or as soon as the app comes back to the foreground. */
const pauseUnlessForeground = (duration: number) =>
  new Promise<void>((resolve) => {
    const end = () => {
      clearTimeout(timer);
      foreground.remove();
      resolve();
    };
    const timer = setTimeout(end, duration);
    const foreground = AppState.addEventListener("change", (state) => {
      if (state === "active") end();
    });
  });

let isSigningIn = false;

async function signInAnonymously() {
  if (isSigningIn) return;
  isSigningIn = true;
  for (let pause = firstPause; !auth.currentUser(); pause = Math.min(pause * 2, longestPause)) {
    try {
      await auth.signInAnonymously();
    } catch (error) {
      if (!stopListening) break;
      logger.error("Anonymous sign-in failed:", error);
      if (pause === firstPause) trackEvent("anonymous_login_error", {}, true);
      if (pause === secondPause) showOffline();
      await pauseUnlessForeground(pause);
    }
  }
  isSigningIn = false;
  hideToast(offlineToast);
}

const showOffline = () =>
  showToast({
    id: offlineToast,
    title: "You are offline",
    message: "Plinthora is waiting for a connection.",
    preset: "error",
    // At the start there is nothing else to see, and it stays until the account has come.
    duration: selectIsInitialUserSet(getState()) ? 5000 : Infinity,
  });

/** Makes the new account known to the outside services, then to the session. */
export function onUserSignedIn() {
  const account = auth.currentUser();
  if (!account) return;
  const { uid: id, email, displayName, isAnonymous, providers } = account;

  appAnalytics.setUserId(id);
  attribution.setIdentity(id);
  productAnalytics.identify(id, { email, name: displayName, isAnonymous, loginMethod: providers[0] });
  crashReporting.setUser({ id, email });
  nativeCrashes.setUserId(id);

  dispatch(resetStateOnLogout());
  dispatch(getReleasePosts());
  dispatch(setUser({ id, email, displayName, isAnonymous }));
  dispatch(getChats());
  dispatch(getUserAssets());

  if (!isAnonymous) appAnalytics.logLogin(providers[0] ?? "");
  if (!isAnonymous || !selectIsLoginForced(getState())) inAppMessages.setSuppressed(false);
}
