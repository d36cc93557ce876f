// The browser's Back button as Android's back action. The app stands one entry above the one on which the page opened.
// Back steps down; the app then steps up again if it had anything to close, and otherwise leaves.
import { useEffect } from "react";
import { runBackHandlers } from "@/components/browser/backHandlers";
import { navigationRef } from "@/core/navigation";

/** How far the history's entry lies above the page's first. Unknown for one that the app has not marked yet. */
const levelOfEntry = (): number | undefined => history.state?.level;

let level = 0;

function standAbove() {
  level = levelOfEntry() ?? 0;
  if (level > 0) return;
  history.replaceState({ level }, "");
  history.pushState({ level: ++level }, "");
}

function goBackInApp() {
  if (runBackHandlers()) return true;
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
  navigationRef.goBack();
  return true;
}

function onEntryChange() {
  const reached = levelOfEntry();
  // A link behind a "#" has added an entry.
  if (reached === undefined) return history.replaceState({ level: ++level }, "");
  if (reached >= level) return void (level = reached);
  // Not a new entry: browsers skip one that was added in answer to Back.
  if (goBackInApp()) return history.go(level - reached);
  level = reached;
  history.go(-reached - 1);
}

/** Where there was no page to leave for, or the user has come back, the app is on the first entry again. */
const standAboveAgain = () => level === 0 && standAbove();

/** From the first screen on: the link that started the app has been wiped from the address by then. */
export function useBrowserBack() {
  useEffect(() => {
    standAbove();
    // For the rest of the run, the error screen included. Added a second time, they count once.
    addEventListener("popstate", onEntryChange);
    addEventListener("pointerup", standAboveAgain, true);
    addEventListener("keydown", standAboveAgain, true);
  }, []);
}
