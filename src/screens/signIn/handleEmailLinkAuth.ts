// Takes an opened link that is an e-mail sign-in link: signs in, then asks a new account for its name.
import { StackActions } from "@react-navigation/native";
import { closeScreens, navigate, navigationRef, whenNavigationReady } from "@/core/navigation";
import { dismissQuestions } from "@/core/overlays";
import { routes } from "@/core/routes";
import { auth } from "@/core/services/auth/auth";
import { signInWithEmailLink } from "@/store/session/signIn";

function goOn() {
  dismissQuestions();
  if (auth.currentUser()?.displayName) {
    if (navigationRef.getRootState()?.index) navigationRef.dispatch(StackActions.popToTop());
    return;
  }
  // A new account was the guest's, whose work stays open. The name's screen leads on to the settings.
  closeScreens([routes.mobileLoginScreen, routes.settingsScreen]);
  navigate(routes.postEmailLinkScreen);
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
    setTimeout(() => whenNavigationReady(goOn), isInitialEvent ? 500 : 0);
    return true;
  } finally {
    setLoading(false);
  }
}
