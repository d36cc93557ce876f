/** What the message widgets read of a chat's message or of an item of the workspace's feed. */
export type MessageRecord = {
  /** "user" for the user's own. */
  source: string;
  timestamp: string | number;
  payload: {
    /** Markdown, but for the user's own words. */
    content?: string;
    /** Local files, stored pictures' ids or addresses. */
    images?: string[];
    tempAspectRatio?: number;
    aspectRatio?: number;
    outputId?: string;
  };
};
