// The user's boards: named collections of pictures, kept on the server and shared with collaborators.
export type BoardRole = "owner" | "editor" | "viewer";

export type BoardMember = { id: number | string; user_id: string; role: BoardRole; user: { name: string } };

export type BoardPin = {
  pin_id: string;
  asset?: { asset_id: string };
  asset_id?: string;
  note?: string;
  updated_at: string;
  metadata?: Record<string, unknown>;
};

export type Board = {
  board_id: string;
  name: string;
  description?: string;
  collaborator_role?: Exclude<BoardRole, "owner">;
  /** Can never be deleted. */
  is_default?: boolean;
  pins?: BoardPin[];
  members?: BoardMember[];
  updated_at: string;
};

/** Where the picture about to be saved comes from; empty while nothing was set. */
export type BoardSource = "feed" | "project" | "copilot" | "create_space" | "old_workspace" | "";

export type BoardState = {
  boards: Board[];
  selectedBoardId?: string;
  selectedAssetId?: string;
  suggestedNames: string[];
  loading: boolean;
  /** The list is empty because it did not come. */
  loadFailed?: boolean;
  source: BoardSource;
  /** A board just created, for which the invitation sheet is offered. */
  invite?: { boardId: string };
};

export const initialBoardState: BoardState = { boards: [], suggestedNames: [], loading: false, source: "" };
