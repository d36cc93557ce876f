// Where errors go that nobody is told about. Without a crash-reporting key they go to the console.
import { logger } from "@/core/logger";

export type ErrorDetails = { tags?: Record<string, string>; extra?: Record<string, unknown> };

export type CrashReporting = {
  setUser(user: { id: string; email: string } | null): void;
  captureException(error: unknown, details?: ErrorDetails): void;
};

export const crashReporting: CrashReporting = {
  setUser: () => undefined,
  captureException: (error, details) => {
    if ((error as { skipSentry?: boolean } | undefined)?.skipSentry) return;
    logger.error("[crashReporting]", error, details ?? {});
  },
};
