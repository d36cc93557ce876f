// How screens and operations read the session. The flags have their own file.
import { createSelector } from "@reduxjs/toolkit";
import { version } from "@/core/constants";
import { logger } from "@/core/logger";
import { imageUrl } from "@/core/utils/imageUrl";
import { isNewerVersion } from "@/core/utils/isNewerVersion";
import type { RootState } from "../rootState";
import {
  selectAppMetadata,
  selectDidOverwriteDisableBubblesFlag,
  selectEnableYearInRecap,
  selectIsLoginForced,
} from "./remoteConfigSelectors";

// Account and roles

export const selectUser = (state: RootState) => state.session.user;
/**
 * A plain string, so a component that reads only this does not render again when another field of
 * the user changes, such as the server's record.
 */
export const selectUserId = (state: RootState) => state.session.user?.id;
/** Empty for none. Just after a sign-in was linked, only the provider has told it. */
export const selectUserName = ({ session: { user } }: RootState) =>
  (user?.dbData?.name || user?.displayName || "").trim();
/** An anonymous account is never logged in. */
export const selectIsLoggedIn = (state: RootState) => state.session.user?.isAnonymous === false;
/** Moderates the forum. */
export const selectIsAdmin = (state: RootState) => state.session.user?.dbData?.community_role === "admin";
/**
 * Both switches together. They belong to the account and are not among the fields that survive a
 * change of account.
 */
export const selectAdminModeState = (state: RootState) => state.session.adminMode;
/** Moderates the feature-request board. */
export const selectIsFeedbackAdmin = (state: RootState) => state.session.adminMode.isAdmin;
export const selectIsFeedbackAdminModeEnabled = (state: RootState) =>
  state.session.adminMode.isAdminModeEnabled;

// Start-up gate

export const selectIsRemoteConfigLoaded = (state: RootState) => state.session.remoteConfigLoaded;
/**
 * Has three values: `undefined` means that the device has not answered yet, `false` that it has
 * and onboarding is still to be done. Test for `undefined` where that difference matters, as the
 * gate below does.
 */
export const selectIsOnboardingComplete = (state: RootState) => state.session.isOnboardingComplete;
/**
 * Turns true with the first user of the run, anonymous or not, and a change of account leaves it
 * so.
 */
export const selectIsInitialUserSet = (state: RootState) => state.session.isInitialUserSet;
export const selectIsInitialScreenPresented = (state: RootState) => state.session.isInitialScreenPresented;
export const selectIsMetadataLoaded = (state: RootState) => state.session.appMetadata !== undefined;

/**
 * Memoized on four inputs, so the function with the log line runs when one of them changes and not
 * on every read of the state.
 */
export const selectHideSplashScreen = createSelector(
  [selectIsOnboardingComplete, selectIsRemoteConfigLoaded, selectIsInitialUserSet, selectIsMetadataLoaded],
  (isOnboardingComplete, isRemoteConfigLoaded, isInitialUserSet, isMetadataLoaded) => {
    // That onboarding is not complete is an answer too; only an unknown one keeps the app waiting.
    const isOnboardingKnown = isOnboardingComplete !== undefined;
    // With onboarding `false` and the other three `true` this gives `true`; with onboarding still
    // `undefined` it gives `false`, whatever the others say.
    const hide = isOnboardingKnown && isRemoteConfigLoaded && isInitialUserSet && isMetadataLoaded;
    logger.debug("[selectHideSplashScreen] Condition check:", {
      isOnboardingKnown,
      isRemoteConfigLoaded,
      isInitialUserSet,
      isMetadataLoaded,
      hide,
    });
    return hide;
  },
);

/** Whether the app opens on the onboarding or sign-in flow. */
export const selectShowInitialScreen = (state: RootState) => {
  // The gate comes first, because until it opens the user, the onboarding answer or the remote
  // configuration may still be missing, and a choice made on them could flip a moment later.
  if (!selectHideSplashScreen(state) || selectIsInitialScreenPresented(state) || selectIsLoggedIn(state))
    return false;
  // A guest who has finished onboarding is no newcomer and sees the first screen only when login
  // is forced. Without any user `isAnonymous` is missing, so that case too rests on the forced
  // login alone.
  const isNewcomer = Boolean(selectUser(state)?.isAnonymous) && !selectIsOnboardingComplete(state);
  return isNewcomer || Boolean(selectIsLoginForced(state));
};

