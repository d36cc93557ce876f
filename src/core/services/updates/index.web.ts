import type { Updates } from "./types";

/** A browser loads the newest scripts with the page. */
export const updates: Updates = {
  isEnabled: false,
  channel: null,
  isEmbeddedLaunch: true,
  check: async () => ({ isAvailable: false }),
  download: async () => undefined,
  restart: async () => globalThis.location.reload(),
};
