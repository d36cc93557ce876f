export type NotificationType = "success" | "error" | "warning" | "feature" | "personal" | "info";

type NotificationFields = { title?: string; body?: string; type?: string; feature_name?: string };

/** Senders write these by hand, so a target can stand in any of five fields. */
export type NotificationActionButton = {
  label?: string;
  text?: string;
  name?: string;
  href?: string;
  url?: string;
  link?: string;
  action?: unknown;
  onClick?: unknown;
};

/** A text, a set of buttons, or a button itself. */
export type NotificationBlock = NotificationActionButton & {
  type?: string;
  content?: unknown;
  buttons?: NotificationActionButton[];
};

export type NotificationFeedItem = {
  id: string;
  inserted_at?: string;
  read_at?: string | null;
  blocks?: NotificationBlock[];
  data?: (NotificationFields & { data?: NotificationFields }) | null;
};

export type NotificationFeedState = {
  items: NotificationFeedItem[];
  /** The service's own count, which includes items that are not loaded. */
  metadata: { unread_count: number };
  /** "error" from a fetch that failed until one that succeeds. */
  networkStatus?: string;
};

/** One user's feed, kept current by the service. Whatever the service refuses rejects, and is taken back. */
export type NotificationFeed = {
  getState(): NotificationFeedState;
  subscribe(onChange: () => void): () => void;
  fetch(): Promise<void>;
  markAsRead(items: NotificationFeedItem[]): Promise<void>;
  /** Also those that are not loaded. The service goes on with it after its answer, so that a fetch may come too soon. */
  markAllAsRead(): Promise<void>;
  archive(item: NotificationFeedItem): Promise<void>;
  dispose(): void;
};

/** The notification service, acting for one user. */
export type NotificationClient = {
  userId: string;
  openFeed(): NotificationFeed;
  markInteracted(messageId: string): Promise<void>;
  setPushToken(token: string): Promise<void>;
  /** For a user who has left this device. The token of another device stays. */
  removePushToken(formerUserId: string, token: string): Promise<void>;
  close(): void;
};
