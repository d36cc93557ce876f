/*
 * Asks the user to log in and leads to the login screen on consent. What happens to the dialog is
 * tracked under one name with four endings, such as `design_consult_home_login_alert_show`.
 */
import { navigate } from "@/core/navigation";
import { showDialog } from "@/core/overlays";
import { routes } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";

/** Shown to whoever asks for a design consultation without a named account. */
export function showDesignConsultationLoginRequiredAlert(from: { source: string; consultantId?: string }) {
  // `is_logged_in` is fixed, not looked up: the caller must have found that no named account is
  // there.
  const track = (event: string) =>
    trackEvent(`design_consult_home_login_alert_${event}`, {
      screen: "design_consultation_home",
      source: from.source,
      consultant_id: from.consultantId ?? null,
      is_logged_in: false,
    });
  track("show");
  showDialog({
    title: "Log in required",
    message: "Login to get your free design consultation.",
    buttons: [
      { text: "Cancel", style: "cancel", onPress: () => track("cancel") },
      {
        text: "Login",
        onPress: () => {
          track("login");
          navigate(routes.mobileLoginScreen);
        },
      },
    ],
    onDismiss: () => track("outside"),
  });
}
