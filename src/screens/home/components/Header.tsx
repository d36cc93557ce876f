import type { ReactNode } from "react";
import { View } from "react-native";
import Svg, { Path } from "react-native-svg";
import { AppLogo } from "@/components/icons/AppLogo";
import { Press } from "@/components/buttons/Press";
import { openHelpMenu } from "@/flows/support/openHelpMenu";
import { createStyles, view } from "@/theme/createStyles";
import { theme } from "@/theme/tokens";
import { WIDTH } from "@/theme/viewport";
import { AvatarButton } from "./AvatarButton";

const logoWidth = WIDTH / 2.5;

type HeaderProps = {
  /** Another kind of help, in place of the menu. */
  help?: { face: ReactNode; onPress: () => void };
};

/** The logo, the way to help, and the user. */
export function Header({ help }: HeaderProps) {
  return (
    <View style={styles.header}>
      <AppLogo width={logoWidth} height={48} />
      <View style={styles.controls}>
        <Press
          accessibilityLabel="Get help"
          accessibilityHint="Double tap to open help options"
          hitSlop={8}
          onPress={help?.onPress ?? openHelpMenu}
        >
          {help?.face ?? <HelpBubble />}
        </Press>
        <AvatarButton />
      </View>
    </View>
  );
}

function HelpBubble() {
  const stroke = {
    stroke: theme.colors.secondary,
    strokeWidth: 1.6,
    strokeLinecap: "round",
    strokeLinejoin: "round",
  } as const;
  return (
    <Svg width={21} height={21} viewBox="0 0 24 24" fill="none" aria-hidden>
      <Path d="M21 11.5a8.5 8.5 0 0 1-12.4 7.6L3.5 20.5l1.4-4.9A8.5 8.5 0 1 1 21 11.5Z" {...stroke} />
      <Path d="M9.8 9.3a2.3 2.3 0 0 1 4.5.7c0 1.5-2.2 1.9-2.2 3.2M12.1 15.8v.1" {...stroke} />
    </Svg>
  );
}

const styles = createStyles(({ spacing }) => ({
  header: view({
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: spacing.lg,
  }),
  controls: view({ flexDirection: "row", alignItems: "center", gap: spacing.lg }),
}));
