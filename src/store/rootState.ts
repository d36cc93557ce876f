// The shape of the whole state, put together from types alone, so that selectors and operations can know it
// without loading the store.
import type { ThunkDispatch, UnknownAction } from "@reduxjs/toolkit";
import type { BoardState } from "./board/boardState";
import type { BubbleState } from "./bubble/bubbleState";
import type { DescribeModeState } from "./describeMode/describeModeState";
import type { DesignerGptState } from "./designerGpt/designerGptState";
import type { EditorState } from "./editor/editorState";
import type { SessionState } from "./session/sessionState";
import type { WorkspaceState } from "./workspace/workspaceState";

export type RootState = {
  session: SessionState;
  workspace: WorkspaceState;
  designerGpt: DesignerGptState;
  describeMode: DescribeModeState;
  editor: EditorState;
  bubble: BubbleState;
  board: BoardState;
};

export type AppDispatch = ThunkDispatch<RootState, undefined, UnknownAction>;
