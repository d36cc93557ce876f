import * as ExpoUpdates from "expo-updates";
import type { Updates } from "./types";

export const updates: Updates = {
  isEnabled: ExpoUpdates.isEnabled,
  channel: ExpoUpdates.channel,
  isEmbeddedLaunch: ExpoUpdates.isEmbeddedLaunch,
  updateId: ExpoUpdates.updateId,
  hasRestarted: ExpoUpdates.latestContext.restartCount > 0,
  check: async () => {
    const {
      isAvailable,
      isRollBackToEmbedded: isRollBack,
      manifest,
    } = await ExpoUpdates.checkForUpdateAsync();
    // The service does not count a way back to the built-in scripts as available, though it is fetched alike.
    return { isAvailable: isAvailable || isRollBack, manifest, isNew: isAvailable, isRollBack };
  },
  download: async () => {
    await ExpoUpdates.fetchUpdateAsync();
  },
  restart: () => ExpoUpdates.reloadAsync(),
};
