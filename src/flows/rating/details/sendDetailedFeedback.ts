/*
 * Sends the ticked reasons and the notes through the feedback thunk, then reports the result in a
 * toast and as a boolean. The caller relies on that boolean to decide whether the draft may be
 * cleared. Analytics hears only of feedback that arrived.
 */
import { showToast } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import {
  selectBubbles,
  selectFeedbackModalSettings,
  selectProjectOutputsWithExtrasOrdered,
} from "@/store/bubble/bubbleSelectors";
import { submitRenovationFeedback } from "@/store/bubble/feedbackThunk";
import type { AppDispatch, RootState } from "@/store/rootState";

/** Tells the user how it went, and the caller whether the feedback arrived. */
export const sendDetailedFeedback =
  (reasons: string[], notes: string) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<boolean> => {
    // The settings are emptied once the feedback has arrived.
    const { type } = selectFeedbackModalSettings(getState());
    const feedback = { selected_options: reasons, text: notes, includeImage: true };
    // A failure is recognised by the status in the payload, so the result has to be looked at
    // before anyone is thanked.
    const { status } = await dispatch(submitRenovationFeedback(feedback)).unwrap();
    if (status === "failed") {
      showToast({
        title: "Error",
        message: "Something went wrong. Please try again.",
        preset: "error",
        duration: 2000,
      });
      return false;
    }
    // Read anew after the wait, so the render count and the settings are those of this moment,
    // while the type is from before sending.
    const state = getState();
    // Lists become single strings here. A bubble counts with its content, or else its label:
    // contents "Oak" and "" with the label "Style" on the second give "Oak, Style".
    trackEvent(
      "feedback",
      {
        source_screen: "renovation_output",
        feedback_type: type,
        areas_to_improve: reasons.join(", "),
        notes,
        render_count: selectProjectOutputsWithExtrasOrdered(state).length,
        settings: selectBubbles(state)
          .map(({ content, label }) => content || label || "")
          .join(", "),
      },
      true,
    );
    showToast({ title: "Thank you!", message: "We appreciate your feedback.", preset: "done" });
    return true;
  };
