import { useEffect, useEffectEvent } from "react";
import { addBackHandler } from "@/components/browser/backHandlers";
import { useEscapeKey } from "@/components/browser/useEscapeKey";

/** Runs `dismiss` on Escape, and on the browser's Back button, while `active`. */
export function useDismissKey(active: boolean, dismiss: () => void) {
  useEscapeKey(active, dismiss);
  const onBack = useEffectEvent(() => {
    dismiss();
    return true;
  });
  useEffect(() => (active ? addBackHandler(() => onBack()) : undefined), [active]);
}
