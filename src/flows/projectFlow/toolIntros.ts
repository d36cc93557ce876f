// What the intro screen says about each tool that has one.
import { videoAssets } from "@/assets/videos";
import type { ToolId } from "@/core/api/projectTypes";
import type { RouteParams } from "@/core/routes";
import { mobileAppStrings } from "@/core/strings";
import { imageUrl } from "@/core/utils/imageUrl";

const { panel, projectWizard } = mobileAppStrings;

const texts: Partial<Record<ToolId, [title: string, description: string]>> = {
  renovateSketch: [projectWizard.renovateSketchTitle, projectWizard.renovateSketchLongDesctipion],
  replaceSky: [panel.replaceSkyTitle, panel.replaceSkyDescription],
  landscaping: [panel.landscapingTitle, panel.landscapingDescription],
  paintWalls: [panel.paintWallsTitle, panel.paintWallsDescription],
  flooring: [panel.flooringTitle, panel.flooringDescription],
  removeObject: [panel.removeObjectTitle, panel.removeObjectDescription],
  paintInterior: [panel.paintInteriorTitle, panel.paintInteriorDescription],
  paintExterior: [panel.paintExteriorTitle, panel.paintExteriorDescription],
  paintCabinets: [panel.paintCabinetsTitle, panel.paintCabinetsDescription],
  transform: [panel.transformTitle, panel.transformDescription],
  floorPlan: [panel.floorPlanTitle, panel.floorPlanDescription],
  photoEdit: [panel.photoEditTitle, panel.photoEditDescription],
  clarityUpscaler: [panel.clarityUpscalerTitle, panel.clarityUpscalerDescription],
  findColors: [panel.colorFinderTitle, panel.colorFinderDescription],
};

/** Shown while the service has no animation for the tool. */
const stillPictures: Partial<Record<ToolId, string>> = {
  findColors: imageUrl("colorFinderv2.jpg", "public"),
};

/** `animations` are the session's, by tool; they arrive some time after the start. */
export function toolIntro(
  toolId: ToolId,
  animations: Record<string, string>,
): RouteParams["ToolIntroScreen"] {
  const [title, description] = texts[toolId] ?? [];
  const intro = { toolId, title, description };
  return toolId === "clarityUpscaler"
    ? { ...intro, assetUrl: videoAssets.ClarityUpscaler, isAssetVideo: true }
    : { ...intro, assetUrl: animations[toolId] || stillPictures[toolId] };
}
