import type { Board } from "@/core/api/boardTypes";

/** Where the picture about to be saved comes from; empty while nothing was set. */
export type BoardSource = "feed" | "project" | "copilot" | "create_space" | "old_workspace" | "";

export type BoardState = {
  boards: Board[];
  selectedBoardId?: string;
  selectedAssetId?: string;
  suggestedNames: string[];
  loading: boolean;
  /** The latest load of the list failed. */
  loadFailed?: boolean;
  /** The one load of the list whose answer still counts. */
  listRequestId?: string;
  source: BoardSource;
  /** A board just created, for which the invitation sheet is offered. */
  invite?: { boardId: string };
};

export const initialBoardState: BoardState = { boards: [], suggestedNames: [], loading: false, source: "" };
