/*
 * Draws five stars, filled up to the rating, and reports a new rating from a press on one or a
 * sideways swipe across them. The rating is the caller's, so the stars change only when it comes
 * back as a prop.
 */
import { View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { PopIn } from "@/components/motion/PopIn";
import { clamp } from "@/core/utils/geometry";
import { counted } from "@/core/utils/text";
import { Colors } from "@/theme/tokenColors";

const SIZE = 36;
const GAP = 12;
const stars = [1, 2, 3, 4, 5];

type StarRatingProps = {
  /** 0 until one is chosen. */
  rating: number;
  /**
   * Receives 1 to 5, or 0 when a press clears the choice. During a swipe it is called at each
   * movement, with the same number repeated too.
   */
  onChange: (rating: number) => void;
  /** A press on the chosen star takes the choice back. */
  canClear?: boolean;
  /** The stars appear one after the other, this far apart. */
  staggerMs?: number;
};

/** Five whole stars, chosen by a press or a swipe. */
export function StarRating({ rating, onChange, canClear, staggerMs = 0 }: StarRatingProps) {
  // The swipe takes over after 18 points sideways, which leaves presses to the stars. A star and
  // its gap span 48 points: x = 100 gives 2.08, rounded up to 3. Left of the row the clamp gives
  // 1, so a swipe cannot clear.
  const swipe = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX([-SIZE / 2, SIZE / 2])
    .onUpdate(({ x }) => onChange(clamp(Math.ceil(x / (SIZE + GAP)), 1, stars.length)));
  return (
    <GestureDetector gesture={swipe} touchAction="pan-y">
      <View
        role="radiogroup"
        aria-label="Rating"
        style={{ flexDirection: "row", alignSelf: "center", gap: GAP }}
      >
        {stars.map((star) => (
          <PopIn key={star} delay={(star - 1) * staggerMs}>
            <Press
              role="radio"
              accessibilityLabel={counted(star, "star")}
              accessibilityState={{ checked: star === rating }}
              hitSlop={GAP / 2}
              onPress={() => onChange(canClear && star === rating ? 0 : star)}
            >
              <Icon
                name={star <= rating ? "star" : "star-outline"}
                size={SIZE}
                color={star <= rating ? Colors.warning[400] : Colors.gray[400]}
              />
            </Press>
          </PopIn>
        ))}
      </View>
    </GestureDetector>
  );
}
