// A render's request, from its result slot to the service's word. An answer can be lost although the service took the
// request, so before a render is called failed the project's jobs are asked.
import { HttpError } from "@/core/api/createClient";
import { getJobs } from "@/core/api/projectApi";
import type { RenovationJob } from "@/core/api/projectTypes";
import { increaseRenovationCount } from "@/core/device/flags";
import type { AppDispatch, RootState } from "../rootState";
import { announcedJob } from "./renovationRequest";
import { pushTemporaryJobs, stopWaitingForRenders } from "./workspaceActions";

/** Neither the request nor the list of jobs was answered. */
export const UNREACHABLE = "The service could not be reached";

/** A gateway's status says nothing of what the service behind it did. */
const gatewayStatuses = [502, 503, 504];

const isUnanswered = (failure: unknown) =>
  failure instanceof HttpError && (!failure.response || gatewayStatuses.includes(failure.response.status));

type Render<Answer> = {
  projectId: string;
  input: Parameters<typeof announcedJob>[1];
  send: () => Promise<Answer>;
  /** What the lost answer would have said; none when the job cannot stand in for it. */
  answerFrom: (job: RenovationJob) => Answer | undefined;
};

export async function sendRender<Answer>(
  { dispatch, getState }: { dispatch: AppDispatch; getState: () => RootState },
  { projectId, input, send, answerFrom }: Render<Answer>,
) {
  dispatch(pushTemporaryJobs([announcedJob(projectId, input)]));
  void increaseRenovationCount();
  try {
    return await send();
  } catch (failure) {
    if (!isUnanswered(failure)) throw failure;
    const list = await getJobs(projectId).catch(() => undefined);
    const listed = [...(list?.jobs ?? []), ...getState().workspace.jobs];
    const job = listed.find((one) => one.input?.asyncRequestId === input.asyncRequestId);
    const answer = job && answerFrom(job);
    if (answer) return answer;
    dispatch(stopWaitingForRenders({ ids: [input.asyncRequestId], setback: "unanswered" }));
    throw list ? failure : new Error(UNREACHABLE);
  }
}
