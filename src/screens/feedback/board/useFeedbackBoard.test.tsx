/*
 * Runs the board's hook in a real navigator and store and checks the states it passes through:
 * loading, searching, failing, voting and admin mode. Each test begins with openBoard, which signs
 * in a new account, mounts a screen that draws nothing and waits for the first posts. Faults and
 * mocks are set up before the action that is to meet them. The store is shared by the tests, so a
 * new account is what separates their sessions.
 */
import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, render, waitFor } from "@testing-library/react";
import { Provider } from "react-redux";
import { featureRequestAPI } from "@/core/api/featureRequestAPI";
import type { RouteParams } from "@/core/routes";
import { auth } from "@/core/services/auth/auth";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";
import { pause } from "@/core/utils/pause";
import { setUser } from "@/store/session/sessionActions";
import { setAdminModeEnabled } from "@/store/session/sessionSlice";
import { store } from "@/store/store";
import { askForFault, signInAnew } from "@test/account";
import { type BoardScreenProps, useFeedbackBoard } from "./useFeedbackBoard";

// Some tests provoke failures, which are not to reach the crash reporter. `void` keeps the spy
// from becoming the hook's return value.
beforeEach(() => void jest.spyOn(crashReporting, "captureException").mockImplementation());

const Stack = createNativeStackNavigator<RouteParams>();

/**
 * Without an email the user is anonymous. The vote test passes one because handleVote asks
 * admitMember first.
 */
async function becomeSomebodyNew(email = "") {
  await signInAnew();
  const user = { id: auth.currentUser()!.uid, email, displayName: "", isAnonymous: !email };
  act(() => void store.dispatch(setUser(user)));
}

/** The board's state as each render had it. */
async function openBoard(email?: string) {
  const renders: ReturnType<typeof useFeedbackBoard>[] = [];
  function Board({ navigation, route }: BoardScreenProps) {
    // Keeping each render's result lets a test find a state that lasted for a single render.
    renders.push(useFeedbackBoard(navigation, route));
    return null;
  }
  await becomeSomebodyNew(email);
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="FeedbackBoardScreen" component={Board} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  // Called anew for each use: a result kept from before holds the handlers and values of an old
  // render.
  const board = () => renders.at(-1)!;
  const titles = () => board().filteredData.map(({ title }) => title);
  await waitFor(() => expect(titles()).not.toEqual([]));
  return { renders, board, titles };
}

test("the board is not called empty while posts are on their way", async () => {
  const { renders, board, titles } = await openBoard();
  act(() => board().setSearchQuery("zeppelin"));
  await waitFor(() => expect(titles()).toEqual([]));
  act(() => board().setSearchQuery(""));
  await waitFor(() => expect(titles()).not.toEqual([]));
  // These renders have an empty list with neither flag set, which a user would read as "nothing
  // here". Only the search without matches may produce them, not the first load or the return from
  // the search.
  const calledEmpty = renders.filter((one) => !one.filteredData.length && !one.loading && !one.searching);
  expect(new Set(calledEmpty.map(({ searchQuery }) => searchQuery))).toEqual(new Set(["zeppelin"]));
});

test("the late answer of an earlier search is dropped", async () => {
  const { board, titles } = await openBoard();
  await askForFault({ path: "search", delayMs: 1000 });
  act(() => board().setSearchQuery("sideways"));
  // Longer than the 300 ms search delay, so the first search has really been sent. Its answer is
  // due at about 1300 ms, and the two pauses last 1700 ms together, so it has had time to do harm.
  await act(() => pause(400));
  act(() => board().setSearchQuery("blinding"));
  await act(() => pause(1300));
  await waitFor(() => expect(titles()).toEqual(["Dark mode for evening planning"]));
});

test("under a category that could not be loaded no other posts stand, and pressing it again loads it", async () => {
  const { board, titles } = await openBoard();
  await askForFault({ path: "feature-requests", status: 500 });
  act(() => board().handleFilterSelect("bug"));
  // Checked without waiting: the old posts must be gone in the first render under the new
  // category.
  expect(titles()).toEqual([]);
  await waitFor(() => expect(board()).toMatchObject({ hasFailed: true, loading: false }));
  // The category does not change here, so the reload comes from handleFilterSelect itself and not
  // from the effect on the category.
  act(() => board().handleFilterSelect("bug"));
  await waitFor(() => expect(titles()).toContain("Kitchen window disappears in some styles"));
});

test("a vote shows at once, and a reload that left before it does not undo it", async () => {
  const { board } = await openBoard("ada@example.com");
  // The opening load must be over, or the wait after the vote could end with that load instead of
  // the reload.
  await waitFor(() => expect(board().refreshing).toBe(false));
  const [post] = board().filteredData;
  const shown = () => {
    const { voted, vote_count } = board().filteredData[0]!;
    // The count is relative to the one before any vote, so [true, 1] means voted with one vote
    // more.
    return [voted, vote_count - post!.vote_count];
  };

  // The backend never hears of the votes: its answers are those to a reload that left before them.
  jest
    .spyOn(featureRequestAPI, "voteFeatureRequest")
    .mockResolvedValueOnce({ voted: true })
    .mockRejectedValueOnce(new Error("Offline"));
  act(() => board().onRefresh());
  act(() => board().handleVote(post!));
  expect(shown()).toEqual([true, 1]);
  await waitFor(() => expect(board().refreshing).toBe(false));
  expect(shown()).toEqual([true, 1]);

  // The post is passed as it is now shown, already voted, so this press takes the vote back. The
  // mock rejects it, and the display returns from [false, 0] to [true, 1].
  act(() => board().handleVote(board().filteredData[0]!));
  expect(shown()).toEqual([false, 0]);
  await waitFor(() => expect(shown()).toEqual([true, 1]));
});

test("rejected posts show in admin mode, which ends with the account", async () => {
  const { board, titles } = await openBoard();
  const rejected = "Cheap sofas, this week only";
  expect(titles()).not.toContain(rejected);
  act(() => void store.dispatch(setAdminModeEnabled(true)));
  // The list is rebuilt after a delay, hence the wait, whereas the mode itself is checked below at
  // once.
  await waitFor(() => expect(titles()).toContain(rejected));
  await becomeSomebodyNew();
  expect(board().isAdminModeEnabled).toBe(false);
  await waitFor(() => expect(titles()).not.toContain(rejected));
});
