import type { PayloadAction } from "@reduxjs/toolkit";
import type { RenovationJob } from "@/core/api/projectTypes";
import { wishOf } from "./canvasSteps";
import { writePrompt } from "./choiceReducers";
import { renderIdOf, trackJobs } from "./jobChips";
import { plain } from "./plain";
import { endRender, giveBack, showResult } from "./sentWords";
import type { RenderSetback, WorkspaceState } from "./workspaceState";

export const renovationReducers = {
  /** Shows a render from the moment it is asked for, before the service lists its job. */
  pushTemporaryJobs(state: WorkspaceState, { payload }: PayloadAction<RenovationJob[]>) {
    const { operation } = state;
    operation.renovations = trackJobs(plain(operation.renovations), payload);
    for (const job of payload) {
      const { vizo_live_source, overrideDescription, prompt } = job.input;
      if (vizo_live_source) {
        // The live camera takes neither the prompt nor an area. What undo has put there is out of date now.
        if (state.promptSentAs) writePrompt(state, "");
        state.markedArea = undefined;
        continue;
      }
      const renderId = renderIdOf(job);
      if (overrideDescription || prompt) state.promptSentAs = renderId;
      operation.asked[renderId] = { ...wishOf(state), prompt: state.tellOlvoInputText.trim() };
    }
  },
  /** The service has taken a render, and with it the words and the area, unless the user has written others since. */
  clearSentWords(state: WorkspaceState, { payload: requestId }: PayloadAction<string>) {
    if (state.promptSentAs !== requestId) return;
    writePrompt(state, "");
    state.promptSentAs = requestId;
    state.markedArea = undefined;
  },
  /** The words in the field were sent on an earlier visit. They come back unless their picture does. */
  awaitSentWords(state: WorkspaceState, { payload: requestId }: PayloadAction<string>) {
    state.operation.asked[requestId] = wishOf(state);
    state.operation.setbacks[requestId] = "unanswered";
    writePrompt(state, "");
    state.promptSentAs = requestId;
  },
  /** Frees the slots of renders whose jobs were not seen to end: for a setback, or since their picture was found. */
  stopWaitingForRenders(
    state: WorkspaceState,
    {
      payload: { ids, setback, imageId },
    }: PayloadAction<{ ids: string[]; setback?: RenderSetback; imageId?: string }>,
  ) {
    const { operation } = state;
    for (const [key, chips] of Object.entries(plain(operation.renovations))) {
      const left = chips.filter((chip) => !chip.loading || !ids.includes(chip.requestId ?? chip.jobId ?? ""));
      if (left.length < chips.length) operation.renovations[key] = left;
    }
    const made = operation.asked[ids[0] ?? ""];
    for (const id of ids) {
      if (setback) {
        operation.setbacks[id] = setback;
        giveBack(state, id);
      } else endRender(state, id, true);
    }
    if (imageId) showResult(state, imageId, made);
  },
  removeChipsByJobId({ operation }: WorkspaceState, { payload }: PayloadAction<{ jobId: string }>) {
    for (const chips of Object.values(operation.renovations)) {
      const place = chips.findIndex((chip) => chip.jobId === payload.jobId);
      if (place >= 0) chips.splice(place, 1);
    }
  },
};
