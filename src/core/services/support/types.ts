// What the app needs of a live-chat service. It shows its window over the app, and nothing comes back.
export type LiveChat = {
  /** Once, before any other verb. */
  configure(websiteId: string): void;
  /** Closes the window, and forgets the conversation and the values. What follows is this user's. */
  reset(userId: string | undefined): void;
  /** Stays until it is set again. */
  setSessionValue(key: string, value: string): void;
  /** `draft` is what the user's message begins with. */
  showChat(draft?: string): void;
  showHelpCentre(): void;
};
