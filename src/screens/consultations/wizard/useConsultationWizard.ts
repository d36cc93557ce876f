// The wizard's draft, the step that it stands on, and the sending.
import { StackActions, useFocusEffect } from "@react-navigation/native";
import { useQueryClient } from "@tanstack/react-query";
import { useCallback, useEffect, useEffectEvent, useState } from "react";
import { useDismissKey } from "@/components/overlays/useDismissKey";
import type { Consultant } from "@/core/api/consultationsApi";
import { HttpError } from "@/core/api/createClient";
import { logger } from "@/core/logger";
import { goBack } from "@/core/navigation";
import { showDialog } from "@/core/overlays";
import { type RouteParams, routes } from "@/core/routes";
import { useBlockBackNavigation } from "@/core/useBlockBackNavigation";
import { useDraft } from "@/core/useDraft";
import { askToDiscard, useLeaveQuestion } from "@/core/useLeaveQuestion";
import type { ConsultationDraft } from "../data/submitDraft";
import { useDesignConsultation } from "../data/useDesignConsultation";
import { trackWizard } from "../shared/tracking";
import { failureMessage, useFormScreen } from "../shared/useFormScreen";
import { wizardSteps } from "./wizardSteps";

/**
 * Serves as the starting value and as what the draft returns to after sending or discarding. It
 * has no consultantId, because the choice of designer is kept apart from the stored draft.
 */
const emptyDraft: ConsultationDraft = {
  spacePhotos: [],
  floorPlanPhotos: [],
  inspirationPhotos: [],
  spaceName: "",
  description: "",
};

/**
 * The draft, the designer and the step index are separate pieces of state; the rest is worked out
 * from them on each render. The steps themselves depend on how many consultants were loaded.
 */
export function useConsultationWizard({ consultantId, source }: RouteParams["NewConsultationScreen"] = {}) {
  const { consultantsQuery } = useDesignConsultation({ enableConsultantsQuery: true });
  const consultants = consultantsQuery.data?.consultants ?? [];
  // A sole consultant needs no choosing: it is filled into the draft below and the designer step
  // is dropped.
  const only = consultants.length === 1 ? consultants[0] : undefined;

  // Android may end the app while the photos are open.
  const { draft: filled, setDraft } = useDraft("new consultation", emptyDraft);
  const [designerId, setDesignerId] = useState(consultantId);
  // A designer who was picked or came with the route goes first, then the sole one. With several
  // consultants and no pick it stays undefined, which keeps the designer step from being done.
  const draft = { ...filled, consultantId: designerId || only?.id };
  // Merges into the latest draft rather than the one of this render, so two changes made in a row
  // don't undo each other.
  const change = (fields: Partial<ConsultationDraft>) => setDraft((before) => ({ ...before, ...fields }));
  const chosen = { consultant_id: draft.consultantId ?? null };

  // With one consultant the four steps become three and index 0 is the photos step.
  const steps = only ? wizardSteps.slice(1) : wizardSteps;
  // Undefined means that no starting step has been settled yet. It is set during rendering, as
  // soon as the consultants arrive, and the check for undefined keeps that from repeating. Coming
  // from the designers' list with an id starts at 1, the photos; with a sole consultant 0 is
  // already the photos.
  const [storedIndex, setIndex] = useState<number>();
  // Who came by a designer's card has chosen already.
  if (storedIndex === undefined && consultantsQuery.data)
    setIndex(source === "designers_list" && consultantId && consultants.length > 1 ? 1 : 0);
  // The list may shrink when consultants are loaded again: index 3 of four steps becomes 2 of
  // three, still the final review.
  const index = Math.min(storedIndex ?? 0, steps.length - 1);
  const step = steps[index]!;
  const isLastStep = index === steps.length - 1;

  const { submit, isSubmitting } = useSubmission(draft, () => setDraft(emptyDraft));

  function stepBack() {
    trackWizard("design_consultation_new_back", { step: step.key });
    if (index > 0) setIndex(index - 1);
    else goBack();
  }
  // On the first step, and while the draft is being sent, leaving is the screen's own affair.
  useDismissKey(index > 0 && !isSubmitting, stepBack);

  useFocusEffect(
    useCallback(
      () => trackWizard("design_consultation_new_screen_focused", { entry_source: source ?? null }),
      [source],
    ),
  );
  useEffect(() => trackWizard("design_consultation_new_step_viewed", { step: step.key }), [step.key]);

  return {
    consultantsQuery,
    consultants,
    consultant: consultants.find(({ id }) => id === draft.consultantId),
    draft,
    change,
    step,
    stepNumber: index + 1,
    stepCount: steps.length,
    isLastStep,
    isSubmitting,
    // Only records the choice; moving on is left to the Continue button.
    chooseDesigner({ id }: Consultant) {
      trackWizard("design_consultation_new_des_selected", { consultant_id: id });
      setDesignerId(id);
    },
    goOn() {
      const action = isLastStep ? "submit" : "continue";
      trackWizard("design_consultation_new_continue", { step: step.key, action, ...chosen });
      if (isLastStep) submit();
      else setIndex(index + 1);
    },
    stepBack,
    // Index 0 is the designer step only while there are several consultants, which is also when
    // the header offers this.
    goToDesigners() {
      trackWizard("design_consultation_new_hdr_designer_tap", chosen);
      setIndex(0);
    },
    leave() {
      trackWizard("design_consultation_new_back_to_home", chosen);
      goBack();
    },
  };
}

