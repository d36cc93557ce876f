import { StackActions, useNavigation, usePreventRemove, useRoute } from "@react-navigation/native";
import { useRef } from "react";
import { shownScreen } from "./navigation";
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

/**
 * While the calling screen holds work that would be lost, whatever would close it asks first: its arrow, the system's
 * back, a link and a tapped notification alike. `ask` shows a dialog, gives its id, and calls `leave` for a yes. Call
 * the result with the move that follows a save: `leaveFreely(screen.close)` asks nothing.
 */
export function useLeaveQuestion(holdsWork: boolean, ask: (leave: () => void) => string) {
  const navigation = useNavigation();
  const { key } = useRoute();
  const own = useOwnDialog();
  const isFree = useRef(false);

  usePreventRemove(holdsWork, ({ data: { action } }) => {
    // What held the action up once lets it pass the second time.
    const goOn = () => navigation.dispatch(action);
    if (isFree.current || "isForced" in action) return goOn();

    // The question is about this screen, so that it is asked on it.
    const { key: target, routes } = navigation.getState()!;
    const above = routes.length - 1 - routes.findIndex((route) => route.key === key);
    if (above > 0) navigation.dispatch({ ...action, ...StackActions.pop(above), source: undefined, target });
    // By the time of the answer, a link may have opened another screen, which the action would close.
    const { isInFront } = shownScreen();
    own(ask(() => isInFront() && goOn()));
  });

  return (move: () => void) => {
    isFree.current = true;
    move();
    isFree.current = false;
  };
}
