import type { Screenshots } from "./types";

/** A browser does not tell of screenshots. */
export const screenshots: Screenshots = { hasPermission: async () => true, listen: () => () => undefined };
