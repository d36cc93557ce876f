import type { PayloadAction } from "@reduxjs/toolkit";
import type { RenovationJob } from "@/core/api/projectTypes";
import { wishOf } from "./canvasSteps";
import { writePrompt } from "./choiceReducers";
import { renderIdOf, trackJobs } from "./jobChips";
import { plain } from "./plain";
import type { RenderSetback, WorkspaceState } from "./workspaceState";

export const renovationReducers = {
  /** Shows a render from the moment it is asked for, before the service lists its job. */
  pushTemporaryJobs(state: WorkspaceState, { payload }: PayloadAction<RenovationJob[]>) {
    const { operation } = state;
    operation.renovations = trackJobs(plain(operation.renovations), payload);
    const wish = wishOf(state);
    for (const job of payload) {
      if (!job.input.vizo_live_source)
        operation.asked[renderIdOf(job)] = { ...wish, prompt: wish.prompt.trim() };
      // The live camera takes its words from no prompt. Those that undo has put there are out of date now.
      else writePrompt(state, "");
    }
  },
  /** After a render that gave no picture: its words and its area, unless something new stands there by now. */
  giveBackWish(state: WorkspaceState, { payload: requestId }: PayloadAction<string>) {
    const wish = state.operation.asked[requestId];
    if (!wish) return;
    if (!state.tellOlvoInputText) writePrompt(state, wish.prompt, wish.choice.selectedMaterials?.[0]);
    state.markedArea ??= wish.area;
  },
  /** Frees the slots of renders whose jobs were not seen to end. */
  stopWaitingForRenders(
    { operation }: WorkspaceState,
    { payload: { ids, setback } }: PayloadAction<{ ids: string[]; setback?: RenderSetback }>,
  ) {
    for (const [key, chips] of Object.entries(plain(operation.renovations))) {
      const left = chips.filter((chip) => !chip.loading || !ids.includes(chip.requestId ?? chip.jobId ?? ""));
      if (left.length < chips.length) operation.renovations[key] = left;
    }
    if (setback) for (const id of ids) operation.setbacks[id] = setback;
  },
  removeChipsByJobId({ operation }: WorkspaceState, { payload }: PayloadAction<{ jobId: string }>) {
    for (const chips of Object.values(operation.renovations)) {
      const place = chips.findIndex((chip) => chip.jobId === payload.jobId);
      if (place >= 0) chips.splice(place, 1);
    }
  },
};
