// What can be done with the bubble workspace's project. Each operation ends with the project as the service answers.
import { HttpError } from "@/core/api/createClient";
import {
  deleteOutputs,
  editOutput,
  fetchObjects,
  getProject,
  updateMask,
  upscaleOutput,
} from "@/core/api/projectApi";
import { logger } from "@/core/logger";
import { showDialog } from "@/core/overlays";
import { required } from "@/core/utils/required";
import { createAppThunk } from "../createAppThunk";
import { selectEditorActiveImage } from "../editor/editorSelectors";
import { selectBubbleProjectId as openProjectId } from "./bubbleSelectors";
import { maskUpdate } from "./bubbleOperations";

/**
 * An id given by the caller wins over the open project's. The reducer needs that id too: it is how
 * the first answer is accepted while no project is open.
 */
export const syncProjectAsyncThunk = createAppThunk(
  "bubble/getProject",
  async (args: { project_id?: string } | undefined, { getState }) => {
    const id = args?.project_id ?? openProjectId(getState());
    return getProject(required(id, "No project found"));
  },
);

export const fetchAndUpdateProjectObjects = createAppThunk(
  "bubble/fetchAndUpdateProjectObjects",
  async (_: void, { getState }) => {
    const { project } = getState().bubble;
    // Objects are detected once per project. This stands outside the try, so a repeated call
    // rejects without showing the dialog.
    if (project?.input?.segmentation_info) throw new Error("Collection already has objects");
    try {
      // The await inside the try matters: returning the bare promise would let a failed request
      // pass the catch, and no dialog would appear.
      return (await fetchObjects({ collectionId: project?.project_id })).project;
    } catch (cause) {
      showDialog({
        title: "Detecting objects failed",
        message:
          "Please try again, and make sure the image is not blurry. If the problem persists, you can try to use 'Custom Shade'",
        cancelable: false,
      });
      // The thrown error has a general message and carries the real one as its cause.
      throw new Error("Something went wrong", { cause });
    }
  },
);

/**
 * An answer without a project is not passed on as a success, so the reducer can read the outputs
 * of what it gets.
 */
export const deleteOutputsFromProject = createAppThunk(
  "bubble/deleteOutputs",
  async ({ outputIds }: { outputIds: string[] }, { getState }) =>
    required((await deleteOutputs({ collectionId: openProjectId(getState()), outputIds })).project),
);

/**
 * The type comes from maskUpdate, so the actions of this thunk carry the name defined there.
 */
export const updateProjectMaskAsyncThunk = createAppThunk(
  maskUpdate.type,
  async ({ mask, deleteMask }: { mask?: string; deleteMask?: boolean }, { getState }) => {
    const update = { collectionId: openProjectId(getState()), base64UserMask: mask, deleteMask };
    return required((await updateMask(update)).project);
  },
);

export const bubbleUpscaleThunk = createAppThunk(
  "bubble/upscale",
  async ({ imageId }: { imageId: string }, { getState }) => {
    try {
      // Checked inside the try, so that a missing picture is reported in the same dialog as a
      // failed request.
      required(imageId, "No focused image found");
      const answer = await upscaleOutput({ collectionId: openProjectId(getState()), imageId });
      logger.log("Completed Upscale", answer.status);
      return required(answer.project);
    } catch (failure) {
      // A request's error is worded for the log.
      const reason = failure instanceof Error && !(failure instanceof HttpError) ? failure.message : "";
      showDialog({
        title: `Upscaling Image Failed${reason}`,
        message:
          "Please try again, and make sure the image is not blurry. If the problem persists, please contact support through live chat.",
        cancelable: false,
      });
      // Thrown again after the dialog so that the thunk ends rejected; the reducer relies on that
      // to clear the loading marks.
      throw failure;
    }
  },
);

/** Puts the editor's picture in an output's place, or takes that back. */
export const editOutputAsyncThunk = createAppThunk(
  "bubble/editOutput",
  async ({ outputId, revert }: { outputId: string; revert?: boolean }, { getState }) => {
    // One snapshot serves both reads below, so the project id and the editor's picture belong to
    // the same moment.
    const state = getState();
    const { project, imageIdToSelect } = await editOutput({
      collectionId: openProjectId(state),
      outputIdToReplace: outputId,
      revert,
      newImage: selectEditorActiveImage(state),
    });
    // The reducer shows imageIdToSelect as the large picture and rebuilds all entries without
    // loading marks.
    return { project: required(project), imageIdToSelect };
  },
);
