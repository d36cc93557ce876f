import type { RouteProp } from "@react-navigation/native";
import { Loading } from "@/components/loaders/Loading";
import type { RouteParams } from "@/core/routes";
import { ConsultationResultState } from "./report/ConsultationResultState";
import { FailedState, NotLoadedState } from "./FailedState";
import { PollingState } from "./waiting/PollingState";
import { type ConsultationResultsParams, useConsultationProgress } from "./useConsultationProgress";

export function DesignConsultationResultsScreen({
  route: { params },
}: {
  route: RouteProp<RouteParams, "DesignConsultationResultsScreen">;
}) {
  if (!params?.consultationId) return null;
  // A link or a follow-up hands the open screen new parameters: it then starts over, with a fresh status.
  return (
    <Results key={[params.consultationId, params.forceRepoll, params.refreshToken].join()} {...params} />
  );
}

function Results(params: ConsultationResultsParams) {
  const { consultationId, entryPoint } = params;
  const { stage, revisionNumber, isCompleted, ...progress } = useConsultationProgress(params);

  if (progress.isLoading) return <Loading />;
  if (progress.isError) return <NotLoadedState what="status" onRetry={progress.retry} />;
  if (!progress.showPollingState) return <ConsultationResultState {...{ consultationId, revisionNumber }} />;
  if (progress.status === "failed") return <FailedState />;
  return (
    <PollingState
      {...{ stage, consultationId, revisionNumber, entryPoint, isCompleted }}
      {...(isCompleted && {
        primaryActionLabel: "View Recommendations",
        onPrimaryAction: progress.showResult,
      })}
    />
  );
}
