/*
 * Lets the user add and remove the screenshots of a pending post, or go on with none. Adding opens
 * the asset screen, which gives the picture back through a callback. Removing first asks the
 * service to delete the picture and then takes it out of the draft. Pictures in between are
 * tracked here, so that going on can leave them out.
 */
import { useState } from "react";
import { Text } from "@/components/text/Text";
import { featureRequestAPI } from "@/core/api/featureRequestAPI";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useCreateRequest } from "./CreateRequestProvider";
import { FeedbackIntroButton } from "./FeedbackIntroButton";
import { goToNextFeedbackStep, type StepProps } from "./feedbackSteps";
import { ScreenshotUploader } from "./ScreenshotUploader";
import { StepPage, stepStyles, Tips } from "./StepPage";
import { useDynamicFeedbackText } from "./useDynamicFeedbackText";

const uses = [
  "• Current app behavior or issues",
  "• Desired changes or improvements",
  "• Examples from other apps",
  "• Mockups or design ideas",
];

/** The screenshot step. */
export function DescriptionStep({ navigation }: StepProps) {
  const { state, actions, category } = useCreateRequest();
  const { screenshotsSubtitle, skipNote } = useDynamicFeedbackText(category);
  // URLs whose deletion is under way. They are still in state.screenshots, so counts must subtract
  // them.
  const [removing, setRemoving] = useState<string[]>([]);
  const count = state.screenshots.length;

  const add = () =>
    requestAnimationFrame(() => {
      trackEvent("feat_req_screenshot_add_clicked", { currentCount: count });
      // The action itself travels as a route parameter, and the asset screen calls it with the
      // chosen URL.
      navigation.navigate("FeedbackAssetScreen", { onAssetSelected: actions.addScreenshot });
    });

  const remove = async (url: string) => {
    // Updates from the current list, so removals that overlap do not undo each other's entries.
    setRemoving((others) => [...others, url]);
    // A picture that stays on the service is no matter for the user.
    await featureRequestAPI.deleteScreenshot(url).catch(() => undefined);
    actions.removeScreenshot(url);
    setRemoving((all) => all.filter((other) => other !== url));
    // Both numbers date from the press: with 3 pictures and 1 already being deleted, 3 - 1 - 1
    // leaves 1.
    trackEvent("feat_req_screenshot_removed", { remainingCount: count - removing.length - 1 });
  };

  const goOn = () =>
    requestAnimationFrame(() => {
      // What is being deleted must not be submitted meanwhile.
      removing.forEach(actions.removeScreenshot);
      // `count` was read before the removals above, so they are subtracted here: 3 pictures with 1
      // being deleted are reported as 2.
      trackEvent("feat_req_creation_step_completed", {
        step: "description",
        screenshotsCount: count - removing.length,
      });
      goToNextFeedbackStep(navigation, "Description");
    });

  return (
    <StepPage
      title="Add Screenshots (Optional)"
      subtitle={screenshotsSubtitle}
      footer={<FeedbackIntroButton label="Continue" onPress={goOn} />}
    >
      <ScreenshotUploader
        screenshots={state.screenshots}
        removing={removing}
        onShowImageOptions={add}
        onRemoveScreenshot={remove}
      />
      <Tips title="Screenshots can show:" tips={uses}>
        <Text style={stepStyles.small}>{skipNote}</Text>
      </Tips>
    </StepPage>
  );
}
