// Renders the project with the whole list of bubbles as its settings. The answer already holds the new outputs.
import { renovateBubbles } from "@/core/api/projectApi";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { required } from "@/core/utils/required";
import { createAppThunk } from "../createAppThunk";

/**
 * Another `project_id` changes only where the request is sent: bubbles, level, group and upscaling
 * are still taken from the open project.
 */
export type BubbleRenovationArgs = {
  /** The open project when absent. */
  project_id?: string;
  numberOfImages?: number;
  /** An additional run, which asks for no upscaling. */
  async?: boolean;
  /** The group that the new outputs join. */
  overrideRenovationGroupId?: string;
  timestamp?: number;
};

export const renovationAsyncThunk = createAppThunk(
  "bubble/renovation",
  async (args: BubbleRenovationArgs | undefined = {}, { getState }) => {
    // Read once before the request, so changes made during the render affect neither what was sent
    // nor the events below.
    const { bubble, session } = getState();
    // The listener for the rejected action recognises this message and shows the system status
    // instead of the general dialog.
    if (session.assets.system?.degraded) throw new Error("degraded");

    const { project, bubbles, renLevelId } = bubble;
    // False as well when no project is open or it has no configuration.
    const enableUpscaledRenovation = Boolean(project?.configuration?.enable_upscaled_renovation);
    // `upscaleByDefault` is true only with upscaling enabled and `async` unset: enabled with
    // `async` gives false, and a project without upscaling gives false either way.
    const request = {
      collectionId: args.project_id ?? project?.project_id,
      currentRenovationGroupId: bubble.selectedRenovationGroupId,
      overrideRenovationGroupId: args.overrideRenovationGroupId,
      enableBubbles: true,
      numOfOutputs: args.numberOfImages ?? 1,
      bubbles,
      renovationConfig: { renovationLevelId: renLevelId },
      upscaleByDefault: enableUpscaledRenovation && !args.async,
      selectedMaskLabelIds: bubble.labelMaskIds,
      timestamp: args.timestamp,
    };
    const answer = required(await renovateBubbles(request));

    // The additional run is not reported as a completed renovation, just as the listener does not
    // count it; `mode_used` is sent for both.
    if (!(enableUpscaledRenovation && args.async)) {
      trackEvent("renovation_completed", {
        project_id: request.collectionId,
        mode: project?.mode,
        renovation_level: renLevelId,
        bubbles,
        number_of_images: request.numOfOutputs,
        upscale_by_default: request.upscaleByDefault,
      });
    }
    trackEvent("mode_used", { mode: project?.mode });
    animateNextLayout();
    // The flag travels with the result, so the listener judges by the project as it was at the
    // start, even if another one has been opened since.
    return { project: answer.project, newProjectOutputs: answer.newProjectOutputs, enableUpscaledRenovation };
  },
);
