// What the two forms need of their screen. A form is the account's that opened it, and closes when that account goes.
import { type NavigationAction, StackActions, useNavigation, useRoute } from "@react-navigation/native";
import { useEffect, useEffectEvent, useState } from "react";
import { useOneAtATime } from "@/core/useOneAtATime";
import { useAppSelector } from "@/store/hooks";
import { selectIsLoggedIn, selectUserId } from "@/store/session/sessionSelectors";

export function useFormScreen() {
  const navigation = useNavigation();
  const { key } = useRoute();
  const userId = useAppSelector(selectUserId);
  const [openedBy] = useState(userId);
  const isOwner = useAppSelector(selectIsLoggedIn) && userId === openedBy;
  const { run: sendOnce } = useOneAtATime();

  /** Acts on this screen, also when a link has laid another over it. */
  const dispatchHere = (action: NavigationAction) =>
    navigation.dispatch({ ...action, source: key, target: navigation.getState()?.key });

  const close = useEffectEvent(() => dispatchHere(StackActions.pop()));
  useEffect(() => {
    if (!isOwner) close();
  }, [isOwner]);

  return { isOwner, dispatchHere, sendOnce };
}

/** Only the app's own errors are worded for users: those of requests and of the platform have a name or a code. */
const isWorded = (error: unknown): error is Error =>
  error instanceof Error && error.name === "Error" && !("code" in error);

export const failureMessage = (error: unknown, fallback: string) =>
  (isWorded(error) && error.message) || fallback;
