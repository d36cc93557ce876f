/*
 * Sorts three boards and filters them by search text, as the boards screen does, and compares the
 * ids left, in order.
 */
import { boardsNamed, getSortedBoards } from "./boardList";

/**
 * "My kitchen" contains "kit" but does not start with it, so the last case drops board 1.
 */
const boards = [
  { board_id: "1", name: "My kitchen", updated_at: "2026-01-02" },
  { board_id: "2", name: "KITCHEN", updated_at: "2026-01-03" },
  { board_id: "3", name: "Kitchen ideas", updated_at: "2026-01-01" },
];

test.each([
  ["new", "", "2 1 3"],
  ["old", "", "3 1 2"],
  ["aToZ", "", "2 3 1"],
  ["old", "kit", "3 2"],
] as const)("boards sorted by %s whose names start with '%s'", (sortId, search, expected) => {
  const shown = boardsNamed(getSortedBoards(boards, sortId), search);
  expect(shown.map(({ board_id }) => board_id).join(" ")).toBe(expected);
});
