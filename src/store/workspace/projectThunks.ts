// Keeps the open project in step with the service, and changes its settings.
import {
  getCollection,
  getJobs,
  updateCollection,
  updateMask,
  type CollectionUpdate,
  type MaskUpdate,
} from "@/core/api/projectApi";
import { required } from "@/core/utils/required";
import { createAppThunk } from "../createAppThunk";
import { leaveIfMissing } from "./leaveMissingProject";
import { selectWorkspaceProjectCollectionId as openProjectId } from "./projectSelectors";

type SyncCollectionArgs = {
  collectionId?: string;
  /** Jobs that ended, whose results this reload brings. */
  jobIds?: string[];
};

export const syncCollectionAsyncThunk = createAppThunk(
  "workspace/getCollection",
  async (args: SyncCollectionArgs | undefined, api) => {
    const id = required(args?.collectionId ?? openProjectId(api.getState()), "No collection found");
    return getCollection(id).catch(leaveIfMissing(id, api));
  },
);

/** The project whose jobs are being asked for: one question at a time. */
let polledProjectId: string | undefined;

export const pollProjectJobs = createAppThunk(
  "workspace/pollProjectJobs",
  async (_: void, api) => {
    const projectId = required(openProjectId(api.getState()), "No project found");
    polledProjectId = projectId;
    try {
      const { jobs } = await getJobs(projectId).catch(leaveIfMissing(projectId, api));
      // A job that was started elsewhere may come without its input.
      return {
        projectId,
        jobs: jobs.map((job) => ({ ...job, input: job.input ?? {} })),
        polledAt: Date.now(),
      };
    } finally {
      if (polledProjectId === projectId) polledProjectId = undefined;
    }
  },
  { condition: (_, { getState }) => openProjectId(getState()) !== polledProjectId },
);

type UpdateMaskArgs = Omit<MaskUpdate, "base64UserMask"> & {
  mask?: string;
  /** Objects that are chosen while the answer is on its way stay chosen. */
  keepsChosenObjects?: boolean;
};

export const updateCollectionMaskAsyncThunk = createAppThunk(
  "workspace/updateCollectionMask",
  async ({ mask, keepsChosenObjects: _, ...update }: UpdateMaskArgs, { getState }) => {
    const answer = await updateMask({
      collectionId: openProjectId(getState()),
      base64UserMask: mask,
      ...update,
    });
    return { collection: required(answer.collection), project: answer.project };
  },
);

export const updateCollectionAsyncThunk = createAppThunk(
  "workspace/update",
  async (update: CollectionUpdate, { getState }) => {
    const answer = await updateCollection({ collectionId: openProjectId(getState()), ...update });
    return { collection: required(answer.collection), project: answer.project };
  },
);
