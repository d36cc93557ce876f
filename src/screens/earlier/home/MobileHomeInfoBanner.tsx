// A message that comes with the app's assets. It leads to a new chat with the assistant, or asks for a written reply.
import { useEffect, useState } from "react";
import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { service } from "@/core/api/clients";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { setIsInfoBannerDismissed } from "@/core/device/flags";
import { navigate } from "@/core/navigation";
import { showDialog } from "@/core/overlays";
import { routes } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { startNewChat } from "@/store/designerGpt/designerGptThunks";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectInfoBanner } from "@/store/session/sessionSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { isBannerDue } from "./isBannerDue";

/**
 * For calls whose failure the user need not hear about. Without a handler, a rejected promise
 * would surface as unhandled.
 */
const ignore = () => undefined;

export function MobileHomeInfoBanner() {
  const dispatch = useAppDispatch();
  const banner = useAppSelector(selectInfoBanner);
  // Starts false, so a banner that turns out not to be due never flashes up while the check is
  // running.
  const [visible, setVisible] = useState(false);

  // Runs again when the store brings another banner object.
  useEffect(() => {
    if (!banner) return;
    // Showing and tracking are kept together, so "seen" is counted only for a banner that is
    // really shown.
    const show = () => {
      setVisible(true);
      trackEvent("info_banner_seen");
    };
    // A banner for everyone skips the due check, and with it the layout animation. `show` returns
    // nothing, so the effect gets no cleanup function.
    if (banner.showEveryone) return show();
    void isBannerDue(banner.version).then((isDue) => {
      if (!isDue) return;
      animateNextLayout();
      show();
    });
  }, [banner]);

  // The banner is tested here as well, since the store may drop it while `visible` is still true.
  if (!visible || !banner) return null;
  const { title, description, action, version, promptTitle, promptDescription } = banner;

  // Each way of finishing with the banner passes through here with its own event name. The version
  // is stored, or 0 if the banner has none, and the banner disappears without waiting for that
  // write.
  const dismiss = (event: string) => {
    trackEvent(event);
    setIsInfoBannerDismissed(version ?? 0).catch(ignore);
    setVisible(false);
  };

  // The new chat is dispatched before navigating, so that the chat screen does not open first on
  // the earlier conversation.
  const openChat = () => {
    dispatch(startNewChat());
    navigate(routes.designerGptChatScreen);
    dismiss("banner_action_clicked");
  };

  // The banner goes away before the message is posted, so sending feels immediate. A post that
  // fails is dropped without notice, and a reply without text is sent as an empty string.
  const reply = (message = "") => {
    dismiss("info_banner_replied");
    service.post("analytics/feedback/banner", { message }).catch(ignore);
  };

  // "Cancel" has no handler of its own, so the banner stays and nothing is stored. The dialog
  // takes the banner's title when no prompt title is given.
  const askForReply = () =>
    showDialog({
      title: promptTitle ?? title,
      message: promptDescription,
      input: {},
      buttons: [
        { text: "Cancel", style: "cancel" },
        { text: "Send", onPress: reply },
      ],
    });

  // Only the action "navigate_to_copilot" opens the chat; any other value, or none, asks for a
  // written reply. The close button is a sibling of the box, not a child, so pressing it doesn't
  // also trigger the box.
  return (
    <View style={styles.block}>
      <Press
        activeScale={1}
        onPress={action === "navigate_to_copilot" ? openChat : askForReply}
        style={styles.box}
      >
        <Row gap={8} style={styles.firstLine}>
          <Icon name="information-circle" size={20} color={Colors.blue[600]} />
          <Text style={styles.title}>{title}</Text>
        </Row>
        <Text style={styles.description}>{description}</Text>
      </Press>
      <IconButton
        icon="close"
        label="Dismiss message"
        size={36}
        color={Colors.gray[600]}
        onPress={() => dismiss("info_banner_dismissed")}
        style={styles.close}
      />
    </View>
  );
}

/**
 * The description is indented by 28, the icon's 20 plus the gap of 8, which lines it up with the
 * title. The padding on the first line keeps a long title from running under the close button.
 */
const styles = createStyles(({ colors, spacing, borderRadius, fontFamily, textVariants }) => ({
  block: view({ marginHorizontal: spacing.lg, marginBottom: spacing.base }),
  box: view({
    gap: spacing.xs,
    padding: spacing.base,
    borderRadius: borderRadius.lg,
    backgroundColor: colors.blue[100],
  }),
  firstLine: view({ paddingRight: spacing.xl3 }),
  title: text({ ...textVariants.sm, flex: 1, fontFamily: fontFamily.semibold }),
  description: text({ fontSize: 13, lineHeight: 18, marginLeft: 28, color: colors.gray[600] }),
  close: view({ position: "absolute", top: spacing.xs, right: spacing.xs }),
}));
