// Files that are the user's to keep: the app never removes them.

export type KeptDocument = {
  uri: string;
  /** Resolves when the share sheet has closed, and rejects when it cannot open. Absent where there is none. */
  share?: (title: string) => Promise<unknown>;
};

export type KeepDocument = (name: string, base64: string, mediaType: string) => Promise<KeptDocument>;
