// What stands above the screens for the whole run, but is not needed to show the first of them.
import { useLoaded } from "@/core/useLoaded";
import { useAppSelector } from "@/store/hooks";
import { selectHideSplashScreen } from "@/store/session/sessionSelectors";

const load = () => import("./Companions");

export function AfterStart() {
  const loaded = useLoaded(load, useAppSelector(selectHideSplashScreen));
  return loaded ? <loaded.Companions /> : null;
}
