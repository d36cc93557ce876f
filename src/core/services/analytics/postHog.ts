import type { PostHog } from "posthog-react-native";
import { withoutSecrets } from "@/core/utils/withoutSecrets";
import type { Batch, ProductAnalytics } from "./types";

type Properties = Parameters<PostHog["register"]>[0];

/** The service's code loads with the first event, so a build without a key never runs it. */
export function createPostHog(key: string, host: string, batch: Batch): ProductAnalytics {
  let client: Promise<PostHog> | undefined;
  const load = () =>
    import("posthog-react-native").then(
      ({ PostHog: Client }) =>
        new Client(key, {
          host: host || undefined,
          flushAt: batch.size,
          flushInterval: batch.interval,
          captureAppLifecycleEvents: true,
          // The service's own "Application Opened" holds the link that opened the app, with its sign-in code.
          before_send: (event) =>
            typeof event?.properties?.url === "string"
              ? { ...event, properties: { ...event.properties, url: withoutSecrets(event.properties.url) } }
              : event,
        }),
    );
  const tell = (use: (loaded: PostHog) => unknown) => {
    client ??= load();
    client.then(use).catch(() => undefined);
  };

  return {
    capture: (name, properties) => tell((loaded) => loaded.capture(name, properties as Properties)),
    identify: (userId, traits) => tell((loaded) => loaded.identify(userId, traits as Properties)),
    register: (properties) => tell((loaded) => loaded.register(properties as Properties)),
    screen: (name, properties) => tell((loaded) => loaded.screen(name, properties as Properties)),
  };
}
