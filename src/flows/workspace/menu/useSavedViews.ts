/*
 * Switches the workspace to its saved images or its saved estimates. Both flags are set on every
 * switch, so opening one view shuts the other, and the full-screen image viewer is hidden so that
 * it does not cover them.
 */
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useAppDispatch, useAppStore } from "@/store/hooks";
import { selectWorkspaceCollectionId } from "@/store/workspace/projectSelectors";
import {
  setImageViewerModalVisibility,
  setShowSavedEstimates,
  setShowSavedImages,
} from "@/store/workspace/workspaceActions";

/** Opens what the project holds, one view in place of the other. */
export function useSavedViews() {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const show = (view: "images" | "estimates") =>
    requestAnimationFrame(() => {
      // Has to come before the dispatches, as it is their layout change that is to be animated.
      animateNextLayout();
      dispatch(setImageViewerModalVisibility(false));
      dispatch(setShowSavedEstimates(view === "estimates"));
      dispatch(setShowSavedImages(view === "images"));
    });
  return {
    showSavedImages: () => void show("images"),
    showSavedEstimates: () => {
      // `has_estimates` can be fixed, because the menu offers this entry only when there are
      // estimates.
      trackEvent("reno_cost_show_saved_clicked", {
        source: "workspace_extra_options",
        project_id: selectWorkspaceCollectionId(getState()),
        has_estimates: true,
      });
      show("estimates");
    },
  };
}
