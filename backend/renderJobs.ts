// Renders in the background: a job is "processing" for a few seconds and on at least one poll, then "completed"
// with its picture among the project's outputs, or "failed".
import { randomUUID } from "node:crypto";
import type { ProjectOutput, RenovationJob, RenovationJobInput } from "@/core/api/projectTypes";
import { wait } from "./faultGate";
import { byAccount } from "./stores/accountDeletion";
import type { Fault } from "./stores/faults";
import { renderPicture, type RenderRequest } from "./pictures/render";
import { renderMessages } from "./stores/projectFeed";
import { addOutputs, newOutput, type StoredProject } from "./stores/projects";

// Somebody who never polls gets the result all the same.
const UNPOLLED_MS = 4000;
const KEPT_JOBS = 20;

const JOB_SECONDS = Number(process.env.JOB_SECONDS || 4);
const secondsByOwner = byAccount<number>();
export const setJobSeconds = (ownerId: string, seconds: number) => secondsByOwner.set(ownerId, seconds);
export const jobMsOf = (ownerId: string) => (secondsByOwner.get(ownerId) ?? JOB_SECONDS) * 1000;
const jobMs = ({ ownerId }: StoredProject) => jobMsOf(ownerId);

export type RenderOrder = {
  render: Omit<RenderRequest, "attempt">;
  /** Shared by the results of one request. */
  groupId?: string;
  levelId?: string;
  bubbles?: ProjectOutput["bubbles"];
  /** The results count as upscaled from the start. */
  upscaled?: boolean;
  count?: number;
  /** The user's own words for a style. */
  customStyle?: string;
  /** What the project's messages say of this render. */
  step?: string;
  /** The client waits for the answer, so no poll has to see the job first. */
  awaited?: boolean;
};

/** Renders the ordered pictures, under ids that the client may know already, and adds them to the project. */
async function renderOutputs(stored: StoredProject, order: RenderOrder, imageIds: string[]) {
  const { render, groupId = randomUUID() } = order;
  const attempt = stored.project.outputs.length;
  const idea = stored.ideas.get(render.styleId ?? "");
  const wish = idea
    ? { colour: idea.colour, ...render, styleId: idea.styleId, prompt: render.prompt ?? idea.prompt }
    : render;
  const pictures = await Promise.all(
    imageIds.map((id, index) => renderPicture({ ...wish, attempt: attempt + index }, id)),
  );
  const outputs = pictures.map((picture) =>
    newOutput(picture, {
      original_asset: { asset_id: render.inputId },
      transformation_id: groupId,
      transformation: { style_id: render.styleId, ren_level_id: order.levelId ?? "medium" },
      bubbles: order.bubbles ?? [],
      is_upscaled: Boolean(order.upscaled),
      user_guidance: render.prompt,
    }),
  );
  stored.renderChoices.set(groupId, { colorToneId: render.colorToneId, customStyle: order.customStyle });
  stored.messages = [...stored.messages, ...renderMessages(outputs, order.step)];
  addOutputs(stored, outputs);
  return outputs;
}

const newIds = (count = 1) => Array.from({ length: count }, () => randomUUID());

/** Renders while the client waits. */
export async function renderNow(stored: StoredProject, order: RenderOrder) {
  await wait(jobMs(stored));
  return renderOutputs(stored, order, newIds(order.count));
}

type TrackedJob = RenovationJob & { polled?: () => void };

const replaceJob = (stored: StoredProject, jobId: string, change: Partial<RenovationJob>) => {
  stored.jobs = stored.jobs.map((job) =>
    job.jobId === jobId ? { ...job, ...change, polled: undefined } : job,
  );
};

/** Starts a job and answers with its id and the ids that its pictures will have. */
export function startJob(
  stored: StoredProject,
  input: RenovationJobInput,
  order: RenderOrder,
  fault?: Fault,
) {
  const imageIds = newIds(order.count);
  const jobId = randomUUID();
  const polled = new Promise<void>((resolve) => {
    const job: TrackedJob = {
      jobId,
      projectId: stored.project.project_id,
      status: "processing",
      created_at: new Date().toISOString(),
      input,
      output: [],
      polled: resolve,
    };
    stored.jobs = [...stored.jobs, job].slice(-KEPT_JOBS);
  });
  const finish = async () => {
    await wait(jobMs(stored));
    if (!order.awaited) await Promise.race([polled, wait(UNPOLLED_MS)]);
    if (fault?.kind === "failed-job") throw new Error("Asked for by a test");
    await renderOutputs(stored, order, imageIds);
    replaceJob(stored, jobId, { status: "completed", output: imageIds.map((imageId) => ({ imageId })) });
  };
  const done = finish().catch((error: Error) => {
    if (!fault) console.error(error);
    replaceJob(stored, jobId, { status: "failed" });
  });
  return { jobId, imageIds, done };
}

/** The project's jobs as a poll sees them. */
export function pollJobs(stored: StoredProject): RenovationJob[] {
  return stored.jobs.map(({ polled, ...job }: TrackedJob) => {
    polled?.();
    return job;
  });
}
