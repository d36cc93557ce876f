// A bar on top of a footer while the keyboard is up: a tap on it, or a long pull down, closes the keyboard.
import { Keyboard, View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, {
  FadeIn,
  FadeOut,
  LinearTransition,
  type SharedValue,
  withSpring,
} from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { useGetKeyboardVisibility } from "@/components/keyboard/useGetKeyboardVisibility";
import { createStyles, view } from "@/theme/createStyles";
import { keepsFocus } from "@/components/browser/keepsFocus";

/**
 * The pull has to go beyond this: one that ends at exactly 100 leaves the keyboard open, 101
 * closes it.
 */
const DISMISS_DISTANCE = 100;
/**
 * Used as padding and as an equal negative margin, so the touch area grows while the layout stays
 * put: the 48 by 4 bar reacts on 88 by 44 but still takes the room of 48 by 4.
 */
const REACH = 20;

/**
 * Gesture callbacks run as worklets on the UI thread, while `Keyboard` belongs to the React Native
 * thread. They therefore hand this function to `scheduleOnRN` instead of calling it directly.
 */
const dismissKeyboard = () => Keyboard.dismiss();

/** `translateY` is the host's: how far the footer is pulled down. */
export function ControlFooterHandle({ translateY }: { translateY: SharedValue<number> }) {
  const isKeyboardVisible = useGetKeyboardVisibility();
  if (!isKeyboardVisible) return null;

  // The clamp lets the footer follow a pull down only: a drag to -30 sets 0. `onFinalize` also
  // runs when the gesture fails or is cancelled, so the spring back to 0 belongs there; in `onEnd`
  // an interrupted pull could leave the footer hanging low.
  const pull = Gesture.Pan()
    .onUpdate(({ translationY }) => translateY.set(Math.max(0, translationY)))
    .onEnd(({ translationY }) => {
      if (translationY > DISMISS_DISTANCE) scheduleOnRN(dismissKeyboard);
    })
    .onFinalize(() => translateY.set(withSpring(0, { damping: 20, stiffness: 90, mass: 1 })));
  const tap = Gesture.Tap().onEnd(() => scheduleOnRN(dismissKeyboard));

  // In the race, the first gesture to become active cancels the other, so one touch does not count
  // as both a pull and a tap. Screen readers get their own handler, which calls `dismissKeyboard`
  // directly.
  return (
    <Animated.View
      entering={FadeIn}
      exiting={FadeOut}
      layout={LinearTransition.springify().damping(20).stiffness(100).mass(1)}
      style={styles.place}
    >
      <GestureDetector gesture={Gesture.Race(pull, tap)}>
        <View
          accessible
          accessibilityLabel="Dismiss keyboard"
          accessibilityHint="Double tap to close the keyboard"
          onAccessibilityTap={dismissKeyboard}
          style={styles.reach}
          {...keepsFocus}
        >
          <View style={styles.bar} />
        </View>
      </GestureDetector>
    </Animated.View>
  );
}

const styles = createStyles((theme) => ({
  place: view({ zIndex: 1, alignItems: "center", marginBottom: theme.spacing.base }),
  reach: view({ margin: -REACH, padding: REACH }),
  bar: view({
    width: 48,
    height: 4,
    borderRadius: theme.borderRadius.full,
    backgroundColor: theme.colors.gray[300],
  }),
}));
