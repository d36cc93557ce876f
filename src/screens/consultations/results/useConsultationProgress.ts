// Follows one consultation's status for as long as its screen is in front. Another consultation or a new follow-up
// needs a new instance.
import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import type { ConsultationStatusInfo } from "@/core/api/consultationsApi";
import { useReturnToForeground } from "@/core/device/appState";
import type { RouteParams } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { markDesignConsultationNotificationSeen } from "@/flows/consultations/consultationNotices";
import { isRefusal } from "@/flows/consultations/consultationQueries";
import { usePromisedRevision } from "../data/promisedRevision";
import { hasReachedRevision, isAwaitedRevisionReady } from "../data/statusPolling";
import { useDesignConsultation } from "../data/useDesignConsultation";
import { minutesLeft, stageOf } from "./pollingStages";

export type ConsultationResultsParams = RouteParams["DesignConsultationResultsScreen"];

const reportedEntryPoints: (string | undefined)[] = ["push_notification", "email_deeplink"];

export function useConsultationProgress({
  consultationId,
  entryPoint,
  forceRepoll = false,
  expectedRevisionWhenReady,
}: ConsultationResultsParams) {
  const isFocused = useIsFocused();
  const promised = usePromisedRevision(consultationId);
  /** Open until the first status chooses; from then on only the user leaves the status views for a report. */
  const [chosenView, setChosenView] = useState<"status" | { revision: number } | undefined>(
    forceRepoll ? "status" : undefined,
  );
  const [openedAt] = useState(Date.now);
  const [seenInWorkAt, setSeenInWorkAt] = useState<number>();
  const report = typeof chosenView === "object" ? chosenView : undefined;
  const repoll = {
    forceRepoll: forceRepoll || promised !== undefined,
    // A report that stays open waits as well, for a revision that was asked for after it.
    showPollingState: !report || !hasReachedRevision(report.revision, promised ?? 0),
    expectedRevisionWhenReady: promised ?? expectedRevisionWhenReady,
    hasSeenProcessingSinceRepoll: seenInWorkAt !== undefined,
  };

  // Reading `dataUpdatedAt` makes an answer like the last one redraw too, which moves the stages on.
  const { dataUpdatedAt, error, refetch, ...query } = useDesignConsultation({
    consultationId,
    enableStatusQuery: true,
    pollStatusWhileProcessing: isFocused,
    repollStatusOptions: isFocused ? repoll : undefined,
  }).consultationStatusQuery;
  // One left from an earlier visit could show a report that is being revised: it counts once asking again has failed.
  const data = query.isFetchedAfterMount ? query.data : undefined;
  const status = data?.status;
  const revisionNumber = data?.revisionNumber;
  const isCompleted = data !== undefined && isAwaitedRevisionReady(data, repoll);
  const showResult = () => setChosenView({ revision: revisionNumber ?? 0 });
  const hasFailed = status === "failed";
  // A revision that failed leaves the report before it, if there is one.
  const shownReport = report ?? (hasFailed ? { revision: revisionNumber ?? 0 } : undefined);

  if (data && !chosenView) {
    if (isCompleted) showResult();
    else setChosenView("status");
  }
  if (status === "processing" && seenInWorkAt === undefined) setSeenInWorkAt(dataUpdatedAt);

  // Only work is polled, so each return of the user asks for any other status again.
  const refresh = () => {
    if (isFocused) void refetch({ cancelRefetch: false });
  };
  useReturnToForeground(refresh);
  const onFocusChange = useEffectEvent(refresh);
  useEffect(() => onFocusChange(), [isFocused]);

  useNoteOfVisit({ consultationId, entryPoint, status, revisionNumber });

  return {
    isLoading: !chosenView && !error,
    // A poll that failed takes nothing away that is known: the next one follows.
    failure: data && !isRefusal(error) ? undefined : error,
    retry: () => void refetch(),
    revisionNumber,
    stage: stageOf(status, minutesLeft(forceRepoll ? openedAt : seenInWorkAt, dataUpdatedAt)),
    isCompleted,
    report: shownReport && {
      ...shownReport,
      hasFailed,
      isBeingRevised: !isCompleted && !hasFailed,
      hasNewer: status === "ready" && hasReachedRevision(revisionNumber, shownReport.revision + 1),
    },
    showResult,
  };
}

type Visit = Pick<ConsultationResultsParams, "consultationId" | "entryPoint"> &
  Partial<ConsultationStatusInfo>;

/** What the user has seen here needs no further notice; where they came from is reported once. */
function useNoteOfVisit({ consultationId, entryPoint, status, revisionNumber }: Visit) {
  useEffect(() => {
    if (!status || typeof revisionNumber !== "number") return;
    markDesignConsultationNotificationSeen({ consultationId, revisionNumber, status }).catch(() => undefined);
  }, [consultationId, revisionNumber, status]);

  const isOpeningReported = useRef(false);
  useEffect(() => {
    if (!status || isOpeningReported.current || !reportedEntryPoints.includes(entryPoint)) return;
    isOpeningReported.current = true;
    trackEvent("design_consultation_results_opened", {
      consultation_id: consultationId,
      entry_point: entryPoint,
      source: entryPoint,
      status,
    });
  }, [consultationId, entryPoint, status]);
}
