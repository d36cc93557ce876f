import { type RefObject, useEffect, useEffectEvent } from "react";
import type { View } from "react-native";
import type { WheelTurn } from "./useWheel";

/** Zooming with the mouse's wheel or a pinch on a trackpad, which browsers report as a turn with "ctrl" held. */
export function useWheel(view: RefObject<View | null>, onTurn: (turn: WheelTurn) => void) {
  const turned = useEffectEvent(onTurn);
  useEffect(() => {
    const element = view.current as unknown as HTMLElement | null;
    const listen = (event: WheelEvent) => {
      // The page would scroll, or grow as a whole.
      event.preventDefault();
      const box = element!.getBoundingClientRect();
      const growth = Math.exp(-event.deltaY * (event.ctrlKey ? 0.01 : 0.002));
      turned({ growth, x: event.clientX - box.left, y: event.clientY - box.top });
    };
    element?.addEventListener("wheel", listen, { passive: false });
    return () => element?.removeEventListener("wheel", listen);
  }, [view]);
}
