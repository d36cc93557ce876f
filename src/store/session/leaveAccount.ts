// The two ways out of an account. Both end signed in as somebody new and anonymous: the auth listener sees to it.
import { forThisAccount } from "@/core/accountData";
import { config } from "@/core/config";
import { showDialog } from "@/core/overlays";
import { appAnalytics } from "@/core/services/analytics/appAnalytics";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { auth } from "@/core/services/auth/auth";
import { dispatch } from "@/core/storeAccessors";
import { deleteAccount } from "./accountThunks";
import { resetStateOnLogout } from "./sessionActions";

export function signOut() {
  dispatch(resetStateOnLogout());
  trackEvent("sign_out");
  auth.signOut().catch(() => undefined);
}

/** Asks first. A failed deletion has told the user, who stays signed in. */
export function requestAccountDeletion() {
  showDialog({
    title: "Account Deletion",
    message: `Before you delete your account, we want to remind you that you can restore it within 2 weeks by reaching out to our support team at ${config.supportEmail}. If you don't take action within 2 weeks, your account and all its data will be permanently deleted.`,
    buttons: [
      { text: "Cancel", style: "cancel" },
      { text: "Delete", style: "destructive", onPress: () => void deleteAndLeave() },
    ],
  });
}

async function deleteAndLeave() {
  const leave = forThisAccount(signOut);
  try {
    await deleteAccount();
  } catch {
    return;
  }
  appAnalytics.logEvent("account_deletion_requested");
  leave();
}
