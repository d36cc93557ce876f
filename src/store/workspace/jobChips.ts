// The result slots of renders that are under way. A slot appears with the request, goes by the request's id until the
// service lists its job, and leaves when the job has ended and its outputs are there.
import type { RenovationJob } from "@/core/api/projectTypes";
import {
  NO_STYLE,
  type RenovationChip,
  type RenovationChips,
  type WorkspaceOperation,
} from "./workspaceState";

const loadingChip = (job: RenovationJob, chipNumber: number, startedAt?: number): RenovationChip => ({
  chipNumber,
  jobId: job.jobId,
  renderId: renderIdOf(job),
  startedAt,
  loading: true,
  transformationId: job.input.currentRenovationGroupId || job.input.overrideRenovationGroupId,
  styleId: job.input.styleId,
});

export const goesBy = (chip: RenovationChip, job: RenovationJob) =>
  chip.jobId !== undefined && (chip.jobId === job.jobId || chip.jobId === job.input.asyncRequestId);

/** The id that a render keeps from its request to its end. */
export const renderIdOf = ({ jobId, input }: RenovationJob) => input.asyncRequestId ?? jobId;

/** The service's clock may be ahead of the device's, or its time missing. */
const startOf = ({ created_at }: RenovationJob, now: number) => Math.min(Date.parse(created_at) || now, now);

/** Gives every job that is processing its slot. Without a change, the same chips come back. */
export function trackJobs(chips: RenovationChips, jobs: RenovationJob[], now = Infinity): RenovationChips {
  let tracked = chips;
  for (const job of jobs) {
    if (job.status !== "processing") continue;
    const key = job.input.styleId ?? NO_STYLE;
    const list = tracked[key] ?? [];
    const found = list.findIndex((chip) => goesBy(chip, job));
    if (found >= 0 && list[found]?.jobId === job.jobId) continue;
    const place = found >= 0 ? found : list.length;
    const chip = loadingChip(job, place + 1, list[found]?.startedAt ?? startOf(job, now));
    tracked = { ...tracked, [key]: [...list.slice(0, place), chip, ...list.slice(place + 1)] };
  }
  return tracked;
}

export const waitingChips = (chips: RenovationChips) =>
  Object.values(chips)
    .flat()
    .filter((chip) => chip.loading);

/** The jobs that have ended while they are still waited for, with a slot or without: their outputs are to be fetched. */
export function endedJobs({ renovations, setbacks }: WorkspaceOperation, jobs: RenovationJob[]) {
  const waiting = waitingChips(renovations);
  const isAwaited = (job: RenovationJob) =>
    waiting.some((chip) => goesBy(chip, job)) || renderIdOf(job) in setbacks;
  return jobs.filter((job) => (job.status === "completed" || job.status === "failed") && isAwaited(job));
}
