import type { Size } from "@/core/utils/geometry";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { changeMarkedArea, clearMarkedArea } from "@/store/workspace/workspaceActions";
import { selectMarkedArea } from "@/store/workspace/workspaceOptionSelectors";
import type { MarkedArea } from "@/store/workspace/workspaceState";

/** Marking an area of the picture, and what can be done with it. */
export function useAreaSelection() {
  const dispatch = useAppDispatch();
  const area = useAppSelector(selectMarkedArea);
  const change = (part: MarkedArea) => void dispatch(changeMarkedArea(part));

  return {
    ...area,
    hasActiveSelection: Boolean(area?.hasActiveSelection),
    setSelectionMode: (selectionMode: MarkedArea["selectionMode"]) => change({ selectionMode }),
    setCurrentMaskUri: (currentMaskUri: string) => change({ currentMaskUri }),
    setCurrentPathData: (currentPathData: string, box: Size) => change({ currentPathData, box }),
    enterSelection: () => change({ selectionMode: "lasso", hasActiveSelection: false }),
    confirmSelection: () => {
      if (area?.currentMaskUri) change({ selectionMode: undefined, hasActiveSelection: true });
    },
    clearSelection: () => void dispatch(clearMarkedArea()),
  };
}
