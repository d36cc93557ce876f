/*
 * Closes the home screen with ways to get in touch: the chat card, if remote configuration allows
 * it, beside a column of social network buttons. The networks do not depend on that setting and
 * open their pages, whose addresses come from the app's configuration, in the in-app browser.
 */
import { View } from "react-native";
import { Text } from "@/components/text/Text";
import { config } from "@/core/config";
import { openInAppBrowser } from "@/core/device/openInAppBrowser";
import { useAppSelector } from "@/store/hooks";
import { selectIsLiveChatEnabled } from "@/store/session/remoteConfigSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { LiveChatWidget } from "./LiveChatWidget";
import { SocialIcon } from "./SocialIcon";

export function MobileHomeFooter() {
  // Without live chat the card is not rendered at all, and the row holds just the buttons.
  const hasLiveChat = useAppSelector(selectIsLiveChatEnabled);
  return (
    <View style={styles.footer}>
      <Text role="heading" aria-level={2} style={styles.caption}>
        Connect with us
      </Text>
      <View style={styles.row}>
        {hasLiveChat && <LiveChatWidget />}
        <View style={styles.networks}>
          <SocialIcon
            icon="logo-instagram"
            label="Instagram"
            onPress={() => openInAppBrowser(config.pages.instagram)}
          />
          <SocialIcon
            icon="logo-facebook"
            label="Facebook"
            onPress={() => openInAppBrowser(config.pages.facebook)}
          />
        </View>
      </View>
    </View>
  );
}

/**
 * The card has `flex: 1` and takes the width that the buttons leave. As a row stretches its
 * children by default, `networks` is as high as the card, and "space-around" spreads the two
 * buttons over that height.
 */
const styles = createStyles(({ colors, spacing, fontFamily, textVariants }) => ({
  footer: view({ gap: 6 }),
  caption: text({
    ...textVariants.sm,
    marginLeft: 4,
    fontFamily: fontFamily.semibold,
    color: colors.gray[500],
  }),
  row: view({ flexDirection: "row", gap: spacing.sm }),
  networks: view({ justifyContent: "space-around", gap: spacing.sm }),
}));
