// Asks for new scripts at start and on returns to the foreground, and applies them as their strategy says. One check
// runs at a time; a failure leaves the app on the scripts it has, and the next check starts afresh.
import { useReducer, useRef } from "react";
import { useSharedValue, withTiming } from "react-native-reanimated";
import { useReturnToForeground } from "@/core/device/appState";
import { logger } from "@/core/logger";
import { updates } from "@/core/services/updates";
import { getCurrentChannel } from "@/core/services/updates/launch";
import type { UpdateCheck } from "@/core/services/updates/types";
import { useOnMount } from "@/core/useOnMount";
import { pause } from "@/core/utils/pause";
import {
  initialUpdatesState,
  noteUpdatesStatus,
  OTAUpdateStrategy,
  parseUpdateStrategyFromManifest,
  rawStrategyOf,
  UpdatesBuildStatus,
  updatesReducer,
} from "@/core/services/updates/updatesState";

/**
 * The times are in milliseconds. Progress is played, not measured: a step averages 5 points every
 * 200 ms, so the bar reaches 90 after roughly 3.6 seconds and waits there for the real end of the
 * download.
 */
export const UPDATE_CONFIG = {
  PROGRESS_UPDATE_INTERVAL: 200,
  PROGRESS_INCREMENT: 10,
  MAX_PROGRESS_BEFORE_COMPLETE: 90,
  CHECK_INTERVAL: 300_000,
};

/** A mandatory download holds the whole app, and any step holds back later checks: none may do so for ever. */
const patience = 120_000;

/**
 * Picks the fields that go into the state and turns absent flags into false.
 */
export const createUpdateInfo = ({ manifest, isNew = false, isRollBack = false }: UpdateCheck) => ({
  manifest,
  isNew,
  isRollBack,
});

/**
 * Settles as the step does, or rejects after `patience`. The step is not cancelled: it may still
 * finish later, but a promise settles once, so its late result is ignored here.
 */
const withinPatience = <Result>(step: Promise<Result>) =>
  new Promise<Result>((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error("The update took too long")), patience);
    step.then(resolve, reject).finally(() => clearTimeout(timer));
  });

/**
 * The state drives what is drawn, while the refs carry what the asynchronous functions must know
 * at once. A function made in an earlier render would see old state, but reads the current value
 * of a ref.
 */
