// The result slots of renders that are under way. A slot appears with the request, goes by the request's id until the
// service lists its job, and leaves when the job has ended and its outputs are there.
import type { RenovationJob } from "@/core/api/projectTypes";
import { NO_STYLE, type RenovationChip, type RenovationChips } from "./workspaceState";

const loadingChip = (job: RenovationJob, chipNumber: number): RenovationChip => ({
  chipNumber,
  jobId: job.jobId,
  loading: true,
  transformationId: job.input.currentRenovationGroupId || job.input.overrideRenovationGroupId,
  styleId: job.input.styleId,
});

const goesBy = (chip: RenovationChip, job: RenovationJob) =>
  chip.jobId !== undefined && (chip.jobId === job.jobId || chip.jobId === job.input.asyncRequestId);

/** Gives every job that is processing its slot. Without a change, the same chips come back. */
export function trackJobs(chips: RenovationChips, jobs: RenovationJob[]): RenovationChips {
  let tracked = chips;
  for (const job of jobs) {
    if (job.status !== "processing") continue;
    const key = job.input.styleId ?? NO_STYLE;
    const list = tracked[key] ?? [];
    const found = list.findIndex((chip) => goesBy(chip, job));
    if (found >= 0 && list[found]?.jobId === job.jobId) continue;
    const place = found >= 0 ? found : list.length;
    tracked = {
      ...tracked,
      [key]: [...list.slice(0, place), loadingChip(job, place + 1), ...list.slice(place + 1)],
    };
  }
  return tracked;
}

/** The ids that the jobs' slots may go by. */
export const chipIdsOf = (jobs: RenovationJob[]) =>
  new Set(
    jobs.flatMap(({ jobId, input }) => (input.asyncRequestId ? [jobId, input.asyncRequestId] : [jobId])),
  );

/** The jobs that have ended while their slot still waits: their outputs are to be fetched. */
export function endedJobs(chips: RenovationChips, jobs: RenovationJob[]): RenovationJob[] {
  const waiting = Object.values(chips)
    .flat()
    .filter((chip) => chip.loading);
  return jobs.filter(
    (job) =>
      (job.status === "completed" || job.status === "failed") && waiting.some((chip) => goesBy(chip, job)),
  );
}
