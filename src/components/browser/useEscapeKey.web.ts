import { useEffect, useEffectEvent } from "react";

/** As with a phone's back action, only what opened last is asked. */
const waiting: (() => void)[] = [];

function onKeyDown(event: KeyboardEvent) {
  if (event.key === "Escape" && !event.repeat && !event.isComposing) waiting.at(-1)?.();
}

/** Runs `dismiss` on Escape while `active`. */
export function useEscapeKey(active: boolean, dismiss: () => void) {
  const onEscape = useEffectEvent(dismiss);
  useEffect(() => {
    if (!active) return;
    const entry = () => onEscape();
    waiting.push(entry);
    // On its way down: a text field keeps its keys from bubbling.
    document.addEventListener("keydown", onKeyDown, true);
    return () => {
      waiting.splice(waiting.indexOf(entry), 1);
      if (waiting.length === 0) document.removeEventListener("keydown", onKeyDown, true);
    };
  }, [active]);
}
