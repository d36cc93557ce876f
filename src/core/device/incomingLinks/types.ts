export const scheme = "plinthora://";

/** The links that open the app, whoever is to act on them. */
export type IncomingLinks = {
  /** An address that leads to this app on this device. */
  ownAddress: string;
  /** The link that started the app, if one did. The answer is the same for the whole run. */
  startLink(): Promise<string | undefined>;
  /** Reports the links that arrive while the app runs. Answers with the function that ends it. */
  subscribe(onLink: (url: string) => void): () => void;
};
