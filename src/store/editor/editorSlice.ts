/*
 * Holds one editing session as a starting picture and two lists of steps. A new step goes to the
 * end of the undo list; undo and redo move the last entry from one list to the other and do
 * nothing when there is none. A change of account puts everything back to the initial state.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { ToolId } from "@/core/api/projectTypes";
import { accountChanged } from "../session/sessionActions";
import { initialEditorState, type EditorImage, type EditorUndoEntry } from "./editorState";

export const editorSlice = createSlice({
  name: "editor",
  initialState: initialEditorState,
  reducers: {
    resetEditorState: () => initialEditorState,
    setEditorImage: (state, { payload }: PayloadAction<EditorImage>) => {
      state.initialImage = payload;
      // Steps kept from the picture before would still be shown in place of the new one.
      state.stack = { undo: [], redo: [] };
    },
    /** For a picture that came without its size. */
    setEditorImageSize: ({ initialImage }, { payload }: PayloadAction<Omit<EditorImage, "uri">>) => {
      if (initialImage) Object.assign(initialImage, payload);
    },
    setEditorToolId: (state, { payload }: PayloadAction<ToolId | undefined>) => {
      state.selectedToolId = payload;
    },
    pushUndoStack: ({ stack }, { payload }: PayloadAction<EditorUndoEntry>) => {
      stack.undo.push(payload);
      // Undone steps do not build on the new one. After A, B, an undo and C, the undo list is A, C
      // and B is gone.
      stack.redo = [];
    },
    onUndoEditor: ({ stack }) => {
      const entry = stack.undo.pop();
      if (entry) stack.redo.push(entry);
    },
    onRedoEditor: ({ stack }) => {
      const entry = stack.redo.pop();
      if (entry) stack.undo.push(entry);
    },
  },
  extraReducers: (builder) => {
    builder.addCase(accountChanged, () => initialEditorState);
  },
});

export const {
  resetEditorState,
  setEditorImage,
  setEditorImageSize,
  setEditorToolId,
  pushUndoStack,
  onUndoEditor,
  onRedoEditor,
} = editorSlice.actions;
