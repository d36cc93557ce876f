// The bubble workspace's reducer: the plain changes, then what the operations' outcomes bring. An answer for a
// project that is no longer open changes nothing but its own loading marks.
import { createReducer, isAnyOf, type UnknownAction } from "@reduxjs/toolkit";
import type { Project } from "@/core/api/projectTypes";
import { accountChanged } from "../session/sessionActions";
import { newerProject } from "../workspace/applyProjectAnswer";
import { getStylesAsyncThunk } from "../workspace/catalogueThunks";
import { plain } from "../workspace/plain";
import { applyPlainChange } from "./bubbleActions";
import { renovationAsyncThunk } from "./bubbleRenovationThunk";
import { emptyStyleBubble, initialBubbleState, initialFeedback, type BubbleState } from "./bubbleState";
import {
  bubbleUpscaleThunk,
  deleteOutputsFromProject,
  editOutputAsyncThunk,
  fetchAndUpdateProjectObjects,
  syncProjectAsyncThunk,
  updateProjectMaskAsyncThunk,
} from "./bubbleThunks";
import { submitRenovationFeedback } from "./feedbackThunk";
import { colorToneSaving, styleAnalysis } from "./bubbleOperations";
import { answeredEntries, freshEntries, mergedEntries } from "./outputEntries";

/** Whether an answer is for the open project; while none is open, for the one that was asked for by id. */
const isOpen = (state: BubbleState, project: Project | undefined, askedFor?: string): project is Project =>
  project !== undefined && project.project_id === (state.project?.project_id ?? askedFor);

/**
 * Gives undefined for a project without outputs, which leaves no group selected.
 */
const firstGroup = (project: Project) => project.outputs[0]?.transformation_id;

/**
 * For one action the matching case runs first and the matcher at the end after it. Cases either
 * change the draft or return a whole new state, never both.
 */
