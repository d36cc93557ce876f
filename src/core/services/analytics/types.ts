export type EventPayload = Record<string, unknown>;

/** A batch leaves as soon as `size` events wait, and `interval` ms after its first event otherwise. */
export type Batch = { size: number; interval: number };

/** The service that counts what users do, with their user id. */
export type AppAnalytics = {
  logEvent(name: string, payload?: EventPayload): void;
  setUserId(userId: string | null): void;
  logLogin(method: string): void;
};

/** The service that knows each user's traits and journeys. */
export type ProductAnalytics = {
  capture(name: string, properties?: EventPayload): void;
  identify(userId: string, traits: EventPayload): void;
  /** Properties that go with every later event. */
  register(properties: EventPayload): void;
  /** A screen came to the front. */
  screen(name: string, properties?: EventPayload): void;
};
