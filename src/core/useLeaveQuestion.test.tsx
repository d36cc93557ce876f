import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { renderStack, stack } from "@test/renderStack";
import { act, screen, waitFor } from "@testing-library/react";
import { closeScreens, goBack, navigate, openTab, shownScreenKey } from "./navigation";
import { openDialogs } from "./overlays";
import { askToDiscard, useLeaveQuestion } from "./useLeaveQuestion";

function Tool() {
  const leaveFreely = useLeaveQuestion(true, (leave) => askToDiscard("Discard the paint?", "", leave));
  return <button onClick={() => leaveFreely(goBack)}>Leave, as after a save</button>;
}

const Inner = createNativeStackNavigator();
const Steps = () => (
  <Inner.Navigator>
    <Inner.Screen name="Step" component={Tool} />
  </Inner.Navigator>
);

const names = ["BottomTabNavigator", "FloorPlanScreen", "Forum"];
const shown = () => stack().map(({ name }) => name);
const [tabs, tool] = names as [string, string];

const answer = (text: string) => {
  const { id, buttons } = openDialogs.get()[0]!;
  act(() => {
    openDialogs.remove(id);
    buttons.find((button) => button.text === text)!.onPress?.();
  });
};

const open = (drawn = Tool) =>
  renderStack(names, {
    state: { routes: [tabs, tool].map((name) => ({ name })) },
    drawn: { [tool]: drawn },
  });

test("whatever would close a screen asks first, and a yes goes where it led", () => {
  open();
  act(goBack);
  answer("Keep Editing");
  expect(shown()).toEqual([tabs, tool]);
  act(() => openTab("Home"));
  answer("Discard");
  expect(shown()).toEqual([tabs]);
});

test.each([
  ["in the same stack", Tool],
  ["while it is a step of its own stack", Steps],
])("a screen that lies beneath others %s is asked about where it can be seen", async (_, drawn) => {
  open(drawn);
  const own = shownScreenKey();
  act(() => navigate("Forum"));
  act(() => openTab("Home"));
  expect(shownScreenKey()).toBe(own);
  await waitFor(() => expect(openDialogs.get()).toHaveLength(1));
  answer("Discard");
  expect(shown()).toEqual([tabs]);
});

test("a late yes closes no screen that was opened meanwhile", () => {
  open();
  act(goBack);
  act(() => navigate("Forum"));
  answer("Discard");
  expect(shown()).toEqual([tabs, tool, "Forum"]);
});

test.each([
  ["what is saved", () => screen.getByText("Leave, as after a save").click()],
  ["what its account has left", () => closeScreens([tool])],
])("nothing is asked about %s", (_, close) => {
  open();
  act(close);
  expect([shown(), openDialogs.get()]).toEqual([[tabs], []]);
});
