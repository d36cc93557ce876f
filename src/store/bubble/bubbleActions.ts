// Every plain change of the bubble workspace. Operations dispatch these too, so no operation is imported here.
import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { Bubble, BubbleType, Project, Style } from "@/core/api/projectTypes";
import { resetExcept } from "../resetExcept";
import { plain } from "../workspace/plain";
import { withBubble, withLevel } from "./bubbleList";
import { emptyStyleBubble, initialBubbleState, type BubbleState, type ChosenPalette } from "./bubbleState";
import { freshEntries, mergedEntries } from "./outputEntries";

/**
 * Reducers get an Immer draft, so assigning to `state` here leads to a new state and leaves the
 * old one untouched.
 */
const plainChanges = createSlice({
  name: "bubble",
  initialState: initialBubbleState,
  reducers: {
    // Clears the settings but keeps what is listed. Opening another project goes further: of these
    // keys it keeps only `styles` and `expandSettings`.
    resetState: (state) =>
      resetExcept(state, initialBubbleState, [
        "selectedRenovationGroupId",
        "upscale",
        "expandSettings",
        "showBeforeImage",
        "styleTransferStyleId",
        "templateStyle",
        "styles",
      ]),
    // Builds the output entries from the project alone, even when the same project is set again.
    // Use `copyWorkspaceProject` where entries of renders in flight have to be carried over.
    setBubbleProject: (state, { payload }: PayloadAction<Project | undefined>) => openProject(state, payload),
    /** The workspace's own project, each time that one changes. */
    copyWorkspaceProject(state, { payload }: PayloadAction<Project | undefined>) {
      // A different project, or none, is a fresh opening with its reset. Only an update of the
      // open project goes on to the merge below.
      if (!payload || payload.project_id !== state.project?.project_id) return openProject(state, payload);
      state.project = payload;
      state.projectOutputsWithExtras = mergedEntries(payload, plain(state.projectOutputsWithExtras));
    },
    addBubbleToWorkspace(state, { payload }: PayloadAction<Bubble>) {
      state.bubbles = withBubble(state.bubbles, payload);
    },
    removeBubbleFromWorkspace(state, { payload }: PayloadAction<number>) {
      const place = state.bubbles.findIndex((bubble) => bubble.index === payload);
      // Needed before the splice: with -1, `splice` would take the last bubble instead of none.
      if (place < 0) return;
      const [removed] = state.bubbles.splice(place, 1);
      // Palette and preserved objects are also kept outside the list, and renders send
      // `labelMaskIds` separately. Clearing them here stops a removed bubble from still having an
      // effect.
      if (removed?.bubbleType === "color") state.selectedPalette = undefined;
      // Goes by id, not type, since both a `mask_labels` and a `mask_image` bubble can be the
      // preserved area.
      if (removed?.bubbleId === "preserve") state.labelMaskIds = [];
    },
    /** The choices that are sent or shown beside the list follow it. */
    replaceBubbles(state, { payload }: PayloadAction<Bubble[]>) {
      // The first bubble of a type counts if the list holds several.
      const ofType = (type: BubbleType) => payload.find(({ bubbleType }) => bubbleType === type);
      const color = ofType("color");
      // Taken over as it is: tags are not renumbered and duplicates are not dropped, unlike when a
      // bubble is added.
      state.bubbles = payload;
      // The three choices treat a missing bubble differently: mask ids become empty, the level
      // keeps its previous value, and the palette becomes `undefined`. A list with just a
      // `mask_labels` bubble holding `["sofa"]` gives those ids, the old level and no palette.
      state.labelMaskIds = ofType("mask_labels")?.extraValue ?? [];
      state.renLevelId = ofType("renovation_level")?.bubbleId ?? state.renLevelId;
      state.selectedPalette = color && { id: color.bubbleId, name: color.label, colors: color.colors };
    },
    setRenovationLevelId(state, { payload }: PayloadAction<string>) {
      // This level is ignored altogether, so the stored id and the bubble both keep their values.
      if (payload === "low") return;
      state.renLevelId = payload;
      // A list without a level bubble stays unchanged, while `renLevelId` is set all the same and
      // is what a render sends.
      state.bubbles = withLevel(state.bubbles, payload);
    },
    // Switches one id on or off: with `["sofa"]`, `rug` gives `["sofa", "rug"]`, and `sofa` after
    // that leaves `["rug"]`. The list of bubbles is not touched.
    updateLabelMaskIds(state, { payload }: PayloadAction<string>) {
      state.labelMaskIds = state.labelMaskIds.includes(payload)
        ? state.labelMaskIds.filter((id) => id !== payload)
        : [...state.labelMaskIds, payload];
    },
    resetLabelMaskIds(state) {
      state.labelMaskIds = [];
      state.bubbles = state.bubbles.filter((bubble) => bubble.bubbleType !== "mask_image");
    },
    setHideBubbleView(state, { payload }: PayloadAction<boolean>) {
      state.hideBubbleView = payload;
      // An empty list gets its placeholder only when the view is shown; while it is hidden the
      // list may stay empty.
      if (!payload && !state.bubbles.length) state.bubbles = [emptyStyleBubble];
    },
    // The next render sends this as its current group.
    setSelectedRenovationGroupId(state, { payload }: PayloadAction<string | undefined>) {
      state.selectedRenovationGroupId = payload;
    },
    setRenovationGridCurrentOutput(state, { payload }: PayloadAction<string | undefined>) {
      state.renovationGridCurrentOutput = payload;
    },
    // Changes the chosen palette alone; a `color` bubble in the list stays as it was.
    setPalette(state, { payload }: PayloadAction<ChosenPalette | undefined>) {
      state.selectedPalette = payload;
    },
    setFeedbackModalDisplay(state, { payload }: PayloadAction<boolean>) {
      state.config.feedback.showFeedbackModal = payload;
    },
    setFeedbackSettings(state, { payload }: PayloadAction<{ type: string; asset: string }>) {
      state.config.feedback.type = payload.type;
      state.config.feedback.asset = payload.asset;
    },
    setBubbleImageUploadLoading(state, { payload }: PayloadAction<boolean>) {
      state.imageUploadLoading = payload;
    },
    setBubbleControl(state, { payload }: PayloadAction<string | undefined>) {
      state.selectedControlId = payload;
    },
    setExpandSettings(state, { payload }: PayloadAction<boolean>) {
      state.expandSettings = payload;
    },
    setInputFocused(state, { payload }: PayloadAction<boolean>) {
      state.inputFocused = payload;
    },
    setTapOnImage(state, { payload }: PayloadAction<boolean>) {
      state.tapOnImage = payload;
    },
    // Survives `resetState`, as the template style does, but not the opening of another project.
    setStyleTransferStyleId(state, { payload }: PayloadAction<string | undefined>) {
      state.styleTransferStyleId = payload;
    },
    setTemplateStyle(state, { payload }: PayloadAction<Style | undefined>) {
      state.templateStyle = payload;
    },
  },
});

