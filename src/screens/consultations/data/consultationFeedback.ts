// What the user thinks of one revision. It is kept on the device and told to analytics; the service never hears it.
import { isRecord } from "@/core/api/shape";
import { keyValueStore } from "@/core/device/keyValueStore";
import { trackEvent } from "@/core/services/analytics/trackEvent";

export type Verdict = "positive" | "negative";
/**
 * ratedAt is in milliseconds, as Date.now() gives it, or 0 where the stored record has no number.
 */
export type ConsultationFeedbackState = { verdict: Verdict; ratedAt: number; hasExtensiveFeedback: boolean };
export type ExtensiveFeedback = { reasons: string[]; message: string | null };
export type Revision = { consultationId: string; revisionNumber: number };

/**
 * Each revision has its own key. A change to this pattern would leave the ratings already on a
 * device unfound.
 */
const keyOf = ({ consultationId, revisionNumber }: Revision) =>
  `design_consultation_rating:${consultationId}:rev:${revisionNumber}`;

const isVerdict = (value: unknown): value is Verdict => value === "positive" || value === "negative";

/**
 * The result is unknown because valid JSON can still be something other than a record, such as
 * null; the reader has to check it.
 */
function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    // Earlier versions stored the bare verdict.
    return { verdict: text };
  }
}

/**
 * Without a valid verdict the whole record counts as absent, while a faulty time or flag only
 * falls back to its default.
 */
export async function readFeedback(revision: Revision): Promise<ConsultationFeedbackState | null> {
  const stored = parsed((await keyValueStore.get(keyOf(revision))) ?? "");
  if (!isRecord(stored) || !isVerdict(stored.verdict)) return null;
  return {
    verdict: stored.verdict,
    ratedAt: typeof stored.ratedAt === "number" ? stored.ratedAt : 0,
    hasExtensiveFeedback: stored.hasExtensiveFeedback === true,
  };
}

/**
 * A new verdict replaces the whole record, so the mark of earlier detailed feedback goes back to
 * false.
 */
export async function storeVerdict(revision: Revision, verdict: Verdict): Promise<ConsultationFeedbackState> {
  const state = { verdict, ratedAt: Date.now(), hasExtensiveFeedback: false };
  await keyValueStore.set(keyOf(revision), JSON.stringify(state));
  trackEvent("design_consultation_rating", { verdict, ...revision });
  return state;
}

export async function storeExtensiveFeedback(
  revision: Revision,
  { reasons, message }: ExtensiveFeedback,
): Promise<ConsultationFeedbackState> {
  // The defaults step in when no rating was read. They replace undefined alone, so a stored time
  // of 0 stays 0.
  const { verdict = "negative", ratedAt = Date.now() } = (await readFeedback(revision)) ?? {};
  const state = { verdict, ratedAt, hasExtensiveFeedback: true };
  await keyValueStore.set(keyOf(revision), JSON.stringify(state));
  // The reasons and the message go to analytics only; the device keeps no more than the flag that
  // they were given.
  trackEvent("design_consultation_feedback_submitted", {
    verdict,
    ...revision,
    reasons: reasons.join(", "),
    message,
  });
  return state;
}
