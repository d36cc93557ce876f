// The two texts that tell the cost service what kind of edit it is pricing.
import type { ProjectOutput } from "@/core/api/projectTypes";
import { useAppStore } from "@/store/hooks";
import type { RootState } from "@/store/rootState";
import {
  selectPaintAreaSize,
  selectPanelSelectedPaintColor,
  selectSelectedHouseColorTone,
  selectWallPaintHistory,
} from "@/store/workspace/paintSelectors";
import {
  selectActiveObjectRemovalList,
  selectPanelSelectedStyleId,
  selectPanelSelectedSubOptionId,
  selectPanelSelectedToolId,
} from "@/store/workspace/panelSelectors";
import {
  selectWorkspaceImageAnalyzerDescription,
  selectWorkspaceProjectOutputs,
} from "@/store/workspace/projectSelectors";

/**
 * Looked up by tool id in getProjectTypeContext. A tool that is not listed still gets a phrase
 * there, so a new tool works without an entry but is priced as a plain renovation.
 */
const PROJECT_TYPE_PHRASES: Record<string, string> = {
  paintInterior: "interior painting project",
  paintExterior: "exterior painting project",
  paintWalls: "wall painting project",
  paintCabinets: "cabinet painting project",
  flooring: "flooring renovation project",
  landscaping: "landscaping project",
  renovate: "renovation project",
  renovateWithMask: "targeted renovation project",
  renovateExterior: "exterior renovation project",
  creative: "creative renovation project",
  transform: "transformation project",
  virtualStaging: "virtual staging project",
  removeObject: "object removal project",
  cleanup: "cleanup project",
  replaceSky: "sky replacement project",
  renovateSketch: "sketch visualization project",
  floorPlan: "floor plan project",
  vizoLive: "live renovation project",
};

/**
 * With flooring, 1024 and 768 it gives "Image Dimension 1024 x 768 flooring renovation project".
 * The caller passes 0 for a side whose size it does not know.
 */
export function getProjectTypeContext(toolId: string | undefined, width: number, height: number) {
  // No tool and an unlisted tool are separate cases: the first falls to image enhancement, the
  // second to renovation.
  const phrase = toolId
    ? (PROJECT_TYPE_PHRASES[toolId] ?? "renovation project")
    : "image enhancement project";
  return `Image Dimension ${width} x ${height} ${phrase}`;
}

/** The settings of the open tool. */
export type EditContextOptions = {
  colorName?: string;
  colorToneName?: string;
  wallSections?: number;
  paintAreaSize?: number;
  styleId?: string;
  subOptionId?: string | number;
  removals?: number;
};

type Piece = string | number | undefined;
type ToolSentence = (options: EditContextOptions) => Piece;

/**
 * The filter drops undefined and empty texts, and also 0, so the builders below can use && and
 * leave out what has no value.
 */
const joined = (pieces: Piece[], separator: string) => pieces.filter(Boolean).join(separator);

/**
 * Without any detail it returns an empty text, not a bare "Paint details:" label, and the caller's
 * joined then drops it.
 */
function paintDetails(pieces: Piece[], brushSize?: number) {
  const details = joined([...pieces, brushSize && `brush size: ${brushSize}px`], ", ");
  return details && `Paint details: ${details}.`;
}

/**
 * Color "Sage", 2 sections and a brush of 40 give "Paint details: using color Sage, covering 2
 * wall sections, brush size: 40px."
 */
const walls: ToolSentence = ({ colorName, wallSections, paintAreaSize }) =>
  paintDetails(
    [colorName && `using color ${colorName}`, wallSections && `covering ${wallSections} wall sections`],
    paintAreaSize,
  );

/**
 * The plain color's name stands in only when the tone's name is undefined.
 */
const tone: ToolSentence = ({ colorName, colorToneName = colorName, paintAreaSize }) =>
  paintDetails([colorToneName && `using color tone ${colorToneName}`], paintAreaSize);

/**
 * An empty list gives 0, which the final joined drops, so the text never speaks of 0 items.
 */
const removal: ToolSentence = ({ removals }) => removals && `Object removal: ${removals} items to remove.`;

/**
 * Binds the labels once per tool and reads the options at each call. The separator is empty
 * because the second piece brings its own leading space. Without an optionLabel a chosen
 * sub-option is not mentioned.
 */
const style =
  (label: string, optionLabel?: string): ToolSentence =>
  ({ styleId, subOptionId }) =>
    joined(
      [styleId && `${label}: ${styleId}.`, optionLabel && subOptionId && ` ${optionLabel}: ${subOptionId}.`],
      "",
    );

/**
 * Tools without an entry, such as renovate, get the "Style preference" sentence from
 * getEnhancedAIContext.
 */
const toolSentences: Record<string, ToolSentence> = {
  paintInterior: walls,
  paintWalls: walls,
  paintCabinets: tone,
  paintExterior: tone,
  flooring: style("Flooring style selected", "Sub-option"),
  landscaping: style("Landscaping style", "Design option"),
  removeObject: removal,
  cleanup: removal,
  replaceSky: style("Sky replacement style"),
  virtualStaging: style("Virtual staging style"),
};

/** What the user asked for with this picture, or else earlier, or else what the room is; then the tool's settings. */
export function getEnhancedAIContext(
  toolId: string | undefined,
  outputs: Pick<ProjectOutput, "asset" | "user_guidance">[],
  imageId: string,
  imageDescription: string | undefined,
  options: EditContextOptions = {},
) {
  // Empty guidance is filtered out here, which lets the ?? below fall through to the image
  // description.
  const guided = outputs.filter(({ user_guidance }) => user_guidance);
  // The picture's own guidance wins, then the first guided output in list order; the empty object
  // keeps the destructuring valid when there is neither.
  const { user_guidance } = guided.find(({ asset }) => asset.asset_id === imageId) ?? guided[0] ?? {};
  const settings = toolId && (toolSentences[toolId] ?? style("Style preference"))(options);
  // An empty result becomes undefined, so the request carries no blank context.
  return joined([user_guidance ?? imageDescription, settings], " ") || undefined;
}

/**
 * Only the newest entry of the wall history counts; with no history its section count is undefined
 * and goes unmentioned.
 */
const settingsOf = (state: RootState): EditContextOptions => ({
  colorName: selectPanelSelectedPaintColor(state)?.name,
  colorToneName: selectSelectedHouseColorTone(state)?.name,
  wallSections: selectWallPaintHistory(state).at(-1)?.indexes.length,
  paintAreaSize: selectPaintAreaSize(state),
  styleId: selectPanelSelectedStyleId(state),
  subOptionId: selectPanelSelectedSubOptionId(state),
  removals: selectActiveObjectRemovalList(state)?.length,
});

/** Its function reads the workspace as it is at the call. */
export function useEnhancedAIContext() {
  const { getState } = useAppStore();
  return (toolId: string | undefined, imageId: string) => {
    // One snapshot serves all the selectors, so the outputs, description and settings belong to
    // the same moment.
    const state = getState();
    return getEnhancedAIContext(
      toolId,
      selectWorkspaceProjectOutputs(state),
      imageId,
      selectWorkspaceImageAnalyzerDescription(state),
      // Those of another tool say nothing of this picture.
      toolId === selectPanelSelectedToolId(state) ? settingsOf(state) : undefined,
    );
  };
}
