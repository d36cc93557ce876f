// Without a crash-reporting key, reports go to the console and to the local backend's list.
import { createClient } from "@/core/api/createClient";
import { identityHeaders } from "@/core/api/requestHeaders";
import { config } from "@/core/config";
import { logger } from "@/core/logger";
import { redacted } from "@/core/utils/withoutSecrets";
import { isWorthReporting } from "./isWorthReporting";
import type { CrashReporting } from "./types";

export function createLocalCrashReporting(): CrashReporting {
  const collector = createClient(`${config.localBackend}/live/analytics`, { headers: [identityHeaders] });
  // Shared by the methods below; reports made before `setUser` carry undefined here.
  let userId: string | undefined;
  return {
    start: () => logger.log("Crash reporting is not configured, skipping its initialization"),
    wrap: (Root) => Root,
    followNavigation: () => undefined,
    // Keeps the id alone, so the email never reaches a report from here.
    setUser: ({ id }) => {
      userId = id;
    },
    // Nobody waits for the post, and its failure is swallowed: the caller sees neither a promise
    // nor a rejection.
    captureMessage: (message, level) =>
      void collector.post("crashes", redacted({ message, level, userId })).catch(() => undefined),
    captureException: (error, details) => {
      // Noise and refused tokens stop here, before the console as well as the list.
      if (!isWorthReporting(error)) return;
      logger.error("[crashReporting]", error, details ?? {});
      // `String(error)` gives name and message, such as "Error: Bad key"; the stack is not posted.
      collector
        .post("crashes", redacted({ error: String(error), userId, ...details }))
        .catch(() => undefined);
    },
  };
}
