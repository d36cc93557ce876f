import { createEventQueue } from "./eventQueue";
import type { Batch, EventPayload, ProductAnalytics } from "./types";

export function createLocalProductAnalytics(batch: Batch): ProductAnalytics {
  const send = createEventQueue("product", batch);
  let everyEvent: EventPayload = {};
  const capture: ProductAnalytics["capture"] = (name, properties) =>
    send(name, { ...everyEvent, ...properties });
  const register: ProductAnalytics["register"] = (properties) => {
    everyEvent = { ...everyEvent, ...properties };
  };

  return {
    capture,
    register,
    identify(userId, traits) {
      register({ distinct_id: userId });
      capture("$identify", { $set: traits });
    },
    screen: (name, properties) => capture("$screen", { ...properties, $screen_name: name }),
  };
}
