export type Shared = {
  /** Addresses of local files. */
  files?: string[];
  mediaType?: string;
  message?: string;
  url?: string;
  subject?: string;
};

/**
 * True once something was handed on; false when the user closed the sheet. Rejects when it cannot open. On Android it is
 * mostly false: few apps tell that they have taken something.
 */
export type OpenShareSheet = (shared: Shared) => Promise<boolean>;
