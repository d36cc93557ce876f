// The outputs of the project with their loading marks.
import type { Project } from "@/core/api/projectTypes";
import type { ProjectOutputWithExtras } from "./bubbleState";

export const freshEntries = (project: Project | undefined): ProjectOutputWithExtras[] =>
  (project?.outputs ?? []).map((output) => ({ output, loading: false }));

/** The project's outputs, each with the marks it had; renovations still in flight lose their entry. */
export function mergedEntries(
  project: Project,
  current: ProjectOutputWithExtras[],
): ProjectOutputWithExtras[] {
  const known = new Map(current.map((entry) => [entry.output?.output_id, entry]));
  return (project.outputs ?? []).map((output) => ({
    loading: false,
    ...known.get(output.output_id),
    output,
  }));
}
