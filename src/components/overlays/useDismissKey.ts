import { useEffect, useEffectEvent } from "react";
import { BackHandler } from "react-native";
import { useUncovering } from "@/components/buttons/useAim";

/** Runs `dismiss` on the system's back action while `active`; in a browser on Back and on Escape. */
export function useDismissKey(active: boolean, dismiss: () => void) {
  useUncovering(active);
  const onBack = useEffectEvent(() => {
    dismiss();
    return true;
  });
  useEffect(() => {
    if (!active) return;
    const subscription = BackHandler.addEventListener("hardwareBackPress", () => onBack());
    return () => subscription.remove();
  }, [active]);
}
