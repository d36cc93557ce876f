import { onlineManager } from "@tanstack/react-query";
import { useEffect, useState } from "react";
import { AppState } from "react-native";
import { logger } from "./logger";

/**
 * A module that loads once it is wanted, for work that the app can do without: a load that fails breaks nothing, and is
 * made again when the app or the network comes back. `load` must stay the same function.
 */
export function useLoaded<Module extends object>(load: () => Promise<Module>, isWanted: boolean) {
  const [loaded, setLoaded] = useState<Module>();
  useEffect(() => {
    if (!isWanted || loaded) return;
    const attempt = () =>
      void load().then(setLoaded, (error) => logger.warn("Failed to load a module", error));
    attempt();
    const foreground = AppState.addEventListener("change", (state) => state === "active" && attempt());
    const stopWatchingNetwork = onlineManager.subscribe((isOnline) => isOnline && attempt());
    return () => {
      foreground.remove();
      stopWatchingNetwork();
    };
  }, [load, isWanted, loaded]);
  return loaded;
}
