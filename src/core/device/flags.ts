// What this device has already shown or done, reached through the functions below the table. A value that one file
// alone reads and writes is declared in that file. None catches a failing store: the caller decides.
import { markFirstSession } from "@/core/constants";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import {
  count,
  type DeviceFlag,
  flag,
  increase,
  isRested,
  list,
  mark,
  number,
  ofAccount,
  once,
  text,
} from "./deviceFlag";

/**
 * The string names the stored entry and may differ from the property, as renovationCount stands
 * under "overallRenovationCount". A property can be renamed freely; with another string, devices
 * in use would no longer find what they have stored.
 */
const flags = {
  isFirstLaunch: flag("isFirstLaunch", true),
  isAttributionDataSent: flag("isAttributionDataSent"),
  hasTies: ofAccount.mark("accountHasTies"),
  isSurveyShown: mark("isSurveyShown"),
  isOnboardingComplete: flag("isOnboardingComplete"),
  onboardingCheckpoint: text("onboarding_checkpoint"),
  onboardingCompletedAt: text("onboardingCompletedAt"),

  lastRenovationTime: number("lastRenovationTime"),
  renovationCount: count("overallRenovationCount"),
  feedbackShownCount: count("feedbackShownCount"),
  afterSaveRatingDismissed: text("after_save_rating_dismissed"),
  renovationFeedbackSkipped: number("skipOtherToolsFeedback-general"),

  isInfoBannerDismissed: flag("isInfoBannerDismissed"),
  lastInfoBannerVersion: number("lastInfoBannerVersion"),
  likedContents: list<{ content_id: string }>("likedContents"),
  pinnedProjectIds: list<string>("pinnedProjectIds"),
  promptHistory: ofAccount.list<string>("workspace_prompt_history"),
  enableOldRenovationExperience: flag("enableOldRenovationExperience"),
  didOverwriteDisableBubblesFlag: flag("didOverwriteDisableBubblesFlag"),
  isNewWorkspaceActive: flag("isNewWorkspaceActive"),
  workspaceVersion: text("workspaceVersion"),
  isJoinedCollaborateWaitlist: flag("isJoinedCollaborateWaitlist"),

  maskingIntro: number("lastMaskingIntroTime"),
  pinchAnimation: flag("isPinchAnimationShown"),
  paintTapAnimation: flag("isPaintTapAnimationShown"),
  additionalImageTooltip: flag("additionalImageTooltipShown"),
  extraOptionsTooltip: flag("workspaceExtraOptionsHeaderTooltipShown"),
  materialTabTooltip: flag("workspace_inspo_material_tab_tooltip_shown"),
  preserveHelper: mark("didShowPreserveHelper"),
  aboutHelper: mark("didShowAboutHelper"),
  storyHelper: mark("didShowStoryHelper"),
  styleSelectorHelper: mark("didShowStyleSelectorHelper"),
  renovationLevelHelper: mark("didShowRenovationLevelHelper"),
  pinningHelper: mark("didShowPinningHelper"),
  liveMicHelper: mark("didShowVizoLiveMicHelper"),
  liveRetakeHelper: mark("didShowVizoLiveRetakeHelper"),
  communityIntro: mark("didShowCommunityIntro"),
  settingsHelper: mark("didShowSettingsHelper"),
  descriptorHelper: mark("didShowDescriptorHelper"),
};

/**
 * Built anew at each call, with the id as part of the name: toolIntro("x") reads and writes
 * "isToolIntroShown-x". An id must therefore stay the same across launches, or its hint counts as
 * new.
 */
const perItem = {
  toolIntro: (tool: string) => flag(`isToolIntroShown-${tool}`),
  quickToolFeedback: (tool: string) => mark(`isQuickToolFeedbackShown-${tool}`),
  toolTip: (id: string) => flag(`isToolTipShown-${id}`),
  outputImageHelper: (projectId: string) => mark(`didShowOutputImageHelper-${projectId}`),
};

// First launch

let pendingFirstLaunch: Promise<boolean> | undefined;

