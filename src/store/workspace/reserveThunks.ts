// Operations on the open project that the service offers and no screen asks for at present.
import { renameStyle, unsaveOutput } from "@/core/api/projectApi";
import { required } from "@/core/utils/required";
import { createAppThunk } from "../createAppThunk";
import type { AppDispatch } from "../rootState";
import { detectObjectsAsyncThunk } from "./productSearchThunks";
import { selectWorkspaceProjectCollectionId as openProjectId } from "./projectSelectors";
import {
  resetWorkspaceProductSearchState,
  setWorkspaceProductSearchModalVisibility,
} from "./workspaceActions";

/** Renames one of the project's own styles. */
export const updateCollectionStyle = createAppThunk(
  "workspace/updateCollectionStyle",
  async ({ styleId, name }: { styleId: string; name: string }, { getState }) => {
    required(name.trim(), "Name is required");
    const { collection, project } = await renameStyle({
      collectionId: openProjectId(getState()),
      styleId,
      name,
    });
    return { collection, project };
  },
);

/** The open project shows it with its next reload. */
export const unsaveProjectOutput = createAppThunk(
  "workspace/unsaveProjectOutput",
  ({ output_id }: { output_id: string }, { getState }) =>
    unsaveOutput({ output_id, project_id: openProjectId(getState()) }),
);

export const activateProductSearch = () => (dispatch: AppDispatch) => {
  dispatch(resetWorkspaceProductSearchState());
  dispatch(setWorkspaceProductSearchModalVisibility(true));
  void dispatch(detectObjectsAsyncThunk());
};
