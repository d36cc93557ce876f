// What the intro screen shows of each tool that has one.
import { videoAssets } from "@/assets/videos";
import type { ToolId } from "@/core/api/projectTypes";
import type { RouteParams } from "@/core/routes";
import { imageUrl } from "@/core/utils/imageUrl";
import { toolRoutes } from "./toolRoutes";

/** Shown while the service has no animation for the tool. */
const stillPictures: Partial<Record<ToolId, string>> = {
  findColors: imageUrl("colorFinderv2.jpg", "public"),
};

/** `animations` are the session's, by tool; they arrive some time after the start. */
export function toolIntro(
  toolId: ToolId,
  animations: Record<string, string>,
): RouteParams["ToolIntroScreen"] {
  const intro = { toolId, ...toolRoutes[toolId].intro };
  return toolId === "clarityUpscaler"
    ? { ...intro, assetUrl: videoAssets.ClarityUpscaler, isAssetVideo: true }
    : { ...intro, assetUrl: animations[toolId] || stillPictures[toolId] };
}
