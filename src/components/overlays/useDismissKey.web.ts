import { useEffect, useEffectEvent } from "react";
import { addBackHandler } from "@/components/browser/backHandlers";
import { useEscapeKey } from "@/components/browser/useEscapeKey";
import { useUncovering } from "@/components/buttons/useAim";

/** Runs `dismiss` on Escape, and on the browser's Back button, while `active`. */
export function useDismissKey(active: boolean, dismiss: () => void) {
  useEscapeKey(active, dismiss);
  useUncovering(active);
  const onBack = useEffectEvent(() => {
    dismiss();
    return true;
  });
  useEffect(() => (active ? addBackHandler(() => onBack()) : undefined), [active]);
}
