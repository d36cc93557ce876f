import { useEffect, useState } from "react";
import { isKeyboardInUse } from "@/components/browser/webKeys.web";
import { afterWindowsHaveLeft } from "./leavingWindows";

/** Which control opened something, and in what: a menu's entry is gone by the time when its dialog closes. */
type Opening = { opener: Element | null; within?: Opening };

const openings: Opening[] = [];

/** Nothing has the focus, or something that has gone and still fades: Reanimated marks that. */
function isFocusLost() {
  const focused: (Element & { isDummy?: boolean }) | null = document.activeElement;
  if (focused === document.body) return true;
  for (let element = focused; element; element = element.parentElement) if (element.isDummy) return true;
  return false;
}

function giveBack({ opener, within }: Opening) {
  if (!isFocusLost()) return;
  if (opener instanceof HTMLElement) opener.focus({ preventScroll: true });
  if (within) giveBack(within);
}

/** Gives the focus back to the control that opened the calling component, once that goes. */
export function useFocusReturn(_isWindow?: boolean) {
  // Read while drawing: by the first effect the focus has moved in.
  const [opening] = useState((): Opening => ({ opener: document.activeElement, within: openings.at(-1) }));
  useEffect(() => {
    openings.push(opening);
    return () => {
      openings.splice(openings.indexOf(opening), 1);
      // Under a finger, a field that got its focus back would raise the on-screen keyboard.
      if (isKeyboardInUse()) afterWindowsHaveLeft(() => giveBack(opening));
    };
  }, [opening]);
}
