// Draws the open toasts, where nothing is to be read or pressed. Every window holds a layer and only the topmost one
// draws, so that a toast is never hidden behind a dialog.
import { useEffect, useEffectEvent, useId, useRef, useState, useSyncExternalStore } from "react";
import type { View } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useKeyboardHeight } from "@/components/keyboard";
import { useGetKeyboardVisibility } from "@/components/keyboard/useGetKeyboardVisibility";
import { navigationRef, shownScreenKey } from "@/core/navigation";
import { openToasts, type Toast } from "@/core/overlays";
import { createStyles, view } from "@/theme/createStyles";
import { BEHIND, freeTop, IN_FRONT, type Measurable, thingsIn } from "./freePlace";
import { ToastCard } from "./ToastCard";

const GAP = 8;
/** By then what opens, closes or moves has come to rest; on a slow phone by the second time. */
const SETTLING_TIMES = [300, 1000];

type Layer = { drawsToasts: boolean };

let layers: readonly Layer[] = [];
const listeners = new Set<() => void>();

function setLayers(next: readonly Layer[]) {
  layers = next;
  listeners.forEach((listener) => listener());
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

const useLayers = () => useSyncExternalStore(subscribe, () => layers);

function useLayer(drawsToasts: boolean) {
  const [layer] = useState<Layer>({ drawsToasts });
  useEffect(() => {
    setLayers([...layers, layer]);
    return () => setLayers(layers.filter((other) => other !== layer));
  }, [layer]);
  return layer;
}

/** For what covers the screen without a window of its own. Toasts make way for the view that has these properties. */
export function useCovering() {
  const id = useId();
  useLayer(false);
  return { id: `${IN_FRONT}${id}` };
}

export function ToastLayer() {
  const layer = useLayer(true);
  const isTopmost = useLayers().findLast(({ drawsToasts }) => drawsToasts) === layer;
  const toasts = useSyncExternalStore(openToasts.subscribe, openToasts.get);
  return isTopmost && toasts.length > 0 ? <Stack toasts={toasts} /> : null;
}

const watchScreens = (onChange: () => void) => navigationRef.addListener("state", onChange);

/** Where the toasts stood last, in whichever window: they stay there until something comes to lie under them. */
let lastPlace: { toastId: string; top: number } | undefined;

function Stack({ toasts }: { toasts: readonly Toast[] }) {
  const id = useId();
  const insets = useSafeAreaInsets();
  const stack = useRef<View>(null);
  const keyboard = useKeyboardHeight();
  const top = useSharedValue(0);
  const [isPlaced, setIsPlaced] = useState(false);

  function place() {
    const element = stack.current as unknown as (Measurable & { parentElement: Measurable }) | null;
    if (!element) return;
    const layer = element.parentElement;
    const [own, window] = [element.getBoundingClientRect(), layer.getBoundingClientRect()];
    const height = own.bottom - own.top;
    const first = insets.top + GAP;
    const last = window.bottom - window.top - Math.max(insets.bottom, keyboard.get()) - GAP - height;
    const stays = toasts.some((toast) => toast.id === lastPlace?.toastId);
    const wanted = stays && lastPlace ? lastPlace.top : toasts[0]!.placement === "top" ? first : last;
    const next = freeTop(thingsIn(layer), height, [first, last], wanted);
    lastPlace = { toastId: toasts[0]!.id, top: next };
    top.set(isPlaced ? withTiming(next) : next);
    setIsPlaced(true);
  }

  const placeAgain = useEffectEvent(place);
  const screen = useSyncExternalStore(watchScreens, shownScreenKey);
  const isTyping = useGetKeyboardVisibility();
  const allLayers = useLayers();
  useEffect(() => {
    const timers = SETTLING_TIMES.map((time) => setTimeout(placeAgain, time));
    return () => timers.forEach(clearTimeout);
  }, [toasts, screen, isTyping, allLayers]);

  const placed = useAnimatedStyle(() => ({ top: top.get() }));
  return (
    <Animated.View
      ref={stack}
      id={`${BEHIND}${id}`}
      onLayout={place}
      style={[styles.stack, placed, !isPlaced && styles.unseen]}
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
    pointerEvents: "box-none",
  }),
  unseen: { opacity: 0 },
}));
