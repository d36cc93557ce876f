/*
 * Stores the draft estimate and tells the user and analytics how it went. `save` admits one run at
 * a time, and `store` does the work: it commits pending edits, sends the record and, if the
 * account is still the same, makes what was sent the draft's new original. The boolean tells the
 * caller whether it may go on, for example leave the screen.
 */
import { useRef, useState } from "react";
import { generateEstimateWebUrl, saveCostEstimate } from "@/core/api/costEstimates";
import type { CostEstimate, SavedCostEstimate } from "@/core/api/costTypes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";
import { showEstimateCompleteSavedAlert, showSaveFailedAlert } from "@/flows/cost/costAlerts";
import { useAppStore } from "@/store/hooks";
import { selectUser } from "@/store/session/sessionSelectors";
import { setLastEstimateSavedTimestamp } from "@/store/workspace/workspaceActions";
import { useEstimateDraft } from "../estimate/DraftContext";
import { factsOf } from "../estimate/estimateSummary";
import { messageOf, type Visit } from "./visit";

/** A reopened estimate knows neither its first picture's id nor always its tool: what is stored must stay. */
function recordOf(estimate: CostEstimate, id: string, projectId: string, visit: Visit): SavedCostEstimate {
  // "saved_estimate" says how the visit began and not which tool made the estimate, so it is kept
  // out of the record.
  const toolUsed = visit.toolUsed === "saved_estimate" ? undefined : visit.toolUsed;
  const generatedAt = new Date().toISOString();
  return {
    projectId,
    estimate: { ...estimate, id, toolUsed, webUrl: generateEstimateWebUrl(id), generatedAt },
    beforeImageId: visit.originalImageId ?? undefined,
    afterImageId: visit.savedImageId,
    beforeImageUrl: visit.actualBeforeImageUrl,
    afterImageUrl: visit.actualAfterImageUrl,
    toolUsed,
  };
}

export function useSaveEstimate(visit: Visit) {
  const draft = useEstimateDraft();
  const { getState, dispatch } = useAppStore();
  const [isSaving, setIsSaving] = useState(false);
  // A ref and not state, because a second call before the next render must already see the running
  // save.
  const running = useRef<Promise<boolean>>(undefined);
  /** One for all tries: the first may have arrived although its answer did not. */
  const [id] = useState(() => visit.costEstimate?.id || `estimate_${Date.now()}`);
  const { projectId, toolUsed } = visit;

  const store = async () => {
    const estimate = draft.saveAllChanges();
    const user = selectUser(getState());
    // Compares the user at the start of the save with the one signed in now. Two signed-out
    // moments count as the same, since both ids are undefined.
    const isSameAccount = () => selectUser(getState())?.id === user?.id;
    const facts = { toolUsed, ...factsOf(estimate) };
    if (estimate && projectId) {
      try {
        await saveCostEstimate(recordOf(estimate, id, projectId, visit), user, projectId);
      } catch (error) {
        crashReporting.captureException(error);
        trackEvent("reno_cost_save_failed", { projectId, toolUsed, error: messageOf(error) });
        if (isSameAccount()) showSaveFailedAlert();
        return false;
      }
      // The account changed during the request, so the draft, the timestamp and the success alert
      // are left alone, and false holds the caller back.
      if (!isSameAccount()) return false;
      // Takes the estimate that was sent and not the present draft, so edits made during the
      // request still count as unsaved.
      draft.setOriginalData(estimate);
      trackEvent("reno_cost_estimate_saved", { projectId, estimateId: estimate.id, ...facts });
      dispatch(setLastEstimateSavedTimestamp(Date.now()));
      showEstimateCompleteSavedAlert();
    }
    // Also reached without an estimate or project: nothing is sent then, `saved` is false, and the
    // result is still true.
    trackEvent("reno_cost_flow_completed", { ...facts, saved: Boolean(estimate && projectId) });
    return true;
  };

  /** Resolves with whether it went well, and has told the user. A second call joins the save that runs. */
  const save = () => {
    if (running.current) return running.current;
    setIsSaving(true);
    running.current = store().then((isStored) => {
      running.current = undefined;
      setIsSaving(false);
      return isStored;
    });
    return running.current;
  };

  return { save, isSaving };
}
