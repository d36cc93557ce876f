import { useEffect, useEffectEvent } from "react";
import { useIsInFront } from "@/core/navigation";

/** As with a phone's back action, what opened last is asked first, and what lies under another screen is passed over. */
const waiting: (() => boolean)[] = [];

function onKeyDown(event: KeyboardEvent) {
  if (event.key === "Escape" && !event.repeat && !event.isComposing)
    waiting.findLast((isDismissed) => isDismissed());
}

/** Runs `dismiss` on Escape while `active` and on the screen in front. */
export function useEscapeKey(active: boolean, dismiss: () => void) {
  const isInFront = useIsInFront();
  const onEscape = useEffectEvent(() => {
    if (isInFront) dismiss();
    return isInFront;
  });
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
