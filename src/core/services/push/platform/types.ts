/** The data of a push message, as far as the app reads them. They come from outside and can be anything. */
export type PushPayload = Partial<
  Record<"deeplink" | "deep_link" | "knock_message_id" | "message_id" | "id", unknown>
>;

export type PushPermission = "granted" | "denied" | "undetermined";

/** A message that arrives while the app is in front is not shown: the feed's toast tells of it. */
export type PushPlatform = {
  getPermission(): Promise<PushPermission>;
  /** Asks only while the user has not decided. */
  requestPermission(): Promise<boolean>;
  /** Nothing where the build has no service that would deliver to it. */
  getToken(): Promise<string | undefined>;
  subscribeToTopic(topic: string): Promise<unknown>;
  /** Answers with the function that ends it. The tap that started the app is reported once, as "closed_app". */
  listen(listener: {
    onToken(token: string): void;
    onTap(payload: PushPayload, source: "background" | "closed_app"): void;
  }): Promise<() => void>;
};
