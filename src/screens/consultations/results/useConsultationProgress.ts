// Follows one consultation's status for as long as its screen is in front. Another consultation or a new follow-up
// needs a new instance.
import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useReturnToForeground } from "@/core/device/appState";
import type { RouteParams } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { markDesignConsultationNotificationSeen } from "@/flows/consultations/consultationNotices";
import { isAwaitedRevisionReady } from "../data/statusPolling";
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
  /** Open until the first status chooses; from then on only the user leaves the status views. */
  const [chosenView, setChosenView] = useState<"status" | "result" | undefined>(
    forceRepoll ? "status" : undefined,
  );
  const [hasSeenProcessingSinceRepoll, setHasSeenProcessing] = useState(false);
  const [processingStartedAt, setProcessingStartedAt] = useState(() =>
    forceRepoll ? Date.now() : undefined,
  );
  const showPollingState = chosenView !== "result";
  const repoll = { forceRepoll, showPollingState, expectedRevisionWhenReady, hasSeenProcessingSinceRepoll };

  // Reading `dataUpdatedAt` makes an answer like the last one redraw too, which moves the stages on.
  const { data, dataUpdatedAt, isLoading, isError, refetch } = useDesignConsultation({
    consultationId,
    enableStatusQuery: true,
    pollStatusWhileProcessing: isFocused,
    repollStatusOptions: isFocused ? repoll : undefined,
  }).consultationStatusQuery;
  const status = data?.status;
  const revisionNumber = data?.revisionNumber;

  if (status && !chosenView) setChosenView(status === "ready" ? "result" : "status");
  if (status === "processing" && !hasSeenProcessingSinceRepoll) {
    setHasSeenProcessing(true);
    setProcessingStartedAt(processingStartedAt ?? dataUpdatedAt);
  }

  // A draft is not polled, so each return of the user asks for it again.
  const refetchDraft = () => {
    if (isFocused && status === "draft") void refetch({ cancelRefetch: false });
  };
  useReturnToForeground(refetchDraft);
  const onFocusChange = useEffectEvent(refetchDraft);
  useEffect(() => onFocusChange(), [isFocused]);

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

  return {
    isLoading,
    isError,
    retry: () => void refetch(),
    status,
    revisionNumber,
    stage: stageOf(status, minutesLeft(processingStartedAt, dataUpdatedAt)),
    isCompleted: data !== undefined && isAwaitedRevisionReady(data, repoll),
    showPollingState,
    showResult: () => setChosenView("result"),
  };
}
