/*
 * Runs the hook against the real store with navigation mocked, to check what a tap and a drag do
 * with the levels that have their own screens. Focus is faked through a variable that the tests
 * flip between renders.
 */
import { act, renderHook, waitFor } from "@testing-library/react";
import { signInAnew } from "@test/account";
import { openNewProject } from "@test/openNewProject";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { navigate } from "@/core/navigation";
import { store } from "@/store/store";
import { useRenovationLevels } from "./useRenovationLevels";

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names start with "mock".
 */
let mockIsFocused = true;
jest.mock("@react-navigation/native", () => ({
  ...jest.requireActual("@react-navigation/native"),
  useIsFocused: () => mockIsFocused,
}));
jest.mock("@/core/navigation");

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
const levels = () => renderHook(() => useRenovationLevels(), { wrapper });

beforeAll(async () => {
  await signInAnew();
  await openNewProject();
});
// Without this, the taps' calls would still count in the drag test.
beforeEach(() => jest.mocked(navigate).mockClear());

test.each([
  ["tools", "ImageEditorScreen"],
  ["spot", "ZedeVivavuScreen"],
])("a tap on %s opens %s, and the level before returns with the user", async (level, screen) => {
  const { result, rerender } = levels();
  await act(async () => result.current.handlePress(level));
  expect(result.current.selectedLevelId).toBe(level);
  expect(jest.mocked(navigate).mock.lastCall?.[0]).toBe(screen);
  // The loop assigns the variable itself: one render away, one render back.
  for (mockIsFocused of [false, true]) rerender();
  // `waitFor` polls long enough to outlast the hook's 300 ms delay.
  await waitFor(() => expect(result.current.selectedLevelId).toBe("medium"));
});

test("a drag onto the tools chooses them without opening the editor", async () => {
  const { result } = levels();
  await act(async () => result.current.updateLvlId("tools"));
  expect(result.current.selectedLevelId).toBe("tools");
  expect(navigate).not.toHaveBeenCalled();
});
