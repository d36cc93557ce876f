/*
 * Sends an analytics event for a screenshot of the canvas, and adds the renovation's count and
 * picture when there are outputs to confirm.
 */
import { useScreenshotTracking } from "@/core/device/useScreenshotTracking";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { imageUrl } from "@/core/utils/imageUrl";
import { useAppStore } from "@/store/hooks";
import {
  selectTempOutputsToConfirm,
  selectWorkspaceRenovationGridOutput,
} from "@/store/workspace/projectSelectors";

/** Reports screenshots of the canvas, where the system tells of them. */
export function useScreenshotEvent() {
  // The state is read when the screenshot happens, so store changes alone do not render the host
  // again.
  const { getState } = useAppStore();
  useScreenshotTracking(() => {
    const count = selectTempOutputsToConfirm(getState()).length;
    const imageId = selectWorkspaceRenovationGridOutput(getState()) ?? "";
    // Spreading false adds nothing: with a count of 0 the event holds only is_after_renovation.
    trackEvent("workspace_screenshot_recorded", {
      is_after_renovation: count > 0,
      ...(count > 0 && { renovation_count: count, selected_image_id: imageUrl(imageId, "original") }),
    });
  });
}
