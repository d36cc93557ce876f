/*
 * Shows one consultation's way to its result: loading, a failure, the waiting view or the report.
 * The outer component watches the route's parameters and remounts the inner one whenever they are
 * replaced, so progress from an earlier opening is not carried over. The inner one leaves all
 * progress to its hook and only picks the view, with failures going before a report.
 */
import type { RouteProp } from "@react-navigation/native";
import { useState } from "react";
import { Loading } from "@/components/loaders/Loading";
import type { RouteParams } from "@/core/routes";
import { isRefusal } from "@/flows/consultations/consultationQueries";
import { signInFirst } from "@/flows/signInFirst";
import { useAppSelector } from "@/store/hooks";
import { selectIsLoggedIn } from "@/store/session/sessionSelectors";
import { ConsultationResultState } from "./report/ConsultationResultState";
import { FailedState, NotLoadedState } from "./FailedState";
import { PollingState } from "./waiting/PollingState";
import { type ConsultationResultsParams, useConsultationProgress } from "./useConsultationProgress";

export function DesignConsultationResultsScreen({
  route: { params },
}: {
  route: RouteProp<RouteParams, "DesignConsultationResultsScreen">;
}) {
  // Whatever opens the shown screen once more, a link or a follow-up, hands it new parameters: it then starts over.
  const [opening, setOpening] = useState({ params, count: 0 });
  // Compared by identity. Setting state while rendering makes React render again at once, and
  // since the stored params then match, it happens once for each new object.
  if (opening.params !== params) setOpening({ params, count: opening.count + 1 });

  if (!params?.consultationId) return null;
  // The count as key throws away the old instance with its state, even when the consultation is
  // the same.
  return <Results key={opening.count} {...params} />;
}

/** For a guest who comes by the link of an e-mail. */
const LoginRequired = () => (
  <FailedState
    title="Log in required"
    description="Log in with the account that this consultation belongs to."
    primaryLabel="Login"
    primaryHint="Opens the login screen"
    onPrimaryPress={() => signInFirst(() => undefined)}
  />
);

function Results(params: ConsultationResultsParams) {
  const { consultationId, entryPoint } = params;
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const { stage, revisionNumber, isCompleted, report, ...progress } = useConsultationProgress(params);

  if (progress.isLoading) return <Loading />;
  if (progress.failure) {
    const isRefused = isRefusal(progress.failure);
    // A guest may be refused only for not being logged in, so login is offered; a logged-in user
    // is told that the consultation may not exist.
    if (isRefused && !isLoggedIn) return <LoginRequired />;
    return <NotLoadedState what={isRefused ? "refusedStatus" : "status"} onRetry={progress.retry} />;
  }
  if (report) return <ConsultationResultState consultationId={consultationId} {...report} />;
  // A completed consultation still stays in the waiting view until there is a report to show; the
  // button that asks for it appears only then.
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
