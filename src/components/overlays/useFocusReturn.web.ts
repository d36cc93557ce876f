import { useEffect, useState } from "react";
import { isKeyboardInUse } from "@/components/browser/webKeys.web";
import { afterWindowsHaveLeft } from "./leavingWindows";

/**
 * The control that opened something, followed by all that it stands in, and what was open then: a menu's entry is gone by
 * the time when its dialog closes, and a choice can put another control in the place of the one that led to it.
 */
type Opening = { path: HTMLElement[]; within?: Opening };

const openings: Opening[] = [];

/** Nothing has the focus, or something that has gone and still fades: Reanimated marks that. */
function isFocusLost() {
  const focused: (Element & { isDummy?: boolean }) | null = document.activeElement;
  if (focused === document.body) return true;
  for (let element = focused; element; element = element.parentElement) if (element.isDummy) return true;
  return false;
}

function pathOf(element: Element | null) {
  const path: HTMLElement[] = [];
  for (; element instanceof HTMLElement && element !== document.body; element = element.parentElement)
    path.push(element);
  return path;
}

function giveBack({ path, within }: Opening) {
  const place = path.find(({ isConnected }) => isConnected);
  const controls = place === path[0] ? [place] : place?.querySelectorAll<HTMLElement>("*");
  for (const control of controls ?? []) {
    if (!isFocusLost()) return;
    if (control && control.tabIndex >= 0) control.focus({ preventScroll: true });
  }
  if (within && isFocusLost()) giveBack(within);
}

/** Gives the focus back to the control that opened the calling component, once that goes. */
export function useFocusReturn(_isWindow?: boolean) {
  // Read while drawing: by the first effect the focus has moved in.
  const [opening] = useState((): Opening => ({
    path: pathOf(document.activeElement),
    within: openings.at(-1),
  }));
  useEffect(() => {
    openings.push(opening);
    return () => {
      openings.splice(openings.indexOf(opening), 1);
      // Under a finger, a field that got its focus back would raise the on-screen keyboard.
      if (isKeyboardInUse()) afterWindowsHaveLeft(() => giveBack(opening));
    };
  }, [opening]);
}
