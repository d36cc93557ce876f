import { useEffect, useRef } from "react";
import type { GestureResponderEvent } from "react-native";

/** A key and a screen reader send a click without a finger, and cannot hold. */
const isByFinger = ({ nativeEvent }: GestureResponderEvent) =>
  "touches" in nativeEvent || (nativeEvent as UIEvent).detail > 0;

const atRest = { isShown: false, stays: false };

/**
 * Properties of a pressable that shows something for as long as it is held. A click without a finger shows it until the
 * next one.
 */
export function useHold(isShown: boolean, show: (isShown: boolean) => void) {
  const latest = useRef(atRest);
  // Others may end it, too.
  useEffect(() => {
    if (!isShown) latest.current = atRest;
  }, [isShown]);

  const change = (next: boolean, stays = latest.current.stays) => {
    const before = latest.current.isShown;
    latest.current = { isShown: next, stays };
    if (next !== before) show(next);
  };
  return {
    onPressIn: () => change(true),
    onPressOut: () => change(latest.current.stays),
    onPress: (event: GestureResponderEvent) => {
      const stays = !isByFinger(event) && !latest.current.stays;
      change(stays, stays);
    },
  };
}
