/*
 * Draws a section's title in one of two forms, chosen by whether `onPress` is given. With it, the
 * title becomes a single pressable line with a chevron; without it, a plain heading with an
 * optional subtitle. Both share the title's style and the side padding, so they line up on one
 * screen.
 */
import { View } from "react-native";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { Icon } from "@/components/icons/Icon";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";

type SectionHeaderProps = {
  title: string;
  /**
   * Shown in the plain form only; the pressable line has no place for it.
   */
  subtitle?: string;
  /** The whole line leads on; a chevron says so. */
  onPress?: () => void;
  /**
   * Read out in the pressable form only.
   */
  accessibilityHint?: string;
};

/** The heading of one part of a long screen. */
export function SectionHeader({ title, subtitle, onPress, accessibilityHint }: SectionHeaderProps) {
  // The line is announced by its label, the title in full, even where the drawn text is cut to one
  // line.
  if (onPress)
    return (
      <Press
        accessibilityLabel={title}
        accessibilityHint={accessibilityHint}
        activeScale={0.99}
        onPress={onPress}
        style={styles.line}
      >
        <Text numberOfLines={1} style={[styles.title, styles.shrinking]}>
          {title}
        </Text>
        <Icon name="chevron-right" size={18} color={chevronColor} />
      </Press>
    );
  return (
    <View style={styles.texts}>
      <Text role="heading" aria-level={2} style={styles.title}>
        {title}
      </Text>
      {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
    </View>
  );
}

/**
 * Declared below the component that uses it, which works because it is read during a render, after
 * the module has run.
 */
const chevronColor = Colors.gray[400];

/**
 * `shrinking` lets a long title give way, so that the chevron keeps its place at the line's end.
 */
const styles = createStyles((theme) => ({
  line: view({
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: theme.spacing.xs,
    minHeight: 44,
    paddingHorizontal: theme.spacing.lg,
  }),
  texts: view({
    gap: theme.spacing.xs,
    paddingHorizontal: theme.spacing.lg,
    paddingVertical: theme.spacing.sm,
  }),
  title: text({ ...theme.textVariants.xl, fontFamily: theme.fontFamily.semibold }),
  shrinking: text({ flexShrink: 1 }),
  subtitle: text({ ...theme.textVariants.sm, color: theme.colors.textSecondary }),
}));
