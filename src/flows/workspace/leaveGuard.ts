// The two questions before a project is left. Each calls `leave` only once the user agrees.
import { navigate } from "@/core/navigation";
import { showDialog } from "@/core/overlays";
import type { RouteParams } from "@/core/routes";

export const confirmLeavingRender = (leave: () => void) =>
  showDialog({
    title: "Renovation in progress",
    message: "Are you sure you want to go back?",
    buttons: [
      { text: "Ok", style: "destructive", onPress: leave },
      { text: "Cancel", style: "cancel" },
    ],
  });

/** For a project that belongs to no account. `signInParams` is asked at the press: a render may end meanwhile. */
export const offerSignUpBeforeLeaving = (
  leave: () => void,
  signInParams: () => RouteParams["MobileLoginScreen"],
) =>
  showDialog({
    title: "Sign up to save your project now!",
    message: "You can save your project and come back to it later anytime.",
    buttons: [
      { text: "Discard", style: "destructive", onPress: leave },
      { text: "Sign up", onPress: () => navigate("MobileLoginScreen", signInParams()) },
    ],
  });
