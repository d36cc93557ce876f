/*
 * Keeps the session state and makes the actions that change it. Simple fields get their setter
 * from one generic helper, while nested fields and those with a rule have reducers of their own.
 * The outcomes of asynchronous operations come from two imported functions, and two matchers then
 * record which operations failed at their latest attempt. A change of account takes two actions in
 * a fixed order: the new user is stored first, and the reset that follows keeps that user and the
 * fields that belong to the app or the device.
 */
import { createSlice, isFulfilled, isRejected, type PayloadAction } from "@reduxjs/toolkit";
import type { FeedbackCategory, FeedbackStatus } from "@/core/api/sessionTypes";
import type { CentralRemoteConfig, RemoteConfig } from "@/core/services/remoteConfig/types";
import { operationOf } from "../createAppThunk";
import { resetExcept } from "../resetExcept";
import { addAccountOutcomes } from "./accountReducers";
import { addAppOutcomes } from "./appReducers";
import { accountChanged, resetStateOnLogout, setUser } from "./sessionActions";
import {
  inactiveBlogDeepLink,
  initialSessionState,
  type BlogDeepLink,
  type GlobalImageViewer,
  type LikedContent,
  type SessionState,
} from "./sessionState";

/** An action whose payload becomes the value of one field. */
const set =
  <Key extends keyof SessionState>(key: Key) =>
  (state: SessionState, { payload }: PayloadAction<SessionState[Key]>) => {
    // Works on an Immer draft, so the assignment yields a new state. `Key` is inferred from the
    // argument: `set("remoteConfigLoaded")` makes an action that takes only a boolean.
    state[key] = payload;
  };

/** The app's own and the device's, and the user who has just come. */
const outlivingAnAccount: (keyof SessionState)[] = [
  "user",
  "feed",
  "appMetadata",
  "assets",
  "remoteConfig",
  "remoteConfigLoaded",
  "centralRemoteConfig",
  "isOnboardingComplete",
  "isInitialScreenPresented",
  "isInitialUserSet",
  "showHomeIntroModal",
  "showLoginSheet",
  "enableOldRenovationExperience",
  "didOverwriteDisableBubblesFlag",
  "deepLink",
  "blogDeepLink",
  "feedbackCategories",
  "feedbackStatuses",
];

/**
 * The three texts may be missing or `null`; the reducer turns both into `null`.
 */
type BlogLink = { imageUrl: string } & Partial<Record<"tellOlvo" | "ref" | "article", string | null>>;

