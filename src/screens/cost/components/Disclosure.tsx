/*
 * Draws a pressable row with a title, an optional subtitle, extra content and an arrow. It holds
 * no open state of its own: the parent passes isOpen, which sets the arrow and the expanded state
 * for screen readers, and a press only calls onToggle. Showing or hiding what lies under the row
 * is the parent's work.
 */
import type { ReactNode } from "react";
import { type StyleProp, type TextStyle, View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

type DisclosureProps = {
  title: string;
  subtitle?: string;
  isOpen: boolean;
  onToggle: () => void;
  /** A part of the page, or a row inside a card. */
  size?: "section" | "row";
  /** Stands before the arrow. */
  children?: ReactNode;
  /**
   * Comes after the style for the size, so it wins where both set the same property.
   */
  titleStyle?: StyleProp<TextStyle>;
};

/** The row that opens and closes what lies under it. */
export function Disclosure({
  title,
  subtitle,
  isOpen,
  onToggle,
  size = "row",
  children,
  titleStyle,
}: DisclosureProps) {
  return (
    <Press accessibilityState={{ expanded: isOpen }} activeScale={1} onPress={onToggle} style={styles.press}>
      <View style={styles.words}>
        <Text style={[styles[size], titleStyle]}>{title}</Text>
        {subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
      </View>
      {children}
      <Icon
        name={isOpen ? "chevron-up" : "chevron-down"}
        size={size === "row" ? 16 : 20}
        color={Colors.gray[500]}
      />
    </Press>
  );
}

/**
 * The size prop is used as a key here, so section and row must keep the names of its two values.
 */
const styles = createStyles(({ colors, spacing, textVariants, fontFamily }) => ({
  press: view({ flexDirection: "row", alignItems: "center", gap: spacing.sm }),
  words: view({ flex: 1, paddingVertical: spacing.base }),
  section: text({ fontSize: 17, lineHeight: 28, fontFamily: fontFamily.semibold }),
  row: text({ ...textVariants.sm, fontFamily: fontFamily.medium, color: colors.gray[700] }),
  subtitle: text({ ...textVariants.xs, color: colors.gray[500] }),
}));
