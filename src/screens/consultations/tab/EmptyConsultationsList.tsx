/*
 * Tells the user that there are no consultations yet; the home tab and the full list share it.
 */
import { View } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { createStyles, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { IconBadge } from "../shared/IconBadge";
import { look, primaryTint } from "../shared/look";

export function EmptyConsultationsList() {
  // `accessible` makes the box a single stop for screen readers, and its label is read in place of
  // the texts inside.
  return (
    <View
      accessible
      role="group"
      aria-label="No consultations yet"
      style={[look.card, look.middle, styles.box]}
    >
      <IconBadge size={36} tint={primaryTint}>
        <Icon name="sparkles" size={18} color={Colors.primary} />
      </IconBadge>
      <Text style={look.name}>No consultations yet</Text>
      <Text style={[look.body, look.centred]}>
        Start your first consultation to get a re-imagined space based on the preferences and goals you
        describe for it.
      </Text>
    </View>
  );
}

const styles = createStyles(({ spacing, colors }) => ({
  box: view({ gap: spacing.sm, padding: spacing.xl, backgroundColor: colors.backgroundSecondary }),
}));
