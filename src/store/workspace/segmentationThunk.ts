// Renders only the area that the user circled. As with every render, the result arrives through the project's jobs.
import { renovateSegment } from "@/core/api/projectApi";
import type { ProjectAnswer } from "@/core/api/projectTypes";
import type { LassoEditRequest } from "@/core/api/renovationTypes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { required } from "@/core/utils/required";
import { createAppThunk } from "../createAppThunk";
import { admitRenovation, projectToRender } from "./admission";
import { refusalOf, type RenovationRefusal } from "./renovationRefusal";
import { sendRender } from "./sendRender";

/**
 * The condition at the end is asked before the body runs; when it says no, nothing is announced or
 * sent.
 */
export const segmentationRenovateAsyncThunk = createAppThunk<
  ProjectAnswer,
  LassoEditRequest,
  { rejectValue: RenovationRefusal }
>(
  "workspace/segmentationRenovate",
  async (edit, { getState, dispatch, requestId, rejectWithValue }) => {
    const projectId = projectToRender(getState());
    const { image_id, mask_base64, prompt, selection_mode = "lasso", selection_snapshot_base64 } = edit;
    // One id serves as the slot's job id, in the request and in the search after a lost answer. If
    // the ids differed, sendRender could not match the service's job to this request.
    const input = { prompt, image_id, asyncRequestId: requestId, jobId: requestId };
    // Read before sending: when the answer is lost but the job is found, this project stands in
    // for it.
    const { project } = getState().workspace;
    const send = () =>
      renovateSegment({
        project_id: projectId,
        image_id,
        mask_base64,
        prompt,
        selection_mode,
        selection_snapshot_base64,
        asyncRequestId: requestId,
      });
    try {
      const answer = await sendRender(
        { dispatch, getState },
        { projectId, input, send, answerFrom: () => ({ project }) },
      );
      // sendRender yields undefined when the jobs were listed and none matched, so a missing
      // answer has to fail here, before anything is reported.
      required(answer?.project, "No collection returned");
      trackEvent("renovation_completed", { project_id: projectId, selection_mode: "lasso", prompt });
      return answer as ProjectAnswer;
    } catch (failure) {
      // A 429 becomes a rejection with fairUseLimitExceeded. What refusalOf does not recognise it
      // throws again, and the thunk then rejects without such a value.
      return rejectWithValue(refusalOf(failure));
    }
  },
  { condition: (_, { getState }) => admitRenovation(getState(), "segmentation_renovations_in_progress") },
);
