// Boards: named collections of pictures, kept on the server and shared with collaborators.
export type CollaboratorRole = "editor" | "viewer";
export type BoardRole = "owner" | CollaboratorRole;

export type BoardMember = { id: number | string; user_id: string; role: BoardRole; user?: { name?: string } };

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
  collaborator_role?: CollaboratorRole;
  /** Can never be deleted. */
  is_default?: boolean;
  pins?: BoardPin[];
  members?: BoardMember[];
  updated_at: string;
};
