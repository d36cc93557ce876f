// Where each mode and tool leads. A row is started once the service is known to be well.
import type { RenovationType, ToolId } from "@/core/api/projectTypes";
import { showDialog } from "@/core/overlays";
import type { AssetsScreenParams, RouteName } from "@/core/routes";
import { mobileAppStrings } from "@/core/strings";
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

type Start = (start: ToolStart) => void;

export type ToolRoute = {
  start: Start;
  /** What its intro screen says. */
  intro?: { title: string; description: string };
  /** It works on the panel's picture, so that its intro leads to the chooser. */
  takesPicture?: boolean;
};

const { panel, projectWizard } = mobileAppStrings;

const introduced = (title: string, description: string, route: ToolRoute): ToolRoute => ({
  ...route,
  intro: { title, description },
  start: (start) => (start.showIntro ? start.openIntro() : route.start(start)),
});

function selectPanelTool({ toolId, dispatch }: ToolStart) {
  dispatch(setPanelSelectedToolId(toolId));
  dispatch(setPanelType("tool-alone"));
}

const panelTool = (name: RouteName = "ImageViewerScreen"): ToolRoute => ({
  takesPicture: true,
  start(start) {
    selectPanelTool(start);
    start.open(name);
  },
});

const upscaler: ToolRoute = {
  takesPicture: true,
  start(start) {
    selectPanelTool(start);
    if (start.showIntro) start.push("AssetsScreen", { toolId: start.toolId });
    else start.push("ImageViewerScreen");
  },
};

const renovation = (mode: RenovationType): ToolRoute => ({
  start({ dispatch, startProject, choices }) {
    dispatch(setWorkspaceStepsType(mode));
    startProject(mode, mode === "renovate" ? choices : undefined);
  },
});

const sketch: ToolRoute = {
  intro: {
    title: projectWizard.renovateSketchTitle,
    description: projectWizard.renovateSketchLongDesctipion,
  },
  start({ dispatch, showIntro, open, openIntro }) {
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
  },
};

const describe: ToolRoute = {
  start({ dispatch, push }) {
    void dispatch(getDescribeModeInspirationImages());
    push("DescribeScreen");
  },
};

export const toolRoutes: Record<ToolId, ToolRoute> = {
  renovate: renovation("renovate"),
  renovateWithMask: renovation("renovateWithMask"),
  renovateExterior: renovation("renovateExterior"),
  renovateExteriorWithMask: renovation("renovateExteriorWithMask"),
  renovateSketch: sketch,
  virtualStaging: { start: ({ push }) => push("NewVirtualStagingPromoScreen") },
  creative: describe,

  camera: { start: ({ takePhoto }) => takePhoto() },
  vizoLive: { start: ({ push }) => push("AssetsScreen", { finalDestination: "VizoLiveScreen" }) },
  visualSearch: { start: ({ push }) => push("VisualSearchPromoModalScreen", { imageRequired: true }) },

  transform: introduced(panel.transformTitle, panel.transformDescription, panelTool("ZedeVivavuScreen")),
  replaceSky: introduced(panel.replaceSkyTitle, panel.replaceSkyDescription, panelTool()),
  landscaping: introduced(panel.landscapingTitle, panel.landscapingDescription, panelTool()),
  paintWalls: introduced(panel.paintWallsTitle, panel.paintWallsDescription, panelTool()),
  flooring: introduced(panel.flooringTitle, panel.flooringDescription, panelTool()),
  removeObject: introduced(panel.removeObjectTitle, panel.removeObjectDescription, panelTool()),
  paintInterior: introduced(panel.paintInteriorTitle, panel.paintInteriorDescription, panelTool()),
  paintExterior: introduced(panel.paintExteriorTitle, panel.paintExteriorDescription, panelTool()),
  paintCabinets: introduced(panel.paintCabinetsTitle, panel.paintCabinetsDescription, panelTool()),
  clarityUpscaler: introduced(panel.clarityUpscalerTitle, panel.clarityUpscalerDescription, panelTool()),
  findColors: introduced(panel.colorFinderTitle, panel.colorFinderDescription, panelTool()),
  highResolution: upscaler,
  roof: panelTool(),

  floorPlan: introduced(panel.floorPlanTitle, panel.floorPlanDescription, {
    start: ({ open }) => open("FloorPlanScreen"),
  }),
  // It has no screen of its own: the chooser makes a plain project of the picture.
  photoEdit: introduced(panel.photoEditTitle, panel.photoEditDescription, {
    start: ({ open, toolId }) => open("AssetsScreen", { toolId }),
  }),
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
