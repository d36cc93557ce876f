/*
 * Renders the overlay with its real hook and reducer over a mocked update service, and drives it
 * by fake timers. `startWith` offers one update with a given strategy and lets the first check
 * run; `leaveAndReturn` plays a trip to the background. The cases then compare the visible heading
 * with the number of checks, downloads and restarts.
 */
import { act, fireEvent, render, screen } from "@testing-library/react";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { DialogHost } from "@/components/overlays/dialogs/DialogHost";
import { logger } from "@/core/logger";
import { showDialog } from "@/core/overlays";
import { updates } from "@/core/services/updates";
import { AppUpdatesOverlay } from "./AppUpdatesOverlay";

jest.mock("@/core/services/updates");
// The video never comes.
jest.mock("@/core/useLoaded", () => ({ useLoaded: () => undefined }));
const service = jest.mocked(updates);

/**
 * The async form also lets promises settle between timers, and `act` applies the resulting
 * renders.
 */
const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const never = () => new Promise<void>(() => undefined);
/**
 * Undefined when no heading is drawn, which is how a case tells that the overlay stays away.
 */
const shown = () => screen.queryByRole("heading")?.textContent;

async function startWith(otaStrategy?: string) {
  const manifest = { extra: { expoClient: { extra: { otaStrategy } } } };
  service.check.mockResolvedValue({ isAvailable: true, manifest });
  const edges = { top: 0, right: 0, bottom: 0, left: 0 };
  render(
    <SafeAreaProvider initialMetrics={{ frame: { x: 0, y: 0, width: 400, height: 800 }, insets: edges }}>
      <DialogHost />
      <AppUpdatesOverlay />
    </SafeAreaProvider>,
  );
  await pass(0);
  // Longer than the pause of 100 ms between a finished download and the ready state.
  await pass(500);
}

async function leaveAndReturn() {
  for (const state of ["hidden", "visible"] as const) {
    jest.spyOn(document, "visibilityState", "get").mockReturnValue(state);
    act(() => void document.dispatchEvent(new Event("visibilitychange")));
  }
  await pass(500);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  service.download.mockResolvedValue();
  jest.spyOn(logger, "error").mockImplementation();
});
afterEach(() => jest.useRealTimers());

// A strategy that is not known falls back to the silent one, hence its single restart.
test.each([
  ["silent", 1],
  ["unheard of", 1],
  ["silent_pending", 0],
])("a %s update comes in unseen and restarts the app %d times", async (strategy, restarts) => {
  await startWith(strategy);
  expect(shown()).toBeUndefined();
  expect(service.download).toHaveBeenCalledTimes(1);
  expect(service.restart).toHaveBeenCalledTimes(restarts);
});

test("a mandatory update waits for the user, and nothing is checked meanwhile", async () => {
  await startWith("mandatory");
  // The pending update, not the interval, holds back this check: no earlier return has been
  // counted.
  await leaveAndReturn();
  expect(shown()).toBe("Update Ready");
  expect(service.check).toHaveBeenCalledTimes(1);
  expect(service.restart).not.toHaveBeenCalled();
  fireEvent.click(screen.getByText("Continue"));
  expect(service.restart).toHaveBeenCalledTimes(1);
});

test("a download that never ends lets the app go, and the next mandatory update shows", async () => {
  // Only the first download hangs; the next one gets the resolved answer from `beforeEach`.
  service.download.mockImplementationOnce(never);
  await startWith("mandatory");
  await leaveAndReturn();
  act(() => void showDialog({ title: "Asked for beneath it" }));
  expect(shown()).toBe("Update in Progress");
  expect(service.check).toHaveBeenCalledTimes(1);

  // Exactly the patience of the hook, after which the hanging download counts as failed.
  await pass(120_000);
  expect(shown()).toBe("Update Failed");
  // The failure is shown for 2000 ms; the dialog asked for beneath it then gets its turn.
  await pass(2000);
  await pass(500);
  expect(shown()).toBe("Asked for beneath it");
  fireEvent.click(screen.getByText("OK"));
  await pass(500);

  // About 124 seconds after the first return, which was counted although a download was running.
  // That is within the 300 seconds between checks, so nothing is asked.
  await leaveAndReturn();
  expect(service.check).toHaveBeenCalledTimes(1);
  await pass(300_000);
  await leaveAndReturn();
  expect(shown()).toBe("Update Ready");
});
