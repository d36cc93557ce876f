// An adapter whose SDK loads with its first use, so that a build without the service's key never runs it.
import { logger } from "@/core/logger";

export function loadOnce<Adapter>(load: () => Promise<Adapter>) {
  let loading: Promise<Adapter> | undefined;
  /** A load that failed is made again by the next use. */
  const get = () =>
    (loading ??= load().catch((error: unknown) => {
      loading = undefined;
      throw error;
    }));
  return {
    get,
    /** For verbs that nobody waits for: they reach the adapter in their order, and never fail. */
    tell: (say: (adapter: Adapter) => unknown) =>
      void get()
        .then(say)
        .catch((error: unknown) => logger.error("Failed to reach an outside service:", error)),
  };
}
