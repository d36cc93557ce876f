import { useIsFocused } from "@react-navigation/native";
import { useEffect } from "react";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { screenshots } from "./screenshots";

/** Calls `listener` for each screenshot that the user takes while the screen is in front. */
export function useScreenshotTracking(listener: () => void) {
  const isShown = useIsFocused();

  useEffect(() => {
    if (!isShown) return undefined;
    let stop: (() => void) | undefined;
    let isOver = false;
    void screenshots.hasScreenCapturePermissions().then((isGranted) => {
      if (isOver) return;
      if (isGranted) stop = screenshots.listen(listener);
      else trackEvent("screenshot_tracking_denied");
    });
    return () => {
      isOver = true;
      stop?.();
    };
  }, [isShown, listener]);
}
