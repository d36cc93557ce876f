import { boardsNamed, getSortedBoards, getTimeAgo } from "./boardList";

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

test("a board's age has one unit, and is never negative", () => {
  const ageAfter = (seconds: number) => getTimeAgo(new Date(0).toISOString(), seconds * 1000);
  expect([-5, 59, 60, 3600, 90_000].map(ageAfter)).toEqual(["0s", "59s", "1m", "1h", "1d"]);
  expect(getTimeAgo("soon")).toBe("");
});
