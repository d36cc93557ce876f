// A render's request, from its result slot to the service's word. When the answer is lost, the project's jobs are asked.
import { getJobs } from "@/core/api/projectApi";
import type { RenovationJob } from "@/core/api/projectTypes";
import { sendOrFind } from "@/core/api/sendOrFind";
import { increaseRenovationCount } from "@/core/device/flags";
import type { AppDispatch, RootState } from "../rootState";
import { announcedJob } from "./renovationRequest";
import { pushTemporaryJobs, stopWaitingForRenders } from "./workspaceActions";

/** Neither the request nor the list of jobs was answered. */
export const UNREACHABLE = "The service could not be reached";

type Render<Answer> = {
  projectId: string;
  input: Parameters<typeof announcedJob>[1];
  send: () => Promise<Answer>;
  /** What the lost answer would have said; none when the job cannot stand in for it. */
  answerFrom: (job: RenovationJob) => Answer | undefined;
};

export function sendRender<Answer>(
  { dispatch, getState }: { dispatch: AppDispatch; getState: () => RootState },
  { projectId, input, send, answerFrom }: Render<Answer>,
) {
  dispatch(pushTemporaryJobs([announcedJob(projectId, input)]));
  void increaseRenovationCount();
  return sendOrFind(send, async () => {
    const list = await getJobs(projectId).catch(() => undefined);
    const listed = [...(list?.jobs ?? []), ...getState().workspace.jobs];
    const job = listed.find((one) => one.input?.asyncRequestId === input.asyncRequestId);
    const answer = job && answerFrom(job);
    if (answer) return answer;
    dispatch(stopWaitingForRenders({ ids: [input.asyncRequestId], setback: "unanswered" }));
    if (!list) throw new Error(UNREACHABLE);
    return undefined;
  });
}
