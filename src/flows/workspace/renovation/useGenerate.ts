import { Keyboard } from "react-native";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { newUUID } from "@/core/utils/newUUID";
import { useAppDispatch } from "@/store/hooks";
import type { AppDispatch, RootState } from "@/store/rootState";
import {
  selectWorkspaceCollectionId,
  selectWorkspaceProjectSpaceType,
} from "@/store/workspace/projectSelectors";
import { renovateAsyncThunk } from "@/store/workspace/renovateThunk";
import { selectPrompt, selectWorkspaceSelectedStyle } from "@/store/workspace/workspaceOptionSelectors";

export type GenerateOptions = {
  /** One render is asked for, whatever the count. */
  count?: number;
  /** Called when the service is not sure which picture the prompt is meant for. */
  onConfidenceLow?: () => void;
  /** The picture to change in place of the shown one. */
  overrideInputImageId?: string;
};

/** Renders the whole picture by the prompt and the style of the moment. */
const generate =
  ({ onConfidenceLow, overrideInputImageId }: GenerateOptions, isReturning: boolean) =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    const state = getState();
    const projectId = selectWorkspaceCollectionId(state);
    const outcome = await dispatch(
      renovateAsyncThunk({
        styleIdOverride: selectWorkspaceSelectedStyle(state)?.id ?? "style_none",
        overrideRenovationGroupId: newUUID(),
        overrideDescription: selectPrompt(state).trim() || undefined,
        ovverideInputImageId: overrideInputImageId,
        enableConfidenceCheck: Boolean(onConfidenceLow),
      }),
    );
    trackEvent("workspace_project_edited", {
      project_id: projectId,
      space_type: selectWorkspaceProjectSpaceType(state),
      is_returning: isReturning,
    });
    const isRefused = renovateAsyncThunk.rejected.match(outcome) && outcome.payload?.confidenceLow;
    if (isRefused && selectWorkspaceCollectionId(getState()) === projectId) onConfidenceLow?.();
  };

export function useGenerate({ isReturning = false }: { isReturning?: boolean } = {}) {
  const dispatch = useAppDispatch();
  return (options: GenerateOptions = {}) => {
    Keyboard.dismiss();
    animateNextLayout();
    return dispatch(generate(options, isReturning));
  };
}
