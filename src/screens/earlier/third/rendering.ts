import { Keyboard } from "react-native";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import type { AppDispatch, RootState } from "@/store/rootState";
import {
  selectWorkspaceOperationLoading,
  selectWorkspaceRenovationLoading,
} from "@/store/workspace/progressSelectors";
import { renovateAsyncThunk } from "@/store/workspace/renovateThunk";
import type { RenovateArgs } from "@/store/workspace/renovationRequest";
import { selectWorkspaceSelectedStyle } from "@/store/workspace/workspaceOptionSelectors";

/** From the press to the picture: the request itself ends as soon as the service has taken the job. */
export const selectIsRendering = (state: RootState) =>
  selectWorkspaceRenovationLoading(state) || selectWorkspaceOperationLoading(state);

/** Renders what is shown in the selected style. */
export const renderShownPicture =
  (wish: Pick<RenovateArgs, "overrideDescription" | "similarResults">) =>
  (dispatch: AppDispatch, getState: () => RootState) => {
    Keyboard.dismiss();
    animateNextLayout();
    const styleIdOverride = selectWorkspaceSelectedStyle(getState())?.id;
    void dispatch(renovateAsyncThunk({ chipNumber: 0, styleIdOverride, ...wish }));
  };
