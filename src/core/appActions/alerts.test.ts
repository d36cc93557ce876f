/*
 * Checks both alerts against the store of open dialogs: a test calls the alert, then compares what
 * `openDialogs` holds. Only titles, button texts and whether the dialog can be cancelled count.
 */
import { hideDialog, openDialogs } from "@/core/overlays";
import { runAppVersionCheck } from "./runAppVersionCheck";
import { showSystemStatusAlert } from "./showSystemStatusAlert";

jest.mock("@/core/services/analytics/trackEvent", () => ({ trackEvent: jest.fn() }));

/**
 * A dialog that leaves `cancelable` out counts as cancelable, so the expected rows can always name
 * it.
 */
const shown = () =>
  openDialogs.get().map(({ title, buttons, cancelable = true }) => ({
    title,
    buttons: buttons.map((button) => button.text),
    cancelable,
  }));

// The store outlives a test, and a dialog left open would keep the next row's from showing.
afterEach(() => openDialogs.get().forEach(({ id }) => hideDialog(id)));

test.each([
  ["nothing newer", [false, false, false], []],
  [
    "an update",
    [false, true, false],
    [{ title: "Update Available", buttons: ["Later", "Update"], cancelable: true }],
  ],
  [
    "a forced update",
    [false, true, true],
    [{ title: "Update Required", buttons: ["Update"], cancelable: false }],
  ],
  [
    "a missing tool",
    [true, false, false],
    [{ title: "Update Available", buttons: ["Later", "Update"], cancelable: true }],
  ],
] as const)("the version check after %s", (_, [force, isAvailable, isForced], expected) => {
  runAppVersionCheck(force, isAvailable, isForced);
  // Must find the first call's dialog open and add no second one.
  runAppVersionCheck(force, isAvailable, isForced);
  expect(shown()).toEqual(expected);
});

test("a degraded service is told of once, in its own words or the app's", () => {
  showSystemStatusAlert(undefined);
  showSystemStatusAlert({ degraded: false, title: "Fine" });
  expect(shown()).toEqual([]);
  showSystemStatusAlert({ degraded: true, title: "Busy" });
  showSystemStatusAlert({ degraded: true });
  expect(shown()).toEqual([{ title: "Busy", buttons: ["Notify Me Later"], cancelable: false }]);
});
