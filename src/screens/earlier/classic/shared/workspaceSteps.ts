// What the three workspaces do alike when a control is pressed.
import { goBack } from "@/core/navigation";
import { showDialog, showFailure } from "@/core/overlays";
import { confirmLeavingRender } from "@/flows/workspace/leaveGuard";
import type { AppDispatch, RootState } from "@/store/rootState";
import { analyzerStylesAsyncThunk } from "@/store/workspace/analysisThunks";
import { deleteSingleImageAsyncThunk } from "@/store/workspace/outputThunks";
import {
  selectWorkspaceImageAnalyzerStylesLoading,
  selectWorkspaceOperationLoading,
} from "@/store/workspace/progressSelectors";
import { resetWorkspaceOperation } from "@/store/workspace/workspaceActions";

type Step<Result = void> = (dispatch: AppDispatch, getState: () => RootState) => Result;

/** Asks first while a render runs, which is then no longer waited for. */
export const leaveWorkspace = (): Step => (dispatch, getState) => {
  if (!selectWorkspaceOperationLoading(getState())) return goBack();
  confirmLeavingRender(() => {
    goBack();
    dispatch(resetWorkspaceOperation());
  });
};

export const deleteOutput =
  (imageId: string): Step<Promise<void>> =>
  async (dispatch) => {
    const outcome = await dispatch(deleteSingleImageAsyncThunk({ imageId }));
    if (deleteSingleImageAsyncThunk.rejected.match(outcome)) showFailure("Image Not Deleted");
  };

/** Takes the picture by its id: a render that ends under the question moves the focus to another one. */
export const askToDeleteOutput =
  (imageId: string, onConfirmed?: () => void): Step =>
  (dispatch) => {
    const onPress = () => {
      onConfirmed?.();
      void dispatch(deleteOutput(imageId));
    };
    showDialog({
      title: "Delete",
      message: "Are you sure you want to delete this renovation?",
      buttons: [
        { text: "Cancel", style: "cancel" },
        { text: "Ok", style: "destructive", onPress },
      ],
    });
  };

/** The first of the new ideas becomes the style of the next render. */
export const askForStyleIdeas = (): Step<Promise<void>> => async (dispatch, getState) => {
  if (selectWorkspaceImageAnalyzerStylesLoading(getState())) return;
  const outcome = await dispatch(analyzerStylesAsyncThunk());
  if (analyzerStylesAsyncThunk.rejected.match(outcome)) showFailure("No Style Ideas Arrived");
};
