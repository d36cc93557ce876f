// What a visit has made so far: the batch of results that wait for a choice, and the accepted ones with their undo.

type RedesignSteps = {
  /** Results that are not accepted yet, in the order in which they came. */
  results: string[];
  selectedIndex: number;
  /** Oldest first. */
  confirmedResults: string[];
  /** The one that is worked on; -1 for the starting picture. */
  confirmedResultsIndex: number;
};

export const noSteps: RedesignSteps = {
  results: [],
  selectedIndex: 0,
  confirmedResults: [],
  confirmedResultsIndex: -1,
};

/** What a request starts from, also while a result is on show; none for the starting picture. */
export const acceptedPicture = (steps: RedesignSteps): string | undefined =>
  steps.confirmedResults[steps.confirmedResultsIndex];

export const shownResult = (steps: RedesignSteps) =>
  steps.results[steps.selectedIndex] ?? acceptedPicture(steps);

export const canUndo = (steps: RedesignSteps) => steps.confirmedResultsIndex >= 0;
export const canRedo = (steps: RedesignSteps) =>
  steps.confirmedResultsIndex < steps.confirmedResults.length - 1;

export type StepChange =
  | { type: "asked" | "discarded" | "accepted" | "undone" | "redone" }
  | { type: "answered"; results: string[] }
  | { type: "lookedAt"; index: number };

export function changeSteps(steps: RedesignSteps, change: StepChange): RedesignSteps {
  const { results, selectedIndex, confirmedResults, confirmedResultsIndex } = steps;
  switch (change.type) {
    case "asked":
      return { ...steps, confirmedResults: confirmedResults.slice(0, confirmedResultsIndex + 1) };
    case "answered":
      if (!change.results.length) return steps;
      return { ...steps, results: [...results, ...change.results], selectedIndex: results.length };
    case "lookedAt":
      return { ...steps, selectedIndex: change.index };
    case "discarded":
      return { ...steps, results: [], selectedIndex: 0 };
    case "accepted": {
      const chosen = results[selectedIndex];
      if (!chosen) return steps;
      return {
        ...noSteps,
        confirmedResults: [...confirmedResults, chosen],
        confirmedResultsIndex: confirmedResults.length,
      };
    }
    case "undone":
      return canUndo(steps) ? { ...steps, confirmedResultsIndex: confirmedResultsIndex - 1 } : steps;
    case "redone":
      return canRedo(steps) ? { ...steps, confirmedResultsIndex: confirmedResultsIndex + 1 } : steps;
  }
}
