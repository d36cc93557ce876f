import { useEffect, useEffectEvent } from "react";

/** Runs `dismiss` on Escape while `active`. */
export function useDismissKey(active: boolean, dismiss: () => void) {
  const onKey = useEffectEvent((event: KeyboardEvent) => {
    // A dialog over the sheet takes the key first.
    if (event.key !== "Escape" || event.defaultPrevented || document.querySelector('[aria-modal="true"]'))
      return;
    dismiss();
  });
  useEffect(() => {
    if (!active) return;
    const listener = (event: KeyboardEvent) => onKey(event);
    document.addEventListener("keydown", listener);
    return () => document.removeEventListener("keydown", listener);
  }, [active]);
}
