// What the service reads out of pictures and suggests for them: descriptions, styles, objects, instructions, products.
import type { ActionReducerMapBuilder } from "@reduxjs/toolkit";
import type { DetectedObject, VisualSearchResult } from "@/core/api/productSearchApi";
import type { ProjectAnswer } from "@/core/api/projectTypes";
import { applyProjectAnswer } from "./applyProjectAnswer";
import { chooseStyle, choiceOf } from "./choiceReducers";
import { fulfilled, pending, rejected, type Outcome } from "./workspaceActionTypes";
import type { WorkspaceState } from "./workspaceState";

/**
 * Reducer cases for the requests that read pictures, each keyed by a thunk's action type. A
 * pending case raises a loading flag, and the fulfilled and rejected cases lower it again. Answers
 * that carry a project go through applyProjectAnswer. Detection and product search also remember a
 * request id, so that only the latest request may write its result.
 */
export function addAssistantReactions(builder: ActionReducerMapBuilder<WorkspaceState>) {
  builder
    .addCase(pending("analyzerStylesAsyncThunk"), (state) => {
      state.analyzer.stylesLoading = true;
      // The choice is noted as text, style id and first material id together, so that the answer
      // can tell whether the user has chosen something else while waiting.
      state.analyzer.choiceBefore = choiceOf(state);
    })
    .addCase(fulfilled("analyzerStylesAsyncThunk"), (state, { payload }: Outcome<ProjectAnswer>) => {
      state.analyzer.stylesLoading = false;
      // A falsy result means that the answer was not taken up, and then the choice must stay as it
      // is too.
      if (!applyProjectAnswer(state, payload)) return;
      // If the user picked a material during the wait, the two texts differ and that material
      // stays chosen.
      if (choiceOf(state) !== state.analyzer.choiceBefore) return;
      // Without a custom style in the answer the id is empty, which clears the style but leaves a
      // chosen material alone.
      chooseStyle(state, payload.project?.customStyles?.[0]?.id ?? "");
      // The new choice becomes the one to compare with. A second answer still under way then finds
      // it unchanged and can replace the style, instead of mistaking it for the user's own pick.
      state.analyzer.choiceBefore = choiceOf(state);
    })
    .addCase(rejected("analyzerStylesAsyncThunk"), ({ analyzer, operation }) => {
      analyzer.stylesLoading = false;
      operation.loading = false;
    })

    .addCase(
      fulfilled("analyzerImageDescriptionAsyncThunk"),
      (state, { payload }: Outcome<ProjectAnswer>) => {
        state.analyzer.loading = false;
        applyProjectAnswer(state, payload);
      },
    )
    .addCase(rejected("analyzerImageDescriptionAsyncThunk"), ({ analyzer }) => {
      analyzer.loading = false;
    })

    .addCase(pending("fetchAndUpdateCollectionObjects"), ({ analyzer }) => {
      analyzer.objectsLoading = true;
    })
    .addCase(fulfilled("fetchAndUpdateCollectionObjects"), (state, { payload }: Outcome<ProjectAnswer>) => {
      state.analyzer.objectsLoading = false;
      applyProjectAnswer(state, payload);
    })
    .addCase(rejected("fetchAndUpdateCollectionObjects"), ({ analyzer }) => {
      analyzer.objectsLoading = false;
    })

    .addCase(pending("fetchWorkspaceCopilotStyleSuggestions"), ({ copilot }) => {
      copilot.suggestionsLoading = true;
      // An earlier failure is forgotten on a new try, while the old suggestions stay until new
      // ones replace them.
      copilot.error = false;
    })
    .addCase(
      fulfilled("fetchWorkspaceCopilotStyleSuggestions"),
      ({ copilot }, { payload }: Outcome<{ styleSuggestions: string[] }>) => {
        // Opening another project ends the wait for them.
        if (!copilot.suggestionsLoading) return;
        copilot.styleSuggestions = payload.styleSuggestions;
        copilot.suggestionsLoading = false;
        copilot.error = false;
      },
    )
    .addCase(rejected("fetchWorkspaceCopilotStyleSuggestions"), ({ copilot }) => {
      copilot.error = true;
      copilot.suggestionsLoading = false;
    })
    .addCase(
      fulfilled("refreshTellOlvoSuggestionsAsyncThunk"),
      (state, { payload }: Outcome<{ suggestions?: { instruction: string }[] }>) => {
        // An answer without suggestions empties the list, so old instructions do not linger.
        state.tellOlvoSuggestions = payload.suggestions ?? [];
      },
    )

    .addCase(pending("detectObjectsAsyncThunk"), ({ productSearch }, { meta }: Outcome) => {
      // The newest request takes over the id. If r1 and then r2 start, the id is r2, and whatever
      // r1 brings later is dropped.
      productSearch.detectionId = meta.requestId;
      productSearch.detectingObjects = true;
    })
    .addCase(
      fulfilled("detectObjectsAsyncThunk"),
      ({ productSearch }, { payload, meta }: Outcome<DetectedObjects>) => {
        // The flag is left alone here, because the newer request is still running and will lower
        // it.
        if (meta.requestId !== productSearch.detectionId) return;
        const { detectedObjects, imageHeight, imageWidth, sourceImageId: imageId } = payload;
        // Objects, image size and image id are written together, so they belong to the same
        // picture. The answer's sourceImageId is kept as imageId.
        Object.assign(productSearch, {
          detectedObjects,
          imageHeight,
          imageWidth,
          imageId,
          detectingObjects: false,
        });
      },
    )
    .addCase(rejected("detectObjectsAsyncThunk"), ({ productSearch }, { meta }: Outcome) => {
      // A late failure of an older request must not end the loading state of the newer one.
      if (meta.requestId === productSearch.detectionId) productSearch.detectingObjects = false;
    })
    .addCase(pending("visualSearchProductsAsyncThunk"), ({ productSearch }, { meta }: Outcome) => {
      // The search has an id of its own, so a detection that starts meanwhile does not make its
      // answer stale.
      productSearch.searchId = meta.requestId;
      productSearch.loading = true;
    })
    .addCase(
      fulfilled("visualSearchProductsAsyncThunk"),
      ({ productSearch }, { payload, meta }: Outcome<VisualSearchResult>) => {
        if (meta.requestId !== productSearch.searchId) return;
        // Earlier results stay in the state until this point, also while the new search is
        // loading.
        productSearch.searchResults = payload;
        productSearch.loading = false;
      },
    )
    .addCase(rejected("visualSearchProductsAsyncThunk"), ({ productSearch }, { meta }: Outcome) => {
      if (meta.requestId === productSearch.searchId) productSearch.loading = false;
    });
}

type DetectedObjects = {
  detectedObjects: DetectedObject[];
  imageHeight: number;
  imageWidth: number;
  sourceImageId: string;
};
