/*
 * Follows a downward drag with a shared offset, and on release either sends the section off or
 * brings it back. The gesture's callbacks run on the animation thread, so the keyboard and the
 * timer are reached through `scheduleOnRN`. The caller moves the section by `translateY`.
 */
import { Keyboard } from "react-native";
import { Gesture } from "react-native-gesture-handler";
import { Easing, useSharedValue, withTiming } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";

type SlideDownOptions = { inputSectionHeight: number; onSlideComplete?: () => void };

const ease = Easing.out(Easing.cubic);
const slideOutDuration = 300;

/** A drag that pushes a section off the bottom of the screen. */
export function useSlideDownGesture({ inputSectionHeight, onSlideComplete }: SlideDownOptions) {
  const translateY = useSharedValue(0);
  const startY = useSharedValue(0);
  const isSlidingDown = useSharedValue(false);
  // For a height of 200 the limit is 160: the keyboard goes once the offset passes 48, and a
  // release beyond 80 slides the section out to the full 200.
  const limit = inputSectionHeight * 0.8;

  const dismissKeyboard = () => Keyboard.dismiss();
  // Timed by the clock to match the slide, not called by the animation's end.
  const completeLater = () => void setTimeout(() => onSlideComplete?.(), slideOutDuration);

  const panGesture = Gesture.Pan()
    .onStart(() => startY.set(translateY.get()))
    .onUpdate(({ translationY }) => {
      if (translationY <= 0) return;
      translateY.set(Math.min(startY.get() + translationY, limit));
      isSlidingDown.set(true);
      if (translateY.get() / limit > 0.3) scheduleOnRN(dismissKeyboard);
    })
    .onEnd(() => {
      isSlidingDown.set(false);
      if (translateY.get() / limit > 0.5) {
        translateY.set(withTiming(inputSectionHeight, { duration: slideOutDuration, easing: ease }));
        scheduleOnRN(completeLater);
      } else {
        translateY.set(withTiming(0, { duration: 250, easing: ease }));
      }
    });

  const resetPosition = () => {
    translateY.set(withTiming(0, { duration: 300, easing: ease }));
    startY.set(0);
  };

  return { panGesture, translateY, isSlidingDown, resetPosition };
}
