// Loads the year's recap once in each run, and invites to it once on this device.
import { mark } from "@/core/device/deviceFlag";
import { logger } from "@/core/logger";
import { useLoaded } from "@/core/useLoaded";
import { useManagedTimeouts } from "@/core/useManagedTimeouts";
import { useOnMount } from "@/core/useOnMount";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { getYearRecapDataThunk } from "@/store/session/accountThunks";
import { selectShouldShowYearRecapModal } from "@/store/session/sessionSelectors";
import { setYearRecapModalDismissed } from "@/store/session/sessionSlice";

/**
 * The stored flag outlives a run, while the session's copy is what this component dispatches to.
 */
const dismissed = mark("year_recap_2025_dismissed");
const loadRecap = () => import("./recapScreens");
const DELAY_MS = 2000;

export function YearInRecapModal() {
  const dispatch = useAppDispatch();
  const isDue = useAppSelector(selectShouldShowYearRecapModal);
  // Until the chunk has arrived this is falsy and nothing is drawn, even when the invitation is
  // due.
  const recap = useLoaded(loadRecap, isDue);
  const { scheduleTimeout } = useManagedTimeouts();

  useOnMount(() => {
    // The stored dismissal goes into the session before the request starts, so it is already there
    // when the recap data arrives.
    const load = (wasDismissed: boolean) => {
      if (wasDismissed) dispatch(setYearRecapModalDismissed(true));
      void dispatch(getYearRecapDataThunk());
    };
    // If the flag can't be read, the error is logged and the recap isn't requested from here.
    dismissed.get().then(
      (wasDismissed) => scheduleTimeout(() => load(wasDismissed), DELAY_MS),
      (error) => logger.error("Failed to read whether the recap was dismissed:", error),
    );
  });

  // The session is updated at once, and a failed write to the device is ignored.
  function dismiss() {
    dispatch(setYearRecapModalDismissed(true));
    dismissed.set(true).catch(() => undefined);
  }

  return isDue && recap ? <recap.RecapInvitation onDismissed={dismiss} /> : null;
}
