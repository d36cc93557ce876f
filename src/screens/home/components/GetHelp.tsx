import { useState } from "react";
import { View } from "react-native";
import { CardLane } from "@/components/layout/CardLane";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Press } from "@/components/buttons/Press";
import { SectionHeader } from "@/components/headers/SectionHeader";
import { Text } from "@/components/text/Text";
import { config } from "@/core/config";
import { openInAppBrowser } from "@/core/device/openInAppBrowser";
import { openLiveChat } from "@/core/services/support/openLiveChat";
import { createStyles, text, view } from "@/theme/createStyles";

type HelpOption = {
  id: string;
  icon: IconName;
  title: string;
  /** Shown by its logo alone. */
  isSocial?: boolean;
  onPress: () => void;
};

const openPage = (address: string) => () => openInAppBrowser(address);

const helpOptions: HelpOption[] = [
  { id: "chat", icon: "chatbubble-ellipses-outline", title: "Chat with us", onPress: () => openLiveChat() },
  {
    id: "instagram",
    icon: "logo-instagram",
    title: "Instagram",
    isSocial: true,
    onPress: openPage(config.pages.instagram),
  },
  {
    id: "facebook",
    icon: "logo-facebook",
    title: "Facebook",
    isSocial: true,
    onPress: openPage(config.pages.facebook),
  },
  {
    id: "faqs",
    icon: "help-circle-outline",
    title: "FAQs",
    onPress: () => openLiveChat({ openFaq: true }),
  },
];

export function GetHelp() {
  return (
    <View role="group" aria-label="Connect">
      <SectionHeader title="Connect" />
      <CardLane
        items={helpOptions}
        keyOf={({ id }) => id}
        label={`${helpOptions.length} help options. Swipe horizontally to browse`}
        renderItem={(option) => <HelpOptionItem {...option} />}
      />
    </View>
  );
}

function HelpOptionItem({ icon, title, isSocial, onPress }: HelpOption) {
  const [isPressed, setIsPressed] = useState(false);
  return (
    <Press
      accessibilityLabel={
        isSocial
          ? `${title} social media. Double tap to open ${title}`
          : `${title}. Double tap to ${title.toLowerCase()}`
      }
      onPress={onPress}
      onPressIn={() => setIsPressed(true)}
      onPressOut={() => setIsPressed(false)}
      style={[styles.option, isSocial ? styles.square : styles.pill, isPressed && styles.pressed]}
    >
      <Icon name={icon} size={20} />
      {!isSocial && <Text style={styles.title}>{title}</Text>}
    </Press>
  );
}

const styles = createStyles((theme) => ({
  option: view({
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    height: 50,
    gap: theme.spacing.sm,
    borderRadius: theme.borderRadius.xl,
    backgroundColor: theme.colors.background,
    boxShadow: "0px 2px 8px 0px rgba(16, 24, 40, 0.1)",
  }),
  pressed: view({ backgroundColor: theme.colors.gray[100] }),
  square: view({ width: 50 }),
  pill: view({ paddingHorizontal: theme.spacing.lg }),
  title: text({ fontSize: 15, lineHeight: 20, fontFamily: theme.fontFamily.bold }),
}));
