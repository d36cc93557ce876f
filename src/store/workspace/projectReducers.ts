// Opening and closing a project, its shown result with undo and redo, and the prompts typed for it.
import type { PayloadAction } from "@reduxjs/toolkit";
import type { Collection, Project } from "@/core/api/projectTypes";
import { emptyStyleBubble } from "../bubble/bubbleState";
import { resetExcept } from "../resetExcept";
import { initialPanel } from "./panelState";
import { store } from "./storePayload";
import {
  catalogueFields,
  initialWorkspaceState,
  type WorkspaceStack,
  type WorkspaceState,
} from "./workspaceState";

const MAX_PROMPTS = 10;

/** Drops the project that was open, and everything that was chosen for it or made of it. */
export function clearProjectWork(state: WorkspaceState) {
  resetExcept(state, initialWorkspaceState, [
    ...catalogueFields,
    "promptHistory",
    "workspaceLayout",
    // A tool that lies open beneath the canvas empties it on leaving, and until then holds an unsaved picture in it.
    "panel",
    // These are about the project to come.
    "steps",
    "renovationType",
    "awaitedUpload",
    "imageUploadLoading",
  ]);
}

export function endUpload(state: WorkspaceState) {
  state.awaitedUpload = undefined;
  state.imageUploadLoading = false;
}

function pushStep(stack: WorkspaceStack, imageId: string) {
  if (stack.undo.at(-1) === imageId) return;
  stack.undo.push(imageId);
  stack.redo = [];
}

export const projectReducers = {
  setWorkspaceProject(state: WorkspaceState, { payload: project }: PayloadAction<Project | undefined>) {
    // What was chosen for a project that is left goes when the next one comes.
    if (project) {
      clearProjectWork(state);
      endUpload(state);
      state.options.maskLabelIds = project.input?.current_mask_object_ids ?? [];
      state.renovationType = project.mode;
    }
    state.project = project;
  },
  /** Without a collection, the workspace closes. */
  setWorkspaceCollection(state: WorkspaceState, { payload }: PayloadAction<Collection | undefined>) {
    if (payload) {
      state.bubbleWorkspace.bubbles = [emptyStyleBubble];
    } else {
      clearProjectWork(state);
      state.steps.asset = undefined;
      state.panel = initialPanel;
    }
    state.collection = payload;
    state.renovationType = payload?.toolId;
    state.messages = [];
    state.focusedImageIndex = undefined;
    state.controls.selectedControlId = undefined;
  },
  /** The user has gone on to something else, which its end must leave alone. */
  leaveUpload(state: WorkspaceState, { payload: requestId }: PayloadAction<string>) {
    if (state.awaitedUpload?.requestId === requestId) endUpload(state);
  },
  setWorkspaceRenovationType: store("renovationType"),
  resetWorkspaceOperation(state: WorkspaceState) {
    state.operation = initialWorkspaceState.operation;
  },

  pushWorkspaceUndoStack({ stack }: WorkspaceState, { payload }: PayloadAction<string>) {
    pushStep(stack, payload);
  },
  onWorkspaceUndo({ stack, options }: WorkspaceState) {
    const imageId = stack.undo.pop();
    if (imageId) stack.redo.push(imageId);
    options.renovationGridCurrentOutput = stack.undo.at(-1);
  },
  onWorkspaceRedo({ stack, options }: WorkspaceState) {
    const imageId = stack.redo.pop();
    if (!imageId) return;
    stack.undo.push(imageId);
    options.renovationGridCurrentOutput = imageId;
  },
  clearWorkspaceUndoStack(state: WorkspaceState) {
    state.stack = { undo: [], redo: [] };
  },
  setWorkspaceSavedImageId(state: WorkspaceState, { payload }: PayloadAction<string | undefined>) {
    state.savedImageId = payload;
    if (payload) pushStep(state.stack, payload);
  },
  setWorkspaceTempOutputsToConfirm: store("tempOutputsToConfirm"),

  addPromptToHistory(state: WorkspaceState, { payload }: PayloadAction<string>) {
    const prompt = payload.trim();
    if (!prompt || state.promptHistory.includes(prompt)) return;
    state.promptHistory = [prompt, ...state.promptHistory].slice(0, MAX_PROMPTS);
  },
  setPromptHistory: store("promptHistory"),
};
