// The colour that was found for a line, and what three makers call it.
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import type { CostMaterialLine, DetectedColor } from "@/core/api/costTypes";
import { copyText } from "@/core/device/clipboard";
import { runSuccessHaptic } from "@/core/device/haptics";
import { showToast } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { BottomPanel } from "../components/BottomPanel";

/**
 * The shown name, then the key under `brandColors`. The order here is the order of the cards, and
 * `as const` keeps the keys literal so that they can index the typed object.
 */
const brands = [
  ["Behr", "behr"],
  ["Sherwin Williams", "sherwin_williams"],
  ["Benjamin Moore", "benjamin_moore"],
] as const;

/**
 * An empty array from the callback adds nothing, so `flatMap` filters and maps in one pass. With
 * names for the first and third maker the result has two entries, in that order. Without a
 * detected colour it is empty, so callers can use the length as their test.
 */
export const brandColorsOf = (detected?: DetectedColor) =>
  brands.flatMap(([brand, key]) => {
    // An empty name is treated like a missing one.
    const color = detected?.brandColors?.[key];
    return color ? [{ brand, color }] : [];
  });

/**
 * Takes exactly three channels: [12, 34, 56] becomes "rgb(12, 34, 56)". A missing array or one of
 * another length falls back to grey, so a swatch has a fill in either case.
 */
export const swatchOf = (detected?: DetectedColor) => ({
  backgroundColor: detected?.rgb?.length === 3 ? `rgb(${detected.rgb.join(", ")})` : "#CCCCCC",
});

type ColorBottomSheetProps = { visible: boolean; material: CostMaterialLine; onClose: () => void };

export function ColorBottomSheet({ visible, material, onClose }: ColorBottomSheetProps) {
  // Renders nothing for a line without a colour, even when `visible` is true. The check also
  // narrows the type for the uses below.
  if (!material.detectedColor) return null;
  // The swatch depends on this list too: it is drawn together with at least one maker's name.
  const names = brandColorsOf(material.detectedColor);

  // Success is confirmed after the clipboard has answered. If copying fails, the error toast is
  // the only result: no haptic, no confirmation and no event. The card does not wait for the
  // promise, hence the `void` at the call.
  const copy = async (brand: string, colorName: string) => {
    if (!(await copyText(colorName))) return showToast({ title: "Failed to copy", preset: "error" });
    runSuccessHaptic();
    showToast({ id: "color-copied", title: "Color name copied!", preset: "done" });
    trackEvent("reno_cost_color_copied", {
      materialName: material.name,
      colorName,
      brand,
      type: "brand_color",
    });
  };

  return (
    <BottomPanel visible={visible} title="Color Details" onClose={onClose} size={{ maxHeight: "80%" }}>
      {names.length > 0 && (
        <View style={styles.content}>
          <View style={[styles.swatch, swatchOf(material.detectedColor)]} />
          <View style={styles.box}>
            {names.map(({ brand, color }, at) => (
              <BrandColorCard
                key={brand}
                {...{ brand, color }}
                isLast={at === names.length - 1}
                onPress={() => void copy(brand, color)}
              />
            ))}
          </View>
        </View>
      )}
    </BottomPanel>
  );
}

/**
 * `isLast` leaves out the line under the bottom card, where the frame of the box already closes
 * the list.
 */
type BrandColorCardProps = { brand: string; color: string; isLast: boolean; onPress: () => void };

/**
 * The haptic of the press itself is off because `copy` runs one of its own on success. With both,
 * a press would be felt twice, and a failed copy would be felt as well.
 */
const BrandColorCard = ({ brand, color, isLast, onPress }: BrandColorCardProps) => (
  <Press
    highlight
    haptic={false}
    accessibilityHint="Copies the color's name"
    onPress={onPress}
    style={[styles.card, !isLast && styles.divided]}
  >
    <Text style={styles.brand}>{brand}</Text>
    <Text style={styles.color}>{color}</Text>
    <Icon name="copy-outline" size={18} color={Colors.gray[500]} />
  </Press>
);

/**
 * Swatch and box share one frame, so their borders and corners stay alike. The box also clips its
 * content; otherwise the highlight of a pressed card at either end would stick out over the
 * rounded corners.
 */
const styles = createStyles(({ colors, spacing, borderRadius, textVariants, fontFamily }) => {
  const framed = { borderWidth: 1, borderColor: colors.border, borderRadius: borderRadius.xl };
  return {
    content: view({ gap: spacing.lg, paddingHorizontal: spacing.xl, paddingBottom: spacing.xl }),
    swatch: view({ ...framed, height: 100 }),
    box: view({ ...framed, overflow: "hidden" }),
    card: view({ flexDirection: "row", alignItems: "center", gap: spacing.sm, padding: spacing.lg }),
    divided: view({ borderBottomWidth: 1, borderBottomColor: colors.border }),
    brand: text({ ...textVariants.sm, color: colors.gray[600] }),
    color: text({ ...textVariants.sm, flex: 1, textAlign: "right", fontFamily: fontFamily.semibold }),
  };
});
