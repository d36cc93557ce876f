// Takes an opened link that is an e-mail sign-in link: signs in, then asks a new account for its name.
import { StackActions } from "@react-navigation/native";
import { navigate, navigationRef, openTab } from "@/core/navigation";
import { routes } from "@/core/routes";
import { auth } from "@/core/services/auth/auth";
import { signInWithEmailLink } from "@/store/session/signIn";

/** A link that starts the app finishes before there is a screen to leave. */
function onceThereAreScreens(go: () => void, delay: number) {
  setTimeout(() => {
    if (navigationRef.isReady()) return go();
    const stop = navigationRef.addListener("ready", () => {
      stop();
      go();
    });
  }, delay);
}

/** Whether the address was a sign-in link and has been handled. A failed sign-in rejects; the user has been told. */
export async function handleEmailLinkAuth(
  address: string,
  isInitialEvent = false,
  setLoading: (loading: boolean) => void = () => undefined,
): Promise<boolean> {
  if (!auth.isSignInLink(address)) return false;
  setLoading(true);
  try {
    await signInWithEmailLink(address);
    const delay = isInitialEvent ? 500 : 0;
    if (!auth.currentUser()?.displayName)
      onceThereAreScreens(() => navigate(routes.postEmailLinkScreen), delay);
    // The app may have opened on its sign-in screen meanwhile.
    else if (isInitialEvent || !navigationRef.isReady()) onceThereAreScreens(() => openTab("Home"), delay);
    else navigationRef.dispatch(StackActions.popToTop());
    return true;
  } finally {
    setLoading(false);
  }
}
