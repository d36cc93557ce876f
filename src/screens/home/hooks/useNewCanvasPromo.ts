import { useIsFocused } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { isFirstSession } from "@/core/constants";
import { flag } from "@/core/device/deviceFlag";
import { trackEvent } from "@/core/services/analytics/trackEvent";

const acknowledged = flag("new_canvas_promo_acknowledged_v1");
const delays = { settling: 2400, beforeReading: 800, beforeShowing: 800 };

export const acknowledgePromo = () => void acknowledged.set(true).catch(() => undefined);

/** Shows a few seconds after the home, until it is acknowledged. Who installs the app now knows no other canvas. */
export function useNewCanvasPromo() {
  const [isDue, setIsDue] = useState(false);
  // The home stays mounted under other screens, which the promotion must not interrupt.
  const isVisible = useIsFocused() && isDue;

  useEffect(() => {
    if (isVisible) trackEvent("new_canvas_promo_modal_shown");
  }, [isVisible]);

  useEffect(() => {
    if (isFirstSession) return acknowledgePromo();
    let isMounted = true;
    let timer = setTimeout(() => void decide(), delays.settling + delays.beforeReading);

    async function decide() {
      // A slow device finds this out after the home has opened.
      if (isFirstSession) return acknowledgePromo();
      if ((await acknowledged.get().catch(() => true)) || !isMounted) return;
      timer = setTimeout(() => setIsDue(true), delays.beforeShowing);
    }

    return () => {
      isMounted = false;
      clearTimeout(timer);
    };
  }, []);

  return { isVisible, hide: () => setIsDue(false) };
}
