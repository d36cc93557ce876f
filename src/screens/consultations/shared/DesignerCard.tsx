/*
 * Shows a designer in two kinds of card: one that is simply pressed, and one that can be selected
 * and then unfolds the designer's words. Both are built from the same header, description and
 * footer, and both take their spoken text from `getCardAccessibilityLabel`. Selection belongs to
 * the caller: a press reports the designer, and the `isSelected` that comes back drives a single
 * progress between 0 and 1 for frame and dialogue.
 */
import { type StyleProp, useWindowDimensions, View, type ViewStyle } from "react-native";
import Animated, {
  Easing,
  interpolateColor,
  useAnimatedStyle,
  useDerivedValue,
  withTiming,
} from "react-native-reanimated";
import { AnimatedPressable } from "@/components/buttons/AnimatedPressable";
import { Row } from "@/components/layout/Row";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import type { Consultant } from "@/core/api/consultationsApi";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { IconLine } from "./IconLine";
import { look } from "./look";

/**
 * The limit at full progress, not a measured height: a dialogue that needs more than 200, padding
 * included, is cut off.
 */
const DIALOGUE_EXPAND_MAX_HEIGHT = 200;
const SELECTION_MS = 200;
const borderColors = [Colors.border, Colors.primary];

/**
 * A 0 counts as known. Testing for truth instead would drop it from the label, and in the footer
 * it would leave a bare 0 outside a Text, which React Native refuses.
 */
const isKnown = (value: number | null | undefined) => typeof value === "number";
const averageTimeText = ({ averageTime }: Consultant) => `~${averageTime} min`;

/** A figure that the service leaves out is not spoken of. */
export function getCardAccessibilityLabel(designer: Consultant) {
  const { name, title, style, rating, reviews, averageTime } = designer;
  // With rating 4.8, no reviews and an average time of 15, the label ends in "Rating 4.8. About
  // ~15 min." With neither figure the joined text is empty, and its sentence falls out below, full
  // stop and all.
  const standing = [isKnown(rating) && `Rating ${rating}`, isKnown(reviews) && `${reviews} reviews`];
  return [
    `${name}, ${title}`,
    style,
    standing.filter(Boolean).join(", "),
    isKnown(averageTime) && `About ${averageTimeText(designer)}`,
  ]
    .flatMap((sentence) => (sentence ? `${sentence}.` : []))
    .join(" ");
}

type DesignerCardProps = { designer: Consultant; style?: StyleProp<ViewStyle>; onPress: () => void };

export function DesignerCard({ designer, style, onPress }: DesignerCardProps) {
  // The card takes two thirds of the window, for instance 260 of 390, and follows when the window
  // changes. `style` comes later, so the caller can override the width.
  const { width } = useWindowDimensions();
  return (
    <AnimatedPressable
      accessibilityRole="summary"
      accessibilityLabel={getCardAccessibilityLabel(designer)}
      onPress={onPress}
      style={[look.card, { width: width / 1.5 }, style]}
    >
      <CardHeader designer={designer} />
      <View style={styles.threeLines}>
        <CardDescription designer={designer} lines={3} />
      </View>
      <CardFooter designer={designer} />
    </AnimatedPressable>
  );
}

type SelectableDesignerCardProps = {
  designer: Consultant;
  isSelected: boolean;
  onSelectDesigner: (designer: Consultant) => void;
};

