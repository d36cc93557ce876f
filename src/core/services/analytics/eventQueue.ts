// Sends events to the local backend in batches. A batch that fails is dropped: analytics never troubles anyone.
import { createClient } from "@/core/api/createClient";
import { identityHeaders } from "@/core/api/requestHeaders";
import { config } from "@/core/config";
import type { Batch, EventPayload } from "./types";

const collector = createClient(`${config.localBackend}/live/analytics`, { headers: [identityHeaders] });

export function createEventQueue(sink: "app" | "product", { size, interval }: Batch) {
  let events: { name: string; properties?: EventPayload; at: string }[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;

  function flush() {
    clearTimeout(timer);
    timer = undefined;
    collector.post(sink, { events }).catch(() => undefined);
    events = [];
  }

  return (name: string, properties?: EventPayload) => {
    events.push({ name, properties, at: new Date().toISOString() });
    if (events.length >= size) flush();
    else timer ??= setTimeout(flush, interval);
  };
}
