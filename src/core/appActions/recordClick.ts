import { service } from "@/core/api/clients";

/** Tells the app's backend of a pressed button. Nobody waits for it. */
export const recordClick = (event: string) =>
  void service.post("analytics/clicks", { event }).catch(() => undefined);
