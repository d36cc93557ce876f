import { renderStack, stack } from "@test/renderStack";
import { act, screen } from "@testing-library/react";
import { closeScreens, goBack, navigate, openTab, shownScreenKey } from "./navigation";
import { openDialogs } from "./overlays";
import { askToDiscard, useLeaveQuestion } from "./useLeaveQuestion";

function Tool() {
  const leaveFreely = useLeaveQuestion(true, (leave) => askToDiscard("Discard the paint?", "", leave));
  return <button onClick={() => leaveFreely(goBack)}>Leave, as after a save</button>;
}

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

beforeEach(() =>
  renderStack(names, {
    state: { routes: [tabs, tool].map((name) => ({ name })) },
    drawn: { [tool]: Tool },
  }),
);

test("whatever would close a screen asks first, and a yes goes where it led", () => {
  act(goBack);
  answer("Keep Editing");
  expect(shown()).toEqual([tabs, tool]);
  act(() => openTab("Home"));
  answer("Discard");
  expect(shown()).toEqual([tabs]);
});

test("a screen that lies beneath others is asked about where it can be seen", () => {
  const own = shownScreenKey();
  act(() => navigate("Forum"));
  act(() => openTab("Home"));
  expect(shownScreenKey()).toBe(own);
  answer("Discard");
  expect(shown()).toEqual([tabs]);
});

test("a late yes closes no screen that was opened meanwhile", () => {
  act(goBack);
  act(() => navigate("Forum"));
  answer("Discard");
  expect(shown()).toEqual([tabs, tool, "Forum"]);
});

test.each([
  ["what is saved", () => screen.getByText("Leave, as after a save").click()],
  ["what its account has left", () => closeScreens([tool])],
])("nothing is asked about %s", (_, close) => {
  act(close);
  expect([shown(), openDialogs.get()]).toEqual([[tabs], []]);
});
