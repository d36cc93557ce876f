// One image-editing session: the chosen tool, the picture it started from and the edited versions since.
import type { ToolId } from "@/core/api/projectTypes";
import type { StyleChoices } from "@/core/api/panelToolsApi";
import type { PaintedWall } from "../workspace/panelState";

export type EditorImage = { uri: string; width: number; height: number };

export type EditorUndoEntry = {
  /** Who made this step. */
  type: "style_update" | "clarity_upscale" | "removeObject" | "paintInterior";
  payload: {
    /** An address or a data URI. */
    imageUri?: string;
    /** Of a wall-painting step: every wall painted in it. */
    indexesToPaint?: PaintedWall[];
    /** And the picture under its paint. */
    unpainted?: string;
    /** Of a style: what was asked for. */
    style?: StyleChoices;
  };
};

export type EditorState = {
  selectedToolId?: ToolId;
  initialImage?: EditorImage;
  /** The newest entry is the last of each list. */
  stack: { undo: EditorUndoEntry[]; redo: EditorUndoEntry[] };
};

export const initialEditorState: EditorState = { stack: { undo: [], redo: [] } };
