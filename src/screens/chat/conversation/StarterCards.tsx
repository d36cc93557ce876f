/*
 * Offers ready-made first messages as a row of cards that slides in from the right. A tapped card
 * sends its title as the user's message; the subtitle is only shown, and given to screen readers
 * as a hint. The entrance hangs on one shared value, which runs from 1 to 0 and is turned into a
 * distance on each frame.
 */
import { useEffect } from "react";
import { ScrollView, useWindowDimensions, View } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from "react-native-reanimated";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { sendMessage } from "@/store/designerGpt/designerGptThunks";
import { useAppDispatch } from "@/store/hooks";
import { createStyles, text, view } from "@/theme/createStyles";

/**
 * A title is the card's label, its React key and the very text that is sent, so titles must differ
 * from each other, and rewording one changes what the assistant is asked.
 */
const starters = [
  { title: "How to use?", subtitle: "Explain what you can do" },
  { title: "Design my room", subtitle: "Suggest ideas for my room" },
  { title: "Which colors should I prefer?", subtitle: "Suggest colors for my room" },
];

/** First messages to choose from. */
export function StarterCards() {
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();
  // A share of the window's width, not a distance: in a window 400 wide, 1 puts the cards 400 to
  // the right, 0.5 puts them at 200, and 0 is their place of rest.
  const away = useSharedValue(1);
  // The cards wait out of sight for 250 ms before they move. The shared value keeps its identity
  // between renders, so the entrance plays once per mount.
  useEffect(() => away.set(withDelay(250, withTiming(0))), [away]);
  const entrance = useAnimatedStyle(() => ({ transform: [{ translateX: away.get() * width }] }));
  return (
    <View style={styles.lane}>
      <Animated.View style={entrance}>
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.cards}
        >
          {starters.map((starter) => (
            <InputSuggestionCard
              key={starter.title}
              {...starter}
              onPress={() => void dispatch(sendMessage({ message: starter.title }))}
            />
          ))}
        </ScrollView>
      </Animated.View>
    </View>
  );
}

type InputSuggestionCardProps = { title: string; subtitle: string; onPress: () => void };

/**
 * A line of text has at most 138 to itself: 160 less 10 of padding and 1 of border on either side.
 * What is longer is cut off on screen, but the label and hint carry it whole.
 */
function InputSuggestionCard({ title, subtitle, onPress }: InputSuggestionCardProps) {
  return (
    <Press accessibilityLabel={title} accessibilityHint={subtitle} onPress={onPress} style={styles.card}>
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <Text numberOfLines={1} style={styles.subtitle}>
        {subtitle}
      </Text>
    </Press>
  );
}

/**
 * The lane has its full height from the first frame and a transform does not affect layout, so
 * nothing around it shifts while the cards come in.
 */
const styles = createStyles(({ spacing, borderRadius, colors, fontFamily }) => ({
  lane: view({ height: 90, overflow: "hidden" }),
  cards: view({ height: 90, alignItems: "center", gap: spacing.sm, paddingHorizontal: spacing.base }),
  card: view({
    maxWidth: 160,
    gap: spacing.xs2,
    paddingHorizontal: 10,
    paddingVertical: spacing.base,
    borderWidth: 1,
    borderColor: colors.gray[200],
    borderRadius: borderRadius.xl,
  }),
  title: text({
    fontSize: 13,
    lineHeight: 18,
    fontFamily: fontFamily.semibold,
    color: "black",
    textAlign: "left",
  }),
  subtitle: text({ fontSize: 10.5, lineHeight: 16, color: colors.textSecondary, textAlign: "left" }),
}));