/**
 * Sends the draft and deals with the outcome. `submit` merely starts the request; success and
 * failure are picked up by the effects below from the mutation's state.
 */
function useSubmission(draft: ConsultationDraft, discard: () => void) {
  const queryClient = useQueryClient();
  const { isOwner, dispatchHere, sendOnce } = useFormScreen();
  const { submitConsultationRequest, submitConsultationRequestMutation, isSubmittingConsultation } =
    useDesignConsultation();
  useBlockBackNavigation({ enabled: isSubmittingConsultation && isOwner });
  const isSent = submitConsultationRequestMutation.isSuccess;
  // Asks before leaving when something would be lost. During sending the block above applies
  // instead, and after success isSent keeps the question from holding up the move to the results.
  useLeaveQuestion(hasContent(draft) && isOwner && !isSubmittingConsultation && !isSent, (leave) =>
    askToDiscard("Discard this consultation?", "Your photos and your description will be lost.", () => {
      discard();
      leave();
    }),
  );

  // An effect event sees the current draft without being a dependency, so the effect that calls it
  // runs for a new result and not for each edit.
  const succeed = useEffectEvent((consultationId: string) => {
    trackWizard("design_consultation_new_submit_success", {
      consultation_id: consultationId,
      consultant_id: draft.consultantId ?? null,
    });
    discard();
    // Left beneath the results, the wizard could send the same consultation again.
    dispatchHere(StackActions.replace(routes.designConsultationResultsScreen, { consultationId }));
    void queryClient.invalidateQueries({ queryKey: ["consultations"] });
  });
  // In effects: only a drawn outcome has lifted the block on leaving, and a closed wizard hears of none.
  const { data, error } = submitConsultationRequestMutation;
  useEffect(() => {
    if (data) succeed(data.consultation_id);
  }, [data]);
  // Each failed attempt brings its own error object, so a second failure is reported even when its
  // message is the same.
  useEffect(() => {
    if (error) reportFailure(error);
  }, [error]);

  const ignore = () => undefined;
  // Stays true after success as well, so the buttons don't come back to life in the moment before
  // the results replace the wizard.
  return {
    isSubmitting: isSubmittingConsultation || data !== undefined,
    // Both outcomes are swallowed here because the effects handle them; a rejection would
    // otherwise go unhandled.
    submit: () => sendOnce(() => submitConsultationRequest(draft).then(ignore, ignore)),
  };
}

/**
 * A chosen designer alone doesn't count as content. Texts aren't trimmed, so a single space does.
 */
const hasContent = ({ spacePhotos, floorPlanPhotos, inspirationPhotos, ...texts }: ConsultationDraft) =>
  [spacePhotos, floorPlanPhotos, inspirationPhotos, texts.spaceName, texts.description].some(
    ({ length }) => length > 0,
  );

/**
 * The event carries at most 200 characters of the message, while the dialog shows it in full. For
 * an HttpError with a response just the status and body are logged, otherwise the error itself.
 */
function reportFailure(error: Error) {
  const message = failureMessage(error, "Failed to submit consultation. Please try again.");
  trackWizard("design_consultation_new_submit_error", { message: message.slice(0, 200) });
  showDialog({ title: "Submission failed", message });
  const response = error instanceof HttpError ? error.response : undefined;
  logger.error(
    "Failed to submit a consultation:",
    response ? { status: response.status, body: response.data } : error,
  );
}
