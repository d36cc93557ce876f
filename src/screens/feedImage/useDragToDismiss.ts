import { Gesture } from "react-native-gesture-handler";
import { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { useScreenDimensions } from "@/components/layout/useScreenDimensions";

/** The first movement of this length decides the direction: sideways belongs to the comparison's divider. */
const slop = 10;
const closesBelow = 0.9;

/** The screen follows a finger up or down and shrinks; let go far enough away, it closes. */
export function useDragToDismiss(onDismiss: () => void) {
  const { height } = useScreenDimensions();
  const translateY = useSharedValue(0);
  const offsetY = useSharedValue(0);
  const scale = useSharedValue(1);

  const drag = Gesture.Pan()
    .activeOffsetY([-slop, slop])
    .failOffsetX([-slop, slop])
    .onStart(() => offsetY.set(translateY.get()))
    .onUpdate(({ translationY }) => {
      translateY.set(offsetY.get() + translationY);
      scale.set(1 - Math.abs(translationY) / height);
    })
    .onEnd((_, isReleased) => {
      if (isReleased && scale.get() < closesBelow) return scheduleOnRN(onDismiss);
      scale.set(withTiming(1));
      translateY.set(withTiming(0));
    });

  const dragStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: translateY.get() }, { scale: scale.get() }],
  }));
  return { drag, dragStyle };
}
