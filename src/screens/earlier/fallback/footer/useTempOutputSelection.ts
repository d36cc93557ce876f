import { useEffect, useState } from "react";
import type { ProjectOutput } from "@/core/api/projectTypes";
import type { AppDispatch } from "@/store/rootState";
import { setRenovationGridCurrentOutput } from "@/store/workspace/workspaceActions";
import { DEFAULT_SELECTED_INDEX } from "@/theme/constants";

type Inputs = { dispatch: AppDispatch; selectedOutputId?: string; tempOutputsToConfirm: ProjectOutput[] };

/** Keeps the highlighted new output and the workspace's current result in step. */
export function useTempOutputSelection({ dispatch, selectedOutputId, tempOutputsToConfirm }: Inputs) {
  const [selectedIndex, setSelectedIndex] = useState<number>();
  // For a result that is none of the new ones, the highlight stays where it was.
  const shownIndex = tempOutputsToConfirm.findIndex(({ asset }) => asset.asset_id === selectedOutputId);
  if (shownIndex >= 0 && shownIndex !== selectedIndex) setSelectedIndex(shownIndex);

  const firstId = tempOutputsToConfirm[DEFAULT_SELECTED_INDEX]?.asset.asset_id;
  useEffect(() => {
    if (firstId && !selectedOutputId) dispatch(setRenovationGridCurrentOutput(firstId));
  }, [dispatch, firstId, selectedOutputId]);

  return {
    selectedIndex,
    selectedTempOutput: selectedIndex === undefined ? undefined : tempOutputsToConfirm[selectedIndex],
    handleThumbnailPress: ({ asset }: ProjectOutput) =>
      void dispatch(setRenovationGridCurrentOutput(asset.asset_id)),
  };
}
