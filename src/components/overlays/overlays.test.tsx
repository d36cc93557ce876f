/*
 * Drives dialogs and toasts the way the app does, through the calls of the overlay store, and
 * checks what the two mounted hosts then draw. Every test starts from a fresh render, but the
 * store lives outside React, so tests that leave something open remove it themselves. Tests about
 * toast durations run on fake timers and go back to real ones at the end.
 */
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react";
import { AccessibilityInfo, Platform } from "react-native";
import { SafeAreaFrame } from "@test/SafeAreaFrame";
import { type DialogOptions, hideToast, openDialogs, showDialog, showToast } from "@/core/overlays";
import { DialogHost } from "./dialogs/DialogHost";
import { ToastHost } from "./toasts/ToastHost";

/**
 * `act` flushes the host's render, so the dialog can be queried right after the call.
 */
const show = (options: Omit<DialogOptions, "title">) =>
  act(() => void showDialog({ title: "Rename", ...options }));

beforeEach(() => {
  render(
    <SafeAreaFrame>
      <DialogHost />
      <ToastHost />
    </SafeAreaFrame>,
  );
});

test("a dialog hands the typed text to the pressed button, once", async () => {
  const onPress = jest.fn();
  show({
    input: { defaultValue: "Kitchen" },
    buttons: [
      { text: "Cancel", style: "cancel" },
      { text: "Save", onPress },
    ],
  });
  fireEvent.change(screen.getByRole("textbox"), { target: { value: "Hall" } });
  // Looked up once and clicked twice, so the second click reaches the same button after the first
  // has already answered the dialog.
  const save = screen.getByRole("button", { name: "Save" });
  fireEvent.click(save);
  fireEvent.click(save);
  expect(onPress.mock.calls).toEqual([["Hall"]]);
  // The window may outlive its answer for a moment, hence the wait.
  await waitFor(() => expect(screen.queryByRole("alertdialog")).toBeNull());
});

// Leaving `cancelable` out has to behave as true: the press closes the dialog and reports one
// dismissal.
test.each([
  { cancelable: undefined, left: 0, dismissals: 1 },
  { cancelable: false, left: 1, dismissals: 0 },
])("a press beside a dialog with cancelable $cancelable", async ({ cancelable, left, dismissals }) => {
  const onDismiss = jest.fn();
  show({ cancelable, onDismiss });
  // No buttons were passed, so this also relies on the dialog supplying an OK button of its own.
  await screen.findByRole("button", { name: "OK" });
  const outside = screen.getByTestId("overlay-backdrop");
  fireEvent.mouseDown(outside);
  fireEvent.mouseUp(outside);
  expect(openDialogs.get()).toHaveLength(left);
  expect(onDismiss).toHaveBeenCalledTimes(dismissals);
  // Needed for the case that stays open, which would otherwise reach the next test.
  openDialogs.get().forEach(({ id }) => act(() => openDialogs.remove(id)));
});

test("a window calls itself modal only with a role, also when two open at once", async () => {
  // Both are opened within one `act`, so they come up together.
  act(() => ["Lower", "Upper"].forEach((title) => showDialog({ title })));
  await screen.findByText("Upper");
  expect(document.querySelectorAll("[aria-modal]:not([role])")).toHaveLength(0);
  openDialogs.get().forEach(({ id }) => act(() => openDialogs.remove(id)));
});

test("a toast shown again takes the place of the earlier one and starts its time anew", async () => {
  jest.useFakeTimers();
  act(() => void showToast({ id: "saving", title: "Saving", duration: 1000 }));
  act(() => void jest.advanceTimersByTime(800));
  act(() => void showToast({ id: "saving", title: "Saved", duration: 1000 }));
  // 1600 ms after the first call but only 800 after the second: had the first timer survived, it
  // would have closed the toast at 1000.
  act(() => void jest.advanceTimersByTime(800));
  expect(screen.queryByText("Saving")).toBeNull();
  expect(screen.getByText("Saved")).toBeTruthy();
  // Now 1100 ms after the second call, past its 1000.
  act(() => void jest.advanceTimersByTime(300));
  expect(screen.queryByText("Saved")).toBeNull();
  jest.useRealTimers();
});

test("a toast stays for as long as Android's user needs to take action", async () => {
  jest.useFakeTimers();
  const platform = jest.replaceProperty(Platform, "OS", "android");
  // Stands in for a user who asked for at least 30 seconds; the toast's default of 5000 ms is
  // raised to 30,000.
  const getRecommendedTimeoutMillis = async (time: number) => Math.max(time, 30_000);
  Object.assign(AccessibilityInfo, { getRecommendedTimeoutMillis });
  // The async `act` lets the promise with the longer time settle before the clock moves. The toast
  // is then still there at 29 seconds and gone at 31.
  await act(async () => void showToast({ id: "ready", title: "Your project is ready" }));
  act(() => void jest.advanceTimersByTime(29_000));
  expect(screen.getByText("Your project is ready")).toBeTruthy();
  act(() => void jest.advanceTimersByTime(2000));
  expect(screen.queryByText("Your project is ready")).toBeNull();
  platform.restore();
  jest.useRealTimers();
});

test("a toast that has no place yet lies under no finger", () => {
  act(() => void showToast({ id: "saved", title: "Saved" }));
  // Climbs from the text to the stack that holds the toasts, recognised by the prefix of its id.
  const stack = screen.getByText("Saved").closest<HTMLElement>("[id^=behind-]");
  expect(parseFloat(stack!.style.top)).toBeLessThan(-1000);
  act(() => hideToast("saved"));
});