/** True for the first check of the install. Checks that overlap share one answer. */
export function getIsFirstLaunch(): Promise<boolean> {
  // The promise is assigned before anything is awaited, so a second caller gets it too. Two checks
  // of their own could both read true before either wrote false, and the first opening would be
  // reported twice. Once it settles it is dropped: a later check reads the store again, also after
  // a failure.
  pendingFirstLaunch ??= checkFirstLaunch().finally(() => {
    pendingFirstLaunch = undefined;
  });
  return pendingFirstLaunch;
}

async function checkFirstLaunch() {
  if (!(await flags.isFirstLaunch.get())) return false;
  // Written before the session is marked and the event sent. If the write fails, the check rejects
  // with neither done, and the next check can still be the first.
  await flags.isFirstLaunch.set(false);
  markFirstSession();
  trackEvent("first_app_open", {}, true);
  return true;
}

/**
 * Handed on without the entry it belongs to, here and wherever a bare `get`, `set` or `remove` is
 * exported below, so these functions must work without `this`.
 */
export const getIsAttributionDataSent = flags.isAttributionDataSent.get;
export const setIsAttributionDataSent = flags.isAttributionDataSent.set;

/** Others know this very account: whoever referred it, or the support team. */
export const getHasTies = flags.hasTies.get;
/**
 * Fixes the value, so callers can only turn it on.
 */
export const setHasTies = () => flags.hasTies.set(true);

// Onboarding

export const shouldAskForOneTimeSurvey = async () => !(await flags.isSurveyShown.get());
/**
 * Ends shouldAskForOneTimeSurvey. Asking alone records nothing, so the survey stays due until this
 * has been called.
 */
export const setSurveyShown = () => flags.isSurveyShown.set(true);
/**
 * Reads the same entry that setIsOnboardingCompleteStorage writes, so it turns true with the end
 * of onboarding.
 */
export const getIsDiveInSkipped = flags.isOnboardingComplete.get;
export const setIsOnboardingCompleteStorage = () => flags.isOnboardingComplete.set(true);
export const getOnboardingCheckpoint = flags.onboardingCheckpoint.get;
export const setOnboardingCheckpoint = flags.onboardingCheckpoint.set;
export const clearOnboardingCheckpoint = flags.onboardingCheckpoint.remove;
export const getOnboardingCompletedAt = flags.onboardingCompletedAt.get;
/**
 * Without an argument the present moment is stored, as ISO text in UTC. A text that is passed is
 * stored as it is, without a check.
 */
export const setOnboardingCompletedAt = (at?: string) =>
  flags.onboardingCompletedAt.set(at ?? new Date().toISOString());

// Renders, and the feedback asked for after them

const feedbackPause = 7 * 24 * 60 * 60 * 1000;
/**
 * By kind, and in memory only, so a new start of the app empties it. getFeedbackItem asks it first
 * and does not read the store when the kind is already in it; the number itself plays no part
 * there.
 */
const feedbackShownCountForSession = new Map<string, number>();

/** Not within seven days of an answer; a prompt of a `kind` also at most once in a run of the app. */
export const getFeedbackItem = async (skipped: DeviceFlag<number, null>, kind?: string) =>
  !(kind && feedbackShownCountForSession.has(kind)) && isRested(skipped, feedbackPause);

/**
 * Turns the null of an empty entry into undefined; a stored 0 would pass unchanged.
 */
export const getLastRenovationTime = async () => (await flags.lastRenovationTime.get()) ?? undefined;
export const saveLastRenovationTime = () => flags.lastRenovationTime.set(Date.now());
export const getOverallRenovationCount = flags.renovationCount.get;
export const increaseRenovationCount = () => increase(flags.renovationCount);

/**
 * "general" is also the default of increaseFeedbackShownCount, so calling that without an argument
 * keeps this prompt away for the rest of the run. Asking does not count as showing.
 */
export const shouldShowAfterRenovationFeedback = () =>
  getFeedbackItem(flags.renovationFeedbackSkipped, "general");
/**
 * The seven days run from the moment stored here, and a later skip starts them again.
 */
export const setSkipRenovationFeedback = () => flags.renovationFeedbackSkipped.set(Date.now());

/**
 * The entry holds text, not a boolean: only the exact word "true" counts, and an empty entry gives
 * false.
 */