const applyOutcome = createReducer(initialBubbleState, (builder) => {
  builder
    .addCase(accountChanged, ({ styles }) => ({ ...initialBubbleState, styles }))

    .addCase(syncProjectAsyncThunk.fulfilled, (state, { payload, meta }) => {
      // The id that was asked for counts only while no project is open. With "p1" open, an answer
      // for "p2" is dropped even if "p2" was requested; with none open it is accepted.
      if (!isOpen(state, payload, meta.arg?.project_id)) return;
      // Everything below uses the project chosen here and not the raw payload, so that entries,
      // group and picture all belong to the same version.
      const project = newerProject(payload, plain(state.project));
      state.project = project;
      state.projectOutputsWithExtras = mergedEntries(project, plain(state.projectOutputsWithExtras));
      state.selectedRenovationGroupId = firstGroup(project);
      // A picture that is already chosen stays. The group has to be set on the line before, since
      // the oldest picture is looked up within it.
      state.renovationGridCurrentOutput ||= oldestImageOf(project, state.selectedRenovationGroupId);
      // A list of two or more bubbles is kept through a reload. A shorter one is replaced by the
      // bubbles of the first output, or by the single empty style bubble if there are none.
      if (state.bubbles.length < 2) state.bubbles = project.outputs[0]?.bubbles ?? [emptyStyleBubble];
    })

    .addCase(editOutputAsyncThunk.fulfilled, (state, { payload: { project, imageIdToSelect } }) => {
      // No requested id is passed here, so with no project open the answer is ignored.
      if (!isOpen(state, project)) return;
      state.project = project;
      state.projectOutputsWithExtras = freshEntries(project);
      state.renovationGridCurrentOutput = imageIdToSelect;
    })

    .addCase(renovationAsyncThunk.pending, (state, { meta }) => {
      // The placeholder has no output yet; its requestId is what the fulfilled and rejected cases
      // use to find it again.
      state.projectOutputsWithExtras.push({ loading: true, requestId: meta.requestId });
    })
    .addCase(renovationAsyncThunk.fulfilled, (state, { payload, meta }) => {
      const { project, newProjectOutputs = [], enableUpscaledRenovation } = payload;
      // The placeholder goes even when the project is no longer open, otherwise it would stay
      // loading. dropEntry returns nothing, so the changed draft counts as the result.
      if (!isOpen(state, project, meta.arg?.project_id)) return dropEntry(state, meta.requestId);
      const [first] = newProjectOutputs;
      state.project = newerProject(project, plain(state.project));
      state.selectedRenovationGroupId = first?.transformation_id;
      const entries = plain(state.projectOutputsWithExtras);
      // The placeholder is exchanged for the first new output in the same place, and further
      // outputs go to the end.
      state.projectOutputsWithExtras = answeredEntries(entries, meta.requestId, newProjectOutputs);
      // With upscaled renovation enabled, a first output that is not upscaled yet leaves the large
      // picture as it is; without it, the first output is shown at once.
      if (first && (!enableUpscaledRenovation || first.is_upscaled)) {
        state.renovationGridCurrentOutput = first.asset.asset_id;
      }
    })
    .addCase(renovationAsyncThunk.rejected, (state, { meta }) => dropEntry(state, meta.requestId))

    .addCase(bubbleUpscaleThunk.pending, (state, { meta }) => {
      state.upscale = { loading: true, imageId: meta.arg.imageId };
      for (const entry of entriesOf(state, meta.arg.imageId)) {
        // The request's id is written on the entry because the answer may bring another asset id
        // for the same output, and the entry must still be found then.
        Object.assign(entry, { loading: true, requestId: meta.requestId });
      }
    })
    .addCase(bubbleUpscaleThunk.fulfilled, (state, { payload: project, meta }) => {
      // Cleared before the check below, so the mark also ends when another project has been opened
      // meanwhile.
      state.upscale = { loading: false };
      if (!isOpen(state, project)) return;
      // Must come before the loop: merging by output_id puts the answered output into the entry
      // while keeping its requestId, which the loop then compares.
      mergeProject(state, newerProject(project, plain(state.project)));
      state.projectOutputsWithExtras = state.projectOutputsWithExtras.map((entry) => {
        const { output, requestId } = entry;
        if (!output || requestId !== meta.requestId) return entry;
        // Who has gone on to another picture meanwhile stays there.
        const isShown = (state.renovationGridCurrentOutput ?? meta.arg.imageId) === meta.arg.imageId;
        // If "a" was sent and its output returns as "b", a view showing "a" moves to "b", while
        // one showing "c" stays. No chosen picture counts as showing the one that was sent.
        if (isShown) state.renovationGridCurrentOutput = output.asset.asset_id;
        // One that came back as it was keeps the request's id, as after a failure: it is not sent again by itself.
        return { loading: false, output, ...(!output.is_upscaled && { requestId }) };
      });
    })
    .addCase(bubbleUpscaleThunk.rejected, (state, { meta }) => {
      state.upscale = { loading: false };
      for (const entry of entriesOf(state, meta.arg.imageId)) entry.loading = false;
    })

    .addCase(fetchAndUpdateProjectObjects.pending, startAnalysis)
    .addCase(fetchAndUpdateProjectObjects.rejected, endAnalysis)
    .addCase(fetchAndUpdateProjectObjects.fulfilled, (state, { payload: project }) => {
      state.analyzeLoading = false;
      mergeProject(state, project);
    })

    .addCase(styleAnalysis.pending, startAnalysis)
    .addCase(styleAnalysis.rejected, endAnalysis)
    .addCase(styleAnalysis.fulfilled, (state, { payload: project }) => {
      state.analyzeLoading = false;
      mergeProject(state, project);
    })

    .addCase(colorToneSaving.pending, startAnalysis)
    .addCase(colorToneSaving.rejected, endAnalysis)
    .addCase(colorToneSaving.fulfilled, (state, { payload: project }) => {
      state.analyzeLoading = false;
      // The merge reports whether the project was accepted, so an answer for another project
      // leaves the chosen palette alone. The last custom tone is taken; with an empty list the
      // former choice stays.
      if (mergeProject(state, project))
        state.selectedPalette = project.customTones?.at(-1) ?? state.selectedPalette;
    })

    // The app fetches its styles once, for both workspaces.
    .addCase(getStylesAsyncThunk.fulfilled, (state, { payload }) => {
      const {
        allStyles,
        exteriorStyles,
        styleGroups,
        exteriorStyleGroups,
        dynamicStyleSections,
        homeSwimlaneStyles,
      } = payload;
      // The catalogue is replaced as a whole: a field absent from the payload becomes undefined
      // and does not keep its old value.
      state.styles = {
        allStyles,
        exteriorStyles,
        styleGroups,
        exteriorStyleGroups,
        dynamicStyleSections,
        homeSwimlaneStyles,
      };
    })

    .addCase(submitRenovationFeedback.pending, ({ config }) => {
      config.feedback.loading = true;
    })
    // Feedback that did not arrive stays open with its text.
    .addCase(submitRenovationFeedback.fulfilled, ({ config }, { payload }) => {
      // Both are read before the feedback is replaced, because the reset empties them. With "a"
      // saved and "b" being rated, the list becomes "a", "b" and the modal closes.
      const { savedImages, asset } = config.feedback;
      if (payload.status === "failed") config.feedback.loading = false;
      else config.feedback = { ...initialFeedback, savedImages: [...savedImages, asset] };
    })

    .addMatcher(
      isAnyOf(deleteOutputsFromProject.fulfilled, updateProjectMaskAsyncThunk.fulfilled),
      (state, { payload: project }) => {
        // The selected group may have lost its outputs, so the selection goes back to the group of
        // the first one.
        if (mergeProject(state, project)) state.selectedRenovationGroupId = firstGroup(project);
      },
    );
});

