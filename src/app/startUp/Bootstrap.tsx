// Invisible: starts the app when it mounts, follows links while it lives, and reloads the app's assets on every
// return to the foreground.
import { useEffect } from "react";
import { useReturnToForeground } from "@/core/device/appState";
import { getIsFirstLaunch } from "@/core/device/flags";
import { logger } from "@/core/logger";
import { getAppAssets } from "@/store/session/appThunks";
import { store } from "@/store/store";
import { listenForLinks } from "../links/listenForLinks";
import { initializeServices } from "./initializeServices";
import { retryMissedLoads } from "./retryMissedLoads";

export function Bootstrap() {
  useEffect(() => {
    logger.debug("[Bootstrap] Starting the initialization chain");
    const stopRetrying = retryMissedLoads();
    void initializeServices();
    const stopListening = listenForLinks();
    // The chain asks again, and tells of a failure.
    getIsFirstLaunch().catch(() => undefined);
    return () => {
      logger.debug("[Bootstrap] Cleaning up listeners");
      stopListening();
      stopRetrying();
    };
  }, []);

  useReturnToForeground(reloadAssets);
  return null;
}

const reloadAssets = () => void requestAnimationFrame(() => store.dispatch(getAppAssets()));
