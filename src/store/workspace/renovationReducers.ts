import type { PayloadAction } from "@reduxjs/toolkit";
import type { RenovationJob } from "@/core/api/projectTypes";
import { trackJobs } from "./jobChips";
import { plain } from "./plain";
import type { RenderSetback, WorkspaceState } from "./workspaceState";

export const renovationReducers = {
  /** Shows a render from the moment it is asked for, before the service lists its job. */
  pushTemporaryJobs({ operation }: WorkspaceState, { payload }: PayloadAction<RenovationJob[]>) {
    operation.renovations = trackJobs(plain(operation.renovations), payload);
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
