import { useState } from "react";
import type { SelectionBounds } from "@/components/marking/selection/selectionGeometry";

type AreaSelection = {
  /** While it is set, the user draws. */
  selectionMode?: "lasso";
  currentMaskUri?: string;
  currentBounds?: SelectionBounds;
  currentPathData?: string;
  /** The drawn area was confirmed: the next prompt is meant for it alone. */
  hasActiveSelection: boolean;
};

const none: AreaSelection = { hasActiveSelection: false };

/** The area of the picture that the user has marked, or is marking. */
export function useAreaSelection() {
  const [selection, setSelection] = useState(none);
  const change = (part: Partial<AreaSelection>) => setSelection((current) => ({ ...current, ...part }));

  return {
    ...selection,
    setSelectionMode: (selectionMode: AreaSelection["selectionMode"]) => change({ selectionMode }),
    setCurrentMaskUri: (currentMaskUri: string) => change({ currentMaskUri }),
    setCurrentBounds: (currentBounds: SelectionBounds) => change({ currentBounds }),
    setCurrentPathData: (currentPathData: string) => change({ currentPathData }),
    enterSelection: () => change({ selectionMode: "lasso", hasActiveSelection: false }),
    confirmSelection: () => {
      if (selection.currentMaskUri) change({ selectionMode: undefined, hasActiveSelection: true });
    },
    clearSelection: () => setSelection(none),
    /** Brings back the area of this moment, unless another has been begun. */
    putSelectionBack: () => setSelection((current) => (current === none ? selection : current)),
  };
}
