// The root's switches for two overlays whose code comes with the settings, when one of them is first raised.
import { supportPages } from "@/core/services/support/localLiveChat";
import { useLoaded } from "@/core/useLoaded";
import { useWatched } from "@/core/watched";
import { useAppSelector } from "@/store/hooks";
import { selectFeedbackBottomSheetVisible } from "@/store/session/sessionSelectors";

export const loadSettings = () => import("@/screens/settings/settingsScreens");

export function FeedbackSheetSwitch() {
  const settings = useLoaded(loadSettings, useAppSelector(selectFeedbackBottomSheetVisible));
  return settings ? <settings.FeedbackBottomsheet /> : null;
}

/** Stands outside the crash boundary: the error screen offers the chat too. */
export function SupportWindowSwitch() {
  const [page] = useWatched(supportPages);
  const settings = useLoaded(loadSettings, Boolean(page));
  return settings && page ? <settings.SupportWindow page={page} /> : null;
}
