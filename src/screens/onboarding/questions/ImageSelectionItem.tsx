import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet, View } from "react-native";
import Svg, { Path } from "react-native-svg";
import { Icon } from "@/components/icons/Icon";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { DimmingPress } from "../controls/DimmingPress";
import type { OptionControlProps } from "./SelectionButton";

const FRAME = 4;

export function ImageSelectionItem({
  label,
  value,
  imgUrl,
  isSelected,
  onPress,
  disabled = false,
  role = "radio",
}: OptionControlProps) {
  return (
    <View style={[styles.cell, disabled && styles.disabled]}>
      <DimmingPress
        accessibilityRole={role}
        accessibilityState={{ checked: isSelected }}
        disabled={disabled}
        onPress={() => onPress(value)}
        style={styles.frame}
      >
        {isSelected && (
          <LinearGradient
            colors={[Colors.secondaryLight, Colors.secondary]}
            style={StyleSheet.absoluteFill}
          />
        )}
        {value === "later" ? (
          <View style={[styles.tile, styles.panel]}>
            <PointingHand />
            <Text style={[styles.label, styles.panelLabel]}>{label}</Text>
          </View>
        ) : (
          <View style={styles.tile}>
            <Picture source={imgUrl} style={StyleSheet.absoluteFill} />
            <LinearGradient
              colors={["transparent", "rgba(0, 0, 0, 0.7)"]}
              locations={[0.5, 1]}
              style={StyleSheet.absoluteFill}
            />
            <Text style={styles.label}>{label}</Text>
          </View>
        )}
        {isSelected && (
          <View style={styles.check}>
            <Icon name="check" size={16} color={Colors.background} />
          </View>
        )}
      </DimmingPress>
    </View>
  );
}

const PointingHand = () => (
  <Svg width={40} height={40} viewBox="0 0 24 24" aria-hidden>
    <Path
      d="M9 14V4.5a1.5 1.5 0 0 1 3 0V11m0-1.5a1.5 1.5 0 0 1 3 0V11.5m0-1a1.5 1.5 0 0 1 3 0V12m0-.5a1.4 1.4 0 0 1 2.8 0V15a6 6 0 0 1-6 6h-1.5a6 6 0 0 1-4.9-2.5l-3.1-4.4a1.5 1.5 0 0 1 2.3-1.9L9 14"
      fill="none"
      stroke={Colors.gray[700]}
      strokeWidth={1.3}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

const styles = createStyles(({ spacing, colors, borderRadius, fontFamily }) => ({
  cell: view({ width: "50%", padding: 1 }),
  disabled: view({ opacity: 0.5 }),
  frame: view({ aspectRatio: 1, padding: FRAME, borderRadius: borderRadius.xl + FRAME, overflow: "hidden" }),
  tile: view({
    flex: 1,
    justifyContent: "flex-end",
    padding: spacing.base,
    borderRadius: borderRadius.xl,
    overflow: "hidden",
    backgroundColor: colors.gray[100],
  }),
  panel: view({ alignItems: "center", justifyContent: "center", gap: spacing.sm }),
  label: text({
    // Where the page goes on, its arrow stands in that corner.
    marginRight: 28,
    fontSize: 15,
    lineHeight: 20,
    fontFamily: fontFamily.semibold,
    color: colors.background,
  }),
  panelLabel: text({ marginRight: 0, color: colors.gray[700], textAlign: "center" }),
  check: view({
    position: "absolute",
    top: spacing.base,
    right: spacing.base,
    padding: spacing.xs,
    borderWidth: 1.5,
    borderColor: colors.background,
    borderRadius: borderRadius.full,
    backgroundColor: colors.secondary,
  }),
}));
