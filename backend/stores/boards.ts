// Boards with their members. One who joined has the right that the board gives all its collaborators.
import { randomBytes, randomUUID } from "node:crypto";
import type { Board, BoardRole, CollaboratorRole } from "@/core/api/boardTypes";
import { onAccountDeleted } from "./accountDeletion";
import { findAccount } from "./accounts";

export type StoredBoard = {
  board_id: string;
  name: string;
  description: string;
  is_default: boolean;
  privacy: "public" | "private";
  collaborator_role: CollaboratorRole;
  pins: { pin_id: string; asset: { asset_id: string }; updated_at: string }[];
  updated_at: string;
  ownerId: string;
  collaboratorIds: string[];
  /** The secrets of the links that let somebody join. */
  invitations: string[];
};

let boards: StoredBoard[] = [];

const newPin = (asset_id: string, updated_at: string) => ({
  pin_id: randomUUID(),
  asset: { asset_id },
  updated_at,
});

export function addBoard(ownerId: string, name: string, pictureIds: string[], changed = new Date()) {
  const updated_at = changed.toISOString();
  const board: StoredBoard = {
    board_id: randomUUID(),
    name,
    description: "",
    is_default: false,
    privacy: "public",
    collaborator_role: "editor",
    pins: pictureIds.map((asset_id) => newPin(asset_id, updated_at)),
    updated_at,
    ownerId,
    collaboratorIds: [],
    invitations: [],
  };
  boards.push(board);
  return board;
}

export function roleOn(board: StoredBoard, uid: string): BoardRole | undefined {
  if (board.ownerId === uid) return "owner";
  return board.collaboratorIds.includes(uid) ? board.collaborator_role : undefined;
}

/** Those that the user owns or has joined. Everybody has a default one. */
export function boardsOf(uid: string): StoredBoard[] {
  if (!boards.some(({ ownerId, is_default }) => is_default && ownerId === uid))
    addBoard(uid, "My Ideas", []).is_default = true;
  return boards.filter((board) => roleOn(board, uid));
}

export const nameOfMember = (uid: string) => {
  const account = findAccount(uid);
  return account?.displayName.trim() || account?.email.split("@")[0] || "Visitor";
};

/** As that member may see it: without its invitations, and the default board of its owner alone. */
export function boardFor(uid: string, board: StoredBoard): Board {
  const { ownerId, collaboratorIds, invitations: _, ...shown } = board;
  const members = [ownerId, ...collaboratorIds].map((user_id) => ({
    id: user_id,
    user_id,
    role: roleOn(board, user_id)!,
    user: { name: nameOfMember(user_id) },
  }));
  return { ...shown, is_default: board.is_default && ownerId === uid, members };
}

export const touch = (board: StoredBoard) => (board.updated_at = new Date().toISOString());

export function deleteBoards(gone: StoredBoard[]) {
  boards = boards.filter((board) => !gone.includes(board));
}

export const addPin = (board: StoredBoard, pictureId: string) =>
  board.pins.unshift(newPin(pictureId, touch(board)));

export function deletePin(board: StoredBoard, pinId: unknown) {
  board.pins = board.pins.filter(({ pin_id }) => pin_id !== pinId);
  touch(board);
}

export function newInvitation(board: StoredBoard) {
  const secret = randomBytes(12).toString("base64url");
  board.invitations.push(secret);
  return secret;
}

export const boardOfInvitation = (secret: string) =>
  boards.find(({ invitations }) => invitations.includes(secret));

/** The links sent so far end too, or the removed member would come back by one of them. */
export function removeCollaborator(board: StoredBoard, uid: unknown) {
  board.collaboratorIds = board.collaboratorIds.filter((other) => other !== uid);
  board.invitations = [];
}

onAccountDeleted((uid) => {
  boards = boards.filter(({ ownerId }) => ownerId !== uid);
  for (const board of boards) board.collaboratorIds = board.collaboratorIds.filter((other) => other !== uid);
});
