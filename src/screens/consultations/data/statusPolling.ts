// When a consultation's status is asked for again, and when what the user waits for has come.
import type { ConsultationStatusInfo } from "@/core/api/consultationsApi";

/** After a follow-up the service goes on calling the earlier revision ready for a while. */
export type RepollStatusOptions = {
  forceRepoll: boolean;
  showPollingState: boolean;
  expectedRevisionWhenReady?: number;
  hasSeenProcessingSinceRepoll: boolean;
};

export const hasReachedRevision = (revisionNumber: number | null | undefined, wanted: number) =>
  typeof revisionNumber === "number" && revisionNumber >= wanted;

export function isAwaitedRevisionReady(
  { status, revisionNumber }: ConsultationStatusInfo,
  { forceRepoll, expectedRevisionWhenReady, hasSeenProcessingSinceRepoll }: RepollStatusOptions,
) {
  if (status !== "ready") return false;
  if (!forceRepoll) return true;
  return expectedRevisionWhenReady === undefined
    ? hasSeenProcessingSinceRepoll
    : hasReachedRevision(revisionNumber, expectedRevisionWhenReady);
}

export function shouldPollAgain(
  last: ConsultationStatusInfo | undefined,
  whileProcessing?: boolean,
  repoll?: RepollStatusOptions,
) {
  if (!last || last.status === "failed") return false;
  if (whileProcessing && last.status === "processing") return true;
  return Boolean(repoll?.forceRepoll && repoll.showPollingState && !isAwaitedRevisionReady(last, repoll));
}
