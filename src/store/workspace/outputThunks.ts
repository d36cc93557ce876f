// What can be done with the results of the open project.
import {
  addOutput,
  deleteImage,
  deleteOutputs,
  favoriteOutput,
  saveOutput,
  upscaleOutput,
} from "@/core/api/projectApi";
import type { Project } from "@/core/api/projectTypes";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { runHaptic } from "@/core/device/haptics";
import { showDialog } from "@/core/overlays";
import { required } from "@/core/utils/required";
import { createAppThunk } from "../createAppThunk";
import {
  selectFocusedImage,
  selectImageViewerImageId,
  selectWorkspaceProjectCollectionId as openProjectId,
} from "./projectSelectors";

/** Shows its own failure and then ends without a result. */
export const getHighResolutionAsyncThunk = createAppThunk(
  "workspace/highResolution",
  async (args: { imageId?: string } | undefined, { getState }) => {
    // Read once before the request, so the project and the image come from the same moment even if
    // the user moves on.
    const state = getState();
    try {
      // An image named by the caller goes before the one in the viewer. This stands inside the
      // try, so whatever it throws ends in the dialog below too.
      const imageId = required(args?.imageId ?? selectImageViewerImageId(state), "No focused image found");
      const answer = await upscaleOutput({ collectionId: openProjectId(state), imageId });
      runHaptic();
      animateNextLayout();
      return { collection: answer.collection, imageIdToSet: answer.imageIdToSet, project: answer.project };
    } catch {
      showDialog({
        title: "Upscaling Image Failed",
        message:
          "Please try again, and make sure the image is not blurry. If the problem persists, please contact support through live chat.",
        cancelable: false,
      });
      // Since the error is not thrown on, a caller has to look for a missing result instead of
      // catching a failure.
      return undefined;
    }
  },
);

/**
 * Returns a copy with a filtered list and leaves the project in the store untouched, as store
 * state must not be changed outside a reducer. Without a project the result is undefined.
 */
const withoutPicture = (project: Project | undefined, imageId: string | undefined) =>
  project && { ...project, outputs: project.outputs.filter(({ asset }) => asset.asset_id !== imageId) };

export const deleteSingleImageAsyncThunk = createAppThunk(
  "workspace/deleteSingleImage",
  async (args: { imageId?: string } | undefined, { getState }) => {
    // This earlier state settles which project and picture the deletion is about. The state is
    // read again after the request, because another project may be open by then.
    const state = getState();
    const imageId = args?.imageId ?? selectFocusedImage(state)?.imageId;
    const answer = await deleteImage({ collectionId: openProjectId(state), imageId });
    // The service owes only the collection, while the screens show the project's outputs.
    const held = getState().workspace.project;
    // The service's project goes first. Without one, the open project is copied minus the picture,
    // so outputs one and two become just one when two is deleted. If another project was opened
    // meanwhile, the result is undefined, and the wrong project is never passed off as the changed
    // one.
    const project =
      answer.project ??
      (held?.project_id === openProjectId(state) ? withoutPicture(held, imageId) : undefined);
    return { collection: required(answer.collection), project };
  },
);

export const deleteOutputsFromProject = createAppThunk(
  "workspace/deleteOutputs",
  async ({ outputIds }: { outputIds: string[] }, { getState }) => {
    // The project id is taken when the request is sent, so opening another project during the wait
    // does not redirect the deletion.
    const answer = await deleteOutputs({ collectionId: openProjectId(getState()), outputIds });
    return { collection: required(answer.collection), project: answer.project };
  },
);

export const favoriteOutputAsyncThunk = createAppThunk(
  "workspace/favoriteOutput",
  async (mark: { imageId: string; favorite: boolean; collectionId?: string }, { getState }) => {
    // A caller may mark a picture of a project that is not open by naming its collection;
    // otherwise the open project is meant.
    const collectionId = mark.collectionId ?? openProjectId(getState());
    // The collection id has to follow the spread, or an undefined one in the mark would overwrite
    // the one just found.
    const { collection } = await favoriteOutput({ ...mark, collectionId });
    return { collection: required(collection) };
  },
);

/** `source` names the tool that made the picture. */
type NewOutput = { imageUri: string; source: string; metadata?: unknown };

export const addOutputToProject = createAppThunk(
  "workspace/addOutputToProject",
  ({ imageUri, source, metadata }: NewOutput, { getState }) =>
    addOutput({ projectId: openProjectId(getState()), imageUri, source, metadata }),
);

export const saveProjectOutput = createAppThunk(
  "workspace/saveProjectOutput",
  ({ output_id }: { output_id?: string }, { getState }) =>
    saveOutput({ output_id, project_id: openProjectId(getState()) }),
);
