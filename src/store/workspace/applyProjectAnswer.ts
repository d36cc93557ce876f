// The one road by which a project from the service enters the workspace. An answer for a project that is no longer
// open is dropped here, whatever asked for it.
import type { Project, ProjectAnswer } from "@/core/api/projectTypes";
import { groupOutputs } from "./groupOutputs";
import { goesBy, renderIdOf } from "./jobChips";
import { plain } from "./plain";
import { giveSentBack, letSentGo, showArrived } from "./sentEdit";
import type { RenovationChip, RenovationChips, WorkspaceState } from "./workspaceState";

/** What an answer changes beside the project itself. */
type AnswerUse = {
  /** It decides the typed guidance. Other answers leave alone what the user is writing. */
  guidance?: boolean;
  /** It decides the chosen objects to preserve. */
  maskLabels?: boolean;
  /** Jobs that ended: their slots go and their outputs wait to be confirmed. */
  jobIds?: string[];
};

/** Answers overtake each other: an older one would take back a result or a save that came meanwhile. */
export const newerProject = (answer: Project, held: Project | undefined) =>
  held && Date.parse(held.updated_at) > Date.parse(answer.updated_at) ? held : answer;

/** Whether the answer was for the open project. */
export function applyProjectAnswer(
  state: WorkspaceState,
  answer: ProjectAnswer | undefined,
  use: AnswerUse = {},
): boolean {
  const open = plain(state.project);
  if (!answer?.project || answer.project.project_id !== open?.project_id) return false;

  const project = newerProject(answer.project, open);
  forgetDeletedOutputs(state, open, project);
  state.project = project;
  if (answer.collection && (project === answer.project || !state.collection))
    state.collection = answer.collection;
  // Several operations hand on the project alone: the feed is not empty for that.
  if (answer.messages) state.messages = answer.messages;
  state.renovationType = project.mode;
  if (use.guidance) state.options.customInput.value = answer.collection?.input?.guidance ?? "";
  const maskLabels = project.input?.current_mask_object_ids;
  if (use.maskLabels && maskLabels) state.options.maskLabelIds = maskLabels;
  const chips = plain(state.operation.renovations);
  const waiting = use.jobIds ? settleJobs(state, project, chips, use.jobIds) : chips;
  state.operation.renovations = groupOutputs(waiting, project.outputs ?? []);
  return true;
}

/** A picture that was deleted can be neither shown nor stepped back to. */
function forgetDeletedOutputs(state: WorkspaceState, before: Project, after: Project) {
  const left = new Set(after.outputs?.flatMap((output) => [output.output_id, output.asset.asset_id]));
  const deleted = new Set(
    before.outputs
      ?.filter((output) => !left.has(output.output_id) && !left.has(output.asset.asset_id))
      .map((output) => output.asset.asset_id),
  );
  if (!deleted.size) return;

  const { stack, options } = state;
  const remains = (imageId: string) => !deleted.has(imageId);
  stack.undo = stack.undo.filter(remains);
  stack.redo = stack.redo.filter(remains);
  state.tempOutputsToConfirm = state.tempOutputsToConfirm.filter((output) => remains(output.asset.asset_id));
  if (deleted.has(options.renovationGridCurrentOutput ?? "")) {
    options.renovationGridCurrentOutput = stack.undo.at(-1);
  }
  if (deleted.has(state.savedImageId ?? "")) state.savedImageId = undefined;
}

/** Puts the ended jobs' outputs on the strip, shows the first, and returns the chips without the jobs' slots. */
function settleJobs(state: WorkspaceState, project: Project, chips: RenovationChips, jobIds: string[]) {
  const ended = plain(state.jobs).filter((job) => jobIds.includes(job.jobId));
  const imageIds = new Set(ended.flatMap((job) => job.output?.map((image) => image.imageId) ?? []));
  const waiting = new Set(state.tempOutputsToConfirm.map((output) => output.output_id));
  state.tempOutputsToConfirm.push(
    ...project.outputs.filter(
      (output) => imageIds.has(output.asset.asset_id) && !waiting.has(output.output_id),
    ),
  );

  for (const job of ended) {
    const renderId = renderIdOf(job);
    delete state.operation.setbacks[renderId];
    if (job.status === "failed") giveSentBack(state, renderId);
    else letSentGo(state, renderId);
  }

  const [first] = ended;
  const imageId = first?.output?.[0]?.imageId;
  if (imageId && !state.fullScreenLoading) {
    showArrived(state, renderIdOf(first), imageId);
    // What was undone stays there to redo, since this result came by itself. Only the live camera has asked to drop it.
    if (first.input.vizo_live_source) state.stack.redo = [];
  }

  const isSettled = (chip: RenovationChip) =>
    jobIds.includes(chip.jobId ?? "") || ended.some((job) => goesBy(chip, job));
  return Object.fromEntries(
    Object.entries(chips).map(([key, list]) => [key, list.filter((chip) => !isSettled(chip))]),
  );
}
