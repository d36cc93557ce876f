/*
 * Shows options as a column of boxes that act as one radio group. The choice belongs to the
 * parent: a press passes the value up, and the box is marked once it returns as `selectedOption`.
 */
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import type { OnboardingOption } from "../../onboardingConfig";

type SelectFormProps = {
  options: OnboardingOption[];
  selectedOption: string | undefined;
  /**
   * Also called when the chosen box is pressed again, with the same value, so a press can change
   * the choice but not clear it.
   */
  setSelectedOption: (value: string) => void;
};

export function SelectForm({ options, selectedOption, setSelectedOption }: SelectFormProps) {
  return (
    <View role="radiogroup" style={styles.list}>
      {options.map(({ value, label }) => (
        <Press
          key={value}
          accessibilityRole="radio"
          accessibilityState={{ checked: value === selectedOption }}
          onPress={() => setSelectedOption(value)}
          style={[styles.box, value === selectedOption && styles.chosen]}
        >
          <Text style={styles.label}>{label}</Text>
        </Press>
      ))}
    </View>
  );
}

/**
 * `chosen` is applied after `box` and overrides its padding. If `spacing.lg` were 20, border and
 * padding would come to 1 + 20 before and 2 + 19 after, so the label doesn't move.
 */
const styles = createStyles(({ spacing, borderRadius, fontFamily }) => ({
  list: view({ gap: spacing.base }),
  box: view({ padding: spacing.lg, borderWidth: 1, borderRadius: borderRadius.lg, borderColor: "#C6C6C8" }),
  // Twice as thick, in the same room.
  chosen: view({
    padding: spacing.lg - 1,
    borderWidth: 2,
    borderColor: "#000000",
    backgroundColor: "#EBEDF0",
  }),
  label: text({ fontSize: 16, fontFamily: fontFamily.semibold }),
}));
