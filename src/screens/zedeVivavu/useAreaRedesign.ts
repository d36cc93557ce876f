/*
 * Holds the state of one visit: the steps in a reducer, the chosen tool and the marked area.
 * `generate` sends the mark with the accepted picture and feeds the answer back to the reducer as
 * a batch to choose from. Accepting turns the chosen result into the next starting point and
 * clears the mark; discarding keeps the mark, so the same area can be tried again.
 */
import { useReducer, useState } from "react";
import type { SelectionBounds } from "@/components/marking/selection/selectionGeometry";
import type { SelectionMode } from "@/components/marking/selection/SelectionTools";
import { redesignArea } from "@/core/api/areaRedesignApi";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { logger } from "@/core/logger";
import { showFailure } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOneAtATime } from "@/core/useOneAtATime";
import { acceptedPicture, changeSteps, noSteps, shownResult, type StepChange } from "./redesignSteps";

/** One record, so that a mask never outlives its bounds or its outline. */
type Selection = { currentMaskUri?: string; currentBounds?: SelectionBounds; currentPathData?: string };

/** The marked area, its requests and their results. `from` names the screen that led here. */
export function useAreaRedesign(startingImage: string | undefined, from?: string) {
  const [steps, changeStepsBy] = useReducer(changeSteps, noSteps);
  const [selectionMode, setSelectionMode] = useState<SelectionMode>("rectangle");
  const [selection, setSelection] = useState<Selection>({});
  const request = useOneAtATime();

  // Merges into the latest state, so bounds, outline and mask that are set one after another in
  // the same event do not overwrite each other.
  const mark = (part: Selection) => setSelection((current) => ({ ...current, ...part }));
  const clearSelection = () => setSelection({});
  // The animation has to be requested before the change, as it applies to the next layout. Undo,
  // redo and looking at another result skip it.
  const animate = (change: StepChange) => {
    animateNextLayout();
    changeStepsBy(change);
  };

  // Without a picture or a mask it returns silently and sends nothing.
  async function generate(inputText: string) {
    const picture = acceptedPicture(steps) ?? startingImage;
    const { currentMaskUri: mask, currentBounds: bounds } = selection;
    if (!picture || !mask) return;
    await request.run(async (isOpen) => {
      // Placed inside `run`, so a press that is ignored during a request leaves the redo steps
      // alone. Coming before the call, it drops them even if the request fails.
      animate({ type: "asked" });
      // A failure is logged and leaves no results, so the code below handles it like an empty
      // answer.
      const results = await redesignArea({ picture, mask, bounds, input: inputText, from }).catch((error) =>
        logger.error("Failed to redesign the area", error),
      );
      if (results) trackEvent("spot_design_generated", { inputText });
      // The answer has been tracked by now, but a visit that is no longer open gets neither a
      // message nor a change of steps.
      if (!isOpen()) return;
      if (!results?.length) showFailure("Area Not Redesigned");
      // An empty list leaves the steps as they were. With two results waiting, a new batch is
      // appended and index 2, its first picture, is selected.
      animate({ type: "answered", results: results ?? [] });
    });
  }

  return {
    steps,
    shownImage: shownResult(steps) ?? startingImage,
    loading: request.isRunning,
    selectionMode,
    ...selection,
    setCurrentBounds: (currentBounds: SelectionBounds) => mark({ currentBounds }),
    setCurrentPathData: (currentPathData: string) => mark({ currentPathData }),
    setCurrentMaskUri: (currentMaskUri: string) => mark({ currentMaskUri }),
    clearSelection,
    // Choosing the current tool again keeps the mark; another tool starts without one.
    switchTool(mode: SelectionMode) {
      if (mode === selectionMode) return;
      animateNextLayout();
      clearSelection();
      setSelectionMode(mode);
    },
    generate,
    lookAt: (index: number) => changeStepsBy({ type: "lookedAt", index }),
    discard: () => animate({ type: "discarded" }),
    // The mark belonged to the step just finished, so the next request needs a fresh one.
    accept() {
      clearSelection();
      animate({ type: "accepted" });
    },
    undo: () => changeStepsBy({ type: "undone" }),
    redo: () => changeStepsBy({ type: "redone" }),
  };
}

/**
 * Derived from the hook, so a member added to its result reaches the footer without a second
 * declaration.
 */
export type AreaRedesign = ReturnType<typeof useAreaRedesign>;
