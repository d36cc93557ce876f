// Where each mode and tool leads. A row is run once the service is known to be well; a tool without a row does nothing.
import type { RenovationType, ToolId } from "@/core/api/projectTypes";
import { showDialog } from "@/core/overlays";
import type { AssetsScreenParams, RouteName } from "@/core/routes";
import { getDescribeModeInspirationImages } from "@/store/describeMode/describeModeThunks";
import type { AppDispatch } from "@/store/rootState";
import {
  setPanelSelectedToolId,
  setPanelType,
  setWorkspaceStepsAsset,
  setWorkspaceStepsType,
} from "@/store/workspace/workspaceActions";
import type { OpenScreen } from "./flowNavigation";

type ToolStart = {
  toolId: ToolId;
  /** The caller wants the tool introduced first. */
  showIntro: boolean;
  /** Opens a screen in the way that the caller asked for. */
  open: OpenScreen;
  /** Lays a screen on top, whatever the caller asked for. */
  push: OpenScreen;
  openIntro: () => void;
  takePhoto: () => void;
  /** Asks for the picture of a new project. */
  startProject: (mode: RenovationType, choices?: AssetsScreenParams) => void;
  choices: AssetsScreenParams;
  dispatch: AppDispatch;
};

type ToolRoute = (start: ToolStart) => void;

const screen =
  (name: RouteName): ToolRoute =>
  ({ open }) =>
    open(name);

const introduced =
  (route: ToolRoute): ToolRoute =>
  (start) =>
    start.showIntro ? start.openIntro() : route(start);

function selectPanelTool({ toolId, dispatch }: ToolStart) {
  dispatch(setPanelSelectedToolId(toolId));
  dispatch(setPanelType("tool-alone"));
}

/** A tool that works on the panel's picture. */
const panelTool =
  (name: RouteName = "ImageViewerScreen"): ToolRoute =>
  (start) => {
    selectPanelTool(start);
    start.open(name);
  };

const renovation =
  (mode: RenovationType): ToolRoute =>
  ({ dispatch, startProject, choices }) => {
    dispatch(setWorkspaceStepsType(mode));
    startProject(mode, mode === "renovate" ? choices : undefined);
  };

const sketch: ToolRoute = ({ dispatch, showIntro, open, openIntro }) => {
  dispatch(setWorkspaceStepsType("renovateSketch"));
  // The picture of an earlier project would lie under the sketch.
  dispatch(setWorkspaceStepsAsset(undefined));
  if (!showIntro) return open("MobileStepsNavigator", { screen: "StepTwo" });
  showDialog({
    title: "Sketch Mode",
    message:
      "We're fine-tuning this mode based on your feedback. Results might vary at times, but we're dedicated to perfection. Stay tuned for improvements!",
    buttons: [{ text: "OK", style: "cancel", onPress: openIntro }],
    cancelable: false,
  });
};

const upscaler: ToolRoute = (start) => {
  selectPanelTool(start);
  if (start.showIntro) start.push("AssetsScreen", { toolId: start.toolId });
  else start.push("ImageViewerScreen");
};

const describe: ToolRoute = ({ dispatch, push }) => {
  void dispatch(getDescribeModeInspirationImages());
  push("DescribeScreen");
};

export const toolRoutes: Partial<Record<ToolId, ToolRoute>> = {
  renovate: renovation("renovate"),
  renovateWithMask: renovation("renovateWithMask"),
  renovateExterior: renovation("renovateExterior"),
  renovateExteriorWithMask: renovation("renovateExteriorWithMask"),
  renovateSketch: sketch,
  virtualStaging: ({ push }) => push("NewVirtualStagingPromoScreen"),
  creative: describe,

  camera: ({ takePhoto }) => takePhoto(),
  vizoLive: ({ push }) => push("AssetsScreen", { finalDestination: "VizoLiveScreen" }),
  visualSearch: ({ push }) => push("VisualSearchPromoModalScreen", { imageRequired: true }),
  highResolution: upscaler,

  transform: introduced(panelTool("ZedeVivavuScreen")),
  replaceSky: introduced(panelTool()),
  landscaping: introduced(panelTool()),
  paintWalls: introduced(panelTool()),
  flooring: introduced(panelTool()),
  removeObject: introduced(panelTool()),
  paintInterior: introduced(panelTool()),
  paintExterior: introduced(panelTool()),
  paintCabinets: introduced(panelTool()),
  clarityUpscaler: introduced(panelTool()),
  findColors: introduced(panelTool()),
  roof: panelTool(),

  floorPlan: introduced(screen("FloorPlanScreen")),
  // It has no screen of its own: as after its intro, the chooser makes a plain project of the picture.
  photoEdit: introduced(({ open, toolId }) => open("AssetsScreen", { toolId })),
};

/** What the choice of a tool is reported as, where it is. */
export const toolEvents: Partial<Record<ToolId, string>> = {
  visualSearch: "visual_search_tool_clicked",
  landscaping: "landscaping_tool_clicked",
  flooring: "flooring_tool_clicked",
  removeObject: "magic_erase_tool_clicked",
  paintInterior: "interior_paint_tool_clicked",
  paintExterior: "exterior_paint_tool_clicked",
  paintCabinets: "cabinet_paint_tool_clicked",
  transform: "ai_transform_tool_clicked",
};
