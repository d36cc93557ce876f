// How a render shows in the workspace: while its request runs, and while its job is polled for.
import type { ActionReducerMapBuilder } from "@reduxjs/toolkit";
import { replaceEqualDeep } from "@tanstack/react-query";
import type { RenovationJob } from "@/core/api/projectTypes";
import type { RenovateResult } from "@/core/api/renovationTypes";
import { renderIdOf, trackJobs } from "./jobChips";
import { plain } from "./plain";
import { letSentGo } from "./sentEdit";
import { fulfilled, pending, rejected, type Outcome } from "./workspaceActionTypes";
import type { WorkspaceState } from "./workspaceState";

export function stopLoading(operation: WorkspaceState["operation"]) {
  operation.loading = false;
  operation.loadingFullCollection = false;
  operation.loadingCreatingCustomStyle = false;
}

type RenovateArgument =
  { customStyle?: string; customStyleSource?: string; newCustomStyle?: boolean } | undefined;

export function addRenovationReactions(builder: ActionReducerMapBuilder<WorkspaceState>) {
  builder
    .addCase(
      pending("renovateAsyncThunk"),
      (state, { meta: { arg } }: Outcome<unknown, RenovateArgument>) => {
        const { operation, options } = state;
        operation.loading = true;
        operation.numOfOutputsToGenerate = options.numOfOutputs;
        if (arg?.customStyle) {
          options.customStyle = arg.customStyle;
          if (arg.customStyleSource && arg.newCustomStyle) operation.loadingCreatingCustomStyle = true;
        }
        state.controls.selectedControlId = undefined;
      },
    )
    .addCase(
      fulfilled("renovateAsyncThunk"),
      (state, { payload, meta: { arg, requestId } }: Outcome<RenovateResult, RenovateArgument>) => {
        letSentGo(state, requestId);
        state.operation.loading = false;
        state.operation.loadingCreatingCustomStyle = false;
        // The project itself comes with the reload that follows the job.
        const isCurrent = payload.project?.project_id === state.project?.project_id;
        // Any other answer only repeats the style of its request, and another may be chosen by now.
        if (isCurrent && arg?.newCustomStyle) state.options.customStyleId = payload.customStyleId;
      },
    )
    .addCase(rejected("renovateAsyncThunk"), ({ operation }) => stopLoading(operation))
    .addCase(fulfilled("segmentationRenovateAsyncThunk"), (state, { meta }: Outcome) =>
      letSentGo(state, meta.requestId),
    )
    .addCase(
      fulfilled("pollProjectJobs"),
      (state, { payload }: Outcome<{ projectId: string; jobs?: RenovationJob[]; polledAt: number }>) => {
        if (payload.projectId !== state.project?.project_id) return;
        const jobs = payload.jobs ?? [];
        const { renovations, setbacks } = plain(state.operation);
        const holding = jobs.filter((job) => setbacks[renderIdOf(job)] !== "overdue");
        state.operation.renovations = trackJobs(renovations, holding, payload.polledAt);
        // Most polls bring no news; the same list then spares every reader its work.
        state.jobs = replaceEqualDeep(plain(state.jobs), jobs);
      },
    );
}