/**
 * Shared by both ways of setting a project. It alters the draft and returns nothing, which lets
 * the reducers return its result directly.
 */
function openProject(state: BubbleState, project: Project | undefined) {
  // What was set while no project was open is meant for this one.
  if (state.project && state.project.project_id !== project?.project_id) {
    // Has to come before the assignments below, since it would wipe the project and entries they
    // set.
    resetExcept(state, initialBubbleState, ["styles", "expandSettings"]);
  }
  state.project = project;
  // The group of the first output becomes the selected one; a project without outputs has none.
  state.selectedRenovationGroupId = project?.outputs[0]?.transformation_id;
  state.imageUploadLoading = false;
  state.projectOutputsWithExtras = freshEntries(project);
}

export const applyPlainChange = plainChanges.reducer;

export const {
  resetState,
  setBubbleProject,
  copyWorkspaceProject,
  addBubbleToWorkspace,
  removeBubbleFromWorkspace,
  replaceBubbles,
  setRenovationLevelId,
  updateLabelMaskIds,
  resetLabelMaskIds,
  setHideBubbleView,
  setSelectedRenovationGroupId,
  setRenovationGridCurrentOutput,
  setPalette,
  setFeedbackModalDisplay,
  setFeedbackSettings,
  setBubbleImageUploadLoading,
  setBubbleControl,
  setExpandSettings,
  setInputFocused,
  setTapOnImage,
  setStyleTransferStyleId,
  setTemplateStyle,
} = plainChanges.actions;
