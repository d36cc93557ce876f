// What the preserve panels are put together from: dark on white where `isLight`, else white on dark.
import type { ReactNode } from "react";
import { ScrollView, type StyleProp, View, type ViewStyle } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import type { LabeledObject } from "@/core/api/projectTypes";
import { createStyles, text, view } from "@/theme/createStyles";
import { uiKitTheme } from "@/theme/uiKitTheme";

/**
 * Taken from the theme once, at module level, because inkOf and chipTones need these colours
 * outside createStyles.
 */
const { gray, blue, red } = uiKitTheme.colors;

/**
 * Returns a style to be placed last in a style array, where its colour wins over the one before
 * it.
 */
export const inkOf = (isLight: boolean) => ({ color: isLight ? gray[700] : "white" });

type PanelGroundProps = { isLight: boolean; style?: StyleProp<ViewStyle>; children: ReactNode };

/**
 * The caller's style comes last, so it can undo the padding and the dark ground.
 */
export function PanelGround({ isLight, style, children }: PanelGroundProps) {
  return <View style={[styles.ground, !isLight && styles.darkGround, style]}>{children}</View>;
}

type IntroductionProps = { isLight: boolean; lead: string; note: string };

/**
 * The lead takes the panel's ink and the note a fainter gray, 500 on light and 400 on dark, so
 * both stay readable on either ground.
 */
export function Introduction({ isLight, lead, note }: IntroductionProps) {
  return (
    <View style={styles.introduction}>
      <Text style={[styles.lead, inkOf(isLight)]}>{lead}</Text>
      <Text style={[styles.note, { color: gray[isLight ? 500 : 400] }]}>{note}</Text>
    </View>
  );
}

/**
 * Clears nothing by itself and asks nothing; the panels pass a handler that puts the question
 * first. When disabled, it is dimmed as well as blocked.
 */
export function ClearAll({ disabled, onPress }: { disabled?: boolean; onPress: () => void }) {
  return (
    <Press
      accessibilityLabel="Clear All"
      {...{ disabled, onPress }}
      style={[styles.clear, disabled && styles.dimmed]}
    >
      <Icon name="trash" size={16} color={red[500]} />
      <Text style={[styles.chipName, { color: red[500] }]}>Clear All</Text>
    </Press>
  );
}

type ChipAreaProps = {
  /** Into centred rows; else it scrolls sideways. */
  wraps: boolean;
  /**
   * Changes the opacity only. Touches still get through, so a caller that dims the area has to
   * disable the chips itself.
   */
  isDimmed?: boolean;
  /**
   * Used only when the chips do not wrap. It goes on the scroll view's content, after the row
   * style, so a column given here replaces the row.
   */
  scrollingStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
};

export function ChipArea({ wraps, isDimmed, scrollingStyle, children }: ChipAreaProps) {
  return (
    <View role="group" aria-label="Objects to preserve" style={isDimmed && styles.dimmed}>
      {wraps ? (
        <View style={[styles.chips, styles.wrapping]}>{children}</View>
      ) : (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={[styles.chips, scrollingStyle]}
        >
          {children}
        </ScrollView>
      )}
    </View>
  );
}

/**
 * A selected chip looks the same in both tones, so tone matters only for chips that are not
 * selected.
 */
const chipTones = {
  light: { ground: gray[100], ink: gray[700] },
  dark: { ground: gray[700], ink: gray[300] },
  selected: { ground: blue[400], ink: "black" },
};

/**
 * Takes in the fields of LabeledObject, so a panel can spread an object straight into its chip.
 */
type LabelChipProps = LabeledObject & {
  selected: boolean;
  /**
   * Gets the object's id, not its name, which lets a panel hand the same choose function to all
   * its chips.
   */
  onPress: (originalObject: string) => void;
  tone?: "light" | "dark";
  disabled?: boolean;
};

export function LabelChip({
  name,
  originalObject,
  selected,
  onPress,
  tone = "light",
  disabled,
}: LabelChipProps) {
  // Selection beats tone: tone "dark" with selected true gives the blue ground with black ink, and
  // with selected false gray 700 with gray 300 ink.
  const { ground, ink } = chipTones[selected ? "selected" : tone];
  return (
    <Press
      accessibilityLabel={name}
      aria-selected={selected}
      disabled={disabled}
      onPress={() => onPress(originalObject)}
      style={[styles.chip, { backgroundColor: ground }]}
    >
      <Text style={[styles.chipName, { color: ink }]}>{name}</Text>
    </Press>
  );
}

/**
 * hasShade is true when the drawn shade is the way in use, not merely when some mask is stored.
 */
type ShadePillProps = { hasShade: boolean; disabled: boolean; onPress: () => void };

/** Leads a scrolling line of chips, with a divider after it. */
export function ShadePill({ hasShade, disabled, onPress }: ShadePillProps) {
  // Shared by icon and label: black on the blue selected ground, white on the dark one.
  const color = hasShade ? "black" : "white";
  return (
    <>
      <Press
        accessibilityLabel="Custom Shade"
        {...{ disabled, onPress }}
        style={[styles.chip, { backgroundColor: chipTones[hasShade ? "selected" : "dark"].ground }]}
      >
        <Icon name="pencil" size={14} color={color} />
        <Text style={[styles.chipName, { color }]}>Custom Shade</Text>
      </Press>
      <View style={styles.divider} />
    </>
  );
}

/**
 * Chips and Clear All share the height of 34 so that they line up when they stand in one row.
 */
const styles = createStyles(({ spacing, borderRadius, fontFamily, textVariants }) => ({
  ground: view({ gap: spacing.base, paddingHorizontal: spacing.lg, paddingVertical: spacing.sm }),
  // Its own ground: white texts would vanish in a white sheet.
  darkGround: view({ borderRadius: borderRadius.xl, backgroundColor: gray[900] }),
  introduction: view({ gap: spacing.sm }),
  lead: text({ fontSize: 13, lineHeight: 18 }),
  note: text({ fontSize: 11, lineHeight: 15 }),
  chips: view({ flexDirection: "row", alignItems: "center", gap: spacing.sm }),
  wrapping: view({ flexWrap: "wrap", justifyContent: "center" }),
  chip: view({
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    height: 34,
    paddingHorizontal: 14,
    borderRadius: borderRadius.full,
  }),
  chipName: text({ ...textVariants.xs, fontFamily: fontFamily.semibold }),
  clear: view({
    flexDirection: "row",
    alignItems: "center",
    gap: spacing.xs,
    height: 34,
    paddingHorizontal: spacing.xs,
  }),
  dimmed: view({ opacity: 0.5 }),
  divider: view({ width: 1, height: 22, backgroundColor: gray[600] }),
}));
