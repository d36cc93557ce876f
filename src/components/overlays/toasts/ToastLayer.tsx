// Draws the open toasts. Every window holds a layer and only the topmost one draws, so that a toast is never
// hidden behind a dialog.
import { useEffect, useState, useSyncExternalStore } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { openToasts, type Toast } from "@/core/overlays";
import { createStyles, view } from "@/theme/createStyles";
import { ToastCard } from "./ToastCard";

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
  const placed = (placement: "top" | "bottom") =>
    toasts
      .filter((toast) => (toast.placement ?? "top") === placement)
      .map((toast) => <ToastCard key={toast.id} toast={toast} />);

  return (
    <>
      <View style={[styles.stack, { top: insets.top + 12 }]}>{placed("top")}</View>
      <View style={[styles.stack, { bottom: insets.bottom + 24 }]}>{placed("bottom")}</View>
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