// App assets and app version

export const selectGifs = (state: RootState) => state.session.assets.gifs;
export const selectVisualSearchGifId = (state: RootState) => state.session.assets.visualSearchGif;
export const selectInfoBanner = (state: RootState) => state.session.assets.infoBanner;
export const selectStickers = (state: RootState) => state.session.assets.stickers;
export const selectToolTipMessages = (state: RootState) => state.session.assets.toolTipMessages;
export const selectSystemStatus = (state: RootState) => state.session.assets.system;
/**
 * Gives `undefined`, not `false`, when the system status or its flag is missing.
 */
export const selectEnableBackupPipeline = (state: RootState) =>
  state.session.assets.system?.enableBackupPipeline;
export const selectOnboardingAssets = (state: RootState) => state.session.assets.onboardingAssets;
export const selectOnboardingImages = (state: RootState) => state.session.assets.onboardingAssets?.images;

/**
 * One shared array for every missing list. A new `[]` at each call would be a different reference
 * each time, and components that compare by reference would render again after every action.
 */
const none: never[] = [];
export const selectSurveys = (state: RootState) => state.session.assets.surveys ?? none;
export const selectWhatsNextSurveys = (state: RootState) => state.session.assets.whatsNextSurveys ?? none;

/**
 * False as long as no Android version has been published to the app, which is also the case at
 * start, when `availableAppVersion` is an empty object.
 */
export const selectIsUpdateAvailable = (state: RootState) => {
  const published = state.session.assets.availableAppVersion?.android;
  return published ? isNewerVersion(published, version) : false;
};

/**
 * Can be true only together with `selectIsUpdateAvailable`, so a force flag left on for a version
 * that is already installed blocks nobody.
 */
export const selectShouldForceUpdate = (state: RootState) => {
  if (!selectIsUpdateAvailable(state)) return false;
  const { androidForceUpdate, forceUpdate } = state.session.assets.availableAppVersion ?? {};
  // The Android flag wins whenever it is set, even to `false`: with `androidForceUpdate` false and
  // `forceUpdate` true the result is false. Only a null or missing Android flag lets the general
  // one decide.
  return androidForceUpdate ?? forceUpdate ?? false;
};

// Projects, collections and the user's pictures

export const selectMyProjects = createSelector(
  [(state: RootState) => state.session.projects],
  (projects) => projects?.filter((project) => project.project_type !== "studio") ?? none,
);
/** False after a first load that failed, too. */
export const selectIsMyProjectsLoaded = (state: RootState) => state.session.projects !== undefined;
export const selectMyProjectsLoading = (state: RootState) => state.session.projectsLoading;
export const selectVirtualStagingProjects = (state: RootState) => state.session.virtualStagingProjects;

/**
 * Stays `undefined` until a list has been stored, and becomes so again on logout. An empty array
 * means that the user has no collections.
 */
export const selectMyCollections = (state: RootState) => state.session.collections;
export const selectMyCollectionLoading = (state: RootState) => state.session.collectionsLoading;
/**
 * Tells "not loaded" from "none": `undefined` for the first, 0 for the second. A plain truth test
 * would mix the two up.
 */
export const selectMyCollectionCount = (state: RootState) => state.session.collections?.length;
export const selectIsCollectionsLoaded = (state: RootState) => state.session.collections !== undefined;
export const selectMyCollectionsPreviews = createSelector([selectMyCollections], (collections) =>
  collections?.map(({ id, input }) => ({
    collectionId: id,
    inputImageUrl: imageUrl(input.initialImageId ?? "", "public"),
  })),
);

/** Whether the latest attempt failed; it stays so while the next is under way. */
export const selectHasFailed =
  ({ typePrefix }: { typePrefix: string }) =>
  (state: RootState) =>
    typePrefix in state.session.failed;

export const selectUserAssets = (state: RootState) => state.session.userAssets.assets;
export const selectUserAssetsLoading = (state: RootState) => state.session.userAssets.loading;
export const selectRecentRenovationAssets = (state: RootState) =>
  state.session.userAssets.recentRenovationAssets;