export function useUpdatesSync() {
  const [state, dispatch] = useReducer(updatesReducer, initialUpdatesState);
  const progressValue = useSharedValue(0);
  const progressTimer = useRef<ReturnType<typeof setInterval>>(undefined);
  const isBusy = useRef(false);
  const isPending = useRef(false);
  // Zero makes the first return to the foreground pass the interval test.
  const lastForegroundCheck = useRef(0);

  // The status goes to two places: the note kept outside React and the reducer behind the overlay.
  const setStatus = (status: UpdatesBuildStatus) => {
    noteUpdatesStatus(status);
    dispatch({ type: "SET_STATUS", payload: status });
  };
  const setPending = (pending: boolean) => {
    isPending.current = pending;
    dispatch({ type: "SET_PENDING_UPDATE", payload: pending });
  };
  const setProgress = (progress: number) => dispatch({ type: "SET_PROGRESS", payload: progress });
  const stopProgress = () => clearInterval(progressTimer.current);

  // The common end of every failed step. Clearing the pending mark matters as much as the status,
  // since a mark left standing would block all later checks.
  const fail = (error: unknown) => {
    stopProgress();
    const message = error instanceof Error ? error.message : "Unknown error";
    logger.error("Update error:", message);
    dispatch({ type: "SET_ERROR", payload: message });
    setPending(false);
    setStatus(UpdatesBuildStatus.ERROR);
  };

  const startProgress = () => {
    let progress = 0;
    setProgress(0);
    progressValue.set(0);
    // An interval left from an earlier download would go on writing its own progress beside the
    // new one.
    stopProgress();
    progressTimer.current = setInterval(() => {
      const step = Math.random() * UPDATE_CONFIG.PROGRESS_INCREMENT;
      // Held at 90 until the download is really done: 85 and a step of 8 give 90, not 93.
      progress = Math.min(progress + step, UPDATE_CONFIG.MAX_PROGRESS_BEFORE_COMPLETE);
      setProgress(progress);
      progressValue.set(progress);
    }, UPDATE_CONFIG.PROGRESS_UPDATE_INTERVAL);
  };

  const downloadWithProgress = async () => {
    logger.info("Downloading update with UI...");
    setStatus(UpdatesBuildStatus.DOWNLOADING);
    setPending(false);
    startProgress();
    await withinPatience(updates.download());
    stopProgress();
    // The state jumps to 100 at once, as the overlay offers its button only from there, while the
    // bar glides up in 300 ms.
    setProgress(100);
    progressValue.set(withTiming(100, { duration: 300 }));
    logger.info("Update downloaded successfully");
    await pause(100);
    // The button needs this status and the pending mark together. The mark also stops further
    // checks until the user has applied the update.
    setStatus(UpdatesBuildStatus.MANDATORY);
    setPending(true);
  };

  const apply = {
    [OTAUpdateStrategy.MANDATORY]: downloadWithProgress,
    // The default status keeps the overlay away. The restart follows by itself, and only after a
    // download that succeeded.
    [OTAUpdateStrategy.SILENT]: async () => {
      setStatus(UpdatesBuildStatus.DEFAULT);
      logger.info("Downloading update silently...");
      await withinPatience(updates.download());
      logger.info("Silent update downloaded successfully");
      await updates.restart();
    },
    // Like the silent one but without a restart. It sets no pending mark, so later returns to the
    // foreground may check again.
    [OTAUpdateStrategy.SILENT_PENDING]: async () => {
      setStatus(UpdatesBuildStatus.SILENT_PENDING);
      logger.info("Downloading update silently (pending install on next launch)...");
      await withinPatience(updates.download());
      logger.info("Silent pending update downloaded successfully");
      logger.info("Update will be applied on next app launch");
    },
  };

  const checkForUpdates = async (force = false) => {
    if (!updates.isEnabled) return logger.info("OTA updates are disabled");
    // Checking again would move the status on and take the waiting button off the screen.
    if (isPending.current) return logger.info("Skipping update check - mandatory update pending user action");
    if (isBusy.current) return;
    // No `await` lies between the test and this line, so two calls cannot both get through.
    isBusy.current = true;
    try {
      logger.info("Checking for updates...", { channel: getCurrentChannel(), force });
      setStatus(UpdatesBuildStatus.CHECKING);
      dispatch({ type: "RESET_ERROR" });
      const found = await withinPatience(updates.check());
      if (!found.isAvailable) {
        logger.info("No updates available");
        // The `finally` below still runs on this early return and frees the next check.
        return setStatus(UpdatesBuildStatus.UP_TO_DATE);
      }
      const info = createUpdateInfo(found);
      logger.info("Update available", { isNew: info.isNew, isRollBack: info.isRollBack });
      dispatch({ type: "SET_UPDATE_INFO", payload: info });
      const strategy = parseUpdateStrategyFromManifest(found.manifest);
      logger.info("OTA strategy detected", {
        strategyFromManifest: strategy,
        rawOtaStrategyValue: rawStrategyOf(found.manifest),
      });
      if (!strategy) logger.info("No OTA strategy found, defaulting to SILENT");
      // Awaited inside the `try`, so that a failed download reaches `fail` and `isBusy` stays set
      // until the strategy has finished.
      await apply[strategy ?? OTAUpdateStrategy.SILENT]();
    } catch (error) {
      fail(error);
    } finally {
      isBusy.current = false;
    }
  };

  // The mark is cleared before the restart, which removes the button and prevents a second press.
  // If the restart fails, the status becomes an error and checks are possible again.
  const applyPendingUpdate = async () => {
    if (!updates.isEnabled) return logger.info("OTA updates are disabled");
    logger.info("Applying pending update...");
    setPending(false);
    try {
      await updates.restart();
    } catch (error) {
      fail(error);
    }
  };

  useOnMount(() => {
    void checkForUpdates();
    // On unmount the interval has to go, or it would keep dispatching for a component that is no
    // longer there.
    return stopProgress;
  });

  useReturnToForeground(() => {
    if (Date.now() - lastForegroundCheck.current <= UPDATE_CONFIG.CHECK_INTERVAL) return;
    // Stamped before the check and whatever becomes of it, so a return skipped as busy or pending
    // also uses up the five minutes. The check at start leaves no stamp.
    lastForegroundCheck.current = Date.now();
    void checkForUpdates();
  });

  // The spread brings the status, the progress and the pending mark that the overlay reads.
  return {
    ...state,
    progressValue,
    checkForUpdates,
    applyPendingUpdate,
    currentChannel: getCurrentChannel(),
  };
}
