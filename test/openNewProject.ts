import { store } from "@/store/store";
import { uploadImageAsyncThunk } from "@/store/workspace/uploadImageThunk";
import { setWorkspaceStepsAsset, setWorkspaceStepsType } from "@/store/workspace/workspaceActions";

/** A picture of one dot, as a data URL. */
export const dot =
  "data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==";

/** Uploads the dot for the signed-in account and resolves with the project, open in the workspace. */
export async function openNewProject() {
  store.dispatch(setWorkspaceStepsType("renovate"));
  store.dispatch(setWorkspaceStepsAsset({ uri: dot, width: 1, height: 1 }));
  await store.dispatch(uploadImageAsyncThunk()).unwrap();
  return store.getState().workspace.project!;
}
