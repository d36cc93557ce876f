import { useEffect, useState } from "react";
import { lastPressed } from "@/components/buttons/useAim";
import { shownScreenKey } from "@/core/navigation";
import { focusIn } from "./focusIn";

/** Leads a screen reader back to the control that opened the calling component, once that goes, but for a window. */
export function useFocusReturn(isWindow = false) {
  const [opening] = useState(() => ({ opener: lastPressed(), screen: shownScreenKey() }));
  useEffect(
    () => () => {
      if (!isWindow && shownScreenKey() === opening.screen) focusIn(opening.opener);
    },
    [isWindow, opening],
  );
}
