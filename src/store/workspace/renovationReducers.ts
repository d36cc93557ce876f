/*
 * Opens, frees and removes the slots in which renders wait, and keeps the edit that was sent along
 * with them. A render asked for gets its slot at once and its prompt, material and area are noted
 * under its render id. If the wait is given up, the slot goes, the setback is recorded and the
 * edit is handed back under that same id.
 */
import type { PayloadAction } from "@reduxjs/toolkit";
import type { RenovationJob } from "@/core/api/projectTypes";
import { renderIdOf, trackJobs } from "./jobChips";
import { plain } from "./plain";
import { giveSentBack } from "./sentEdit";
import type { RenderSetback, WorkspaceState } from "./workspaceState";

export const renovationReducers = {
  /** Shows a render from the moment it is asked for, before the service lists its job. */
  pushTemporaryJobs(state: WorkspaceState, { payload }: PayloadAction<RenovationJob[]>) {
    const { operation } = state;
    operation.renovations = trackJobs(plain(operation.renovations), payload);
    for (const job of payload) {
      const { vizo_live_source, overrideDescription, prompt } = job.input;
      // A live camera render leaves the noted edit of an earlier render in place.
      if (!vizo_live_source)
        state.sent = {
          requestId: renderIdOf(job),
          prompt: overrideDescription || prompt ? state.tellOlvoInputText : "",
          material: state.options.selectedMaterials?.[0],
          area: state.markedArea,
        };
    }
  },
  /** Frees the slots of renders whose jobs were not seen to end. */
  stopWaitingForRenders(
    state: WorkspaceState,
    { payload: { ids, setback } }: PayloadAction<{ ids: string[]; setback: RenderSetback }>,
  ) {
    const { operation } = state;
    for (const [key, chips] of Object.entries(plain(operation.renovations))) {
      // Chips that show a picture stay, even if their render id is listed.
      const left = chips.filter((chip) => !chip.loading || !ids.includes(chip.renderId ?? ""));
      // Styles that lose nothing keep their array, so their readers see no change.
      if (left.length < chips.length) operation.renovations[key] = left;
    }
    for (const id of ids) {
      operation.setbacks[id] = setback;
      giveSentBack(state, id);
    }
  },
  removeChipsByJobId({ operation }: WorkspaceState, { payload }: PayloadAction<{ jobId: string }>) {
    for (const chips of Object.values(operation.renovations)) {
      const place = chips.findIndex((chip) => chip.jobId === payload.jobId);
      // Without this check a place of -1 would make splice take the last chip.
      if (place >= 0) chips.splice(place, 1);
    }
  },
};
