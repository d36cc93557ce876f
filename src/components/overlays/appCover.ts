// What covers the whole app until it is over, such as an update. No other window opens above it: those that are asked for
// meanwhile open afterwards.
import { useEffect } from "react";
import { createWatched, useWatched } from "@/core/watched";

const isCovered = createWatched(false);

export function useAppCover(isShown: boolean) {
  useEffect(() => {
    if (!isShown) return;
    isCovered.set(true);
    return () => isCovered.set(false);
  }, [isShown]);
}

export const useIsAppCovered = () => useWatched(isCovered);
