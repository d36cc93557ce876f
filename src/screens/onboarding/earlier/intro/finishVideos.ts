import { trackEvent } from "@/core/services/analytics/trackEvent";
import { leaveOnboarding, markOnboardingSeen } from "../../leaveOnboarding";

/** They count as seen even when a mandatory update keeps the user from leaving. */
export function finishVideos() {
  trackEvent("onboarding_videos_completed");
  markOnboardingSeen();
  leaveOnboarding();
}
