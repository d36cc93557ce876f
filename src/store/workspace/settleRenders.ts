// What follows each poll, answered or not: ended jobs give their pictures, and a render that has held the canvas for too
// long lets it go. Its picture is still taken whenever a later poll lists it.
import { logger } from "@/core/logger";
import { returnTo } from "@/core/navigation";
import { showToast } from "@/core/overlays";
import type { AppDispatch, RootState } from "../rootState";
import { endedJobs, goesBy, waitingChips } from "./jobChips";
import { selectWorkspaceProjectCollectionId as openProjectId } from "./projectSelectors";
import { syncCollectionAsyncThunk } from "./projectThunks";
import { showRenderNotice } from "./renovationFailure";
import { pickResult } from "./resultSteps";
import { stopWaitingForRenders } from "./workspaceActions";

/** Longer than a request and the question after its job may take together. */
export const RENDER_LIMIT = 3 * 60_000;

type Store = { dispatch: AppDispatch; getState: () => RootState };

export async function settleRenders(store: Store, isPollAnswered: boolean) {
  const isReachable = isPollAnswered && (await takeResults(store));
  await releaseOverdue(store, isReachable);
}

/** Whether the project came, and is still the open one. */
async function reload({ dispatch, getState }: Store, jobIds: string[]) {
  const projectId = openProjectId(getState());
  const outcome = await dispatch(syncCollectionAsyncThunk({ jobIds }));
  return syncCollectionAsyncThunk.fulfilled.match(outcome) && openProjectId(getState()) === projectId;
}

/** A marked area keeps its picture on the canvas. */
function offerUnlessShown({ dispatch, getState }: Store, imageId: string | undefined) {
  if (!imageId || !getState().workspace.markedArea) return;
  const projectId = openProjectId(getState());
  showToast({
    id: "listed_picture",
    title: "Your new image is ready",
    message: "Press to see it",
    preset: "done",
    onPress: () => {
      if (openProjectId(getState()) !== projectId) return;
      dispatch(pickResult(imageId));
      returnTo("MobileWorkspaceScreen");
    },
  });
}

/** What it fails to bring, the next poll asks for again. */
async function takeResults(store: Store) {
  const { operation, jobs } = store.getState().workspace;
  const ended = endedJobs(operation, jobs);
  if (!ended.length) return true;
  logger.log("project changed, syncing collection");
  const jobIds = ended.map((job) => job.jobId);
  const isTaken = await reload(store, jobIds);
  if (isTaken && ended.some((job) => job.status === "failed")) showRenderNotice("lost");
  if (isTaken) offerUnlessShown(store, ended[0]?.output?.[0]?.imageId);
  return isTaken;
}

async function releaseOverdue(store: Store, isReachable: boolean) {
  const { dispatch, getState } = store;
  const { operation, jobs, project } = getState().workspace;
  const overdue = waitingChips(operation.renovations).filter(
    ({ startedAt }) => startedAt !== undefined && Date.now() - startedAt > RENDER_LIMIT,
  );
  if (!project || !overdue.length) return;

  const isListed = overdue.every((chip) => jobs.some((job) => goesBy(chip, job)));
  // A job that left the list may have left its picture in the project.
  const isReloaded = isReachable && !isListed && (await reload(store, []));
  if (openProjectId(getState()) !== project.project_id) return;
  const known = new Set(project.outputs.map(({ output_id }) => output_id));
  const found = getState().workspace.project?.outputs.find(({ output_id }) => !known.has(output_id));

  const ids = overdue.flatMap(({ renderId }) => renderId ?? []);
  dispatch(
    stopWaitingForRenders(found ? { ids, imageId: found.asset.asset_id } : { ids, setback: "overdue" }),
  );
  if (found) return offerUnlessShown(store, found.asset.asset_id);
  if (isReloaded) showRenderNotice("lost");
  else showRenderNotice(isReachable && isListed ? "slow" : "unreachable");
}
