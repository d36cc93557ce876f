// The order of the user's boards, and the words under each.
import { counted } from "@/core/utils/text";
import type { Board, BoardPin } from "@/core/api/boardTypes";

export const SortId = { AtoZ: "aToZ", OLD: "old", NEW: "new" } as const;
export type SortId = (typeof SortId)[keyof typeof SortId];

export const SORT_OPTIONS = [
  { id: SortId.AtoZ, name: "Alphabetical order (A-Z)", icon: "text-outline" },
  { id: SortId.OLD, name: "Oldest to newest", icon: "arrow-up-outline" },
  { id: SortId.NEW, name: "Newest to oldest", icon: "arrow-down-outline" },
] as const;

/**
 * A date that does not parse gives NaN, which would upset the sort; as 0 it counts as 1970.
 */
const changedAt = ({ updated_at }: Board) => Date.parse(updated_at) || 0;

const orders: Record<SortId, (one: Board, other: Board) => number> = {
  aToZ: (one, other) => one.name.localeCompare(other.name),
  old: (one, other) => changedAt(one) - changedAt(other),
  new: (one, other) => changedAt(other) - changedAt(one),
};

/**
 * sort works in place, so it gets a copy: the boards screen passes the store's own array.
 */
export const getSortedBoards = (boards: readonly Board[], sortId: SortId) => [...boards].sort(orders[sortId]);

export const boardsNamed = (boards: readonly Board[], start: string) =>
  boards.filter(({ name }) => name.toLowerCase().startsWith(start.toLowerCase()));

/**
 * Falls back to the pin's own asset_id when the nested asset has none, and to "" when there is
 * neither.
 */
export const pictureOfPin = ({ asset, asset_id }: BoardPin) => asset?.asset_id ?? asset_id ?? "";

export const pinOf = (board: Board | undefined, assetId: string) =>
  board?.pins?.find(({ asset }) => asset?.asset_id === assetId);

/**
 * An empty assetId, an unknown board and a board without pins all give false.
 */
export const checkSavedBoards = (boardId: string, assetId: string, boards: readonly Board[]) =>
  Boolean(
    assetId &&
    pinOf(
      boards.find(({ board_id }) => board_id === boardId),
      assetId,
    ),
  );

/**
 * Missing pins give no text at all, while an empty array is still counted, as 0.
 */
export const getPinsText = ({ pins }: Board) => (pins ? counted(pins.length, "idea") : "");
