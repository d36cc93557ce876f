// What follows each poll, answered or not: ended jobs give their pictures, and a render that has held the canvas for too
// long lets it go. Its picture is still taken whenever a later poll lists it.
import { logger } from "@/core/logger";
import { returnTo } from "@/core/navigation";
import { showToast } from "@/core/overlays";
import type { AppDispatch, RootState } from "../rootState";
import { endedJobs, waitingChips } from "./jobChips";
import { selectWorkspaceProjectCollectionId as openProjectId } from "./projectSelectors";
import { syncCollectionAsyncThunk } from "./projectThunks";
import { showRenderNotice } from "./renovationFailure";
import { pickResult } from "./resultSteps";
import { stopWaitingForRenders } from "./workspaceActions";

/** Longer than a request and the question after its job may take together. */
export const RENDER_LIMIT = 3 * 60_000;

type Store = { dispatch: AppDispatch; getState: () => RootState };

export async function settleRenders(store: Store, isPollAnswered: boolean) {
  if (isPollAnswered) await takeResults(store);
  await releaseOverdue(store, isPollAnswered);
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
  const { dispatch, getState } = store;
  const { operation, jobs } = getState().workspace;
  const ended = endedJobs(operation, jobs);
  if (!ended.length) return;
  logger.log("project changed, syncing collection");
  const projectId = openProjectId(getState());
  const outcome = await dispatch(syncCollectionAsyncThunk({ jobIds: ended.map((job) => job.jobId) }));
  if (!syncCollectionAsyncThunk.fulfilled.match(outcome) || openProjectId(getState()) !== projectId) return;
  if (ended.some((job) => job.status === "failed")) showRenderNotice("lost");
  offerUnlessShown(store, ended[0]?.output?.[0]?.imageId);
}

async function releaseOverdue({ dispatch, getState }: Store, isPollAnswered: boolean) {
  const ids = waitingChips(getState().workspace.operation.renovations)
    .filter(({ startedAt }) => startedAt !== undefined && Date.now() - startedAt > RENDER_LIMIT)
    .flatMap(({ renderId }) => renderId ?? []);
  if (!openProjectId(getState()) || !ids.length) return;
  dispatch(stopWaitingForRenders({ ids, setback: "overdue" }));
  showRenderNotice(isPollAnswered ? "slow" : "unreachable");
  // A job that left the list may have left its picture in the project.
  if (isPollAnswered) await dispatch(syncCollectionAsyncThunk({ jobIds: [] }));
}
