import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { navigate } from "@/core/navigation";
import { type DialogButton, showActionSheet } from "@/core/overlays";
import { routes } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { openLiveChat } from "@/core/services/support/openLiveChat";
import { createStyles, text, view } from "@/theme/createStyles";

const options: DialogButton[] = [
  { text: "Cancel", style: "cancel" },
  { text: "🧐 Help Center", onPress: () => openLiveChat({ openFaq: true }) },
  { text: "🤗 Chat with Plinthora Team", onPress: () => openLiveChat() },
  {
    text: "💡 Share your feedback",
    onPress: () => navigate(routes.feedbackBoardScreen, { source: "home_screen" }),
  },
  { text: "📣 What's New?", onPress: () => navigate(routes.whatsNewScreen) },
];

function offerHelp() {
  trackEvent("home_screen_help_clicked");
  showActionSheet({ options });
}

export const HelpButton = () => (
  <Press accessibilityLabel="Help" onPress={offerHelp} style={styles.button}>
    <Icon name="chatbubble-outline" size={28} />
    <Icon name="help" size={16} style={styles.mark} />
  </Press>
);

const styles = createStyles((theme) => ({
  button: view({
    alignSelf: "flex-end",
    alignItems: "center",
    justifyContent: "center",
    width: 48,
    height: 48,
    marginRight: theme.spacing.sm,
  }),
  mark: text({ position: "absolute" }),
}));
