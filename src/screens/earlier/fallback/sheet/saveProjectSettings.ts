/*
 * Writes project settings from the sheet's pages. One thunk sends an update and turns a rejection
 * into a toast; the other uses it to save a description and then starts a render. Both work from
 * the store and not from a component, so they carry on after the page that dispatched them is
 * gone.
 */
import type { CollectionUpdate } from "@/core/api/projectApi";
import { showFailure } from "@/core/overlays";
import type { AppDispatch, RootState } from "@/store/rootState";
import { selectWorkspaceRenovationChipsFilled } from "@/store/workspace/progressSelectors";
import { selectWorkspaceProjectCollectionId } from "@/store/workspace/projectSelectors";
import { updateCollectionAsyncThunk } from "@/store/workspace/projectThunks";
import { renovateAsyncThunk } from "@/store/workspace/renovateThunk";
import { selectWorkspaceStyleId } from "@/store/workspace/workspaceOptionSelectors";

/** The sheet has closed by the time the answer comes, so a failure is told by a toast. */
export const saveProjectSettings =
  (update: CollectionUpdate, failure: string) => async (dispatch: AppDispatch) => {
    // The dispatch of an async thunk resolves even when its request fails, so the outcome has to
    // be matched; a try and catch would not see it.
    const outcome = await dispatch(updateCollectionAsyncThunk(update));
    if (updateCollectionAsyncThunk.rejected.match(outcome)) showFailure(failure);
  };

/** Then renders the selected style again, in its first free place. */
export const saveDescription =
  (imageDescription: string) => async (dispatch: AppDispatch, getState: () => RootState) => {
    // Noted before the wait, to be compared after it: if the user has changed projects meanwhile,
    // no render starts.
    const projectId = selectWorkspaceProjectCollectionId(getState());
    await dispatch(saveProjectSettings({ imageDescription }, "Description Not Saved"));
    // Read afresh, so a style picked during the save is the one rendered.
    const state = getState();
    const styleId = selectWorkspaceStyleId(state);
    if (!styleId || selectWorkspaceProjectCollectionId(state) !== projectId) return;
    const chips = selectWorkspaceRenovationChipsFilled(state);
    const free = chips.find(({ imageId, loading }) => !imageId && !loading);
    // With chips 1 to 3 of which 2 is empty and idle, the render goes to 2; with none free it goes
    // to 4.
    const chipNumber = free?.chipNumber ?? chips.length + 1;
    await dispatch(renovateAsyncThunk({ styleIdOverride: styleId, chipNumber }));
  };
