// What the projects tab lists: the pinned projects first, then the others by the time of their last change.
import type { Project } from "@/core/api/projectTypes";
import type { VirtualStagingProject } from "@/core/api/sessionTypes";

/**
 * Checking the project type also tells TypeScript which kind of data the entry holds.
 */
export type ProjectListEntry =
  { projectType: "renovate"; data: Project } | { projectType: "virtualStaging"; data: VirtualStagingProject };

export type ProjectListRow =
  | { type: "pinned-section" }
  | { type: "section-header"; title: string }
  | { type: "project"; unified: ProjectListEntry };

/** Each section's name, and how many days it reaches back. "Today" are the last 24 hours. */
const sections: [title: string, days: number][] = [
  ["Today", 1],
  ["Yesterday", 2],
  ["Previous 7 Days", 7],
  ["Previous 30 Days", 30],
  ["Past Projects", Infinity],
];

/**
 * Goes back by calendar days in local time, so the hour stays the same when the clocks change. The
 * date carries over months: 7 days before the 3rd lies in the month before.
 */
function daysBefore(now: number, days: number) {
  const date = new Date(now);
  date.setDate(date.getDate() - days);
  return date.getTime();
}

/** Newest first; what has no readable time comes last. */
function byAge(entries: ProjectListEntry[]) {
  // An unreadable time parses to NaN, which would upset the sorting, so it becomes -Infinity.
  // Equal times are caught first because -Infinity minus itself is NaN again.
  return entries
    .map((unified) => ({ unified, time: Date.parse(unified.data.updated_at) || -Infinity }))
    .sort((one, other) => (one.time === other.time ? 0 : other.time - one.time));
}

export function projectRows(
  projects: readonly Project[],
  stagingProjects: readonly VirtualStagingProject[],
  pinnedIds: readonly string[],
  now: number,
): { rows: ProjectListRow[]; pinned: Project[] } {
  const isPinned = ({ project_id }: Project) => pinnedIds.includes(project_id);
  // Filtering the projects, not the ids, keeps the list's order and drops pins that match no
  // project. Staging projects are not checked against the pins.
  const pinned = projects.filter(isPinned);
  const entries = byAge([
    ...projects
      .filter((project) => !isPinned(project))
      .map((data): ProjectListEntry => ({ projectType: "renovate", data })),
    ...stagingProjects.map((data): ProjectListEntry => ({ projectType: "virtualStaging", data })),
  ]);

  // One row stands for all the pinned projects, which are returned beside the rows.
  const rows: ProjectListRow[] = pinned.length ? [{ type: "pinned-section" }] : [];
  let next = 0;
  for (const [title, days] of sections) {
    // The last section has no start and takes whatever is left. A comparison would leave out the
    // entries at -Infinity.
    const start = Number.isFinite(days) ? daysBefore(now, days) : undefined;
    const first = next;
    // The entries are newest first, so one index moving forward is enough. An entry 30 hours old
    // stops "Today" and is taken by "Yesterday", and a section that takes nothing gets no heading.
    while (next < entries.length && (start === undefined || entries[next]!.time > start)) next++;
    if (next === first) continue;
    rows.push({ type: "section-header", title });
    entries.slice(first, next).forEach(({ unified }) => rows.push({ type: "project", unified }));
  }
  return { rows, pinned };
}

export function rowKey(row: ProjectListRow) {
  if (row.type === "pinned-section") return "pinned";
  return row.type === "section-header" ? `header-${row.title}` : row.unified.data.project_id;
}
