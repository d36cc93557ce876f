import { useState } from "react";
import type { SelectionBounds } from "@/components/selection/selectionGeometry";
import { selectShownImageId } from "@/flows/renovation/renovationSelectors";
import { useAppStore } from "@/store/hooks";

export type AreaSelection = {
  /** While it is set, the user draws. */
  selectionMode?: "lasso";
  currentMaskUri?: string;
  currentBounds?: SelectionBounds;
  currentPathData?: string;
  /** The drawn area was confirmed: the next prompt is meant for it alone. */
  hasActiveSelection: boolean;
  /** The picture that the area is drawn on. A result that arrives meanwhile waits until the selection ends. */
  selectionImageId?: string;
};

const none: AreaSelection = { hasActiveSelection: false };

/** The area of the picture that the user has marked, or is marking. */
export function useAreaSelection() {
  const { getState } = useAppStore();
  const [selection, setSelection] = useState(none);
  const change = (part: Partial<AreaSelection>) => setSelection((current) => ({ ...current, ...part }));

  const setSelectionMode = (selectionMode: AreaSelection["selectionMode"]) => {
    const selectionImageId = selection.selectionImageId ?? selectShownImageId(getState());
    change({ selectionMode, selectionImageId });
  };

  return {
    ...selection,
    setSelectionMode,
    setCurrentMaskUri: (currentMaskUri: string) => change({ currentMaskUri }),
    setCurrentBounds: (currentBounds: SelectionBounds) => change({ currentBounds }),
    setCurrentPathData: (currentPathData: string) => change({ currentPathData }),
    enterSelection: () => {
      setSelectionMode("lasso");
      change({ hasActiveSelection: false });
    },
    confirmSelection: () => {
      if (selection.currentMaskUri) change({ selectionMode: undefined, hasActiveSelection: true });
    },
    clearSelection: () => setSelection(none),
  };
}
