// Where errors go that nobody is told about.
import { config } from "@/core/config";
import { createLocalCrashReporting } from "./localCrashReporting";
import { createSentry } from "./sentry";
import type { CrashReporting } from "./types";

const dsn = config.keys.sentryDsn;

/**
 * Chosen once, as the module is evaluated. The SDK's import is handed over as a function, so
 * choosing loads nothing.
 */
export const crashReporting: CrashReporting = dsn
  ? createSentry(dsn, () => import("@sentry/react-native"))
  : createLocalCrashReporting();

/**
 * Works detached from its object because neither implementation's `start` uses `this`.
 */
export const initializeSentry = crashReporting.start;