export const sessionSlice = createSlice({
  name: "session",
  initialState: initialSessionState,
  reducers: {
    setEnableOldRenovationExperience: set("enableOldRenovationExperience"),
    setDidOverwriteDisableBubblesFlag: set("didOverwriteDisableBubblesFlag"),
    setGlobalImageViewer: (state, { payload }: PayloadAction<GlobalImageViewer>) => {
      state.globalImageViewer = payload;
    },
    setShowCollaborateSheet: set("showCollaborateSheet"),
    setShowLoginSheet: set("showLoginSheet"),
    // Taking `feed` out of the draft works because only its properties are changed. Assigning to
    // `feed` itself would change a local name and leave the state alone.
    setLikedContents: ({ feed }, { payload }: PayloadAction<LikedContent[]>) => {
      feed.likedContents = payload;
    },
    pushLikedContent: ({ feed }, { payload }: PayloadAction<string>) => {
      feed.likedContents.push({ content_id: payload });
    },
    setIsInitialUserSet: set("isInitialUserSet"),
    setShowHomeIntroModal: set("showHomeIntroModal"),
    setInitialScreenPresented: set("isInitialScreenPresented"),
    setFeedbackBottomSheetVisible: (state, { payload }: PayloadAction<boolean>) => {
      state.feedbackBottomSheet.visible = payload;
    },
    /** A key of the payload replaces that key's whole value. */
    setRemoteConfig: (state, { payload }: PayloadAction<Partial<RemoteConfig>>) => {
      // Keys that the payload lacks keep their value, so the defaults stay in force for whatever
      // has not been delivered.
      Object.assign(state.remoteConfig, payload);
    },
    setRemoteConfigLoaded: set("remoteConfigLoaded"),
    setCentralRemoteConfig: (state, { payload }: PayloadAction<CentralRemoteConfig | null>) => {
      state.centralRemoteConfig = payload;
    },
    setIsOnboardingComplete: (state, { payload }: PayloadAction<boolean>) => {
      state.isOnboardingComplete = payload;
    },
    setDeepLinkLoading: ({ deepLink }, { payload }: PayloadAction<boolean>) => {
      deepLink.loading = payload;
    },
    setBlogDeepLink: (state, { payload }: PayloadAction<BlogLink>) => {
      const { imageUrl, tellOlvo = null, ref = null, article = null } = payload;
      // Builds a whole new link, so no text of an earlier one remains: a link with only `imageUrl`
      // and `ref` leaves `tellOlvo` and `article` at `null`.
      state.blogDeepLink = { isActive: true, imageUrl, tellOlvo, ref, article } satisfies BlogDeepLink;
    },
    clearBlogDeepLink: (state) => {
      state.blogDeepLink = inactiveBlogDeepLink;
    },
    setAdminStatus: ({ adminMode }, { payload }: PayloadAction<boolean>) => {
      adminMode.isAdmin = payload;
      // Losing the role ends the mode as well. Getting the role does not switch the mode on.
      if (!payload) adminMode.isAdminModeEnabled = false;
    },
    setAdminModeEnabled: ({ adminMode }, { payload }: PayloadAction<boolean>) => {
      adminMode.isAdminModeEnabled = payload;
    },
    setFeedbackCategoriesLoading: ({ feedbackCategories }, { payload }: PayloadAction<boolean>) => {
      feedbackCategories.loading = payload;
    },
    setFeedbackCategories: (state, { payload }: PayloadAction<FeedbackCategory[]>) => {
      // List, loading flag and time change in one step, so no reader sees the new list while it
      // still counts as loading.
      state.feedbackCategories = { categories: payload, loading: false, lastFetched: Date.now() };
    },
    setFeedbackStatusesLoading: ({ feedbackStatuses }, { payload }: PayloadAction<boolean>) => {
      feedbackStatuses.loading = payload;
    },
    setFeedbackStatuses: (state, { payload }: PayloadAction<FeedbackStatus[]>) => {
      state.feedbackStatuses = { statuses: payload, loading: false, lastFetched: Date.now() };
    },
    setYearRecapModalDismissed: ({ yearRecap }, { payload }: PayloadAction<boolean>) => {
      yearRecap.hasDismissedModal = payload;
    },
  },
  extraReducers: (builder) => {
    builder
      .addCase(setUser, (state, { payload }) => {
        // The user is replaced, not merged: a payload without `dbData` drops the server's record,
        // even when the id is the same.
        state.user = payload;
      })
      .addCase(resetStateOnLogout, (state) => {
        // `undefined` rather than an empty list, so that the collections count as not loaded.
        state.collections = undefined;
        state.userAssets = initialSessionState.userAssets;
      })
      .addCase(accountChanged, (state) => resetExcept(state, initialSessionState, outlivingAnAccount));
    // These come before the matchers below because Redux Toolkit's builder takes cases only as
    // long as no matcher has been added.
    addAppOutcomes(builder);
    addAccountOutcomes(builder);
    builder
      .addMatcher(isRejected, ({ failed }, action) => {
        // Catches the rejection of any asynchronous thunk in the store, including those of other
        // slices.
        failed[operationOf(action)] = true;
      })
      .addMatcher(isFulfilled, ({ failed }, action) => {
        // The key is removed and not set to `false`, since `selectHasFailed` asks only whether it
        // is there.
        delete failed[operationOf(action)];
      });
  },
});

export const {
  setEnableOldRenovationExperience,
  setDidOverwriteDisableBubblesFlag,
  setGlobalImageViewer,
  setShowCollaborateSheet,
  setShowLoginSheet,
  setLikedContents,
  pushLikedContent,
  setIsInitialUserSet,
  setShowHomeIntroModal,
  setInitialScreenPresented,
  setFeedbackBottomSheetVisible,
  setRemoteConfig,
  setRemoteConfigLoaded,
  setCentralRemoteConfig,
  setIsOnboardingComplete,
  setDeepLinkLoading,
  setBlogDeepLink,
  clearBlogDeepLink,
  setAdminStatus,
  setAdminModeEnabled,
  setFeedbackCategoriesLoading,
  setFeedbackCategories,
  setFeedbackStatusesLoading,
  setFeedbackStatuses,
  setYearRecapModalDismissed,
} = sessionSlice.actions;