export const selectUserCustomColorTones = (state: RootState) => state.session.customColorTones;

/** Whether the switch between the bubble and the plain interface is offered. */
export const selectShowUISwitchToggle = createSelector(
  [selectAppMetadata, selectMyProjects, selectDidOverwriteDisableBubblesFlag],
  (appMetadata, projects, didOverwrite) =>
    Boolean(appMetadata?.disable_bubbles) &&
    didOverwrite &&
    projects.some(({ outputs }) => outputs?.some(({ bubbles }) => (bubbles?.length ?? 0) > 1)),
);

// Feed and likes

export const selectFeedList = (state: RootState) => state.session.feed.list;
/**
 * Worked out from the list instead of being stored beside it, so the two cannot drift apart: nine
 * items held give 9.
 */
export const selectFeedOffset = (state: RootState) => state.session.feed.list.length;
export const selectFeedLoading = (state: RootState) => state.session.feed.loading;
export const selectFeedPagingLimit = (state: RootState) => state.session.feed.limit;
export const selectLikedContents = (state: RootState) => state.session.feed.likedContents;
/**
 * Takes the id as a second argument, so a component has to wrap it in a function of the state. It
 * walks through the list on each call and gives a boolean, which keeps renders down when other
 * likes change.
 */
export const selectIsContentLikedById = (state: RootState, id: string) =>
  state.session.feed.likedContents.some(({ content_id }) => content_id === id);

// Sheets, overlays and deep links

export const selectShowLoginSheet = (state: RootState) => state.session.showLoginSheet;
export const selectShowCollaborateSheet = (state: RootState) => state.session.showCollaborateSheet;
export const selectShowHomeIntroModal = (state: RootState) => state.session.showHomeIntroModal;
export const selectFeedbackBottomSheetVisible = (state: RootState) =>
  state.session.feedbackBottomSheet.visible;
export const selectGlobalImageViewer = (state: RootState) => state.session.globalImageViewer;
export const deepLinkLoading = (state: RootState) => state.session.deepLink.loading;
export const selectBlogDeepLink = (state: RootState) => state.session.blogDeepLink;
export const selectIsBlogDeepLinkActive = (state: RootState) => state.session.blogDeepLink.isActive;

// Chats, release notes, the feature board's lists, the year in recap

export const selectChats = (state: RootState) => state.session.chats;
export const selectReleasePosts = (state: RootState) => state.session.releasePosts;
export const selectFeedbackCategories = (state: RootState) => state.session.feedbackCategories.categories;
export const selectFeedbackCategoriesLoading = (state: RootState) => state.session.feedbackCategories.loading;
/**
 * Milliseconds since the epoch, taken when the list was stored, or `null` as long as none has
 * been. Storing an empty list sets it too.
 */
export const selectFeedbackCategoriesLastFetched = (state: RootState) =>
  state.session.feedbackCategories.lastFetched;
export const selectFeedbackStatuses = (state: RootState) => state.session.feedbackStatuses.statuses;
export const selectFeedbackStatusesLoading = (state: RootState) => state.session.feedbackStatuses.loading;
export const selectFeedbackStatusesLastFetched = (state: RootState) =>
  state.session.feedbackStatuses.lastFetched;

/**
 * Missing data is told apart from a recap that says no only here; the modal's selector below
 * treats both as a no.
 */
export const selectYearRecapData = (state: RootState) => state.session.yearRecap.data;
export const selectYearRecapLoading = (state: RootState) => state.session.yearRecap.loading;
export const selectYearRecapHasDismissedModal = (state: RootState) =>
  state.session.yearRecap.hasDismissedModal;
/**
 * All four conditions must hold: the feature is on, the user has a named account, the modal has
 * not been dismissed, and the recap data asks for it. Until the data is there the last one counts
 * as false. The dismissal is kept with the recap, which does not outlive a change of account.
 */
export const selectShouldShowYearRecapModal = (state: RootState) =>
  Boolean(selectEnableYearInRecap(state)) &&
  selectIsLoggedIn(state) &&
  !selectYearRecapHasDismissedModal(state) &&
  (selectYearRecapData(state)?.show_2025_year_recap ?? false);
