/*
 * Records a press on the help button, then offers the ways to get help in an action sheet. Two of
 * them lead to the live chat service, with or without its FAQ, and two navigate to screens of the
 * app.
 */
import { navigate } from "@/core/navigation";
import { showActionSheet } from "@/core/overlays";
import { routes } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { openLiveChat } from "@/core/services/support/openLiveChat";

/** What the help button of a home offers. */
export function openHelpMenu() {
  // Counted before a choice is made, so a menu that is cancelled counts too.
  trackEvent("home_screen_help_clicked");
  showActionSheet({
    options: [
      { text: "Cancel", style: "cancel" },
      { text: "🧐 Help Center", onPress: () => openLiveChat({ openFaq: true }) },
      { text: "🤗 Chat with Plinthora Team", onPress: () => openLiveChat() },
      {
        text: "💡 Share your feedback",
        onPress: () => navigate(routes.feedbackBoardScreen, { source: "home_screen" }),
      },
      { text: "📣 What's New?", onPress: () => navigate(routes.whatsNewScreen) },
    ],
  });
}
