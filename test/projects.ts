// The smallest records that a project is made of, for tests that need no service.
import type { Project, ProjectOutput, RenovationJob } from "@/core/api/projectTypes";

/** An output whose picture and id share a name; `age` orders outputs, oldest highest. */
export const anOutput = (name: string, styleId = "style_modern", age = 0): ProjectOutput => ({
  output_id: `output_${name}`,
  asset: { asset_id: name },
  is_upscaled: false,
  is_saved: false,
  created_at: new Date(Date.UTC(2026, 0, 1) - age * 1000).toISOString(),
  updated_at: "2026-01-01T00:00:00.000Z",
  transformation_id: `group_${name}`,
  transformation: { style_id: styleId },
});

export const aProject = (outputs: ProjectOutput[] = [], more: Partial<Project> = {}): Project => ({
  project_id: "project",
  name: "Home",
  mode: "renovate",
  input: { user_asset: { asset_id: "input" } },
  outputs,
  updated_at: "2026-01-01T00:00:00.000Z",
  ...more,
});

export const aJob = (jobId: string, status: string, more: Partial<RenovationJob> = {}): RenovationJob => ({
  jobId,
  status,
  created_at: "2026-01-01T00:00:00.000Z",
  projectId: "project",
  input: { styleId: "style_modern", asyncRequestId: `request_${jobId}` },
  ...more,
});
