import { keyValueStore } from "./keyValueStore";

/** Some of these were written only by earlier versions. Keys with a tool's or a project's suffix stay. */
const keys = [
  "lastSignPopupTime",
  "isFirstLaunch",
  "isAttributionDataSent",
  "deviceId",
  "lastRenovationTime",
  "lastWhatsNewVersion",
  "lastFeedbackBottomSheetTime",
  "lastMaskingIntroTime",
  "isSurveyShown",
  "onboarding_checkpoint",
  "isToolIntroShown",
  "isQuickToolFeedbackShown",
  "isInfoBannerDismissed",
  "lastInfoBannerVersion",
  "isPinchAnimationShown",
  "skipRenovationFeedback",
  "isOnboardingComplete",
  "skipPaintFeedback",
  "skipPropsFeedback",
  "feedbackShownCount",
  "likedContents",
  "didShowPreserveHelper",
  "didShowAboutHelper",
  "didShowStoryHelper",
  "didShowStyleSelectorHelper",
  "isJoinedCollaborateWaitlist",
  "didShowRenovationLevelHelper",
  "didShowPinningHelper",
  "didShowVizoLiveMicHelper",
  "didShowCommunityIntro",
  "enableOldRenovationExperience",
  "didOverwriteDisableBubblesFlag",
  "didGoThroughPreserveTutorial",
];

/** Makes the next launch a first one. The removals are not waited for. */
export function resetStorageToInitialState() {
  for (const key of keys) keyValueStore.remove(key).catch(() => undefined);
}
