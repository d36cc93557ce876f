// Photos that drift up behind the recap's title, one after the other and never more than five.
import { useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from "react-native-reanimated";
import { Picture } from "@/components/pictures/Picture";
import { useManagedTimeouts } from "@/core/useManagedTimeouts";
import { useOnMount } from "@/core/useOnMount";

/**
 * Upper limit on the cards that are mounted and animating at once.
 */
const MOST_CARDS = 5;
const PAUSE_MS = 1500;
/** When each of the first cards is added, and how long it waits then. */
const openers = [
  [0, 0],
  [800, 200],
  [1600, 400],
] as const;

/**
 * Random values are drawn once, when the card is made, so a re-render doesn't move it. A higher
 * speed makes the rise longer, not quicker.
 */
type Card = { id: string; imageUrl?: string; startX: number; rotation: number; speed: number; delay: number };

/**
 * Expects at least one URL, since the photo is picked by a remainder of the list's length.
 * Overview mounts this only when the list has entries.
 */
export function FloatingImages({ imageUrls }: { imageUrls: string[] }) {
  const { width } = useWindowDimensions();
  const [cards, setCards] = useState<Card[]>([]);
  const { scheduleTimeout } = useManagedTimeouts();

  useOnMount(() => {
    // Numbers the cards for their ids and walks through the photos in turn: with three photos,
    // card 3 shows the first one again.
    let count = 0;
    function add(baseDelay = 0) {
      const card: Card = {
        id: `floating-${count}`,
        imageUrl: imageUrls[count % imageUrls.length],
        startX: 20 + Math.random() * (width - 200),
        rotation: (Math.random() - 0.5) * 36,
        speed: 0.7 + Math.random() * 0.4,
        delay: baseDelay + Math.random() * 300,
      };
      count += 1;
      // Adding a sixth card drops the oldest, as the list is kept in order of arrival.
      setCards((others) => [...others, card].slice(-MOST_CARDS));
      // Removes the card when its rise is over. It is matched by identity, so nothing happens if
      // the limit has already dropped it.
      scheduleTimeout(() => setCards((all) => all.filter((one) => one !== card)), card.delay + riseMs(card));
    }
    for (const [at, baseDelay] of openers) scheduleTimeout(() => add(baseDelay), at);
    // Runs beside the openers, so cards arrive at 0, 800, 1500, 1600 and 3000 ms, then every 1500
    // ms.
    const timer = setInterval(() => add(), PAUSE_MS);
    return () => clearInterval(timer);
  });

  return (
    <View style={[StyleSheet.absoluteFill, styles.layer]}>
      {cards.map((card) => (
        <FloatingCard key={card.id} card={card} />
      ))}
    </View>
  );
}

/**
 * Between 7 and 11 seconds, as speed lies from 0.7 to 1.1. The removal timer and the animation
 * both use it and so end together.
 */
const riseMs = ({ speed }: Card) => 10_000 * speed;

function FloatingCard({ card }: { card: Card }) {
  const { imageUrl, startX, rotation, delay } = card;
  const { height } = useWindowDimensions();
  const risen = useSharedValue(0);
  const opacity = useSharedValue(0);

  // The three parts of the opacity fill the rise exactly: 15% appearing, 60% held and 25%
  // vanishing. A rise of 10 s gives 1.5, 6 and 2.5 s.
  useOnMount(() => {
    const duration = riseMs(card);
    const appear = withTiming(1, { duration: 0.15 * duration, easing: Easing.out(Easing.quad) });
    const vanish = withTiming(0, { duration: 0.25 * duration, easing: Easing.in(Easing.quad) });
    risen.set(withDelay(delay, withTiming(height, { duration, easing: Easing.out(Easing.cubic) })));
    opacity.set(withDelay(delay, withSequence(appear, withDelay(0.6 * duration, vanish))));
  });

  // The shift comes before the rotation, so a tilted card still travels straight up.
  const pose = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ translateY: -risen.get() }, { rotate: `${rotation}deg` }],
  }));
  return (
    <Animated.View style={[styles.card, { left: startX }, pose]}>
      <Picture source={imageUrl} contentFit="cover" style={StyleSheet.absoluteFill} />
    </Animated.View>
  );
}

/**
 * The width of 180 is counted in startX: on a 390 wide window the left edge falls between 20 and
 * 210, which keeps the unrotated card inside.
 */
const styles = StyleSheet.create({
  layer: { opacity: 0.8, pointerEvents: "none" },
  card: { position: "absolute", bottom: 0, width: 180, height: 234, borderRadius: 18, overflow: "hidden" },
});
