import { useEffect, useState } from "react";
import { isKeyboardInUse } from "@/components/browser/webKeys.web";

/** Gives the focus back to the control that opened the calling component, once that goes. */
export function useFocusReturn() {
  // Read while drawing: by the first effect the focus has moved in.
  const [opener] = useState(() => document.activeElement as HTMLElement | null);
  useEffect(
    () => () => {
      // Under a finger, a field that got its focus back would raise the on-screen keyboard.
      if (isKeyboardInUse() && document.activeElement === document.body)
        opener?.focus({ preventScroll: true });
    },
    [opener],
  );
}
