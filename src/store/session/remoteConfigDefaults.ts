import type { RemoteConfig } from "@/core/services/remoteConfig/types";
import { onboardingSteps } from "./onboardingSteps";

/** What the flags hold until the remote-configuration service delivers its values over them. */
export const remoteConfigDefaults: RemoteConfig = {
  isLoginForced: false,
  isPaintToolsEnabled: true,
  maxFeedbackCountSession: 1,
  switchKitPlacement: false,
  enableDuziza: true,
  is3dPropsEnabled: false,
  showTrendingHome: true,
  onboarding: { type: "survey+videos" },
  enableStories: false,
  enableRenovationLevels: false,
  enableLiveChat: true,
  enableCreativeUpscaler: false,
  enableCommunity: false,
  enableLoginSheet: false,
  enableSlayer: true,
  homeSwimlane: "none",
  enableBubbles: false,
  enableColorTone: false,
  enableBoardCollaborator: false,
  enableFooterOutputImages: false,
  enableAppStoreReview: false,
  onboardingSteps,
};
