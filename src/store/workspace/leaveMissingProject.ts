// A project that was deleted on another device stands in this one's list until that is loaded anew.
import { HttpError } from "@/core/api/createClient";
import { closeScreens, navigationRef } from "@/core/navigation";
import { createSingleDialog } from "@/core/singleDialog";
import type { AppDispatch, RootState } from "../rootState";
import { myProjectsAsyncThunk } from "../session/accountThunks";
import { selectWorkspaceProjectCollectionId as openProjectId } from "./projectSelectors";

const canvas = "MobileWorkspaceScreen";
const notice = createSingleDialog();

type Api = { dispatch: AppDispatch; getState: () => RootState };

/** For a failed request about a project: leads back from its canvas when the service does not know it any more. */
export const leaveIfMissing =
  (projectId: string, { dispatch, getState }: Api) =>
  (failure: unknown): never => {
    const isMissing = failure instanceof HttpError && failure.response?.status === 404;
    // A tool over the canvas may hold a result that can still be saved.
    const isShown = navigationRef.isReady() && navigationRef.getCurrentRoute()?.name === canvas;
    if (isMissing && isShown && openProjectId(getState()) === projectId)
      notice.show({
        title: "Project Not Found",
        message: "It may have been deleted on another device.",
        buttons: [
          {
            text: "Go Back",
            onPress: () => {
              closeScreens([canvas]);
              void dispatch(myProjectsAsyncThunk());
            },
          },
        ],
        cancelable: false,
      });
    throw failure;
  };
