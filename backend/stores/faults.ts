// Failures that a test asks for. Each belongs to one account, so that tests can run beside each other.
import type { Json } from "../http";
import { byAccount } from "./accountDeletion";

export type FaultKind =
  /** The connection breaks before an answer. */
  | "lost-connection"
  /** What was asked for is done, but a gateway answers that it took too long. */
  | "lost-answer"
  /** A network's login page answers, with status 200. */
  | "web-page"
  /** The next render is accepted and its job ends as "failed". */
  | "failed-job"
  /** The render is refused because the result would not resemble the request. */
  | "low-confidence";

export type Fault = {
  /** End of the request's path, such as "renovate" or "v2/collection"; without it every request matches. */
  path?: string;
  method?: string;
  kind?: FaultKind;
  status?: number;
  /** With `status`; null is sent as it is. */
  body?: unknown;
  /** Laid over the real answer, deeply: {system: {degraded: true}}. */
  patch?: Json;
  delayMs?: number;
  /** How many requests it meets; 1 when absent, 0 for all until cleared. */
  times?: number;
};

const faults = byAccount<Fault[]>();

export const addFault = (uid: string, fault: Fault) => faults.set(uid, [...(faults.get(uid) ?? []), fault]);
export const clearFaults = (uid: string) => faults.delete(uid);

const trimmed = (path: string) => path.replace(/^\/+|\/+$/g, "");

/** The first fault that meets this request, used up by one. */
export function takeFault(uid: string, method: string, path: string): Fault | undefined {
  const list = faults.get(uid) ?? [];
  const fault = list.find(
    (one) =>
      (!one.method || one.method.toUpperCase() === method) &&
      (!one.path || `/${trimmed(path)}`.endsWith(`/${trimmed(one.path)}`)),
  );
  if (!fault) return undefined;
  if (fault.times !== 0) {
    fault.times = (fault.times ?? 1) - 1;
    if (fault.times === 0)
      faults.set(
        uid,
        list.filter((one) => one !== fault),
      );
  }
  return fault;
}
