/*
 * Draws a round-cornered icon button with an optional title below it. The title stands outside the
 * pressable part, so pressing the words does nothing.
 */
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";

type SocialIconProps = {
  icon: IconName;
  onPress: () => void;
  /** Stands below the button. */
  title?: string;
  /** What a screen reader says of one without a title. */
  label?: string;
};

/**
 * The label falls back to the title, and wins if both are given. A button with neither has no name
 * for a screen reader, so an icon alone needs a `label`.
 */
export const SocialIcon = ({ icon, onPress, title, label = title }: SocialIconProps) => (
  <View style={styles.column}>
    <Press accessibilityLabel={label} onPress={onPress} style={styles.button}>
      <Icon name={icon} />
    </Press>
    {title ? <Text style={styles.title}>{title}</Text> : null}
  </View>
);

const styles = createStyles(({ colors, shadows, textVariants }) => ({
  column: view({ alignItems: "center", gap: 6 }),
  button: view({
    padding: 11,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: colors.gray[200],
    backgroundColor: colors.surface,
    ...shadows.sm,
  }),
  title: text({ ...textVariants.xs, color: colors.gray[500] }),
}));
