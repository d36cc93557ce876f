// How long the script thread is busy with one answer of the job polling, and with the reload that follows an ended
// job, in a large project. Run: npx tsx scripts/bench/pollAnswer.ts
import { performance } from "node:perf_hooks";
import { endedJobs } from "@/store/workspace/jobChips";
import {
  selectWorkspaceAllRenovationChips,
  selectWorkspaceOperationLoading,
  selectWorkspaceRenovationChipsFilled,
} from "@/store/workspace/progressSelectors";
import type { RootState } from "@/store/rootState";
import { setWorkspaceProject } from "@/store/workspace/workspaceActions";
import { fulfilled } from "@/store/workspace/workspaceActionTypes";
import { workspaceSlice } from "@/store/workspace/workspaceSlice";
import { aJob, anOutput, aProject } from "../../test/projects";

const ROUNDS = 500;
const styles = Array.from({ length: 12 }, (_, place) => `style_${place}`);
/**
 * The 300 images take the twelve styles in turn, 25 for each: `image_0` and `image_12` share
 * `style_0`.
 */
const aLargeProject = () =>
  aProject(Array.from({ length: 300 }, (_, place) => anOutput(`image_${place}`, styles[place % 12], place)));
/**
 * The first `running` of the twenty jobs are still processing and the others completed, so
 * `jobs(2)` leaves `job_0` and `job_1` at work.
 */
const jobs = (running: number) =>
  Array.from({ length: 20 }, (_, place) =>
    aJob(`job_${place}`, place < running ? "processing" : "completed", {
      output: [{ imageId: `image_${place}` }],
    }),
  );

const polled = (running: number) => ({
  type: fulfilled("pollProjectJobs"),
  payload: { projectId: "project", jobs: jobs(running) },
});
/**
 * Names `job_2`, the job whose status changes between the polls below.
 */
const reloaded = () => ({
  type: fulfilled("syncCollectionAsyncThunk"),
  payload: { project: aLargeProject() },
  meta: { arg: { jobIds: ["job_2"] } },
});

let workspace = workspaceSlice.reducer(undefined, setWorkspaceProject(aLargeProject()));
// Reloads once outside the measurement, so that the first timed round starts from a workspace that
// has been through it.
workspace = workspaceSlice.reducer(workspace, reloaded());

/** Half of the polls bring news, so that no case is flattered. */
function measure(name: string, answer: (round: number) => { type: string }) {
  const times = Array.from({ length: ROUNDS }, (_, round) => {
    // The answer is built before the clock starts; only the reducer, the selectors and `endedJobs`
    // are timed.
    const action = answer(round);
    const start = performance.now();
    // The new state is kept for the next round, so each answer meets what the last one left.
    workspace = workspaceSlice.reducer(workspace, action);
    const state = { workspace } as RootState;
    selectWorkspaceRenovationChipsFilled(state);
    selectWorkspaceAllRenovationChips(state);
    selectWorkspaceOperationLoading(state);
    endedJobs(workspace.operation, workspace.jobs);
    return performance.now() - start;
  }).sort((one, other) => one - other);
  // The times are sorted upwards, so of 500 rounds `at(0.5)` reads index 250 and `at(0.99)` index
  // 495.
  const at = (share: number) => times[Math.floor(ROUNDS * share)]?.toFixed(2);
  console.log(`${name}: ${at(0.5)} ms, slowest of a hundred ${at(0.99)} ms`);
}

// Even rounds have two jobs running and odd ones three, so `job_2` goes back and forth between
// completed and processing.
measure("poll answer", (round) => polled(round % 2 ? 3 : 2));
measure("reload", reloaded);
