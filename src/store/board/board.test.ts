/*
 * Runs the store's thunks for a freshly made account and checks that removals show at once, are
 * reverted on refusal and stay within their account. Faults are arranged per path before the
 * dispatch they are meant for. Assertions made ahead of the `await` look at the pending state,
 * those after it at the outcome.
 */
import { askForFault, seed, signInAnew, until } from "@test/account";
import { setUser } from "../session/sessionActions";
import { auth } from "@/core/services/auth/auth";
import { store } from "../store";
import { selectBoardLoading, selectBoards, selectCurrentBoard } from "./boardSelectors";
import { setSelectedBoardId } from "./boardSlice";
import { deleteBoardAsyncThunk, deletePinAsyncThunk, getBoardsAsyncThunk } from "./boardThunks";

const names = () => selectBoards(store.getState()).map(({ name }) => name);
/**
 * Reads the store anew on each call, so it shows the board as the last action left it.
 */
const kitchen = () => selectBoards(store.getState()).find(({ name }) => name === "Kitchen")!;

/**
 * Waits for one board more than it seeds: the account also has "My Ideas", which the last test
 * finds alone after seeding none.
 */
async function becomeSomebodyNew(boards: number) {
  await signInAnew();
  await seed({ projects: 0, boards });
  store.dispatch(setUser({ id: auth.currentUser()!.uid, email: "", displayName: "", isAnonymous: true }));
  await until(() => names().length === boards + 1, "the boards");
}

beforeEach(() => becomeSomebodyNew(2));

test("the open board survives a reload of the list, and one that fails", async () => {
  store.dispatch(setSelectedBoardId(kitchen().board_id));
  // The status is 200 but the body holds no list, and the reload has to count that as a failure.
  await askForFault({ path: "boards", status: 200, body: {} });
  const reload = store.dispatch(getBoardsAsyncThunk());
  // Still pending here: the reload may not empty the list first, or the open board would vanish.
  expect(selectCurrentBoard(store.getState())?.name).toBe("Kitchen");
  expect((await reload).meta.requestStatus).toBe("rejected");
  expect(selectCurrentBoard(store.getState())?.name).toBe("Kitchen");
  expect(selectBoardLoading(store.getState())).toBe(false);
});

test("a deleted board leaves at once, and is back when the server says no", async () => {
  await askForFault({ path: "board/delete", status: 200, body: { success: false } });
  const deletion = store.dispatch(deleteBoardAsyncThunk(kitchen()));
  // Needs no waiting, since the pending action reaches the reducer during the dispatch.
  expect(names()).not.toContain("Kitchen");
  expect((await deletion).meta.requestStatus).toBe("rejected");
  expect(names()).toContain("Kitchen");
});

test("a removed pin leaves at once, and is back when the server says no", async () => {
  const { board_id: boardId, pins } = kitchen();
  await askForFault({ path: "board/pin/delete", status: 200, body: { success: false } });
  const removal = store.dispatch(deletePinAsyncThunk({ boardId, pin: pins![0] }));
  expect(kitchen().pins).toEqual(pins!.slice(1));
  expect((await removal).meta.requestStatus).toBe("rejected");
  // The pin returns at the end and not in its old place: a, b, c becomes b, c and then b, c, a.
  expect(kitchen().pins).toEqual([...pins!.slice(1), pins![0]]);
});

test("a board whose deletion fails late does not turn up in the next account", async () => {
  const board = kitchen();
  // A promise runs its executor at once, so `fail` is replaced as soon as the mock is set up, and
  // calling it rejects the held request.
  let fail = () => {};
  jest
    .spyOn(globalThis, "fetch")
    .mockReturnValueOnce(new Promise((_, reject) => (fail = () => reject(new Error("Lost")))));
  const deletion = store.dispatch(deleteBoardAsyncThunk(board));
  // The deletion must have taken the mocked answer before the mocks are restored; the requests of
  // the next account then use the real `fetch`.
  await until(() => jest.mocked(fetch).mock.calls.length > 0);
  jest.restoreAllMocks();
  await becomeSomebodyNew(0);
  // Comes after the new account's boards have loaded, so no later reload could hide a board that
  // was wrongly put back.
  fail();
  await deletion;
  expect(names()).toEqual(["My Ideas"]);
});
