import type { ToolId } from "@/core/api/projectTypes";
import { navigate } from "@/core/navigation";
import {
  setPanelBeforeImageId,
  setPanelImageDimensions,
  setPanelSelectedToolId,
  setPanelType,
} from "@/store/workspace/workspaceActions";
import type { Door } from "../door";

/** The panel as a workspace would open it on its project's picture, with a row to apply or cancel the tool. */
const connected = (name: string, toolId: ToolId): Door => ({
  name,
  from: "project",
  open({ dispatch, project }) {
    dispatch(setPanelType("workspace-connected"));
    dispatch(setPanelBeforeImageId(project.input.user_asset.asset_id));
    dispatch(setPanelImageDimensions({ width: 1, height: 1 }));
    dispatch(setPanelSelectedToolId(toolId));
    navigate("ImageViewerScreen");
  },
});

export const doors: Door[] = [
  { name: "Enhance", open: () => navigate("AssetsScreen", { toolId: "highResolution" }) },
  { name: "Sky Palette", open: () => navigate("AssetsScreen", { toolId: "replaceSky" }) },
  connected("Clean up, to apply or cancel", "removeObject"),
  connected("Flooring, to apply or cancel", "flooring"),
];
