// Turns the workspace as it stands into the one request that renders it. Pure: what changes later touches neither
// the request nor its report.
import type { RenovationJob } from "@/core/api/projectTypes";
import type { CustomStyleSource, RenovateRequest } from "@/core/api/renovationTypes";
import type { RootState } from "../rootState";
import { selectWorkspaceSelectedColorTone, selectWorkspaceSelectedStyle } from "./workspaceOptionSelectors";

export type RenovateArgs = {
  /** The style to render; the selected one when absent. */
  styleIdOverride?: string;
  /** A fresh id under which the results are grouped. */
  overrideRenovationGroupId?: string;
  /** An existing group to render into again. */
  currentRenovationGroupId?: string;
  /** The user's instruction. */
  overrideDescription?: string;
  /** The picture to render from; the shown result when absent. */
  ovverideInputImageId?: string;
  /** The caller offers a choice itself when the service has low confidence. */
  enableConfidenceCheck?: boolean;
  customStyle?: string;
  customStyleSource?: CustomStyleSource;
  newCustomStyle?: boolean;
  chipNumber?: number;
  similarResults?: boolean;
  discardAnyActiveMask?: boolean;
  maskIdToOverride?: string;
  vizo_live_source?: boolean;
};

function shownResults({ workspace: { project, stack } }: RootState) {
  const guidance = new Map(project?.outputs?.map((output) => [output.asset.asset_id, output.user_guidance]));
  return stack.undo.map((imageId) => ({ imageId, user_guidance: guidance.get(imageId) }));
}

export function buildRenovateRequest(
  state: RootState,
  collectionId: string,
  args: RenovateArgs,
  asyncRequestId: string,
): RenovateRequest {
  const { options, bubbleWorkspace } = state.workspace;
  const { enableDuziza, enableRenovationLevels } = state.session.remoteConfig;
  const style = selectWorkspaceSelectedStyle(state);
  const tone = selectWorkspaceSelectedColorTone(state);
  return {
    collectionId,
    styleId: args.styleIdOverride ?? style?.id,
    colorToneId: tone?.id,
    materialId: options.materialId,
    materials: options.selectedMaterials?.length ? options.selectedMaterials.slice(0, 1) : undefined,
    renovationLevel: options.renovationLevel,
    roomId: options.roomId,
    collectionVisibility: options.collectionVisibility,
    collectionName: options.collectionName,
    numOfOutputs: 1,
    adminOptions: { prompt: options.admin.prompt },
    operationMessage: renderingMessage(options.numOfOutputs, style?.name, tone?.name),
    customStyle: options.customStyle,
    customStyleId: options.customStyleId,
    newCustomStyle: args.newCustomStyle,
    customGuidance: options.customGuidance,
    customStyleSource: args.customStyleSource,
    onboardingNumOfOutputs: 4,
    selectedMaskLabelIds: options.maskLabelIds,
    enableAutoMask: Boolean(options.enableAutoMask),
    allowCustomMaskStaging: true,
    enableDuziza,
    asyncRequestId,
    useNewInfra: true,
    enableUltraQuality: options.enableUltraQuality,
    renovationConfig: enableRenovationLevels
      ? { renovationLevelId: state.bubble.renLevelId || "medium" }
      : {},
    overrideDescription: args.overrideDescription,
    similarResults: args.similarResults,
    override_guidance: args.overrideDescription,
    bubbles: bubbleWorkspace.bubbles,
    currentRenovationGroupId: args.currentRenovationGroupId,
    overrideRenovationGroupId: args.overrideRenovationGroupId,
    upscaleByDefault: false,
    discardAnyActiveMask: args.discardAnyActiveMask,
    maskIdToOverride: args.maskIdToOverride,
    ovverideInputImageId: args.ovverideInputImageId || options.renovationGridCurrentOutput,
    vizo_live_source: args.vizo_live_source,
    undoStack: shownResults(state),
  };
}

export const renderingMessage = (count: number, styleName = "none", toneName = "none") =>
  `Rendering ${count} new images in Style: ${styleName}, Color Tone: ${toneName}`;

/**
 * A job announced by the app itself, so that its result slot shows at once. It goes by the request's id until the
 * service lists the real job.
 */
export const announcedJob = (
  projectId: string,
  input: RenovationJob["input"] & { asyncRequestId: string },
) => ({
  status: "processing",
  created_at: new Date().toISOString(),
  jobId: input.asyncRequestId,
  projectId,
  input,
});
