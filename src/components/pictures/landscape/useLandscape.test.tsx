/*
 * Closes the picture, leaves for another screen during the hook's wait, and checks that the screen
 * is not set free afterwards.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { renderStack } from "@test/renderStack";
import { Press } from "@/components/buttons/Press";
import { navigate } from "@/core/navigation";
import { useLandscape } from "./useLandscape";

/**
 * Jest lifts the mock above this line and lets its factory use outer names only if they begin with
 * "mock".
 */
const mockAsked = jest.fn();
jest.mock("expo-screen-orientation", () => ({
  Orientation: { LANDSCAPE_LEFT: 3, LANDSCAPE_RIGHT: 4 },
  OrientationLock: { PORTRAIT_UP: 3 },
  getOrientationAsync: async () => 3,
  addOrientationChangeListener: () => undefined,
  removeOrientationChangeListener: () => undefined,
  lockAsync: async () => mockAsked("upright"),
  unlockAsync: async () => mockAsked("free"),
}));

const Preview = () => <Press onPress={useLandscape().closeLandscape} />;

test("whoever leaves while the screen turns back finds the next one upright", async () => {
  jest.useFakeTimers();
  renderStack(["MobileWorkspaceScreen", "Projects"], { beside: <Preview /> });
  // Forgets what mounting asked for.
  mockAsked.mockClear();
  fireEvent.click(screen.getByRole("button"));
  act(() => navigate("Projects"));
  // Outlasts the hook's wait of 1000 ms, so a late "free" would show up as a second call.
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(mockAsked.mock.calls).toEqual([["upright"]]);
  jest.useRealTimers();
});
