import { View } from "react-native";
import { SvgXml } from "react-native-svg";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { DimmingPress } from "../controls/DimmingPress";
import type { OnboardingOption } from "../onboardingConfig";

export type OptionControlProps = OnboardingOption & {
  isSelected: boolean;
  onPress: (value: string) => void;
  disabled?: boolean;
  /** "checkbox" where several options can be chosen. */
  role?: "radio" | "checkbox";
};

export function SelectionButton({
  label,
  value,
  svgXml,
  isSelected,
  onPress,
  disabled = false,
  role = "radio",
}: OptionControlProps) {
  return (
    <View style={disabled && styles.disabled}>
      <DimmingPress
        accessibilityRole={role}
        accessibilityState={{ checked: isSelected }}
        disabled={disabled}
        onPress={() => onPress(value)}
        style={[styles.row, isSelected && styles.selected]}
      >
        {svgXml && <SvgXml xml={svgXml} width={24} height={24} />}
        <Text style={styles.label}>{label}</Text>
      </DimmingPress>
    </View>
  );
}

const styles = createStyles(({ spacing, colors, borderRadius, fontFamily, textVariants }) => ({
  row: view({
    flexDirection: "row",
    alignItems: "center",
    gap: spacing.base,
    minHeight: 52,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    borderWidth: 1,
    borderRadius: borderRadius.xl,
    borderColor: colors.border,
    backgroundColor: colors.gray[25],
  }),
  selected: view({
    borderColor: colors.secondary,
    backgroundColor: "#EEEEFF",
    boxShadow: `inset 0px 0px 0px 1px ${colors.secondary}`,
  }),
  disabled: view({ opacity: 0.5 }),
  label: text({ ...textVariants.base, flex: 1, fontFamily: fontFamily.medium }),
}));
