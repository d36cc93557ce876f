// The outputs of the project with their loading marks.
import type { Project, ProjectOutput } from "@/core/api/projectTypes";
import type { ProjectOutputWithExtras } from "./bubbleState";

export const freshEntries = (project: Project | undefined): ProjectOutputWithExtras[] =>
  (project?.outputs ?? []).map((output) => ({ output, loading: false }));

/** The project's outputs, each with the marks it had; after them the renovations still in flight. */
export function mergedEntries(
  project: Project,
  current: ProjectOutputWithExtras[],
): ProjectOutputWithExtras[] {
  const known = new Map(current.map((entry) => [entry.output?.output_id, entry]));
  const outputs = (project.outputs ?? []).map((output) => ({
    loading: false,
    ...known.get(output.output_id),
    output,
  }));
  return [...outputs, ...current.filter(({ output, loading }) => loading && !output)];
}

/** The first output takes the place of the render that made it. A reload may have brought the outputs already. */
export function answeredEntries(
  current: ProjectOutputWithExtras[],
  requestId: string,
  outputs: ProjectOutput[],
): ProjectOutputWithExtras[] {
  const added: ProjectOutputWithExtras[] = outputs
    .filter(({ output_id }) => !current.some((entry) => entry.output?.output_id === output_id))
    .map((output) => ({ loading: false, output }));
  const entries = current.flatMap((entry) => (entry.requestId === requestId ? added.splice(0, 1) : entry));
  return [...entries, ...added];
}
