import { randomUUID } from "node:crypto";

export type StoredBoard = {
  board_id: string;
  name: string;
  is_default: boolean;
  privacy?: "public" | "private";
  pins: { pin_id: string; asset: { asset_id: string }; updated_at: string }[];
  updated_at: string;
};

const boards = new Map<string, StoredBoard[]>();

const newPin = (asset_id: string, updated_at: string) => ({
  pin_id: randomUUID(),
  asset: { asset_id },
  updated_at,
});

export function newBoard(name: string, pictureIds: string[], changed = new Date()): StoredBoard {
  const updated_at = changed.toISOString();
  const pins = pictureIds.map((asset_id) => newPin(asset_id, updated_at));
  return { board_id: randomUUID(), name, is_default: false, pins, updated_at };
}

export function boardsOf(uid: string): StoredBoard[] {
  if (!boards.has(uid)) boards.set(uid, [{ ...newBoard("My Ideas", []), is_default: true }]);
  return boards.get(uid)!;
}

/** Answers the ids of those that went; the default board stays. */
export function deleteBoards(uid: string, ids: unknown[]): string[] {
  const gone = boardsOf(uid).filter(({ board_id, is_default }) => !is_default && ids.includes(board_id));
  boards.set(
    uid,
    boardsOf(uid).filter((board) => !gone.includes(board)),
  );
  return gone.map(({ board_id }) => board_id);
}

export function addPin(board: StoredBoard, pictureId: string) {
  board.updated_at = new Date().toISOString();
  board.pins.unshift(newPin(pictureId, board.updated_at));
}

/** False when none of the user's boards has that pin. */
export function deletePin(uid: string, pinId: unknown): boolean {
  const board = boardsOf(uid).find(({ pins }) => pins.some(({ pin_id }) => pin_id === pinId));
  if (!board) return false;
  board.pins = board.pins.filter(({ pin_id }) => pin_id !== pinId);
  board.updated_at = new Date().toISOString();
  return true;
}
