import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, render, waitFor } from "@testing-library/react";
import { Provider } from "react-redux";
import type { RouteParams } from "@/core/routes";
import { auth } from "@/core/services/auth/auth";
import { pause } from "@/core/utils/pause";
import { setUser } from "@/store/session/sessionActions";
import { setAdminModeEnabled } from "@/store/session/sessionSlice";
import { store } from "@/store/store";
import { askForFault, signInAnew } from "@test/account";
import { type BoardScreenProps, useFeedbackBoard } from "./useFeedbackBoard";

const Stack = createNativeStackNavigator<RouteParams>();

async function becomeGuest() {
  await signInAnew();
  const user = { id: auth.currentUser()!.uid, email: "", displayName: "", isAnonymous: true };
  act(() => void store.dispatch(setUser(user)));
}

/** The board's state as each render had it. */
async function openBoard() {
  const renders: ReturnType<typeof useFeedbackBoard>[] = [];
  function Board({ navigation, route }: BoardScreenProps) {
    renders.push(useFeedbackBoard(navigation, route));
    return null;
  }
  await becomeGuest();
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="FeedbackBoardScreen" component={Board} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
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
  const calledEmpty = renders.filter((one) => !one.filteredData.length && !one.loading && !one.searching);
  expect(new Set(calledEmpty.map(({ searchQuery }) => searchQuery))).toEqual(new Set(["zeppelin"]));
});

test("the late answer of an earlier search is dropped", async () => {
  const { board, titles } = await openBoard();
  await askForFault({ path: "search", delayMs: 1000 });
  act(() => board().setSearchQuery("sideways"));
  await act(() => pause(400));
  act(() => board().setSearchQuery("blinding"));
  await act(() => pause(1300));
  await waitFor(() => expect(titles()).toEqual(["Dark mode for evening planning"]));
});

test("rejected posts show in admin mode, which ends with the account", async () => {
  const { board, titles } = await openBoard();
  const rejected = "Cheap sofas, this week only";
  expect(titles()).not.toContain(rejected);
  act(() => void store.dispatch(setAdminModeEnabled(true)));
  await waitFor(() => expect(titles()).toContain(rejected));
  await becomeGuest();
  expect(board().isAdminModeEnabled).toBe(false);
  await waitFor(() => expect(titles()).not.toContain(rejected));
});
