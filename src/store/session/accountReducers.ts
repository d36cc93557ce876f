// What the outcomes of the account's operations change in the session.
import { type ActionReducerMapBuilder, original } from "@reduxjs/toolkit";
import { replaceEqualDeep } from "@tanstack/react-query";
import { shallowEqual } from "react-redux";
import {
  fetchUserColorTones,
  getChats,
  getDbUserThunk,
  getUserAssets,
  getYearRecapDataThunk,
  myCollectionsAsyncThunk,
  myProjectsAsyncThunk,
  updateUser,
} from "./accountThunks";
import type { SessionState } from "./sessionState";

/**
 * The projects are loaded at every return to a tab, the latest first. What has not changed stays the same record, wherever
 * it stands by now, and is not drawn again.
 */
function keepUnchanged<Entry extends { project_id: string }>(known: Entry[] = [], loaded: Entry[]) {
  // Matching goes by project_id, not by position. An entry equal in depth to the known one gives
  // back the known object; a changed one is new but keeps its equal inner parts; an unknown id
  // finds undefined and is taken as loaded.
  const entries = loaded.map((entry) =>
    replaceEqualDeep(
      known.find(({ project_id }) => project_id === entry.project_id),
      entry,
    ),
  );
  // Compares the entries by position and identity. Known [a, b] loaded again as [a, b] returns the
  // known array, while [b, a] returns a new array that holds the same two records.
  return shallowEqual(known, entries) ? known : entries;
}

export function addAccountOutcomes(builder: ActionReducerMapBuilder<SessionState>) {
  builder
    .addCase(myCollectionsAsyncThunk.pending, (state) => {
      // Only a first load shows as loading; with a list already held, the reload goes on behind
      // it.
      state.collectionsLoading = !state.collections;
    })
    .addCase(myCollectionsAsyncThunk.fulfilled, (state, { payload }) => {
      state.collectionsLoading = false;
      // Screens compare by identity: an unchanged list stays the same list.
      if (JSON.stringify(state.collections) !== JSON.stringify(payload)) state.collections = payload;
    })
    .addCase(myCollectionsAsyncThunk.rejected, (state) => {
      state.collectionsLoading = false;
    })
    .addCase(myProjectsAsyncThunk.pending, (state) => {
      state.projectsLoading = !state.projects;
    })
    .addCase(myProjectsAsyncThunk.fulfilled, (state, { payload }) => {
      // The comparison needs the plain records: through the draft it would meet Immer's proxies,
      // whose identity differs from that of the stored objects. Putting the same array back then
      // counts as no change.
      const known = original(state)!;
      state.projects = keepUnchanged(known.projects, payload.projects);
      state.virtualStagingProjects = keepUnchanged(
        known.virtualStagingProjects,
        payload.virtualStagingProjects,
      );
      state.projectsLoading = false;
    })
    .addCase(myProjectsAsyncThunk.rejected, (state) => {
      state.projectsLoading = false;
    })
    .addCase(getChats.fulfilled, (state, { payload }) => {
      state.chats = payload;
    })
    .addCase(getUserAssets.pending, ({ userAssets }) => {
      userAssets.loading = true;
    })
    .addCase(getUserAssets.fulfilled, (state, { payload }) => {
      const { assets, recentRenovationAssets } = payload;
      // Both lists and the flag are replaced together, whereas a rejection only clears the flag
      // and keeps the earlier lists.
      state.userAssets = { assets, recentRenovationAssets, loading: false };
    })
    .addCase(getUserAssets.rejected, ({ userAssets }) => {
      userAssets.loading = false;
    })
    .addCase(getDbUserThunk.fulfilled, ({ user }, { payload }) => {
      // The user can be gone by the time the answer arrives; then it is dropped.
      if (user) user.dbData = payload;
    })
    .addCase(updateUser.fulfilled, ({ user }, { payload }) => {
      if (!user) return;
      user.dbData = payload.user;
      // The display name follows the saved record, and a missing name becomes the empty text.
      user.displayName = payload.user.name ?? "";
    })
    .addCase(fetchUserColorTones.fulfilled, (state, { payload }) => {
      state.customColorTones = payload?.colorTones ?? [];
    })
    .addCase(getYearRecapDataThunk.pending, ({ yearRecap }) => {
      yearRecap.loading = true;
    })
    .addCase(getYearRecapDataThunk.fulfilled, ({ yearRecap }, { payload }) => {
      // The operation turns its own failures into undefined, so this also runs after a failed
      // request and then leaves no data.
      yearRecap.data = payload;
      yearRecap.loading = false;
    })
    .addCase(getYearRecapDataThunk.rejected, ({ yearRecap }) => {
      yearRecap.loading = false;
    });
}
