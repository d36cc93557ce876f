// A screen's top row: a back or close button, a title in the middle, actions on the right.
import type { ReactNode } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { createStyles, text, view } from "@/theme/createStyles";
import type { IconName } from "@/components/icons/Icon";
import { IconButton } from "@/components/buttons/IconButton";
import { Text } from "@/components/text/Text";

type HeaderRowProps = {
  title?: string;
  titleSize?: number;
  subtitle?: string;
  /** Without it no button is drawn on the left. */
  onBack?: () => void;
  backIcon?: IconName;
  backLabel?: string;
  /** After the back button, or in its place. */
  left?: ReactNode;
  right?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

export function HeaderRow({
  title,
  titleSize = 17,
  subtitle,
  onBack,
  backIcon = "chevron-left",
  backLabel,
  left,
  right,
  style,
}: HeaderRowProps) {
  const label = backLabel ?? (backIcon === "chevron-left" ? "Back" : "Close");
  return (
    <View style={[styles.row, style]}>
      <View style={styles.side}>
        {onBack && <IconButton icon={backIcon} label={label} iconSize={24} onPress={onBack} />}
        {left}
      </View>
      <View style={styles.middle}>
        {title ? (
          <Text
            role="heading"
            aria-level={1}
            numberOfLines={1}
            style={[styles.title, { fontSize: titleSize }]}
          >
            {title}
          </Text>
        ) : null}
        {subtitle ? (
          <Text numberOfLines={1} style={styles.subtitle}>
            {subtitle}
          </Text>
        ) : null}
      </View>
      <View style={[styles.side, styles.right]}>{right}</View>
    </View>
  );
}

const styles = createStyles((theme) => ({
  row: view({
    flexDirection: "row",
    alignItems: "center",
    minHeight: 56,
    paddingHorizontal: theme.spacing.sm,
  }),
  // Equal shares on both sides keep the title in the middle of the screen, whatever stands beside it.
  side: view({
    flexGrow: 1,
    flexBasis: 0,
    flexDirection: "row",
    alignItems: "center",
    gap: theme.spacing.xs,
  }),
  right: view({ justifyContent: "flex-end" }),
  middle: view({ flexShrink: 1, maxWidth: "64%", alignItems: "center", paddingHorizontal: theme.spacing.xs }),
  title: text({ lineHeight: 24, fontFamily: theme.fontFamily.semibold, textAlign: "center" }),
  subtitle: text({ ...theme.textVariants.xs, color: theme.colors.textSecondary }),
}));
