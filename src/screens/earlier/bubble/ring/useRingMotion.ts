// The ring's turn, spacing, height and size. The script only sets targets; the bubbles place themselves by them.
import { useEffect, useRef } from "react";
import { useWindowDimensions } from "react-native";
import { Easing, useSharedValue, withTiming } from "react-native-reanimated";
import { useGetKeyboardVisibility } from "@/components/keyboard/useGetKeyboardVisibility";
import { clamp } from "@/core/utils/geometry";
import {
  selectBubbleImageUploadLoading,
  selectBubbleLoading,
  selectBubbles,
  selectBubbleSelectedControl,
} from "@/store/bubble/bubbleSelectors";
import { useAppSelector } from "@/store/hooks";

const RADIUS = 130;
const SMALL = 0.7;
/** What a bubble and its label need beyond the ring's line. */
const margins = { side: 44, above: 36, below: 56 };

const elastic = (duration: number, bounciness: number) => ({ duration, easing: Easing.elastic(bounciness) });
const resize = { duration: 1000, easing: Easing.out(Easing.exp) };

/** `room` is the height that the ring has; on a small phone it draws in. */
export function useRingMotion(room: number) {
  const { width, height } = useWindowDimensions();
  const bubbles = useAppSelector(selectBubbles);
  const isLoading = useAppSelector(selectBubbleLoading);
  const isUploading = useAppSelector(selectBubbleImageUploadLoading);
  const hasKeyboard = useGetKeyboardVisibility();
  const isSmall = Boolean(useAppSelector(selectBubbleSelectedControl)) || hasKeyboard;

  const radiusX = Math.min(RADIUS * 1.2, width / 2 - margins.side);
  const radiusY = clamp(room / 2 - margins.below, RADIUS * 0.8, RADIUS * 1.3);
  const { length } = bubbles;
  // With fewer slots than the highest tag asks for, two bubbles would share a spot.
  const leastSlots = Math.max(1, length, ...bubbles.map(({ index = 1 }) => index + 1));

  const rotation = useSharedValue(0);
  const count = useSharedValue(leastSlots);
  const lift = useSharedValue(0);
  const scale = useSharedValue(1);

  useEffect(() => rotation.set(withTiming(1, elastic(1500, 1))), [rotation, isLoading, isUploading]);

  const seen = useRef({ length, slots: leastSlots });
  useEffect(() => {
    const added = length - seen.current.length;
    if (!added && leastSlots <= seen.current.slots) return;
    const slots = Math.max(leastSlots, added < 0 ? seen.current.length - added : length);
    const move = elastic(2000, added < 0 ? 1 : 1.4);
    count.set(withTiming(slots, move));
    if (added) rotation.set(withTiming(rotation.get() + (Math.sign(added) * 2 * Math.PI) / slots, move));
    seen.current = { length, slots };
  }, [length, leastSlots, count, rotation]);

  const rise = clamp(room / 2 - radiusY * SMALL - margins.above, 0, height / 6.5);
  useEffect(() => {
    lift.set(withTiming(isSmall ? -rise : 0, resize));
    scale.set(withTiming(isSmall ? SMALL : 1, resize));
  }, [isSmall, rise, lift, scale]);

  return { rotation, count, lift, scale, radiusX, radiusY, centreScale: Math.min(1, radiusY / 150) };
}

export type RingMotion = ReturnType<typeof useRingMotion>;
