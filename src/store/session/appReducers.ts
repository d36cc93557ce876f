// What the outcomes of the app-wide operations change in the session.
import type { ActionReducerMapBuilder } from "@reduxjs/toolkit";
import {
  getAppAssets,
  getAppMetadataThunk,
  getFeedListThunk,
  getOnboardingAssets,
  getSurveysData,
  getWorkerReleasePosts,
} from "./appThunks";
import type { SessionState } from "./sessionState";

export function addAppOutcomes(builder: ActionReducerMapBuilder<SessionState>) {
  builder
    .addCase(getAppMetadataThunk.fulfilled, (state, { payload }) => {
      // An answer without flags becomes an empty record, the same value as after a failure, so
      // appMetadata is set whichever way the request ends.
      state.appMetadata = payload ?? {};
    })
    // The start-up gate opens without the flags, too.
    .addCase(getAppMetadataThunk.rejected, (state) => {
      state.appMetadata = {};
    })
    .addCase(getFeedListThunk.pending, ({ feed }) => {
      feed.loading = true;
    })
    .addCase(getFeedListThunk.fulfilled, ({ feed }, { payload }) => {
      feed.loading = false;
      // Replaces the list instead of adding to it, because each request asks for the feed from its
      // start again. A failed request keeps the list already shown.
      if (payload) feed.list = payload;
    })
    .addCase(getFeedListThunk.rejected, ({ feed }) => {
      feed.loading = false;
    })
    .addCase(getAppAssets.fulfilled, (state, { payload }) => {
      const { visualSearchGif, gifs, infoBanner, workspaceToast } = payload;
      const { availableAppVersion, system, toolTipMessages, stickers } = payload;
      // Only the named fields are written. The onboarding assets and surveys live in the same
      // object but come from other operations that may finish earlier, so replacing the whole
      // object would lose them.
      Object.assign(state.assets, { visualSearchGif, gifs, infoBanner, workspaceToast });
      Object.assign(state.assets, { availableAppVersion, system, toolTipMessages, stickers });
    })
    .addCase(getOnboardingAssets.fulfilled, ({ assets }, { payload }) => {
      assets.onboardingAssets = payload;
    })
    .addCase(getSurveysData.fulfilled, ({ assets }, { payload }) => {
      // Both survey lists are overwritten, also with undefined when the answer lacks one.
      assets.surveys = payload.surveys;
      assets.whatsNextSurveys = payload.whatsNextSurveys;
    })
    .addCase(getWorkerReleasePosts.fulfilled, (state, { payload }) => {
      state.releasePosts = payload;
    });
}
