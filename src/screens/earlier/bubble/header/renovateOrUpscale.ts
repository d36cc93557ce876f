/*
 * Turns a press into an upscale of a picture that is already there or into new renders, judged by
 * the store as it was at the press. `waitingImageId` decides: an id leads to the upscale,
 * undefined to the renders, which share a fresh group id. When the renders have all failed, the
 * former group is selected again.
 */
import { newUUID } from "@/core/utils/newUUID";
import {
  setHideBubbleView,
  setRenovationGridCurrentOutput,
  setSelectedRenovationGroupId,
} from "@/store/bubble/bubbleActions";
import { renovationAsyncThunk } from "@/store/bubble/bubbleRenovationThunk";
import {
  selectBubbleLoading,
  selectBubbleProjectId,
  selectBubbles,
  selectEnableUpscaledRenovationForProject,
  selectIsFirstRenovation,
  selectProjectOutputsWithExtrasOrdered,
  selectSelectedRenovationGroupId,
} from "@/store/bubble/bubbleSelectors";
import { bubbleUpscaleThunk } from "@/store/bubble/bubbleThunks";
import type { AppDispatch, RootState } from "@/store/rootState";
import { hasSameBubbles } from "../bubbleRules";

const FIRST_BATCH = 3;

/** A picture of the first batch that is still to be shown, while the bubbles are those it was made with. */
function waitingImageId(state: RootState) {
  const outputs = selectProjectOutputsWithExtrasOrdered(state).map(({ output }) => output);
  if (outputs.length > FIRST_BATCH) return undefined;
  const groupId = selectSelectedRenovationGroupId(state);
  // Without recorded bubbles there is nothing to compare, and a picture can still be waiting.
  const made = outputs.find((output) => output?.transformation_id === groupId)?.bubbles;
  if (made && !hasSameBubbles(made, selectBubbles(state))) return undefined;
  return outputs.find((output) => !output?.is_upscaled)?.asset.asset_id;
}

/** What the main button does. */
export const renovateOrUpscale = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  const state = getState();
  if (selectBubbleLoading(state)) return;
  const imageId = waitingImageId(state);
  if (imageId) {
    // The group stays selected: the next press compares its bubbles again.
    dispatch(setRenovationGridCurrentOutput(imageId));
    dispatch(setHideBubbleView(true));
    return void (await dispatch(bubbleUpscaleThunk({ imageId })));
  }

  dispatch(setHideBubbleView(true));
  dispatch(setSelectedRenovationGroupId(undefined));
  const isUpscaled = selectEnableUpscaledRenovationForProject(state);
  const request = { numberOfImages: isUpscaled ? 1 : FIRST_BATCH, overrideRenovationGroupId: newUUID() };
  const now = Date.now();
  // With both conditions true, three requests of one image each go out, stamped `now`, `now + 100`
  // and `now + 200`; the first alone has `async` false. Otherwise a single request asks for one
  // image or for three.
  const renders = Array.from(
    { length: isUpscaled && selectIsFirstRenovation(state) ? FIRST_BATCH : 1 },
    (_, turn) => dispatch(renovationAsyncThunk({ ...request, async: turn > 0, timestamp: now + turn * 100 })),
  );
  // A thunk's promise resolves even when the thunk fails, so failures are told by the action it
  // resolves to.
  const haveAllFailed = (await Promise.all(renders)).every(renovationAsyncThunk.rejected.match);
  // The project may have changed during the wait; its selection must then be left alone.
  if (haveAllFailed && selectBubbleProjectId(getState()) === selectBubbleProjectId(state))
    dispatch(setSelectedRenovationGroupId(selectSelectedRenovationGroupId(state)));
};
