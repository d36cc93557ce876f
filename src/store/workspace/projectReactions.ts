// What the workspace keeps of the operations on the open project, and of the upload that makes a new one.
import type { ActionReducerMapBuilder } from "@reduxjs/toolkit";
import type { Collection, ProjectAnswer } from "@/core/api/projectTypes";
import { maskUpdate, styleAnalysis } from "../bubble/bubbleOperations";
import { applyProjectAnswer } from "./applyProjectAnswer";
import { plain } from "./plain";
import { clearProjectWork, endUpload } from "./projectReducers";
import { stopLoading } from "./renovationReactions";
import { fulfilled, pending, rejected, type Outcome } from "./workspaceActionTypes";
import type { WorkspaceState } from "./workspaceState";

/** Answers that bring the project and nothing else to keep. */
const projectAnswers = [
  "updateCollectionAsyncThunk",
  "updateCollectionStyle",
  "editOutputAsyncThunk",
  "deleteOutputsFromProject",
  "addOutputToProject",
  "saveProjectOutput",
] as const;

/**
 * A builder takes each action type once: addCase throws on a second registration, and also when it
 * is called after addMatcher. An operation that needs options of its own must therefore leave the
 * list above before it gets its own case.
 */
export function addProjectReactions(builder: ActionReducerMapBuilder<WorkspaceState>) {
  for (const operation of projectAnswers) {
    builder.addCase(fulfilled(operation), (state, { payload }: Outcome<ProjectAnswer>) => {
      applyProjectAnswer(state, payload);
    });
  }

  // The bubble slice changes the same project.
  for (const { fulfilled: changed } of [maskUpdate, styleAnalysis]) {
    // The payload here is the project itself, so it is wrapped to give applyProjectAnswer the
    // shape it gets elsewhere.
    builder.addCase(changed, (state, { payload: project }) => {
      applyProjectAnswer(state, { project });
    });
  }

  builder
    .addCase(fulfilled("updateCollectionGuidance"), (state, { payload }: Outcome<ProjectAnswer>) => {
      applyProjectAnswer(state, payload, { guidance: true });
    })
    .addCase(
      fulfilled("updateCollectionMaskAsyncThunk"),
      (state, { payload, meta }: Outcome<ProjectAnswer, { keepsChosenObjects?: boolean } | undefined>) => {
        // Without the flag, or without an argument, maskLabels is true. With keepsChosenObjects it
        // is false.
        applyProjectAnswer(state, payload, { maskLabels: !meta.arg?.keepsChosenObjects });
      },
    )
    .addCase(pending("syncCollectionAsyncThunk"), ({ operation }) => {
      operation.loadingFullCollection = true;
    })
    .addCase(
      fulfilled("syncCollectionAsyncThunk"),
      (state, { payload, meta }: Outcome<ProjectAnswer, SyncArgument>) => {
        state.operation.loadingFullCollection = false;
        // Reloads without jobs follow the opening of a project; others must not undo what the user is choosing.
        const { jobIds, collectionId } = meta.arg ?? {};
        // Only a missing list counts as opening. An empty array is truthy, so a reload with jobIds
        // [] is treated like one that follows jobs.
        const opens = !jobIds;
        // With no project open, the answer is taken over only if it is the one asked for by id.
        // This comes before applyProjectAnswer, so that call already finds the project in place.
        if (!state.project && collectionId && payload.project?.project_id === collectionId) {
          state.project = payload.project;
        }
        applyProjectAnswer(state, payload, { guidance: opens, maskLabels: opens, jobIds });
      },
    )
    .addCase(rejected("syncCollectionAsyncThunk"), ({ operation }) => stopLoading(operation))

    .addCase(pending("uploadImageAsyncThunk"), (state, { meta }: Outcome) => {
      // The old project has to be read before clearProjectWork drops it. awaitedUpload is among
      // the fields that survive the clearing, and a second upload overwrites it, so only the
      // newest request can match later.
      state.awaitedUpload = { requestId: meta.requestId, replaced: plain(state.project) };
      clearProjectWork(state);
      state.imageUploadLoading = true;
      state.bubbleWorkspace.bubbles = [];
    })
    .addCase(fulfilled("uploadImageAsyncThunk"), (state, { payload, meta }: Outcome<ProjectAnswer>) => {
      // An upload that was left, or followed by another, no longer matches, and its answer is
      // dropped whole.
      if (state.awaitedUpload?.requestId !== meta.requestId) return;
      const { collection, project, messages } = payload;
      // Object.assign also copies undefined, so a part that the answer lacks is emptied rather
      // than left from before.
      Object.assign(state, { collection, project, messages, renovationType: project?.mode });
      endUpload(state);
      state.options.customInput.value = collection?.input?.guidance ?? "";
      state.options.maskLabelIds = project?.input?.current_mask_object_ids ?? [];
    })
    .addCase(rejected("uploadImageAsyncThunk"), (state, { meta }: Outcome) => {
      // A late failure of an older upload must not end the wait for the newer one.
      if (state.awaitedUpload?.requestId === meta.requestId) endUpload(state);
    })

    .addCase(fulfilled("deleteSingleImageAsyncThunk"), (state, { payload }: Outcome<ProjectAnswer>) => {
      // The result tells whether the answer concerned the open project. If not, the loading mark
      // stays.
      if (applyProjectAnswer(state, payload)) state.operation.loading = false;
    })
    .addCase(
      fulfilled("favoriteOutputAsyncThunk"),
      (state, { payload }: Outcome<{ collection: Collection }>) => {
        if (payload.collection.id === state.project?.project_id) state.collection = payload.collection;
      },
    )

    .addCase(pending("getHighResolutionAsyncThunk"), (state) => {
      state.fullScreenLoading = true;
    })
    .addCase(
      fulfilled("getHighResolutionAsyncThunk"),
      (state, { payload }: Outcome<(ProjectAnswer & { imageIdToSet?: string }) | undefined>) => {
        // This comes first because the thunk can be fulfilled without a payload, and the screen
        // must be freed then too.
        state.fullScreenLoading = false;
        const isCurrent = applyProjectAnswer(state, payload);
        if (!isCurrent || !payload?.imageIdToSet) return;
        state.options.renovationGridCurrentOutput = payload.imageIdToSet;
        // The new picture is found by its asset id, but the waiting outputs are matched by
        // output_id, which holds even if the asset has changed. If output "o1" went from asset
        // "a1" to "a2", the entry "o1" is replaced in place and the others stay.
        const upscaled = payload.project?.outputs.find(
          ({ asset }) => asset.asset_id === payload.imageIdToSet,
        );
        if (!upscaled) return;
        state.tempOutputsToConfirm = state.tempOutputsToConfirm.map((output) =>
          output.output_id === upscaled.output_id ? upscaled : output,
        );
      },
    )
    .addCase(rejected("getHighResolutionAsyncThunk"), (state) => {
      state.fullScreenLoading = false;
    });
}

type SyncArgument = { collectionId?: string; jobIds?: string[] } | undefined;
