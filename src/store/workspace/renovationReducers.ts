import type { PayloadAction } from "@reduxjs/toolkit";
import type { RenovationJob } from "@/core/api/projectTypes";
import { trackJobs } from "./jobChips";
import { plain } from "./plain";
import type { WorkspaceState } from "./workspaceState";

export const renovationReducers = {
  /** Shows a render from the moment it is asked for, before the service lists its job. */
  pushTemporaryJobs({ operation }: WorkspaceState, { payload }: PayloadAction<RenovationJob[]>) {
    operation.renovations = trackJobs(plain(operation.renovations), payload);
  },
  removeChipsByJobId({ operation }: WorkspaceState, { payload }: PayloadAction<{ jobId: string }>) {
    for (const chips of Object.values(operation.renovations)) {
      const place = chips.findIndex((chip) => chip.jobId === payload.jobId);
      if (place >= 0) chips.splice(place, 1);
    }
  },
};
