import * as ExpoUpdates from "expo-updates";
import type { Updates } from "./types";

export const updates: Updates = {
  isEnabled: ExpoUpdates.isEnabled,
  channel: ExpoUpdates.channel,
  isEmbeddedLaunch: ExpoUpdates.isEmbeddedLaunch,
  updateId: ExpoUpdates.updateId,
  check: ExpoUpdates.checkForUpdateAsync,
  download: async () => {
    await ExpoUpdates.fetchUpdateAsync();
  },
  restart: () => ExpoUpdates.reloadAsync(),
};
