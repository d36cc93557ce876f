import { HttpError, refusalBody } from "@/core/api/createClient";

/** A refusal that the app answers in its own way. Of the failure itself only what may be kept and logged is left. */
export type RenovationRefusal = {
  fairUseLimitExceeded?: true;
  confidenceLow?: true;
  error: { status?: number; message: string };
};

/** Throws every other failure on. */
export function refusalOf(failure: unknown): RenovationRefusal {
  if (failure instanceof HttpError) {
    const status = failure.response?.status;
    const error = { status, message: failure.message };
    if (status === 429) return { fairUseLimitExceeded: true, error };
    if (refusalBody<{ message: string }>(failure)?.message === "confidence check failed")
      return { confidenceLow: true, error };
  }
  throw failure;
}
