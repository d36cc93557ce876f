export type Screenshots = {
  /** Asks where the system wants to be asked. */
  hasScreenCapturePermissions(): Promise<boolean>;
  /** Answers with the function that ends it. */
  listen(listener: () => void): () => void;
};