export const getIsAfterSaveRatingDismissed = async () =>
  (await flags.afterSaveRatingDismissed.get()) === "true";
/**
 * Must stay the very word that getIsAfterSaveRatingDismissed compares with.
 */
export const setAfterSaveRatingDismissed = () => flags.afterSaveRatingDismissed.set("true");

/**
 * Keeps two counts: one by kind for this run, and one on the device over all kinds. After two
 * calls for "general" and one for another kind, the map holds 2 and 1, while the stored count has
 * been raised three times.
 */
export function increaseFeedbackShownCount(kind = "general") {
  // Comes before the store and without waiting, so the kind is held back in this run even if the
  // write below fails.
  feedbackShownCountForSession.set(kind, (feedbackShownCountForSession.get(kind) ?? 0) + 1);
  return increase(flags.feedbackShownCount);
}

export const shouldShowQuickToolFeedback = async (tool: string) =>
  !(await perItem.quickToolFeedback(tool).get());
/**
 * Goes through the same `perItem` function as the question above, which keeps both on one entry.
 * Other tools stay due.
 */
export const setQuickToolFeedbackShown = (tool: string) => perItem.quickToolFeedback(tool).set(true);

// Home and projects

/** Whether this version of the banner, or a later one, was dismissed. */
export async function getIsInfoBannerDismissed(version: number) {
  const dismissed = await flags.lastInfoBannerVersion.get();
  // With version 3 dismissed, 2 and 3 give true and 4 gives false. Null means that no version was
  // dismissed yet; it needs its own test, as JavaScript would compare it like 0.
  if (dismissed !== null && version <= dismissed) return true;
  // The answer rests on the version alone. As this question also writes, it can reject on a
  // failing write as well as on a failing read.
  await flags.isInfoBannerDismissed.set(false);
  return false;
}

/**
 * The version goes last, since getIsInfoBannerDismissed decides by it: if the first write fails,
 * the banner stays due. The new version replaces the stored one without being compared to it.
 */
export async function setIsInfoBannerDismissed(version: number) {
  await flags.isInfoBannerDismissed.set(true);
  await flags.lastInfoBannerVersion.set(version);
}

export const getLikedContentsStorage = flags.likedContents.get;
export const setLikedContentsStorage = flags.likedContents.set;
/**
 * Writes nothing to the device: `take` receives the list once it is read, and is not called when
 * reading fails.
 */
export const getAndSetLikedContents = async (take: (liked: { content_id: string }[]) => void) =>
  take(await flags.likedContents.get());
export const getPinnedProjectIds = flags.pinnedProjectIds.get;
export const setPinnedProjectIdsStorage = flags.pinnedProjectIds.set;
export const getPromptHistoryStorage = flags.promptHistory.get;
export const setPromptHistoryStorage = flags.promptHistory.set;

// Choices that outlive the session

export const getEnableOldRenovationExperienceStorage = flags.enableOldRenovationExperience.get;
/**
 * Takes the value from the caller, so the choice can be turned off again, unlike
 * setNewWorkspaceActive below.
 */
export const setEnableOldRenovationExperienceStorage = flags.enableOldRenovationExperience.set;
export const getDidOverwriteDisableBubblesFlagStorage = flags.didOverwriteDisableBubblesFlag.get;
export const setDidOverwriteDisableBubblesFlagStorage = flags.didOverwriteDisableBubblesFlag.set;
export const getIsNewWorkspaceActive = flags.isNewWorkspaceActive.get;
export const setNewWorkspaceActive = () => flags.isNewWorkspaceActive.set(true);
export const getWorkspaceVersion = flags.workspaceVersion.get;
export const getIsJoinedCollaborateWaitlist = flags.isJoinedCollaborateWaitlist.get;
/**
 * Holds until resetHelpers removes it together with the hints.
 */
export const setIsJoinedCollaborateWaitlist = () => flags.isJoinedCollaborateWaitlist.set(true);

// Hints: due the first time they are asked for

export const shouldShowPreserveHelper = () => once(flags.preserveHelper, true);
/**
 * In this group the question itself uses the hint up, and a second call no longer finds it due.
 * Ask only when the hint will really be shown. The second argument is the value stored for it.
 */
