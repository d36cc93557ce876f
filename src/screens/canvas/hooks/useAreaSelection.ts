/*
 * Reads the marked area from the store and returns it together with callbacks that change it. Each
 * callback dispatches only the part it is about, and the new area comes back through the selector,
 * so no copy is held here.
 */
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
  const setSelectionMode = (selectionMode: MarkedArea["selectionMode"]) => change({ selectionMode });

  // With a mask and "lasso" still set, hasActiveSelection is false; confirmSelection sets the mode
  // to undefined, and the same mask then counts as active.
  return {
    ...area,
    hasActiveSelection: Boolean(area?.currentMaskUri && !area.selectionMode),
    setSelectionMode,
    setCurrentMaskUri: (currentMaskUri: string) => change({ currentMaskUri }),
    setCurrentPathData: (currentPathData: string, box: Size) => change({ currentPathData, box }),
    enterSelection: () => setSelectionMode("lasso"),
    confirmSelection: () => setSelectionMode(undefined),
    clearSelection: () => void dispatch(clearMarkedArea()),
  };
}
