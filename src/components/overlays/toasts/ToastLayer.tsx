// Draws the open toasts, where nothing has to be pressed: notices near the lower edge, hints under the header. Every
// window holds a layer and only the topmost one draws, so that a toast is never hidden behind a dialog.
import { useEffect, useState, useSyncExternalStore } from "react";
import { View } from "react-native";
import Animated, { useAnimatedStyle } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useKeyboardHeight } from "@/components/keyboard";
import { openToasts, type Toast } from "@/core/overlays";
import { createStyles, view } from "@/theme/createStyles";
import { useScreenBars, usualBars } from "./screenBars";
import { ToastCard } from "./ToastCard";

const GAP = 8;

let layers: readonly symbol[] = [];
const listeners = new Set<() => void>();

function setLayers(next: readonly symbol[]) {
  layers = next;
  listeners.forEach((listener) => listener());
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

function useIsTopmost(): boolean {
  const [layer] = useState(() => Symbol("toast layer"));
  useEffect(() => {
    setLayers([...layers, layer]);
    return () => setLayers(layers.filter((other) => other !== layer));
  }, [layer]);
  const topmost = useSyncExternalStore(subscribe, () => layers.at(-1));
  return topmost === layer;
}

export function ToastLayer() {
  const topmost = useIsTopmost();
  const toasts = useSyncExternalStore(openToasts.subscribe, openToasts.get);
  return topmost && toasts.length > 0 ? <Stacks toasts={toasts} /> : null;
}

function Stacks({ toasts }: { toasts: readonly Toast[] }) {
  const insets = useSafeAreaInsets();
  const screenBars = useScreenBars();
  // A window covers the screen's own bars.
  const isInWindow = layers.length > 1;
  const bars = isInWindow ? usualBars : screenBars;
  const keyboard = useKeyboardHeight();
  const noticeEdge = useAnimatedStyle(() =>
    // A dialog or a sheet with a field fills what the keyboard leaves, but for the upper edge.
    isInWindow && keyboard.get() > 0
      ? { top: insets.top + GAP, bottom: "auto" }
      : { top: "auto", bottom: Math.max(insets.bottom, keyboard.get()) + bars.bottom + GAP },
  );
  const placed = (placement: "top" | "bottom") =>
    toasts
      .filter((toast) => (toast.placement ?? "bottom") === placement)
      .map((toast) => <ToastCard key={toast.id} toast={toast} />);

  return (
    <>
      <View style={[styles.stack, { top: insets.top + bars.top + GAP }]}>{placed("top")}</View>
      <Animated.View style={[styles.stack, noticeEdge]}>{placed("bottom")}</Animated.View>
    </>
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
}));