export const shouldShowAboutHelper = () => once(flags.aboutHelper, true);
export const shouldShowStoryHelper = () => once(flags.storyHelper, true);
export const shouldShowStyleSelectorHelper = () => once(flags.styleSelectorHelper, true);
export const shouldShowRenovationLevelHelper = () => once(flags.renovationLevelHelper, true);
export const shouldShowMaterialTabTooltip = () => once(flags.materialTabTooltip, true);
/**
 * Its entry holds a number, so the moment is stored in place of true.
 */
export const shouldShowMaskingIntro = () => once(flags.maskingIntro, Date.now());

// Hints: due until they are set as shown

export const setRenovationLevelHelperShown = () => flags.renovationLevelHelper.set(true);
/**
 * Asking changes nothing here, so a hint that was never marked as shown comes up again at the next
 * question.
 */
export const getShouldShowPinningHelper = async () => !(await flags.pinningHelper.get());
export const setPinningHelperShown = () => flags.pinningHelper.set(true);
export const getShouldShowVizoLiveMicHelper = async () => !(await flags.liveMicHelper.get());
export const setVizoLiveMicHelperShown = () => flags.liveMicHelper.set(true);
export const getShouldShowVizoLiveRetakeHelper = async () => !(await flags.liveRetakeHelper.get());
export const setVizoLiveRetakeHelperShown = () => flags.liveRetakeHelper.set(true);

// Hints: whether they were shown

export const didShowCommunityIntro = flags.communityIntro.get;
export const setCommunityIntroShown = () => flags.communityIntro.set(true);
/**
 * Answers in the opposite sense to the group above: true means that the hint is over.
 */
export const getDidShowSettingsHelper = flags.settingsHelper.get;
export const setDidShowSettingsHelper = () => flags.settingsHelper.set(true);
export const getDidShowDescriptorHelper = flags.descriptorHelper.get;
export const setDidShowDescriptorHelper = () => flags.descriptorHelper.set(true);
export const getDidShowOutputImageHelperByProjectId = (projectId: string) =>
  perItem.outputImageHelper(projectId).get();
/**
 * Marks one project alone; the hint is still due in the others.
 */
export const setDidShowOutputImageHelperByProjectId = (projectId: string) =>
  perItem.outputImageHelper(projectId).set(true);
export const getIsPinchAnimationShown = flags.pinchAnimation.get;
export const setIsPinchAnimationShown = () => flags.pinchAnimation.set(true);
export const getPaintTapAnimationShown = flags.paintTapAnimation.get;
export const setIsPaintTapAnimationShown = () => flags.paintTapAnimation.set(true);
export const getIsToolTipShown = (id: string) => perItem.toolTip(id).get();
/**
 * Needs the same id that getIsToolTipShown is asked with, as the id is part of the entry's name.
 */
export const setIsToolTipShown = (id: string) => perItem.toolTip(id).set(true);
export const isToolIntroShown = (tool: string) => perItem.toolIntro(tool).get();
export const setToolIntroShown = (tool: string) => perItem.toolIntro(tool).set(true);
export const getAdditionalImageTooltipShown = flags.additionalImageTooltip.get;
export const setAdditionalImageTooltipShown = () => flags.additionalImageTooltip.set(true);
export const getWorkspaceExtraOptionsHeaderTooltipShown = flags.extraOptionsTooltip.get;
export const setWorkspaceExtraOptionsHeaderTooltipShown = () => flags.extraOptionsTooltip.set(true);

/** Makes the workspace's hints due again. */
export function resetHelpers() {
  // Only these become due again. Hints left out, such as those for pinning and the live
  // microphone, stay as they were.
  const helpers = [
    flags.preserveHelper,
    flags.aboutHelper,
    flags.storyHelper,
    flags.styleSelectorHelper,
    flags.isJoinedCollaborateWaitlist,
    flags.renovationLevelHelper,
  ];
  // Nobody waits for the removals, so a question asked right after may still meet the old value.
  // Each has its own catch: one that fails neither stops the others nor surfaces as an unhandled
  // rejection.
  helpers.forEach((helper) => helper.remove().catch(() => undefined));
}
