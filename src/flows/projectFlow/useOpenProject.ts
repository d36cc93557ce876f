import { useNavigation } from "@react-navigation/native";
import type { Project } from "@/core/api/projectTypes";
import { afterNextFrame } from "@/core/utils/afterNextFrame";
import { setBubbleProject, setHideBubbleView } from "@/store/bubble/bubbleActions";
import { useAppDispatch } from "@/store/hooks";
import { setWorkspaceProject } from "@/store/workspace/workspaceActions";
import type { FlowNavigation } from "./flowNavigation";
import { openCanvas } from "./openCanvas";

/** Goes on with an earlier project on the canvas. The pressed card answers first: the work waits for the next frame. */
export function useOpenProject() {
  const navigation = useNavigation<FlowNavigation>();
  const dispatch = useAppDispatch();
  return (project: Project) =>
    afterNextFrame(() => {
      dispatch(setBubbleProject(project));
      dispatch(setWorkspaceProject(project));
      if (project.outputs?.length) dispatch(setHideBubbleView(true));
      openCanvas(navigation, "navigate", { isReturning: true });
    });
}
