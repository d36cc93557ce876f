// The records of the feature-request board's service. Its times may come without a zone, and are UTC then.

export type BoardId = string | number;

export type FeatureRequest = {
  id: BoardId;
  title: string;
  description: string;
  category: string[];
  status: string;
  tags: string[];
  vote_count: number;
  comment_count: number;
  screenshots: string[];
  user_id?: string;
  user_email?: string;
  updated_at: string;
};

export type NewFeatureRequest = {
  title: string;
  description: string;
  screenshots: string[];
  category?: string;
};

export type PostTexts = Pick<FeatureRequest, "title" | "description">;

export type FeatureRequestFilters = { status?: string; sortBy?: string; category?: string };

export type FeatureRequestComment = {
  id: BoardId;
  /** Markdown. */
  comment: string;
  /** Speaks for the support team. */
  is_admin_note: boolean;
  user_email?: string;
  created_at: string;
  updated_at?: string;
};

export type AuditTrailEntry = {
  id: BoardId;
  /** A status change when absent. */
  event_type?: "status_change" | "comment_added" | "category_change";
  new_status?: string;
  new_category?: string;
  user_email?: string;
  created_at: string;
};

export type WatchersInfo = { watchers: unknown[]; count: number; isUserWatching: boolean };
