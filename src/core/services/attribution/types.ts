/** Parameters of an opened link, as far as the app reads them. */
export type LinkOpenParams = {
  /** The replay of the open that started the app. */
  "+rn_cached_initial_event"?: boolean;
  /** The link is one of the attribution service's own. */
  "+clicked_branch_link"?: boolean;
  /** The app was opened by some other link, passed through. */
  "+non_branch_link"?: string;
  image_url?: string;
  tell_olvo?: string;
  ref?: string;
  article?: string;
  deep_link?: string;
  deeplink?: string;
  $deeplink_path?: string;
  consultationId?: string;
  entryPoint?: string;
  referralCode?: string;
};

export type LinkOpen = { error?: unknown; params?: LinkOpenParams; uri?: string };

export type LinkOpenListener = {
  onOpenStart?(open: { uri?: string; cachedInitialEvent?: boolean }): void;
  onOpenComplete(open: LinkOpen): void;
};

export type Attribution = {
  setIdentity(userId: string): void;
  /** Answers with the function that ends the subscription. */
  subscribe(listener: LinkOpenListener): () => void;
};
