// Sends events to the local backend in batches. A batch that fails is dropped: analytics never troubles anyone.
import { config } from "@/core/config";
import type { EventPayload } from "./types";

export type QueuedEvent = { name: string; properties?: EventPayload; at: string };

/** A batch leaves as soon as `size` events wait, and `interval` ms after its first event otherwise. */
export function createEventQueue(
  sink: "app" | "product",
  { size, interval }: { size: number; interval: number },
) {
  let waiting: QueuedEvent[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;

  function flush() {
    clearTimeout(timer);
    timer = undefined;
    const events = waiting;
    waiting = [];
    fetch(`${config.localBackend}/live/analytics`, {
      method: "POST",
      headers: { "Content-Type": "application/json" },
      body: JSON.stringify({ sink, events }),
    }).catch(() => undefined);
  }

  return (name: string, properties?: EventPayload) => {
    waiting.push({ name, properties, at: new Date().toISOString() });
    if (waiting.length >= size) flush();
    else timer ??= setTimeout(flush, interval);
  };
}
