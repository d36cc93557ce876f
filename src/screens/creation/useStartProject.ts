import type { CanvasParams } from "@/core/routes";
import type { FlowNavigation } from "@/flows/projectFlow/flowNavigation";
import { openCanvas } from "@/flows/projectFlow/openCanvas";
import { useAppDispatch } from "@/store/hooks";
import type { AppDispatch, RootState } from "@/store/rootState";
import { analyzerImageDescriptionAsyncThunk } from "@/store/workspace/analysisThunks";
import { renovateAsyncThunk } from "@/store/workspace/renovateThunk";
import { type UploadImageArgs, uploadImageAsyncThunk } from "@/store/workspace/uploadImageThunk";
import { useStepsNavigation } from "./stepsNavigation";

/** With `customStyle` the first render is in that style; with `autoStyle` the workspace picks one after its analysis. */
const createProject =
  (args: UploadImageArgs | undefined, { customStyle, autoStyle }: CanvasParams) =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    const upload = await dispatch(uploadImageAsyncThunk(args));
    if (!uploadImageAsyncThunk.fulfilled.match(upload)) return;
    // Another project may have been opened meanwhile.
    if (getState().workspace.project?.project_id !== upload.payload.project?.project_id) return;
    if (customStyle) {
      void dispatch(renovateAsyncThunk({ customStyle, customStyleSource: "copilot", newCustomStyle: true }));
    } else if (autoStyle) {
      void dispatch(analyzerImageDescriptionAsyncThunk());
    }
  };

/** Ends the steps: the canvas takes their place and shows the upload, whose failure the workspace's listeners report. */
export function useStartProject() {
  const navigation = useStepsNavigation();
  const dispatch = useAppDispatch();
  return (args: UploadImageArgs | undefined, params: CanvasParams) => {
    // A second press, while the screen is leaving.
    if (!navigation.isFocused()) return;
    openCanvas(navigation.getParent<FlowNavigation>(), "replace", params);
    void dispatch(createProject(args, params));
  };
}
