// The operation behind every "generate". It ends when the service has taken the request; the pictures arrive through
// the project's jobs.
import { renovate } from "@/core/api/projectApi";
import type { RenovationJob } from "@/core/api/projectTypes";
import type { RenovateRequest, RenovateResult } from "@/core/api/renovationTypes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { required } from "@/core/utils/required";
import { createAppThunk } from "../createAppThunk";
import type { RootState } from "../rootState";
import { admitRenovation, projectToRender } from "./admission";
import { refusalOf, type RenovationRefusal } from "./renovationRefusal";
import { buildRenovateRequest, type RenovateArgs } from "./renovationRequest";
import { resolveRenovationMaterialAnalytics } from "./resolveRenovationMaterialAnalytics";
import { sendRender } from "./sendRender";
import { selectWorkspaceSelectedStyle } from "./workspaceOptionSelectors";

/**
 * When the condition fails, neither the pending action nor the body runs, so a refused press sets
 * no loading flag.
 */
export const renovateAsyncThunk = createAppThunk<
  RenovateResult,
  RenovateArgs | undefined,
  { rejectValue: RenovationRefusal }
>(
  "workspace/renovate",
  async (args = {}, { getState, dispatch, requestId, rejectWithValue }) => {
    // One snapshot serves the request, the answer made from a job and the analytics, so they
    // describe the settings at the press even if the user changes them while the request runs.
    const state = getState();
    const projectId = projectToRender(state);
    // Carries the thunk's own requestId, which the fulfilled action repeats in its meta. An error
    // while building the request falls outside the try and so rejects without a refusal as
    // payload.
    const request = buildRenovateRequest(state, projectId, args, requestId);
    try {
      const answer = await sendRender(
        { dispatch, getState },
        {
          projectId,
          input: request,
          send: () => renovate(request),
          // Lets a listed job answer for a response that was lost; undefined means that this job
          // will not do.
          answerFrom: (job) => resultOf(job, request, state),
        },
      );
      // A missing answer and an answer without a project both throw here, and the catch turns them
      // into a refusal.
      const result = required(answer, "No collection returned");
      required(result.project, "No collection returned");
      reportRender(state, request, result);
      return result;
    } catch (failure) {
      return rejectWithValue(refusalOf(failure));
    }
  },
  { condition: (_, { getState }) => admitRenovation(getState(), "renovations_in_progress") },
);

/** The live camera shows the picture that the answer names, so for it only a job with a picture will do. */
function resultOf(job: RenovationJob, request: RenovateRequest, { workspace: { project } }: RootState) {
  // A job without output yields undefined here. An ordinary render still gets a result from it,
  // with chipImageId undefined; a live one gets none.
  const chipImageId = job.output?.[0]?.imageId;
  if (!project || (request.vizo_live_source && !chipImageId)) return undefined;
  return { project, customStyleId: request.customStyleId, chipImageId };
}

/**
 * Takes the options from the state at the press but the project from the answer. With
 * enableRenovationLevels off, the spread adds no renovation_level key.
 */
function reportRender(state: RootState, request: RenovateRequest, { project }: RenovateResult) {
  const { options, renovationType: mode } = state.workspace;
  const [material] = options.selectedMaterials ?? [];
  // The first selected material wins; options.materialId counts when none is selected or the
  // selected one has no id.
  const materialId = material?.material_id ?? options.materialId;
  trackEvent("renovation_completed", {
    project_id: project.project_id,
    styleId: request.styleId,
    materialId,
    ...resolveRenovationMaterialAnalytics(state, material, materialId),
    collectionId: project.project_id,
    mode,
    ...(state.session.remoteConfig.enableRenovationLevels && { renovation_level: options.renLevelId }),
    style_type: selectWorkspaceSelectedStyle(state)?.type,
    disable_bubbles: true,
    space_type: project.input?.room_type || project.input?.exterior_type,
    prompt: request.overrideDescription,
  });
  trackEvent("mode_used", { mode });
}
