/*
 * Plays account changes through the real store against a rendered stack, with Closer mounted
 * beside it to run the hook.
 */
import { act } from "@testing-library/react";
import { navigate } from "@/core/navigation";
import { setUser } from "@/store/session/sessionActions";
import { store } from "@/store/store";
import { renderStack, stack } from "@test/renderStack";
import { useCloseProjectScreens } from "./useCloseProjectScreens";

// The hook imports screenGroups, which would otherwise pull in the real tab navigator.
jest.mock("./BottomTabNavigator", () => ({}));

function Closer() {
  useCloseProjectScreens();
  return null;
}

const signIn = (id: string, isAnonymous: boolean) =>
  act(() => void store.dispatch(setUser({ id, isAnonymous, email: "", displayName: "" })));

test("a project's screens stay when its account gets a name, and close when another takes its place", () => {
  const names = ["BottomTabNavigator", "MobileWorkspaceScreen", "FloorPlanScreen", "MobileLoginScreen"];
  const routes = names.map((name) => ({ name }));
  // Signed in before rendering, so that the hook starts out with "first" as the owner.
  signIn("first", true);
  renderStack(names, { state: { routes }, beside: <Closer /> });
  signIn("first", false);
  expect(stack()).toEqual(routes);
  signIn("second", false);
  expect(stack()).toEqual([routes[0], routes[3]]);

  // Without a network, the next guest's account takes its time.
  act(() => void store.dispatch(setUser(undefined)));
  act(() => navigate("FloorPlanScreen"));
  // The hook has recorded that nobody is signed in, so "third" finds no earlier owner and the
  // floor plan stays.
  signIn("third", true);
  expect(stack()).toEqual([routes[0], routes[3], routes[2]]);
});
