// Loads the year's recap for each account, and invites to it once on this device.
import { useEffect, useState } from "react";
import { mark } from "@/core/device/deviceFlag";
import { useLoaded } from "@/core/useLoaded";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { getYearRecapDataThunk } from "@/store/session/accountThunks";
import {
  selectIsLoggedIn,
  selectShouldShowYearRecapModal,
  selectUserId,
} from "@/store/session/sessionSelectors";
import { setYearRecapModalDismissed } from "@/store/session/sessionSlice";

const dismissed = mark("year_recap_2025_dismissed");
const loadRecap = () => import("./recapScreens");

export function YearInRecapModal() {
  const userId = useAppSelector(selectUserId);
  return useAppSelector(selectIsLoggedIn) ? <AccountsRecap key={userId} /> : null;
}

function AccountsRecap() {
  const dispatch = useAppDispatch();
  const [isReady, setIsReady] = useState(false);
  const isDue = useAppSelector(selectShouldShowYearRecapModal) && isReady;
  const recap = useLoaded(loadRecap, isDue);

  useEffect(() => {
    async function load() {
      // Where the device cannot tell, it is better not to ask twice.
      if (await dismissed.get().catch(() => true)) dispatch(setYearRecapModalDismissed(true));
      await dispatch(getYearRecapDataThunk());
      setIsReady(true);
    }
    void load();
  }, [dispatch]);

  function dismiss() {
    dispatch(setYearRecapModalDismissed(true));
    dismissed.set(true).catch(() => undefined);
  }

  return isDue && recap ? <recap.RecapInvitation onDismissed={dismiss} /> : null;
}
