// The order of the start: flags first, then the account, then the first data. No step that fails stops a later one.
import { setupFeedbackServiceInterceptors } from "@/core/api/feedbackHeaders";
import { getAndSetLikedContents, getIsFirstLaunch } from "@/core/device/flags";
import { logger } from "@/core/logger";
import {
  getAppAssets,
  getAppMetadataThunk,
  getFeedListThunk,
  getSurveysData,
} from "@/store/session/appThunks";
import { selectIsInitialUserSet } from "@/store/session/sessionSelectors";
import { setLikedContents } from "@/store/session/sessionSlice";
import { store } from "@/store/store";
import { getSpacesAsyncThunk, getStylesAsyncThunk } from "@/store/workspace/catalogueThunks";
import { initializeConfig } from "./initializeConfig";

async function attempt(what: string, step: () => unknown) {
  try {
    await step();
  } catch (error) {
    logger.error(`Failed to ${what}:`, error);
  }
}

export async function initializeServices() {
  logger.debug("[Bootstrap] Starting services initialization");
  setupFeedbackServiceInterceptors(store.getState);
  await attempt("initialize services", initializeConfig);
  logger.debug("[Bootstrap] Calling initApp after services setup");
  await attempt("initialize app", initApp);
}

/** A launch without a network gets its account once the network is back; flags and first data follow then. */
function startAgainWithAccount() {
  const stop = store.subscribe(() => {
    if (!selectIsInitialUserSet(store.getState())) return;
    stop();
    void initializeServices();
  });
}

/** Requests the first data. Only the flags of `appMetadata` keep the app on its splash. */
export async function initApp() {
  logger.debug("[initApp] Starting app initialization");
  const { dispatch } = store;
  const metadata = dispatch(getAppMetadataThunk());
  dispatch(getAppAssets());
  dispatch(getSpacesAsyncThunk());
  dispatch(getStylesAsyncThunk());
  dispatch(getFeedListThunk());
  dispatch(getSurveysData());
  await attempt("preload liked contents", () =>
    getAndSetLikedContents((liked) => void dispatch(setLikedContents(liked))),
  );
  await attempt("get first launch flag", getIsFirstLaunch);
  const { meta } = await metadata;
  if (meta.requestStatus === "fulfilled") logger.debug("[initApp] App metadata loaded");
  else {
    logger.warn("[initApp] App metadata could not be loaded");
    if (!selectIsInitialUserSet(store.getState())) startAgainWithAccount();
  }
  logger.debug("[initApp] App initialization complete");
}
