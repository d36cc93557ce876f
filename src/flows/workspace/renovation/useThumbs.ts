/*
 * Sends a like or dislike for one picture, both as an analytics event and as a request to the
 * service. The two press handlers add the feedback the user feels or sees and pass through
 * sendRating, which can also be called alone.
 */
import { service } from "@/core/api/clients";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { runHaptic } from "@/core/device/haptics";
import { showToast } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { imageUrl } from "@/core/utils/imageUrl";
import { useAppStore } from "@/store/hooks";
import {
  selectWorkspaceCollectionId,
  selectWorkspaceProjectSpaceType,
  selectWorkspaceRenovationGridOutput,
} from "@/store/workspace/projectSelectors";

/** A quick rating of one generated picture. */
export type ImageFeedback = { feedbackType: "like" | "dislike"; imageId: string; feedbackImage: string };

/**
 * Keyed by the feedback type, so a further type needs its event name here before the lookup in
 * sendRating compiles.
 */
const events = { like: "thumbs_up_feedback", dislike: "thumbs_down_feedback" };

/** Rates the shown result, unless another picture is named. */
export function useThumbs(ratedImageId?: string) {
  const { getState } = useAppStore();

  /** Nobody waits for the answer. */
  const sendRating = (feedbackType: ImageFeedback["feedbackType"]) => {
    // One snapshot serves all three selectors, so the picture, the project and the space type
    // belong together.
    const state = getState();
    const imageId = ratedImageId ?? selectWorkspaceRenovationGridOutput(state);
    // Without a named picture and while the input is shown there is nothing to rate, so neither
    // event nor request is sent.
    if (!imageId) return;
    trackEvent(events[feedbackType], {
      imageId,
      project_id: selectWorkspaceCollectionId(state),
      space_type: selectWorkspaceProjectSpaceType(state),
    });
    const feedback: ImageFeedback = { feedbackType, imageId, feedbackImage: imageUrl(imageId, "public") };
    // The catch keeps a failed request from becoming an unhandled rejection; the event above has
    // gone out by then.
    service.post("analytics/classic-ui/feedback/image", feedback).catch(() => undefined);
  };

  return {
    sendRating,
    onThumbsUpPress: () => {
      runHaptic();
      sendRating("like");
      showToast({ title: "Thanks for your feedback!", preset: "done", duration: 2000 });
    },
    // This hook keeps no state, so the layout change to be animated has to come from the caller.
    onThumbsDownPress: () => {
      runHaptic();
      animateNextLayout();
      sendRating("dislike");
    },
  };
}
