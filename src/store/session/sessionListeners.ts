// What happens after a session action: a new user's loads, the version check, values kept on the device.
import { createListenerMiddleware } from "@reduxjs/toolkit";
import { handOverTo } from "@/core/accountData";
import { runAppVersionCheck } from "@/core/appActions/runAppVersionCheck";
import { submitDeviceData } from "@/core/appActions/submitDeviceData";
import {
  setDidOverwriteDisableBubblesFlagStorage,
  setEnableOldRenovationExperienceStorage,
  setLikedContentsStorage,
} from "@/core/device/flags";
import { logger } from "@/core/logger";
import { showDialog } from "@/core/overlays";
import { productAnalytics } from "@/core/services/analytics/productAnalytics";
import { handLiveChatTo } from "@/core/services/support/openLiveChat";
import { getBoardsAsyncThunk } from "../board/boardThunks";
import type { AppDispatch, RootState } from "../rootState";
import {
  applyReferralCode,
  fetchUserColorTones,
  getDbUserThunk,
  myProjectsAsyncThunk,
} from "./accountThunks";
import { getAppAssets } from "./appThunks";
import { processAttributionData } from "./attributionThunks";
import { accountChanged, setUser } from "./sessionActions";
import {
  selectIsUpdateAvailable,
  selectLikedContents,
  selectShouldForceUpdate,
  selectUser,
} from "./sessionSelectors";
import {
  pushLikedContent,
  setDidOverwriteDisableBubblesFlag,
  setEnableOldRenovationExperience,
  setIsInitialUserSet,
  setRemoteConfig,
} from "./sessionSlice";

/**
 * The effects below run only in a store that has this middleware installed, and each of them runs
 * after the reducers have handled its action.
 */
export const sessionMiddlewareListener = createListenerMiddleware();
export const startListeningSessionState = sessionMiddlewareListener.startListening.withTypes<
  RootState,
  AppDispatch
>();

startListeningSessionState({
  actionCreator: setUser,
  effect: ({ payload: user }, { dispatch, getOriginalState }) => {
    // By the time an effect runs, the reducer has already put the new user in place of the old
    // one, so the account held before can be read only from the original state. Redux Toolkit
    // allows that call only synchronously, before any `await`.
    const previous = selectUser(getOriginalState());
    const previousId = previous?.id;
    logger.debug("[sessionListener:setUser] Previous and new id:", previousId, user?.id);
    // Set ahead of the comparison of ids, since the start-up gate waits for it. The reset for a
    // changed account leaves this flag as it is.
    if (user) dispatch(setIsInitialUserSet(true));
    // A guest whose account gets a name keeps its id and stops here, so the lists stay and are not
    // loaded again.
    if (previousId === user?.id) return;
    // Must come before the loads, because it clears fields that they fill. On the first user of a
    // run there is no earlier id and nothing to drop.
    if (previousId) dispatch(accountChanged());
    handOverTo(user, previous);
    handLiveChatTo(user?.id);
    // After a sign-out the hand-overs above have still run, with no user to hand over to, but
    // there is nobody to load for.
    if (!user) return;
    void dispatch(myProjectsAsyncThunk());
    void dispatch(getBoardsAsyncThunk());
    void dispatch(getDbUserThunk());
    void dispatch(processAttributionData());
    submitDeviceData();
    void dispatch(fetchUserColorTones());
    logger.debug("[sessionListener:setUser] Loads dispatched");
  },
});

startListeningSessionState({
  actionCreator: getAppAssets.fulfilled,
  // Both answers are read from the state after the reducers have taken in the assets.
  effect: (_, { getState }) =>
    runAppVersionCheck(false, selectIsUpdateAvailable(getState()), selectShouldForceUpdate(getState())),
});

startListeningSessionState({
  actionCreator: pushLikedContent,
  // The whole list is written, not just the new entry. Replacing the list with `setLikedContents`
  // does not come by here.
  effect: (_, { getState }) => setLikedContentsStorage(selectLikedContents(getState())),
});

startListeningSessionState({
  actionCreator: setRemoteConfig,
  // Registers the merged configuration instead of the payload, which may hold only a few of its
  // keys.
  effect: (_, { getState }) =>
    productAnalytics.register({ firebase_feature_flags: getState().session.remoteConfig }),
});

startListeningSessionState({
  actionCreator: applyReferralCode.fulfilled,
  effect: ({ payload }) => {
    if (!payload) return;
    // A fulfilled request can still carry a refusal, so `success` picks the title.
    showDialog({ title: payload.success ? "Referral Success" : "Referral Error", message: payload.message });
  },
});

startListeningSessionState({
  actionCreator: setEnableOldRenovationExperience,
  effect: ({ payload }) => setEnableOldRenovationExperienceStorage(payload),
});

startListeningSessionState({
  actionCreator: setDidOverwriteDisableBubblesFlag,
  effect: ({ payload }) => setDidOverwriteDisableBubblesFlagStorage(payload),
});
