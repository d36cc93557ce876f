// How the app's feature flags are read: one selector for each flag, whatever delivers it.
import { createSelector } from "@reduxjs/toolkit";
import type {
  AppMetadata,
  OlvoTutorialsHomeConfig,
  OlvoTutorialsPageConfig,
  RemoteConfig,
} from "@/core/services/remoteConfig/types";
import type { RootState } from "../rootState";

/**
 * Hands out the whole object, so a component subscribed to it renders again when any flag changes.
 * The single selectors below avoid that.
 */
export const selectRemoteConfig = (state: RootState) => state.session.remoteConfig;

/**
 * For callers that have the key only at run time. It takes the key as a second argument, where the
 * selectors made by flag have it built in.
 */
export const selectRemoteConfigValueByKey = <Key extends keyof RemoteConfig>(state: RootState, key: Key) =>
  state.session.remoteConfig[key];

/**
 * Binds a key and returns the selector. The Key parameter keeps the type of that one flag instead
 * of a union of all of them. The value passes through untouched, so a flag that is not there reads
 * as undefined.
 */
const flag =
  <Key extends keyof RemoteConfig>(key: Key) =>
  (state: RootState) =>
    state.session.remoteConfig[key];

/** Delivered values can be of any JSON type; these are read as true or false. */
const isSet = (key: keyof RemoteConfig) => (state: RootState) => Boolean(state.session.remoteConfig[key]);

export const selectIsLoginForced = flag("isLoginForced");
export const selectIsPaintToolsEnabled = flag("isPaintToolsEnabled");
/**
 * This flag has no entry in remoteConfigDefaults, so it reads undefined, not false, until a value
 * is delivered.
 */
export const selectIsPhotoEditEnabled = flag("enablePhotoEdit");
export const selectEnableDuziza = flag("enableDuziza");
export const selectEnableSlayer = flag("enableSlayer");
export const selectIsLiveChatEnabled = flag("enableLiveChat");
export const selectEnableCreativeUpscaler = flag("enableCreativeUpscaler");
export const selectEnableCommunity = flag("enableCommunity");
export const selectEnableLoginSheet = flag("enableLoginSheet");
export const selectIsStoriesEnabled = flag("enableStories");
export const selectEnableRenovationLevels = flag("enableRenovationLevels");
export const selectIs3dPropsEnabled = flag("is3dPropsEnabled");
export const selectEnableBubbles = flag("enableBubbles");
/**
 * Plain truthiness: 1 gives true, while 0, null, an empty text and a missing flag give false. Any
 * text that is not empty gives true.
 */
export const selectEnableColorTone = isSet("enableColorTone");
export const selectEnableBoardCollaborator = isSet("enableBoardCollaborator");
export const selectEnableMasonryFeed = isSet("enableMasonryFeed");
export const selectEnableUpscaledRenovation = flag("enableUpscaledRenovation");
export const selectEnableAppStoreReview = flag("enableAppStoreReview");
/**
 * Only null and undefined fall back to false; any other delivered value is returned as it is.
 */
export const selectEnableDynamicRatingCard = (state: RootState) =>
  state.session.remoteConfig.enableDynamicRatingCard ?? false;
export const selectEnableYearInRecap = flag("enableYearInRecap");
/**
 * A missing flag counts as on here, so it takes a delivered false to switch this off: false ??
 * true stays false.
 */
export const selectShowUltraQuality = (state: RootState) =>
  state.session.remoteConfig.enableUltraQuality ?? true;
export const selectShowCostEstimate = (state: RootState) =>
  state.session.remoteConfig.enableCostEstimate ?? true;
export const selectEnablePhotos = flag("enablePhotos");
export const selectEnableNewExperienceModal = flag("enableNewExperienceModal");
export const selectHomeIntroModal = flag("homeIntroModal");
export const selectErrorFallbackConfig = flag("errorFallbackConfig");
export const selectOnboardingConfig = flag("onboarding");
/**
 * With the defaults in place this gives "survey+videos". It is undefined when the onboarding flag
 * itself is missing.
 */
export const selectOnboardingType = (state: RootState) => state.session.remoteConfig.onboarding?.type;
export const selectOnboardingSteps = flag("onboardingSteps");

// Settled: these no longer follow their flags.
export const selectEnableNewHomeScreen = (_state?: RootState) => true;
export const selectEnableNewCanvasScreen = (_state?: RootState) => true;
export const selectEnableFooterOutputImages = (_state?: RootState) => true;
export const selectDisableBubbles = (_state?: RootState) => true;
/**
 * The default of homeSwimlane is "none", yet this answers "living_room_styles" whatever the flag
 * holds. The optional parameter lets callers pass the state or nothing.
 */
export const selectEnableHomeSwimlane = (_state?: RootState) => "living_room_styles";

/** The server's flag map: absent until it has arrived, empty when it could not be loaded. */
export const selectAppMetadata = (state: RootState) => state.session.appMetadata;

/**
 * Gives undefined both before the map has arrived and when the map lacks the key. Whoever must
 * tell these apart reads selectAppMetadata.
 */
const metadata =
  <Key extends keyof AppMetadata>(key: Key) =>
  (state: RootState) =>
    state.session.appMetadata?.[key];

export const selectOnboardingFlowType = metadata("onboardingFlowType");
export const selectEnableOnboardingSteps = metadata("enable_onboarding_steps");
/**
 * Unlike the two above, this is false, not undefined, while the map is still absent.
 */
export const selectEnableGridHomeView = (state: RootState) =>
  Boolean(state.session.appMetadata?.enableGridHomeView);

export const selectEnableOldRenovationExperience = (state: RootState) =>
  state.session.enableOldRenovationExperience;
export const selectDidOverwriteDisableBubblesFlag = (state: RootState) =>
  state.session.didOverwriteDisableBubblesFlag;

/**
 * Memoized because it builds an object: the same reference comes back until one of the three
 * inputs changes. A plain function would return a new object on each call and make its subscribers
 * render after every store update.
 */
export const selectScreenFlags = createSelector(
  [selectEnableCommunity, selectEnableGridHomeView, selectOnboardingConfig],
  (enableCommunity, enableGridHomeView, onboardingConfig) => ({
    enableCommunity,
    enableGridHomeView,
    onboardingConfig,
  }),
);

// The central configuration document

export const OLVO_TUTORIALS_HOME_FALLBACK: OlvoTutorialsHomeConfig = { sectionTitle: "", items: [] };
export const OLVO_TUTORIALS_PAGE_FALLBACK: OlvoTutorialsPageConfig = {
  screenTitle: "Tutorials",
  sections: [],
};

export const selectCentralRemoteConfig = (state: RootState) => state.session.centralRemoteConfig;
/**
 * The fallback is a module constant, so repeated calls return the same reference. A document that
 * is present must have tutorials; only home may be missing from it.
 */
export const selectOlvoTutorialsHomeConfig = (state: RootState) =>
  state.session.centralRemoteConfig?.tutorials.home ?? OLVO_TUTORIALS_HOME_FALLBACK;
export const selectOlvoTutorialsPageConfig = (state: RootState) =>
  state.session.centralRemoteConfig?.tutorials.page ?? OLVO_TUTORIALS_PAGE_FALLBACK;
