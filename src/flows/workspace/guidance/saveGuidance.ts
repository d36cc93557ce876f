/*
 * Sends the guidance through the store; a dispatched thunk resolves even when it is rejected, so
 * failure is read from the outcome, not caught.
 */
import { showFailure } from "@/core/overlays";
import type { AppDispatch } from "@/store/rootState";
import { type GuidanceArgs, updateCollectionGuidance } from "@/store/workspace/analysisThunks";

/** Fewer letters guide nobody. */
export const SHORTEST_GUIDANCE = 3;

export const saveGuidance = (args: GuidanceArgs) => async (dispatch: AppDispatch) => {
  const outcome = await dispatch(updateCollectionGuidance(args));
  if (updateCollectionGuidance.rejected.match(outcome)) showFailure("Guidance Not Saved");
};
