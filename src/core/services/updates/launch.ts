// Which scripts this run of the app came from.
import { updates } from ".";

export const getCurrentChannel = () =>
  typeof updates.channel === "string" && updates.channel ? updates.channel : "production";

export const isOtaEnabled = () => updates.isEnabled;

export const isEmbeddedLaunch = () => !updates.isEnabled || (updates.isEmbeddedLaunch ?? true);

export const isOtaLaunch = () => !isEmbeddedLaunch() && Boolean(updates.updateId);
