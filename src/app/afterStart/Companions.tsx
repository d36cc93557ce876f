/*
 * Mounts what stands beside the screens: in-app notifications, the push handler, the yearly recap
 * and the home intro. Two hooks run along with them, one fetching code ahead and one preparing
 * drafts once on mount.
 */
import { prepareDrafts } from "@/core/useDraft";
import { useLoaded } from "@/core/useLoaded";
import { useOnMount } from "@/core/useOnMount";
import { KnockInAppNotifications } from "@/screens/notifications/KnockInAppNotifications";
import { YearInRecapModal } from "@/screens/recap/YearInRecapModal";
import { useAppSelector } from "@/store/hooks";
import { selectShowHomeIntroModal } from "@/store/session/sessionSelectors";
import { loadOlderHome } from "../navigation/screenGroups";
import { KnockPushHandler } from "./KnockPushHandler";
import { useFetchAhead } from "./useFetchAhead";

export function Companions() {
  useFetchAhead();
  useOnMount(prepareDrafts);
  return (
    <>
      <KnockInAppNotifications />
      <KnockPushHandler />
      <YearInRecapModal />
      <HomeIntroSwitch />
    </>
  );
}

/** Neither its code nor its video loads before it is asked for. */
function HomeIntroSwitch() {
  // The flag is `useLoaded`'s condition, and until the module has arrived `loaded` is empty and
  // nothing is drawn.
  const loaded = useLoaded(loadOlderHome, useAppSelector(selectShowHomeIntroModal));
  return loaded ? <loaded.HomeIntroModal /> : null;
}
