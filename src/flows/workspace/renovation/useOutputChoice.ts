/*
 * Works out which waiting result is selected and lets the user go on from it. A thumbnail press
 * stores the picture's id, and the selected index is derived from that id at the next draw.
 * Editing puts the shown result on the undo stack and empties the waiting list, after which only
 * loading chips can keep the selection view active.
 */
import { useState } from "react";
import { runHaptic } from "@/core/device/haptics";
import type { ProjectOutput } from "@/core/api/projectTypes";
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks";
import {
  selectTempOutputsToConfirm,
  selectWorkspaceRenovationGridOutput,
} from "@/store/workspace/projectSelectors";
import {
  pushWorkspaceUndoStack,
  setRenovationGridCurrentOutput,
  setWorkspaceTempOutputsToConfirm,
} from "@/store/workspace/workspaceActions";
import { selectShownOutput } from "./renovationSelectors";

/** Which result is shown, and keeping it as the one to go on from. */
export function useOutputChoice() {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const [pressedIndex, setPressedIndex] = useState<number>();
  const shownIndex = useAppSelector((state) =>
    selectTempOutputsToConfirm(state).findIndex(
      ({ asset }) => asset.asset_id === selectWorkspaceRenovationGridOutput(state),
    ),
  );

  return {
    /** Position of the shown result among those that wait to be confirmed. */
    selectedIndex: shownIndex >= 0 ? shownIndex : pressedIndex,

    handleThumbnailPress: ({ asset, index }: Pick<ProjectOutput, "asset"> & { index: number }) => {
      setPressedIndex(index);
      dispatch(setRenovationGridCurrentOutput(asset.asset_id));
    },

    handleEditPress: () => {
      runHaptic();
      const output = selectShownOutput(getState());
      if (!output) return;
      dispatch(pushWorkspaceUndoStack(output.asset.asset_id));
      dispatch(setWorkspaceTempOutputsToConfirm([]));
    },
  };
}
