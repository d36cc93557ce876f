// The one zoom-and-pan engine. The caller spreads `frame` on the view that holds still and clips, gives it `gesture`,
// and puts `contentStyle` on the animated view inside it. Touches are read on the still frame, so they need no
// division by the zoom. All of it runs on the animation thread; nothing redraws while the fingers move.
// A worklet of the caller takes `scale`, `x` or `y` out of the result first: written as `zoom.scale` it would copy the
// whole result to the animation thread, which a phone refuses.
import { useRef } from "react";
import { type LayoutChangeEvent, Platform, type View } from "react-native";
import { Gesture } from "react-native-gesture-handler";
import {
  useAnimatedStyle,
  useSharedValue,
  withDecay,
  withSpring,
  type WithSpringConfig,
  withTiming,
} from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { clamp, type Point, type Size } from "@/core/utils/geometry";
import { useWheel } from "./useWheel";
import { clampOffset, offsetAbout, offsetLimit, resist } from "./zoomBounds";

export type ZoomRules = {
  min: number;
  max: number;
  /** Scale that a double tap zooms to; without it there is no double tap. */
  doubleTap?: number;
  /** What stays in place under a pinch or a double tap. The wheel always zooms about the pointer. */
  about: "fingers" | "centre";
  /** "whenZoomed": any finger moves zoomed content. "twoFingers": at any scale, and one finger is the content's. */
  pan: "whenZoomed" | "twoFingers";
  /** Share of the fingers' way that content follows past its limit. */
  give: number;
  /** Whether a pinch may go below `min`; it springs back when released. */
  shrinks: boolean;
  /** How far a pinch may go, where that is past `min` and `max`; it springs back when released. */
  pinchRange?: { min: number; max: number };
  /** Share of one finger's way that content follows while it is not zoomed. */
  slack?: number;
  /** Share of a pan's last speed with which zoomed content glides on. */
  glide?: number;
  /** Share of the way that would keep a double-tapped point in place; all of it when left out. */
  tapPull?: number;
  /** The spring of a release; a short timed move when left out. */
  spring?: WithSpringConfig;
};

type ZoomOptions = {
  rules: ZoomRules;
  /** The content's size on screen at scale 1; the frame's own when left out. */
  content?: Size;
  /** The scale it opens at and `reset` returns to; `rules.min` when left out. */
  restScale?: number;
  enabled?: boolean;
  /** False leaves drags to whatever holds the frame. */
  pans?: boolean;
  /** Told how far down, or up, content that is not zoomed was let go. */
  onSlackEnd?: (y: number) => void;
  /** Told the scale at which a pinch was let go, before it springs anywhere. */
  onPinchEnd?: (scale: number) => void;
};

/** A scale this near the smallest one counts as not zoomed. */
export const EPSILON = 0.01;
const ZOOM_MS = 250;
const ORIGIN: Point = { x: 0, y: 0 };
/** A browser's pinch reports its middle in the window's points, a phone's in the frame's. */
const isFocalInWindow = Platform.OS === "web";

