/*
 * Turns an estimate into a card with the headline range, a line on where the range comes from and,
 * if it can be edited, the place. The texts come from the estimateSummary functions, which also
 * answer for a missing estimate, so the card can be drawn before there is one. It keeps no state:
 * the window's width and the headline's length give the font size at each render, and a press on
 * the place goes to the caller.
 */
import { useWindowDimensions, View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { BalancedText } from "@/components/text/BalancedText";
import { Text } from "@/components/text/Text";
import type { CostEstimate } from "@/core/api/costTypes";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { headlineOf, locationLabelOf, rangeLineOf } from "../estimate/estimateSummary";

/** What the page and the card keep free at their sides. */
const MARGINS = 72;
/** Of a sign in the headline, as a part of the font's size. A browser shrinks no text by itself. */
const SIGN_WIDTH = 0.58;

type CostCardProps = {
  /**
   * When missing, the headline reads "$0", the range line keeps its general words and the place is
   * left out.
   */
  estimate?: CostEstimate;
  /** Without it the place does not show. */
  onEditLocation?: () => void;
};

/** The service's range, and the place that it holds for. */
export function CostCard({ estimate, onEditLocation }: CostCardProps) {
  // Renders again when the window changes, so a turned phone or a resized browser gets a new font
  // size.
  const { width } = useWindowDimensions();
  const headline = headlineOf(estimate);
  // On a window 375 wide, "$ 1,000 - $ 1,500" has 17 signs: 303 / (17 * 0.58) is about 30.7, just
  // under the limit of 32. The short "$0" would come to 261 and is held at 32. The headline has at
  // least two signs, so the division is never by zero.
  const fontSize = Math.min(32, (width - MARGINS) / (headline.length * SIGN_WIDTH));
  // The place needs both a handler and a location. adjustsFontSizeToFit still shrinks the text on
  // a phone where the estimate of its width falls short.
  return (
    <View style={styles.card}>
      <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.headline, { fontSize }]}>
        {headline}
      </Text>
      <Text style={styles.caption}>Initial Estimated Cost</Text>
      <BalancedText style={styles.range}>{rangeLineOf(estimate)}</BalancedText>
      {onEditLocation && estimate?.location ? (
        <Press
          accessibilityHint="Changes the location"
          hitSlop={8}
          onPress={onEditLocation}
          style={styles.place}
        >
          <Icon name="location-outline" size={16} color={Colors.secondary} />
          <Text style={styles.placeName}>{locationLabelOf(estimate.location)}</Text>
        </Press>
      ) : null}
    </View>
  );
}

/**
 * The headline's line height is fixed at 44, so the card keeps its height when the font gets
 * smaller.
 */
const styles = createStyles(({ colors, spacing, borderRadius, textVariants, fontFamily }) => ({
  card: view({
    alignItems: "center",
    gap: 2,
    marginBottom: spacing.sm,
    padding: spacing.lg,
    borderRadius: borderRadius.xxl,
    backgroundColor: colors.backgroundSecondary,
  }),
  headline: text({ lineHeight: 44, fontFamily: fontFamily.bold, letterSpacing: -0.5 }),
  caption: text({ ...textVariants.sm, fontFamily: fontFamily.semibold, color: colors.gray[700] }),
  range: text({ ...textVariants.xs, textAlign: "center", color: colors.gray[600] }),
  place: view({
    maxWidth: "100%",
    flexDirection: "row",
    alignItems: "center",
    gap: spacing.xs,
    marginTop: 6,
    padding: 4,
  }),
  placeName: text({
    ...textVariants.sm,
    flexShrink: 1,
    fontFamily: fontFamily.medium,
    color: colors.secondary,
    textDecorationLine: "underline",
  }),
}));
