import { useEffect, useEffectEvent } from "react";
import { addBackHandler } from "@/components/browser/backHandlers";
import { useEscapeKey } from "@/components/browser/useEscapeKey";
import { useUncovering } from "@/components/buttons/useAim";
import { useIsInFront } from "@/core/navigation";

/** Runs `dismiss` on Escape, and on the browser's Back button, while `active` and on the screen in front. */
export function useDismissKey(active: boolean, dismiss: () => void) {
  useEscapeKey(active, dismiss);
  useUncovering(active);
  const isInFront = useIsInFront();
  const onBack = useEffectEvent(() => {
    if (isInFront) dismiss();
    return isInFront;
  });
  useEffect(() => (active ? addBackHandler(() => onBack()) : undefined), [active]);
}
