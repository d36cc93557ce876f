import { useEffect, useEffectEvent } from "react";
import { BackHandler } from "react-native";
import { useUncovering } from "@/components/buttons/useAim";
import { useIsInFront } from "@/core/navigation";

/**
 * Runs `dismiss` on the system's back action while `active`; in a browser on Back and on Escape. Under another screen, the
 * action is not meant for it.
 */
export function useDismissKey(active: boolean, dismiss: () => void) {
  useUncovering(active);
  const isInFront = useIsInFront();
  const onBack = useEffectEvent(() => {
    if (isInFront) dismiss();
    return isInFront;
  });
  useEffect(() => {
    if (!active) return;
    const subscription = BackHandler.addEventListener("hardwareBackPress", () => onBack());
    return () => subscription.remove();
  }, [active]);
}
