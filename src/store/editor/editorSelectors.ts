import type { RootState } from "../rootState";

export const selectEditorToolId = (state: RootState) => state.editor.selectedToolId;
export const selectUndoStack = (state: RootState) => state.editor.stack.undo;
export const selectRedoStack = (state: RootState) => state.editor.stack.redo;
export const selectInitalEditorImage = (state: RootState) => state.editor.initialImage;

export const selectEditorAspectRatio = ({ editor: { initialImage } }: RootState) =>
  initialImage ? initialImage.width / initialImage.height : 1;

/** The picture that the editor shows and saves. */
export const selectEditorActiveImage = ({ editor: { initialImage, stack } }: RootState) => {
  const newest = stack.undo.at(-1);
  return newest ? newest.payload.imageUri : initialImage?.uri;
};

/** The tool that last changed the room in it; none for the picture that the editor was opened on. */
export const selectEditorImageTool = ({ editor: { stack } }: RootState) => {
  const made = stack.undo.findLast(({ type }) => type !== "clarity_upscale");
  return made?.payload.style?.toolId ?? made?.type;
};
