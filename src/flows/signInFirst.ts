// The gate before what an anonymous account may not do.
import { goBack, navigate } from "@/core/navigation";
import { createSingleDialog } from "@/core/singleDialog";
import { getState } from "@/core/storeAccessors";
import { selectIsLoggedIn } from "@/store/session/sessionSelectors";

const question = createSingleDialog();

/**
 * Acts at once for a named account, and otherwise after the sign-in screen, which a `reason` is given for first. The
 * account may be another one by then: `act` reads the store anew.
 */
export function signInFirst(act: (afterSignIn: boolean) => void, reason?: string) {
  if (selectIsLoggedIn(getState())) return act(false);
  const signIn = () =>
    navigate("MobileLoginScreen", {
      callback: () => {
        goBack();
        act(true);
      },
    });
  if (!reason) return signIn();
  question.show({
    title: "Login / Sign Up Required",
    message: reason,
    cancelable: false,
    buttons: [
      { text: "Cancel", style: "cancel" },
      { text: "Continue", onPress: signIn },
    ],
  });
}
