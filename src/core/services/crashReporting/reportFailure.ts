import { crashReporting } from "./crashReporting";

/** For a `catch`: `reportFailure("NotificationsScreen", "loadFavorites")` reports the error that it is handed. */
export const reportFailure =
  (location: string, operation: string, extra?: Record<string, unknown>) => (error: unknown) =>
    crashReporting.captureException(error, {
      tags: { location, operation },
      extra: { ...extra, error_message: error instanceof Error ? error.message : String(error) },
    });
