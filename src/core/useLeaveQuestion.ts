import { StackActions, useNavigation, usePreventRemove } from "@react-navigation/native";
import { useEffect, useRef } from "react";
import { navigationRef, shownScreen } from "./navigation";
import { showDialog } from "./overlays";
import { useOwnDialog } from "./useOwnDialog";

/** Asks before what nobody can bring back goes. Staying is the answer of whoever presses beside the question. */
export const askToDiscard = (title: string, message: string, discard: () => void) =>
  showDialog({
    title,
    message,
    buttons: [
      { text: "Keep Editing", style: "cancel" },
      { text: "Discard", style: "destructive", onPress: discard },
    ],
  });

/** For what a tool has made, which nothing but the device's photos would keep. */
export const askToDiscardResult = (discard: () => void) =>
  askToDiscard("Discard this result?", "It has not been saved to your photos yet.", discard);

let screensWithWork = 0;

/** Whether any open screen would ask before it closes. */
export const isWorkOpen = () => screensWithWork > 0;

/**
 * While the calling screen holds work that would be lost, whatever would close it asks first: its arrow, the system's
 * back, a link and a tapped notification alike. `ask` shows a dialog, gives its id, and calls `leave` for a yes, or
 * `again` if there is more to ask by then. Call the result with the move that follows a save: `leaveFreely(screen.close)`
 * asks nothing.
 */
export function useLeaveQuestion(holdsWork: boolean, ask: (leave: () => void, again: () => void) => string) {
  const navigation = useNavigation();
  const own = useOwnDialog();
  const isFree = useRef(false);
  useEffect(() => {
    if (!holdsWork) return;
    screensWithWork++;
    return () => void screensWithWork--;
  }, [holdsWork]);

  usePreventRemove(holdsWork, ({ data: { action } }) => {
    // What held the action up once lets it pass the second time.
    const goOn = () => navigation.dispatch(action);
    if (isFree.current || "isForced" in action) return goOn();

    // The question is about this screen, so that it is asked on it. What lies above it has been asked before.
    const isCovered = !navigation.isFocused();
    const closeTop = { ...action, ...StackActions.pop(), source: undefined, target: undefined };
    while (!navigation.isFocused() && navigationRef.canGoBack()) navigationRef.dispatch(closeTop);
    // By the time of the answer, a link may have opened another screen, which the action would close.
    const { isInFront } = shownScreen();
    const question = () => {
      if (isInFront()) own(ask(() => isInFront() && goOn(), question));
    };
    // The screen's own windows come back with it, and would lie over a question that is there already.
    if (isCovered) setTimeout(question);
    else question();
  });

  return (move: () => void) => {
    isFree.current = true;
    move();
    isFree.current = false;
  };
}
