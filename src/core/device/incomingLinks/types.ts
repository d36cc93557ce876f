export const scheme = "plinthora://";

/** Parameters without a path make a sign-in or attribution link, which names no screen. */
export const namesScreen = (url: string) =>
  url.startsWith(scheme) && !/^\/*[?#]/.test(url.slice(scheme.length));

/** The links that open the app, whoever is to act on them. */
export type IncomingLinks = {
  /** An address that leads to this app on this device. */
  ownAddress: string;
  /** The link that started the app, if one did. On a phone, a later one takes its place. */
  startLink(): Promise<string | undefined>;
  /** Takes a link that the app has opened itself, as if it had come from outside. */
  receive(url: string): void;
  /**
   * Reports the links that arrive while the app runs; `isFromApp` marks one that never passed Android. Answers with
   * the function that ends it.
   */
  subscribe(onLink: (url: string, isFromApp?: boolean) => void): () => void;
};