/**
 * Takes over an accepted project and keeps the loading marks of its entries. The returned flag
 * lets callers tie further changes to the acceptance.
 */
function mergeProject(state: BubbleState, project: Project | undefined) {
  if (!isOpen(state, project)) return false;
  state.project = project;
  state.projectOutputsWithExtras = mergedEntries(project, plain(state.projectOutputsWithExtras));
  return true;
}

function dropEntry(state: BubbleState, requestId: string) {
  state.projectOutputsWithExtras = state.projectOutputsWithExtras.filter(
    (entry) => entry.requestId !== requestId,
  );
}

/**
 * This and endAnalysis are function declarations because the builder above passes them by name
 * while the module is still loading, before a const down here would have its value.
 */
function startAnalysis(state: BubbleState) {
  state.analyzeLoading = true;
}

function endAnalysis(state: BubbleState) {
  state.analyzeLoading = false;
}

/**
 * The filtered array is new but its entries are still drafts of the state, so what callers change
 * on them reaches the store. Several entries can match one image.
 */
const entriesOf = (state: BubbleState, imageId: string) =>
  state.projectOutputsWithExtras.filter((entry) => entry.output?.asset.asset_id === imageId);

/**
 * Sorts a filtered copy, so the project's outputs keep their order; gives undefined when the group
 * is empty.
 */
function oldestImageOf(project: Project, groupId: string | undefined) {
  const group = project.outputs.filter((output) => output.transformation_id === groupId);
  const [oldest] = group.sort((one, other) => Date.parse(one.created_at) - Date.parse(other.created_at));
  return oldest?.asset.asset_id;
}

/**
 * Each action goes through both reducers in turn, and the outcome cases see the state that the
 * plain change has left.
 */
export const bubbleReducer = (state: BubbleState | undefined, action: UnknownAction) =>
  applyOutcome(applyPlainChange(state, action), action);
