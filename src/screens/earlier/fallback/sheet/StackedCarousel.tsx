// Cards that lie behind one another, without an end: the front one is swiped off to the left, or fetched back.
import { type ReactNode, useState } from "react";
import { View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, {
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { arrowKeys } from "@/components/browser/arrowKeys";
import type { Size } from "@/core/utils/geometry";

/**
 * How far each card sticks out to the right of the one before it. The container is wider than a
 * card by this much, room for the first card behind.
 */
const OFFSET = 28;
/** Counted from the front card: the one that has gone, and those behind. */
const DRAWN = [3, 2, 1, 0, -1];
/** How much of a second's travel a flick counts for. */
const FLICK = 0.2;

type StackedCarouselProps = {
  label: string;
  cards: ReactNode[];
  size: Size;
  /**
   * Read at the first render only; later values do not move the carousel.
   */
  firstIndex: number;
  /**
   * Gets an index wrapped into the cards, as soon as a turn is decided and not when its animation
   * ends.
   */
  onSnapToItem: (index: number) => void;
};

export function StackedCarousel({ label, cards, size, firstIndex, onSnapToItem }: StackedCarouselProps) {
  /** It counts on past the last card and back past the first. */
  const [page, setPage] = useState(firstIndex);
  // The page as a fraction, for the animation: it leaves the page during a drag and settles on a
  // whole number afterwards.
  const progress = useSharedValue(firstIndex);
  // The remainder keeps the sign of a negative turn, so the length is added and the remainder
  // taken again: with three cards, turn -1 gives -1, then 2, the last card.
  const indexOf = (turn: number) => ((turn % cards.length) + cards.length) % cards.length;

  // A step of 0 slides the card back to where it was and reports nothing.
  const turnBy = (step: number) => {
    progress.set(withTiming(page + step));
    if (!step) return;
    setPage(page + step);
    onSnapToItem(indexOf(page + step));
  };

  const { width } = size;
  // The drag takes over after 10 points sideways and gives up after 20 up or down, which leaves
  // vertical moves to the scrolling page around it. However far the finger goes, the cards follow
  // by one place at most.
  const swipe = Gesture.Pan()
    .activeOffsetX([-10, 10])
    .failOffsetY([-20, 20])
    .onUpdate(({ translationX }) => progress.set(page - Math.max(-1, Math.min(1, translationX / width))))
    .onEnd(({ translationX, velocityX }) => {
      // The flick is added to the distance. At a width of 280, a drag of -50 at -400 per second
      // counts as -130, or -0.46 of a card, and turns to the next. The same drag without speed is
      // -0.18 and slides back.
      const travel = (translationX + velocityX * FLICK) / width;
      // The gesture callbacks run on the UI thread, while turnBy sets React state and so has to be
      // scheduled on the other.
      scheduleOnRN(turnBy, Math.abs(travel) < 0.3 ? 0 : -Math.sign(travel));
    });

  // Later siblings are painted on top, so the cards are drawn from the back. The key is the turn
  // and not the card's index, since with three cards the places 3 and 0 show the same one.
  return (
    <GestureDetector gesture={swipe}>
      <View
        accessible
        role="slider"
        aria-label={label}
        aria-valuemin={1}
        aria-valuemax={cards.length}
        aria-valuenow={indexOf(page) + 1}
        accessibilityActions={[{ name: "increment" }, { name: "decrement" }]}
        onAccessibilityAction={({ nativeEvent }) => turnBy(nativeEvent.actionName === "increment" ? 1 : -1)}
        {...arrowKeys(turnBy)}
        style={{ alignSelf: "center", width: width + OFFSET, height: size.height }}
      >
        {DRAWN.map((place) => (
          <Card key={page + place} turn={page + place} progress={progress} size={size}>
            {cards[indexOf(page + place)]}
          </Card>
        ))}
      </View>
    </GestureDetector>
  );
}

type CardProps = { turn: number; progress: SharedValue<number>; size: Size; children: ReactNode };

function Card({ turn, progress, size, children }: CardProps) {
  const pose = useAnimatedStyle(() => {
    // 0 is the front, positive lies behind and negative is leaving. At 1 a card sits 28 to the
    // right at scale 0.91 and opacity 0.8; at -1 it is a full width to the left and invisible.
    const place = turn - progress.get();
    return {
      opacity: interpolate(place, [-1, 0, 2, 3], [0, 1, 0.6, 0], "clamp"),
      transform: [
        { translateX: place * (place < 0 ? size.width : OFFSET) },
        { scale: 1 - 0.09 * Math.max(0, place) },
      ],
    };
  });
  return (
    <Animated.View style={[{ position: "absolute", pointerEvents: "none" }, size, pose]}>
      {children}
    </Animated.View>
  );
}
