// Draws the open toasts, where nothing is to be read or pressed, and what else stands above all. Every window holds a
// layer and only the topmost one draws, so that a toast is never hidden behind a dialog.
import { type ReactNode, useEffect, useEffectEvent, useId, useRef, useState } from "react";
import { useWindowDimensions, type View } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useKeyboardHeight } from "@/components/keyboard";
import { useGetKeyboardVisibility } from "@/components/keyboard/useGetKeyboardVisibility";
import { useShownScreenKey } from "@/core/navigation";
import { openToasts, type Toast } from "@/core/overlays";
import { createWatched, useWatched } from "@/core/watched";
import { createStyles, view } from "@/theme/createStyles";
import { BEHIND, freeTop, IN_FRONT, type Measurable, thingsIn } from "./freePlace";
import { ToastCard } from "./ToastCard";

const GAP = 8;
/** Above the window. A toast that has no place yet must take no press, either. */
const OUT_OF_REACH = -2000;
/** They take their place at once, and again when what opens, closes or moves has come to rest. */
const PLACING_TIMES = [0, 300, 1000, 2500];

type Layer = { drawsToasts: boolean };

const layers = createWatched<readonly Layer[]>([]);

function useLayer(drawsToasts: boolean) {
  const [layer] = useState<Layer>({ drawsToasts });
  useEffect(() => {
    layers.set([...layers.get(), layer]);
    return () => layers.set(layers.get().filter((other) => other !== layer));
  }, [layer]);
  return layer;
}

/** For what covers the screen without a window of its own. Toasts make way for the view that has these properties. */
export function useCovering() {
  const id = useId();
  useLayer(false);
  return { id: `${IN_FRONT}${id}` };
}

const aboveAll = createWatched<ReactNode>(null);

/** Its children stand over every screen, sheet and window. There is one at a time. */
export function AboveAll({ children }: { children: ReactNode }) {
  useEffect(() => aboveAll.set(children), [children]);
  useEffect(() => () => aboveAll.set(null), []);
  return null;
}

export function ToastLayer() {
  const layer = useLayer(true);
  const isTopmost = useWatched(layers).findLast(({ drawsToasts }) => drawsToasts) === layer;
  const toasts = useWatched(openToasts);
  const top = useWatched(aboveAll);
  if (!isTopmost) return null;
  return (
    <>
      {toasts.length > 0 && <Stack toasts={toasts} />}
      {top}
    </>
  );
}

/**
 * Where the toasts stood last, in whichever window: they stay there until something comes to lie under them, or the
 * keyboard moves their floor.
 */
let lastPlace: { ids: string[]; top: number; floor: number } | undefined;

function Stack({ toasts }: { toasts: readonly Toast[] }) {
  const id = useId();
  const insets = useSafeAreaInsets();
  const stack = useRef<View>(null);
  const keyboard = useKeyboardHeight();
  const top = useSharedValue(OUT_OF_REACH);
  const [height, setHeight] = useState(0);

  const place = useEffectEvent(() => {
    const layer = (stack.current as unknown as { parentElement: Measurable } | null)?.parentElement;
    if (!layer || !height) return;
    const room = layer.getBoundingClientRect();
    const floor = room.bottom - room.top - Math.max(insets.bottom, keyboard.get()) - GAP;
    const first = insets.top + GAP;
    const last = floor - height;
    const stays = lastPlace?.floor === floor && toasts.some(({ id }) => lastPlace?.ids.includes(id));
    const wanted = stays && lastPlace ? lastPlace.top : toasts[0]?.placement === "top" ? first : last;
    const next = freeTop(thingsIn(layer), { height, first, last, wanted });
    lastPlace = { ids: toasts.map(({ id }) => id), top: next, floor };
    top.set(top.get() === OUT_OF_REACH ? next : withTiming(next));
  });

  const screen = useShownScreenKey();
  const isTyping = useGetKeyboardVisibility();
  const window = useWindowDimensions();
  const allLayers = useWatched(layers);
  useEffect(() => {
    const timers = PLACING_TIMES.map((time) => setTimeout(place, time));
    return () => timers.forEach(clearTimeout);
  }, [height, toasts, screen, isTyping, window, allLayers]);

  // Another window goes on from there, the next toast does not.
  useEffect(
    () => () => {
      if (!openToasts.get().length) lastPlace = undefined;
    },
    [],
  );

  const placed = useAnimatedStyle(() => ({ top: top.get() }));
  return (
    <Animated.View
      ref={stack}
      id={`${BEHIND}${id}`}
      // Not as a style: what is animated has plain styles in a browser, which does not know this one.
      pointerEvents="box-none"
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[styles.stack, placed]}
    >
      {toasts.map((toast) => (
        <ToastCard key={toast.id} toast={toast} />
      ))}
    </Animated.View>
  );
}

const styles = createStyles((theme) => ({
  stack: view({
    position: "absolute",
    left: theme.spacing.lg,
    right: theme.spacing.lg,
    zIndex: 10000,
    alignItems: "center",
    gap: theme.spacing.sm,
  }),
}));
