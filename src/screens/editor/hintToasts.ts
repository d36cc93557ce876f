// The white cards at the top that tell how a tool is used.
import { useEffect } from "react";
import { hideAllToasts, hideToast, openToasts, showToast } from "@/core/overlays";

export type Hint = { title: string; description: string };

const shownIds = new Set<string>();

export function showHint(id: string, { title, description }: Hint, duration: number) {
  shownIds.add(id);
  showToast({ id, title, message: description, duration, tone: "light", placement: "top" });
}

/** A paint tool's hint takes the place of every other one. */
export function showPaintHint(id: string, title: string, description: string) {
  hideAllToasts();
  showHint(id, { title, description }, 5000);
}

export const TAP_A_WALL = "Please tap any detected wall, and it will automatically paint the areas";

export const closeHints = () => shownIds.forEach((id) => hideToast(id));

/** A hint makes no sense on the screen that follows its own. */
export const useHintsLeaveWithScreen = () => useEffect(() => closeHints, []);

/** For a screen that opens over a tool: the hints speak of the tool's picture, and wait until that is back. */
export const useHintsWaitBehindScreen = () =>
  useEffect(() => {
    const waiting = openToasts.get().filter(({ id }) => shownIds.has(id));
    closeHints();
    return () => waiting.forEach((toast) => showToast(toast));
  }, []);
