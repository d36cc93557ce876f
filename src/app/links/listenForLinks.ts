// What a link does to the running app.
import { navigationRef, resetTo } from "@/core/navigation";
import { logger } from "@/core/logger";
import { dismissQuestions } from "@/core/overlays";
import { applyReferralCode } from "@/store/session/accountThunks";
import { setBlogDeepLink, setDeepLinkLoading } from "@/store/session/sessionSlice";
import { store } from "@/store/store";
import { setupDeeplinkListener } from "./handleDeeplinkUrl";
import { type BlogLink, subscribeBranch } from "./subscribeBranch";

/**
 * Attaches both sources of links, the attribution service and the app's own scheme. The caller
 * must run the returned function before it listens again, or the earlier subscriptions stay alive
 * beside the new ones.
 */
export function listenForLinks() {
  const stopBranch = subscribeBranch({
    onReferralCode: (referralCode) => {
      logger.debug("[Bootstrap] Referral code applied:", referralCode);
      store.dispatch(applyReferralCode({ referralCode }));
    },
    setDeepLinkLoading: (loading) => {
      logger.debug("[Bootstrap] Deep link loading:", loading);
      store.dispatch(setDeepLinkLoading(loading));
    },
    onBlogDeepLink: openBlogLink,
  });
  const stopScheme = setupDeeplinkListener();
  return () => {
    stopBranch();
    stopScheme();
  };
}

/** The onboarding's first screen takes the link up itself when the user continues. */
function openBlogLink(link: BlogLink) {
  logger.debug("[Bootstrap] Blog deep link received:", link);
  // Stored before the shown screen is looked at, because the onboarding returns early below and
  // then has nothing but the stored link to go by.
  store.dispatch(setBlogDeepLink(link));
  // This is the innermost focused route, so inside the onboarding it can be a nested screen such
  // as `Intro` as well as the navigator itself.
  const shown: string | undefined = navigationRef.getCurrentRoute()?.name;
  if (shown === "OnboardingNavigator" || shown === "Intro") return;
  dismissQuestions();
  resetTo({ name: "BlogDeepLinkLoadingScreen" });
}
