import { featureRequestAPI } from "@/core/api/featureRequestAPI";
import { returnTo } from "@/core/navigation";
import { showDialog } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useAppSelector } from "@/store/hooks";
import { selectUser } from "@/store/session/sessionSelectors";
import { failure } from "../shared/alerts";
import { admitMember } from "../shared/membership";
import { useCreateRequest } from "./CreateRequestProvider";

/** Sends the pending post, one at a time. `onSubmitBug` takes the place of the confirmation. */
export function useSubmitPost(onSubmitBug?: () => void) {
  const { state, actions, category, closeFlow, runSubmission } = useCreateRequest();
  const user = useAppSelector(selectUser);

  const viewPosts = () => {
    closeFlow();
    returnTo("FeedbackBoardScreen", { refresh: true, timestamp: Date.now() });
  };

  const confirm = () =>
    showDialog({
      title: "Post Submitted Successfully!",
      message:
        "We got your post, and a member of the Olvo team will review it and categorize it before it becomes public. Most posts become public within 48 hours, although the team may start working on your issue sooner.",
      buttons: [{ text: "View Posts", onPress: viewPosts }],
      // An emptied review is nothing to come back to.
      onDismiss: closeFlow,
    });

  const send = async () => {
    if (!admitMember(user, "submit")) return;
    const texts = { title: state.title.trim(), description: state.description.trim() };
    await featureRequestAPI
      .createFeatureRequest({ ...texts, screenshots: state.screenshots, category })
      .then(({ id }) => {
        trackEvent("feature_request_submitted", {
          requestId: id,
          ...texts,
          userId: user.id,
          userEmail: user.email,
        });
        actions.reset();
        (onSubmitBug ?? confirm)();
      }, failure("Failed to submit your post. Please try again."));
  };

  return () => runSubmission(send);
}
