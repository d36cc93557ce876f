/*
 * Shows options as a two-column grid of picture cards, of which one can be chosen. The grid holds
 * no state: a press reports the option's value through `onSelect`, and the card changes its look
 * only when the parent passes that value back as `selectedValue`.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import type { OnboardingOption } from "../../onboardingConfig";

type ImageSelectionGridProps = {
  options: OnboardingOption[];
  /**
   * Undefined, or a value that no option has, leaves every card unchosen.
   */
  selectedValue: string | undefined;
  onSelect: (value: string) => void;
};

export function ImageSelectionGrid({ options, selectedValue, onSelect }: ImageSelectionGridProps) {
  return (
    <ScrollView role="radiogroup" showsVerticalScrollIndicator={false} contentContainerStyle={styles.grid}>
      {options.map(({ value, label, imgUrl }) => {
        // Values are compared and also serve as React keys, so they must be unique within the
        // list.
        const isChosen = value === selectedValue;
        // An option without a picture shows its label in the square instead. The tint is drawn
        // after the picture, to lie over it, and only a chosen card with a picture gets it.
        return (
          <Press
            key={value}
            accessibilityRole="radio"
            accessibilityLabel={label}
            accessibilityState={{ checked: isChosen }}
            onPress={() => onSelect(value)}
            style={[styles.card, isChosen && styles.chosenCard]}
          >
            <View style={styles.square}>
              {imgUrl ? (
                <Picture source={imgUrl} style={StyleSheet.absoluteFill} />
              ) : (
                <Text style={styles.label}>{label}</Text>
              )}
              {imgUrl && isChosen ? <View style={styles.wash} /> : null}
            </View>
            <Text style={[styles.label, isChosen && styles.chosenLabel]}>{label}</Text>
          </Press>
        );
      })}
    </ScrollView>
  );
}

/**
 * Two cards of 48% leave 4% of the row, which `space-between` turns into the gutter; a card width
 * above 50% would break the grid into one column. With an odd number of options the last card
 * stands at the left.
 */
const styles = createStyles(({ spacing, colors, borderRadius, fontFamily, textVariants }) => ({
  grid: view({
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-between",
    rowGap: spacing.base,
  }),
  card: view({
    width: "48%",
    overflow: "hidden",
    borderWidth: 2,
    borderRadius: borderRadius.lg,
    borderColor: colors.borderLight,
  }),
  chosenCard: view({ borderWidth: 3, borderColor: colors.primary }),
  square: view({ aspectRatio: 1, justifyContent: "center", backgroundColor: colors.backgroundSecondary }),
  wash: view({ ...StyleSheet.absoluteFill, opacity: 0.1, backgroundColor: colors.primary }),
  label: text({ ...textVariants.sm, padding: spacing.sm, textAlign: "center" }),
  chosenLabel: text({ fontFamily: fontFamily.semibold, color: colors.primary }),
}));
