// How renders show from the press to the picture. Each case plays actions against the slice and looks at what is left.
import type { ProjectAnswer, RenovationJob } from "@/core/api/projectTypes";
import { aJob, anOutput, aProject } from "@test/projects";
import { endedJobs } from "./jobChips";
import { pushTemporaryJobs, setWorkspaceProject } from "./workspaceActions";
import { fulfilled } from "./workspaceActionTypes";
import { workspaceSlice } from "./workspaceSlice";
import type { RenovationChips, WorkspaceState } from "./workspaceState";

type Step = { type: string; payload?: unknown };

/**
 * Seeding with undefined makes the reducer supply its own initial state for the first step. The
 * cast holds as long as at least one step is passed; without steps the result would be undefined.
 */
const play = (...steps: Step[]) =>
  steps.reduce<WorkspaceState | undefined>(workspaceSlice.reducer, undefined) as WorkspaceState;

const opened = (project = aProject()) => setWorkspaceProject(project);
/**
 * The slot is announced under a temporary job id, but with the input that job `a` itself will
 * have. That shared input lets a later listing of `a` take over the slot of `request_a` instead of
 * opening a second one.
 */
const announced = (...jobs: string[]) =>
  pushTemporaryJobs(jobs.map((id) => aJob(`request_${id}`, "processing", { input: aJob(id, "").input })));
/**
 * The default id has to equal that of aProject(), because the reducer drops a poll whose projectId
 * is not the open project's.
 */
const polled = (jobs: RenovationJob[], projectId = "project") => ({
  type: fulfilled("pollProjectJobs"),
  payload: { projectId, jobs },
});
const reloaded = (answer: ProjectAnswer, jobIds?: string[]) => ({
  type: fulfilled("syncCollectionAsyncThunk"),
  payload: answer,
  meta: { arg: jobIds && { jobIds } },
});
const done = (id: string, ...imageIds: string[]) =>
  aJob(id, "completed", { output: imageIds.map((imageId) => ({ imageId })) });

/** "3:job" for a slot that waits for the job, "1=picture" for one that shows it. */
const slots = (chips: RenovationChips) =>
  Object.fromEntries(
    Object.entries(chips).map(([style, list]) => [
      style,
      list.map((chip) => chip.chipNumber + (chip.loading ? `:${chip.jobId}` : `=${chip.imageId}`)).join(" "),
    ]),
  );

const oldAndNew = aProject([anOutput("old", "style_modern", 9), anOutput("new")]);

// Traced for the ended job: a and b are announced as 1 and 2, and the reload for a brings old and
// new. Job b still loads, so it keeps its 2 at the front, while the pictures are numbered from 1
// on their own. Hence `2:request_b 1=old 2=new`, where a number may occur twice.
test.each<[what: string, steps: Step[], slots: Record<string, string>]>([
  [
    "a render shows at once, and once",
    [opened(), announced("a"), announced("a")],
    { style_modern: "1:request_a" },
  ],
  [
    "its slot keeps its place when the service lists the job",
    [opened(), announced("a", "b"), polled([aJob("a", "processing")])],
    { style_modern: "1:a 2:request_b" },
  ],
  [
    "a job started elsewhere gets the next slot",
    [
      opened(),
      reloaded({ project: oldAndNew }),
      polled([aJob("c", "processing", { input: {} }), aJob("a", "processing")]),
    ],
    { style_modern: "1=old 2=new 3:a", "no-style": "1:c" },
  ],
  [
    "an ended job gives way to its picture, by either id",
    [opened(), announced("a", "b"), polled([done("a", "new")]), reloaded({ project: oldAndNew }, ["a"])],
    { style_modern: "2:request_b 1=old 2=new" },
  ],
  [
    "a failed job leaves the others alone, even in a project without pictures",
    [opened(), announced("a", "b"), polled([aJob("a", "failed")]), reloaded({ project: aProject() }, ["a"])],
    { style_modern: "2:request_b" },
  ],
  [
    "a style without pictures keeps only what still loads",
    [
      opened(),
      announced("a"),
      reloaded({ project: aProject([anOutput("one"), anOutput("two", "style_boho")]) }),
      reloaded({ project: aProject() }),
    ],
    { style_modern: "1:request_a" },
  ],
  [
    "answers for another project change nothing",
    [
      opened(),
      announced("a"),
      polled([aJob("x", "processing")], "another"),
      reloaded({ project: aProject([anOutput("stranger")], { project_id: "another" }) }),
    ],
    { style_modern: "1:request_a" },
  ],
])("%s", (_, steps, expected) => {
  // The whole record is compared, so a style left behind with an empty list would fail the case as
  // an extra key with an empty string.
  expect(slots(play(...steps).operation.renovations)).toEqual(expected);
});

test("the first picture of an ended job is shown and waits to be confirmed", () => {
  // The second, identical reload must add nothing: new may be queued and stacked once. The picture
  // old is in the answer too, but no ended job named it, so it is not put up for confirmation.
  const { stack, options, tempOutputsToConfirm } = play(
    opened(),
    polled([aJob("a", "failed"), done("b", "new")]),
    reloaded({ project: oldAndNew }, ["b"]),
    reloaded({ project: oldAndNew }, ["b"]),
  );
  expect(tempOutputsToConfirm.map((output) => output.asset.asset_id)).toEqual(["new"]);
  expect(stack.undo).toEqual(["new"]);
  expect(options.renovationGridCurrentOutput).toBe("new");
});

test("an answer that was overtaken takes no result back", () => {
  // The save answer comes last yet carries the earlier updated_at of aProject(), so the project,
  // the undo entry and the waiting picture of the later answer have to survive it.
  const later = { ...oldAndNew, updated_at: "2026-01-02T00:00:00.000Z" };
  const { project, stack, tempOutputsToConfirm } = play(
    opened(),
    polled([done("a", "new")]),
    reloaded({ project: later }, ["a"]),
    { type: fulfilled("saveProjectOutput"), payload: { project: aProject([anOutput("old")]) } },
  );
  expect([project, stack.undo.length, tempOutputsToConfirm.length]).toEqual([later, 1, 1]);
});

test("while an upscale runs, new pictures only wait", () => {
  const state = play(
    opened(),
    { type: "workspace/highResolution/pending" },
    polled([done("a", "new")]),
    reloaded({ project: oldAndNew }, ["a"]),
  );
  expect([state.tempOutputsToConfirm.length, state.stack.undo.length]).toEqual([1, 0]);
});

test("ended jobs are asked for as long as their slot waits", () => {
  const jobs = [done("a", "new"), aJob("b", "processing"), aJob("c", "failed")];
  const { operation } = play(opened(), announced("a", "b", "c"));
  // The slots were opened under request ids while the listed jobs are a, b and c, so the match
  // cannot rest on the job id. Job b is left out because it still runs; failed counts as ended.
  expect(endedJobs(operation, jobs).map((job) => job.jobId)).toEqual(["a", "c"]);
  // No slot waits here, so the same ended jobs are not asked for again.
  expect(endedJobs({ ...operation, renovations: {} }, jobs)).toEqual([]);
});
