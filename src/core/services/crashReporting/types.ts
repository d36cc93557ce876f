import type { ComponentType } from "react";

export type ErrorDetails = {
  /** "error" when left out. */
  level?: "warning";
  tags?: Record<string, string>;
  extra?: Record<string, unknown>;
};

export type CrashReporting = {
  /** Once, before the root component is wrapped. Never throws. */
  start(): void;
  /** Gives the root component as it is to be registered. */
  wrap(Root: ComponentType): ComponentType;
  /** Lets reports name the screens that led to them. Called whenever a navigation container has become ready. */
  followNavigation(): void;
  setUser(user: { id: string; email: string }): void;
  captureMessage(message: string, level: "info"): void;
  captureException(error: unknown, details?: ErrorDetails): void;
};

/** The service that keeps the logs of native crashes. It gathers them itself, and is only told whose they are. */
export type NativeCrashes = { setUserId(userId: string): void };
