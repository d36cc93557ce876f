import { createEventQueue } from "./eventQueue";
import type { EventPayload, ProductAnalytics } from "./types";

const send = createEventQueue("product", { size: 5, interval: 5000 });
let everyEvent: EventPayload = {};

export const productAnalytics: ProductAnalytics = {
  capture: (name, properties) => send(name, { ...everyEvent, ...properties }),
  identify: (userId, traits) => {
    everyEvent = { ...everyEvent, distinct_id: userId };
    productAnalytics.capture("$identify", { $set: traits });
  },
  register: (properties) => {
    everyEvent = { ...everyEvent, ...properties };
  },
  screen: (name, properties) => productAnalytics.capture("$screen", { ...properties, $screen_name: name }),
};
