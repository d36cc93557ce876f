// What covers the whole app until it is over, such as an update. No other window opens above it: those that are asked for
// meanwhile open afterwards.
import { useEffect, useSyncExternalStore } from "react";

let isCovered = false;
const listeners = new Set<() => void>();

function setCovered(covered: boolean) {
  isCovered = covered;
  listeners.forEach((listener) => listener());
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

export function useAppCover(isShown: boolean) {
  useEffect(() => {
    if (!isShown) return;
    setCovered(true);
    return () => setCovered(false);
  }, [isShown]);
}

export const useIsAppCovered = () => useSyncExternalStore(subscribe, () => isCovered);
