/*
 * Sends an analytics event for a screenshot of the workspace, reading the store at the moment it
 * is taken and not at render.
 */
import { useScreenshotTracking } from "@/core/device/useScreenshotTracking";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { imageUrl } from "@/core/utils/imageUrl";
import { useAppStore } from "@/store/hooks";
import type { RootState } from "@/store/rootState";
import {
  selectTempOutputsToConfirm,
  selectWorkspaceRenovationGridOutput,
} from "@/store/workspace/projectSelectors";

/** Reports screenshots of the workspace, where the system tells of them. `details` adds to one with new results. */
export function useScreenshotEvent(details?: (state: RootState) => object) {
  const { getState } = useAppStore();
  useScreenshotTracking(() => {
    const count = selectTempOutputsToConfirm(getState()).length;
    const imageId = selectWorkspaceRenovationGridOutput(getState()) ?? "";
    // With no outputs awaiting confirmation, only the false flag is sent. With two, the flag is
    // true, the count is 2, and the caller's details come last, so they win over fields of the
    // same name.
    trackEvent("workspace_screenshot_recorded", {
      is_after_renovation: count > 0,
      ...(count > 0 && {
        renovation_count: count,
        selected_image_id: imageUrl(imageId, "original"),
        ...details?.(getState()),
      }),
    });
  });
}
