/*
 * Runs three effects for an open canvas: it reports the view, refreshes the suggestions for the
 * image shown, and lets go of the project on leaving.
 */
import { useEffect } from "react";
import { navigationRef } from "@/core/navigation";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { isLiveRenderDue } from "@/flows/workspace/liveRenders";
import { selectShownImageId } from "@/flows/workspace/renovation/renovationSelectors";
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks";
import { refreshTellOlvoSuggestionsAsyncThunk } from "@/store/workspace/analysisThunks";
import {
  selectWorkspaceCollectionId,
  selectWorkspaceProjectSpaceType,
} from "@/store/workspace/projectSelectors";
import { setWorkspaceProject } from "@/store/workspace/workspaceActions";

/** What follows by itself from the canvas being open, and from its being left. */
export function useCanvasEvents({ isReturning }: { isReturning: boolean }) {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const projectId = useAppSelector(selectWorkspaceCollectionId);
  const spaceType = useAppSelector(selectWorkspaceProjectSpaceType);
  const shownImageId = useAppSelector(selectShownImageId);

  // Reported again when one of these values changes, so a switch of project without a remount
  // counts as another view.
  useEffect(() => {
    trackEvent("workspace_project_screen_viewed", {
      project_id: projectId,
      space_type: spaceType,
      is_returning: isReturning,
    });
  }, [projectId, spaceType, isReturning]);

  useEffect(() => {
    if (shownImageId) void dispatch(refreshTellOlvoSuggestionsAsyncThunk());
  }, [dispatch, shownImageId]);

  // The effect itself does nothing; only its cleanup matters. Both dependencies keep their
  // identity for one store, so the cleanup waits for the unmount.
  useEffect(
    () => () => {
      // Another canvas that takes this one's place goes on with the project.
      const isReplaced = navigationRef.current?.getCurrentRoute()?.name === "MobileWorkspaceScreen";
      // The state is read at the moment of leaving, not taken from an earlier render. While a live
      // render is due, the project stays in the store.
      if (!isReplaced && !isLiveRenderDue(getState())) dispatch(setWorkspaceProject(undefined));
    },
    [dispatch, getState],
  );
}