export function useZoomPan({
  rules,
  content,
  restScale = rules.min,
  enabled = true,
  pans = true,
  onSlackEnd,
  onPinchEnd,
}: ZoomOptions) {
  const view = useRef<View>(null);
  const size = useSharedValue<Size>({ width: 0, height: 0 });
  const scale = useSharedValue(restScale);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  /** Where the fingers want the content, before the limits hold it back. */
  const wanted = useSharedValue(ORIGIN);
  const pinched = useSharedValue<{ scale: number; offset: Point; focal: Point } | null>(null);
  const corner = useSharedValue(ORIGIN);

  const limitAt = (someScale: number) => {
    "worklet";
    return offsetLimit(content ?? size.get(), size.get(), someScale);
  };
  const fromMiddle = (pointX: number, pointY: number): Point => {
    "worklet";
    return { x: pointX - size.get().width / 2, y: pointY - size.get().height / 2 };
  };
  const focalOf = ({ focalX, focalY }: { focalX: number; focalY: number }) => {
    "worklet";
    return fromMiddle(focalX - corner.get().x, focalY - corner.get().y);
  };
  const place = (offset: Point) => {
    "worklet";
    x.set(offset.x);
    y.set(offset.y);
  };
  const isZoomed = () => {
    "worklet";
    return scale.get() > rules.min + EPSILON;
  };

  /** Brings what the fingers left behind back within the limits. */
  const settle = () => {
    "worklet";
    const move = (to: number) => (rules.spring ? withSpring(to, rules.spring) : withTiming(to));
    const target = isZoomed() ? Math.min(scale.get(), rules.max) : rules.min;
    const rest = isZoomed() ? clampOffset({ x: x.get(), y: y.get() }, limitAt(target)) : ORIGIN;
    if (!isZoomed() || target < scale.get()) scale.set(withSpring(target, rules.spring));
    x.set(move(rest.x));
    y.set(move(rest.y));
  };

  const zoomTo = (target: number, offset?: Point, time?: number) => {
    "worklet";
    // Not as default parameters: on the animation thread those cannot read the module's constants.
    const duration = time ?? ZOOM_MS;
    const rest = clampOffset(offset ?? ORIGIN, limitAt(target));
    scale.set(withTiming(target, { duration }));
    x.set(withTiming(rest.x, { duration }));
    y.set(withTiming(rest.y, { duration }));
  };

  const pinch = Gesture.Pinch()
    .enabled(enabled)
    .onTouchesDown(({ changedTouches }) => {
      const touch = changedTouches[0];
      if (isFocalInWindow && touch)
        corner.set({ x: touch.absoluteX - touch.x, y: touch.absoluteY - touch.y });
    })
    .onStart((event) => {
      const offset = { x: x.get(), y: y.get() };
      pinched.set({ scale: scale.get(), offset, focal: focalOf(event) });
    })
    .onUpdate((event) => {
      const start = pinched.get();
      if (!start) return;
      const { min, max } = rules.pinchRange ?? { min: rules.shrinks ? 0 : rules.min, max: rules.max };
      const next = clamp(start.scale * event.scale, min, max);
      scale.set(next);
      if (rules.about === "centre") {
        if (rules.pan === "whenZoomed") place(clampOffset({ x: x.get(), y: y.get() }, limitAt(next)));
        return;
      }
      const focal = focalOf(event);
      const offset = offsetAbout(start.offset, next / start.scale, start.focal, focal);
      place(next > rules.min ? clampOffset(offset, limitAt(next)) : ORIGIN);
    })
    .onFinalize(() => {
      if (!pinched.get()) return;
      pinched.set(null);
      if (onPinchEnd) scheduleOnRN(onPinchEnd, scale.get());
      settle();
    });

  const pan = Gesture.Pan()
    .enabled(enabled && pans)
    .minPointers(rules.pan === "twoFingers" ? 2 : 1)
    .averageTouches(true)
    .onStart(() => wanted.set({ x: x.get(), y: y.get() }))
    .onChange((event) => {
      const free = rules.pan === "twoFingers";
      if (!free && scale.get() <= rules.min) {
        if (rules.slack && !pinched.get())
          place({ x: x.get() + event.changeX * rules.slack, y: y.get() + event.changeY * rules.slack });
        return;
      }
      if (pinched.get() && rules.about === "fingers") {
        // The pinch carries the content along; a finger that stays down goes on from there.
        wanted.set({ x: x.get(), y: y.get() });
        return;
      }
      const next = { x: wanted.get().x + event.changeX, y: wanted.get().y + event.changeY };
      wanted.set(next);
      const limit = limitAt(scale.get());
      if (free) place(next);
      // Content no higher than the frame stays in its middle.
      else
        place({ x: resist(next.x, limit.x, rules.give), y: limit.y && resist(next.y, limit.y, rules.give) });
    })
    .onEnd(({ velocityX, velocityY }) => {
      if (pinched.get()) return;
      if (onSlackEnd && !isZoomed()) scheduleOnRN(onSlackEnd, y.get());
      // Right after a pinch the scale may still be on its way back to `max`.
      if (!rules.glide || !isZoomed() || scale.get() > rules.max) return settle();
      const limit = limitAt(scale.get());
      x.set(withDecay({ velocity: velocityX * rules.glide, clamp: [-limit.x, limit.x] }));
      y.set(withDecay({ velocity: velocityY * rules.glide, clamp: [-limit.y, limit.y] }));
    });

  const doubleTap = Gesture.Tap()
    .enabled(enabled && rules.doubleTap !== undefined)
    .numberOfTaps(2)
    .onEnd((event, recognised) => {
      if (!recognised || !rules.doubleTap) return;
      if (isZoomed()) return zoomTo(rules.min);
      const tapped = rules.about === "fingers" ? fromMiddle(event.x, event.y) : ORIGIN;
      const offset = offsetAbout(ORIGIN, rules.doubleTap / rules.min, tapped);
      const pull = rules.tapPull ?? 1;
      zoomTo(rules.doubleTap, { x: offset.x * pull, y: offset.y * pull });
    });

  useWheel(view, (turn) => {
    if (!enabled) return;
    const next = clamp(scale.get() * turn.growth, rules.min, rules.max);
    const pointer = fromMiddle(turn.x, turn.y);
    const offset = offsetAbout({ x: x.get(), y: y.get() }, next / scale.get(), pointer);
    scale.set(next);
    place(clampOffset(offset, limitAt(next)));
  });

  const contentStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { scale: scale.get() }],
  }));

  return {
    frame: {
      ref: view,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) =>
        size.set({ width: nativeEvent.layout.width, height: nativeEvent.layout.height }),
    },
    gesture: Gesture.Race(doubleTap, Gesture.Simultaneous(pinch, pan)),
    /** Part of `gesture`, for a single tap that must wait for it to fail. */
    doubleTap,
    contentStyle,
    scale,
    x,
    y,
    /** Animates to a scale and an offset from the middle, both held within their limits. */
    zoomTo,
    reset: (duration?: number) => {
      "worklet";
      zoomTo(restScale, ORIGIN, duration);
    },
  };
}