export function SelectableDesignerCard({
  designer,
  isSelected,
  onSelectDesigner,
}: SelectableDesignerCardProps) {
  // A changed `isSelected` starts a new run toward 1 or 0 from wherever the last one stands, so
  // quick changes don't jump.
  const progress = useDerivedValue(() =>
    withTiming(isSelected ? 1 : 0, { duration: SELECTION_MS, easing: Easing.linear }),
  );
  const frame = useAnimatedStyle(() => ({
    borderColor: interpolateColor(progress.get(), [0, 1], borderColors),
  }));
  // The text stays mounted and is folded to nothing: at 0 the height, margin, padding and border
  // are all 0. Halfway, at 0.5, the limit is 100, the margin 6 and the padding 4.
  const dialogue = useAnimatedStyle(() => {
    const open = progress.get();
    return {
      opacity: open,
      maxHeight: open * DIALOGUE_EXPAND_MAX_HEIGHT,
      marginTop: open * 12,
      paddingTop: open * 8,
      borderTopWidth: open,
    };
  });
  return (
    <AnimatedPressable
      accessibilityLabel={`${getCardAccessibilityLabel(designer)} Selected: ${isSelected ? "yes" : "no"}.`}
      accessibilityHint="Double tap to select this designer."
      accessibilityState={{ selected: isSelected }}
      onPress={() => onSelectDesigner(designer)}
      style={styles.rounded}
    >
      <Animated.View style={[look.card, styles.selectable, frame]}>
        <View style={styles.facts}>
          <CardHeader designer={designer} />
          <CardDescription designer={designer} lines={2} />
          <CardFooter designer={designer} />
        </View>
        <Animated.View style={[styles.dialogue, dialogue]}>
          <Text variant="sm">{designer.dialogue}</Text>
        </Animated.View>
      </Animated.View>
    </AnimatedPressable>
  );
}

const CardHeader = ({ designer }: { designer: Consultant }) => (
  <Row gap={12}>
    <View aria-hidden>
      <Picture source={designer.image} alt="" style={styles.avatar} />
      <View style={styles.online} />
    </View>
    <View style={look.fill}>
      <Text numberOfLines={1} style={look.name}>
        {designer.name}
      </Text>
      <Text numberOfLines={1} style={look.small}>
        {designer.title}
      </Text>
      <Text numberOfLines={1} style={[look.small, styles.style]}>
        {designer.style}
      </Text>
    </View>
  </Row>
);

const CardDescription = ({ designer, lines }: { designer: Consultant; lines: number }) => (
  <Text numberOfLines={lines} style={look.small}>
    {designer.description}
  </Text>
);

/**
 * Hidden from screen readers because the card's label already speaks these figures.
 */
const CardFooter = ({ designer }: { designer: Consultant }) => (
  <Row aria-hidden wrap style={styles.footer}>
    {isKnown(designer.rating) && (
      <IconLine name="star" size={12} color={Colors.warning[400]} text={String(designer.rating)} />
    )}
    {isKnown(designer.reviews) && (
      <IconLine name="globe-outline" size={10} text={`${designer.reviews} reviews`} />
    )}
    {isKnown(designer.averageTime) && (
      <IconLine name="time-outline" size={12} text={averageTimeText(designer)} />
    )}
  </Row>
);

/**
 * `selectable` sets the card's gap to 0, or a folded dialogue would still leave a space under the
 * facts; `facts` brings a gap back between its own parts. `threeLines` has a fixed height, so a
 * short description doesn't make the card lower.
 */
const styles = createStyles(({ spacing, colors, borderRadius, fontFamily }) => ({
  threeLines: view({ height: 48 }),
  rounded: view({ borderRadius: borderRadius.xl }),
  selectable: view({ gap: 0, backgroundColor: colors.gray[25] }),
  facts: view({ gap: spacing.base }),
  dialogue: view({ overflow: "hidden", borderTopColor: colors.gray[200] }),
  avatar: image({ width: 48, height: 48, borderRadius: borderRadius.lg }),
  online: view({
    position: "absolute",
    right: -3,
    bottom: -3,
    width: 14,
    height: 14,
    borderRadius: 7,
    borderWidth: 2,
    borderColor: colors.gray[100],
    backgroundColor: colors.success[700],
  }),
  style: text({ color: colors.primary, fontFamily: fontFamily.medium }),
  footer: view({ columnGap: spacing.sm }),
}));
