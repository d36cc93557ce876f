import { useEffect, useState } from "react";
import { isFirstSession } from "@/core/constants";
import { flag } from "@/core/device/deviceFlag";
import { trackEvent } from "@/core/services/analytics/trackEvent";

const acknowledged = flag("new_canvas_promo_acknowledged_v1");
const delays = { settling: 2400, beforeReading: 800, beforeShowing: 800 };

export const acknowledgePromo = () => void acknowledged.set(true).catch(() => undefined);

/** Shows a few seconds after the home, until it is acknowledged. Who installs the app now knows no other canvas. */
export function useNewCanvasPromo() {
  const [isVisible, setIsVisible] = useState(false);

  useEffect(() => {
    if (isFirstSession) return acknowledgePromo();
    let isMounted = true;
    let timer = setTimeout(() => void decide(), delays.settling + delays.beforeReading);

    async function decide() {
      // A slow device finds this out after the home has opened.
      if (isFirstSession) return acknowledgePromo();
      if ((await acknowledged.get().catch(() => true)) || !isMounted) return;
      timer = setTimeout(() => {
        setIsVisible(true);
        trackEvent("new_canvas_promo_modal_shown");
      }, delays.beforeShowing);
    }

    return () => {
      isMounted = false;
      clearTimeout(timer);
    };
  }, []);

  return { isVisible, hide: () => setIsVisible(false) };
}
