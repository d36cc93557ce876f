import type { Screenshots } from "./types";

/** A browser does not tell of screenshots. */
export const screenshots: Screenshots = {
  hasScreenCapturePermissions: async () => true,
  listen: () => () => undefined,
};
