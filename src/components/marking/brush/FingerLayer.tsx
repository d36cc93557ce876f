// Covers its parent and follows one finger. The handlers are worklets, and get points of the parent as it is laid out,
// whatever its zoom.
import type { ReactNode } from "react";
import { Platform, StyleSheet, View } from "react-native";
import { Gesture, GestureDetector, type GestureTouchEvent } from "react-native-gesture-handler";
import { type SharedValue, useSharedValue } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { loseStroke } from "@/components/overlays/takenStroke";
import type { Point } from "@/core/utils/geometry";

type FingerLayerProps = {
  label: string;
  hint: string;
  /** The scale of a zooming view around it. The layer then leaves that view's pinch free to take the touch over. */
  zoom?: SharedValue<number>;
  disabled?: boolean;
  onDown: (point: Point) => void;
  onMove?: (point: Point) => void;
  onUp: (point: Point) => void;
  /** In place of `onUp`, when a second finger or the system has taken the touch. */
  onBreak?: () => void;
  children?: ReactNode;
};

/** A browser measures touches in the window's points, a phone in the view's own. */
const isTouchScaled = Platform.OS === "web";

export function FingerLayer({
  label,
  hint,
  zoom,
  disabled,
  onDown,
  onMove,
  onUp,
  onBreak,
  children,
}: FingerLayerProps) {
  const isDown = useSharedValue(false);

  const pointOf = ({ changedTouches }: GestureTouchEvent): Point => {
    "worklet";
    const scale = isTouchScaled && zoom ? zoom.get() : 1;
    return { x: changedTouches[0]!.x / scale, y: changedTouches[0]!.y / scale };
  };
  const breakOff = () => {
    "worklet";
    if (isDown.get()) onBreak?.();
    isDown.set(false);
  };

  const finger = Gesture.Pan()
    .enabled(!disabled)
    .minDistance(0)
    .manualActivation(Boolean(zoom))
    .onTouchesDown((event) => {
      if (event.numberOfTouches > 1) return breakOff();
      isDown.set(true);
      onDown(pointOf(event));
    })
    .onTouchesMove((event) => {
      if (isDown.get()) onMove?.(pointOf(event));
    })
    .onTouchesUp((event) => {
      if (isDown.get()) onUp(pointOf(event));
      isDown.set(false);
    })
    .onFinalize(() => {
      if (isDown.get()) scheduleOnRN(loseStroke);
      breakOff();
    });

  return (
    <GestureDetector gesture={finger}>
      <View
        accessible
        role="group"
        accessibilityLabel={label}
        accessibilityHint={hint}
        style={StyleSheet.absoluteFill}
      >
        {children}
      </View>
    </GestureDetector>
  );
}
