export type UpdateCheck = { isAvailable: boolean; manifest?: unknown; isNew?: boolean; isRollBack?: boolean };

/** The service that replaces the app's scripts between store releases. */
export type Updates = {
  isEnabled: boolean;
  channel: unknown;
  isEmbeddedLaunch?: boolean;
  updateId?: string | null;
  /** Whether an update has restarted the app since its process began. */
  hasRestarted?: boolean;
  check(): Promise<UpdateCheck>;
  download(): Promise<void>;
  /** Restarts the app on the newest downloaded scripts. */
  restart(): Promise<void>;
};
