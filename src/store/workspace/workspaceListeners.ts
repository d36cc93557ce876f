// What happens after a workspace action: one entry for each.
import { createListenerMiddleware, isAnyOf } from "@reduxjs/toolkit";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { saveLastRenovationTime, setPromptHistoryStorage } from "@/core/device/flags";
import { logger } from "@/core/logger";
import { openTab } from "@/core/navigation";
import { showDialog } from "@/core/overlays";
import { getFullBase64 } from "@/core/utils/dataUrl";
import { newUUID } from "@/core/utils/newUUID";
import { onRedoEditor, onUndoEditor, pushUndoStack } from "../editor/editorSlice";
import type { AppDispatch, RootState } from "../rootState";
import { myProjectsAsyncThunk } from "../session/accountThunks";
import { accountChanged } from "../session/sessionActions";
import { analyzerImageDescriptionAsyncThunk, analyzerStylesAsyncThunk } from "./analysisThunks";
import { getSpacesAsyncThunk, getStylesAsyncThunk } from "./catalogueThunks";
import { abortPanelRequests } from "./createPanelThunk";
import { endFailedUpload, openUploadedProject } from "./openUploadedProject";
import { favoriteOutputAsyncThunk } from "./outputThunks";
import { selectPaintHistory, selectPaintLoading } from "./paintSelectors";
import { paintThunk } from "./paintThunk";
import { runningPanelThunk } from "./panelState";
import { visualSearchProductsAsyncThunk } from "./productSearchThunks";
import { pollProjectJobs, syncCollectionAsyncThunk, updateCollectionMaskAsyncThunk } from "./projectThunks";
import { renovateAsyncThunk } from "./renovateThunk";
import { reportRenovationFailure } from "./renovationFailure";
import { segmentationRenovateAsyncThunk } from "./segmentationThunk";
import { settleRenders } from "./settleRenders";
import { showLiveResult } from "./showLiveResult";
import { uploadImageAsyncThunk } from "./uploadImageThunk";
import {
  addPromptToHistory,
  cancelPanelTool,
  clearMaskLabelIds,
  clearPanelState,
  pushPanelPaintHistory,
  removeChipsByJobId,
  resetPanelPaintHistory,
  setPanelImageProcessing,
  setPanelPaintSelectedColorId,
  setPanelSelectedToolId,
  setRemoveObjectsLoading,
  setWorkspaceProductSearchCropArea,
  setWorkspaceProject,
  undoPanelPaintHistory,
} from "./workspaceActions";
import { fulfilled, type Outcome } from "./workspaceActionTypes";
import { selectWorkspaceProjectCollectionId as openProjectId } from "./projectSelectors";
import { selectStylesForWorkspace } from "./workspaceOptionSelectors";

/**
 * An error in an effect does not reach whoever dispatched the action, so it would go unnoticed
 * without this log.
 */
export const workspaceMiddlewareListener = createListenerMiddleware({
  onError: (error) => logger.error("A reaction of the workspace failed", error),
});
export const startListeningWorkspaceState = workspaceMiddlewareListener.startListening.withTypes<
  RootState,
  AppDispatch
>();
const after = startListeningWorkspaceState;

// Projects

after({
  actionCreator: setWorkspaceProject,
  effect: ({ payload }, { dispatch }) => {
    // Closing a project also sets it, to nothing, and then there is nothing to load.
    if (payload) void dispatch(syncCollectionAsyncThunk());
  },
});

// The start of the app fetches the catalogues; a workspace that opens without them asks again.
after({
  matcher: isAnyOf(setWorkspaceProject, uploadImageAsyncThunk.fulfilled),
  effect: (_, { dispatch, getState }) => {
    const { styles, rooms } = getState().workspace;
    // An empty list counts as missing, and a request that is already under way is not doubled.
    if (!styles.allStyles?.length && !styles.loading) void dispatch(getStylesAsyncThunk());
    if (!rooms?.length) void dispatch(getSpacesAsyncThunk());
  },
});

after({
  actionCreator: uploadImageAsyncThunk.fulfilled,
  effect: ({ payload, meta }, api) => openUploadedProject(payload, meta.arg, api),
});

after({
  actionCreator: uploadImageAsyncThunk.rejected,
  effect: (action, api) => endFailedUpload(action, api),
});

after({
  matcher: isAnyOf(uploadImageAsyncThunk.fulfilled, favoriteOutputAsyncThunk.fulfilled),
  effect: (_, { dispatch }) => void dispatch(myProjectsAsyncThunk()),
});

after({
  actionCreator: clearMaskLabelIds,
  effect: ({ payload }, { dispatch }) => {
    // Only clearing all masks is sent on, as an empty mask with the order to delete. Any other
    // clearing causes no request here.
    if (payload?.clearAllMasks) void dispatch(updateCollectionMaskAsyncThunk({ mask: "", deleteMask: true }));
  },
});

// Renders

after({
  actionCreator: renovateAsyncThunk.fulfilled,
  effect: async ({ payload, meta }, api) => {
    // A render can end after another project was opened, and its result is then not shown. The
    // time below is saved in either case.
    if (meta.arg?.vizo_live_source && payload.project.project_id === openProjectId(api.getState()))
      showLiveResult(payload, api);
    await saveLastRenovationTime();
  },
});

after({
  actionCreator: renovateAsyncThunk.rejected,
  effect: (action, { dispatch, getState }) => {
    // The chip is looked up by the request's id, since a refused render has no job. The state is
    // read after this dispatch, so the report sees it without the chip.
    dispatch(removeChipsByJobId({ jobId: action.meta.requestId }));
    reportRenovationFailure(action, { dispatch, state: getState(), start: action.meta.arg });
  },
});

after({
  actionCreator: segmentationRenovateAsyncThunk.rejected,
  effect: (action, { dispatch, getState }) => {
    dispatch(removeChipsByJobId({ jobId: action.meta.requestId }));
    reportRenovationFailure(action, { dispatch, state: getState() });
  },
});

// One reload at a time. The loading flag alone would not do: a render that is refused meanwhile ends it too.
after({
  matcher: isAnyOf(pollProjectJobs.fulfilled, pollProjectJobs.rejected),
  effect: async (action, api) => {
    // Nothing is lost by leaving: ended jobs are looked up again after the next poll.
    if (api.getState().workspace.operation.loadingFullCollection) return;
    // This must come before the first await, or a second poll could enter meanwhile. Polls that
    // end while the listener is off are passed over, and finally turns it on again even when
    // settling fails.
    api.unsubscribe();
    await settleRenders(api, pollProjectJobs.fulfilled.match(action)).finally(api.subscribe);
  },
});

// What the service read out of the picture

after({
  actionCreator: analyzerStylesAsyncThunk.fulfilled,
  effect: ({ payload, meta }, { dispatch, getState }) => {
    // The analysis may end after the user has opened another project, and the render would then
    // start in the wrong one.
    if (!meta.arg?.autoRenovate || payload.project?.project_id !== openProjectId(getState())) return;
    animateNextLayout();
    const styleIdOverride = payload.collection?.customStyles?.[0]?.id;
    // The style just read from the picture is used, and the fresh group id sets this render apart
    // from earlier groups.
    void dispatch(renovateAsyncThunk({ styleIdOverride, overrideRenovationGroupId: newUUID() }));
  },
});

after({
  actionCreator: analyzerImageDescriptionAsyncThunk.fulfilled,
  effect: ({ payload }, { dispatch, getState }) => {
    const state = getState();
    if (payload.projectId !== openProjectId(state)) return;
    // An empty style id falls through to the first style as well, which ?? would not do. With no
    // styles at all the override stays undefined.
    const styleIdOverride = state.workspace.options.styleId || selectStylesForWorkspace(state)?.[0]?.id;
    void dispatch(renovateAsyncThunk({ styleIdOverride, chipNumber: 1 }));
  },
});

after({
  actionCreator: analyzerImageDescriptionAsyncThunk.pending,
  effect: async ({ meta }, { dispatch, getState, take }) => {
    // Read before the wait, so that the outcome can be held against the project for which the
    // analysis began.
    const projectId = openProjectId(getState());
    const isStillOpen = () => openProjectId(getState()) === projectId;
    const { fulfilled: described, rejected: failed } = analyzerImageDescriptionAsyncThunk;
    // The request id ties the outcome to this start: when two analyses overlap, each run of the
    // effect waits for its own. No time limit is given, so take yields an action and not null.
    const [outcome] = await take(
      (action) => isAnyOf(described, failed)(action) && action.meta.requestId === meta.requestId,
    );
    // A success ends here, since the entry for the fulfilled action starts the render.
    if (!failed.match(outcome) || !isStillOpen()) return;
    // A link can open another project under the dialog.
    const retry = () => void (isStillOpen() && dispatch(analyzerImageDescriptionAsyncThunk()));
    // The dialog cannot be dismissed, so one of the two ways has to be taken. Retry dispatches a
    // new pending action, which starts this effect afresh and can bring the dialog again.
    showDialog({
      title: "An Unexpected Error Occurred",
      message: "We're sorry, but there was a problem processing your request. Please try again.",
      buttons: [
        { text: "Go Back", onPress: () => openTab("Home") },
        { text: "Retry", onPress: retry },
      ],
      cancelable: false,
    });
  },
});

after({
  actionCreator: setWorkspaceProductSearchCropArea,
  effect: (_, { dispatch }) => void dispatch(visualSearchProductsAsyncThunk()),
});

after({
  actionCreator: addPromptToHistory,
  // Effects run after the reducers, so the history read here already holds the new prompt.
  effect: (_, { getState }) => setPromptHistoryStorage(getState().workspace.promptHistory),
});

// The tool panel and the editor's undo

after({
  actionCreator: setPanelImageProcessing,
  effect: ({ payload: isRunning }) => {
    // Only the end of processing matters here. The abort function is called and then dropped, so
    // that a second end finds nothing to abort.
    if (isRunning) return;
    runningPanelThunk.abort?.();
    runningPanelThunk.abort = undefined;
  },
});

after({
  matcher: isAnyOf(clearPanelState, cancelPanelTool, setPanelSelectedToolId, accountChanged),
  effect: (action) => {
    // The editor goes from tool to tool while the last one's result is still due.
    if (!(setPanelSelectedToolId.match(action) && action.payload)) abortPanelRequests();
  },
});

// Paint that is on its way would bring back what was just taken off.
after({
  actionCreator: resetPanelPaintHistory,
  effect: () => abortPanelRequests("paintThunk", "paintWallsThunk"),
});

// Of the colours chosen during a request, the last one is painted after it.
after({
  actionCreator: setPanelPaintSelectedColorId,
  effect: async (_, { dispatch, getState, cancelActiveListeners, condition }) => {
    // Ends the earlier runs of this effect that still wait below. When colours A, B and C are
    // chosen during one request, only the run for C is left to paint.
    cancelActiveListeners();
    // The condition is tested only when an action comes by, so waiting without a request under way
    // could hang until some unrelated one.
    if (selectPaintLoading(getState())) await condition((_action, state) => !selectPaintLoading(state));
    // A colour chosen before anything is painted has no points to use, so it only stays selected.
    if (selectPaintHistory(getState()).length) void dispatch(paintThunk({ useLatestPoints: true }));
  },
});

after({
  matcher: (action): action is Outcome<{ unpainted?: string }> =>
    action.type === fulfilled("paintWallsThunk"),
  effect: ({ payload: { unpainted } }, { dispatch, getState, getOriginalState }) => {
    const historyOf = ({ workspace }: RootState) => workspace.panel.paintWalls.paintHistory;
    // The reducers have added the new paint by now, while getOriginalState gives the history
    // before the action. That function may only be called before an effect first waits, so this
    // one has to stay synchronous.
    const history = historyOf(getState());
    const painted = history.at(-1);
    // The panel drops what was painted for an earlier picture.
    if (!painted || history.length === historyOf(getOriginalState()).length) return;
    // The picture without paint goes into the entry because selectRequestPicture takes it for the
    // next wall request, which therefore replaces the paint instead of covering it.
    const payload = { imageUri: getFullBase64(painted.image), indexesToPaint: painted.indexes, unpainted };
    dispatch(pushUndoStack({ type: "paintInterior", payload }));
  },
});

/** The entry that the editor's step moved to this stack, when it was a painted wall. */
function movedWallPaint(stack: "undo" | "redo", before: RootState, { editor }: RootState) {
  // A step moves one entry from one stack to the end of the other. If redo grows from 0 to 1, its
  // last entry is the one just undone; if it does not grow, nothing moved and the result is
  // undefined.
  const entries = editor.stack[stack];
  const moved = entries.length > before.editor.stack[stack].length ? entries.at(-1) : undefined;
  return moved?.type === "paintInterior" ? moved : undefined;
}

// What is on its way was made of the picture that the user has just left, and would bring it back.
after({
  matcher: isAnyOf(onUndoEditor, onRedoEditor),
  effect: (_, { dispatch, getState, getOriginalState }) => {
    // An unchanged stack keeps its reference, so undo or redo with nothing left to step to does
    // not abort a running request.
    if (getState().editor.stack === getOriginalState().editor.stack) return;
    abortPanelRequests("runObjectRemoval", "paintWallsThunk");
    dispatch(setRemoveObjectsLoading(false));
  },
});

after({
  actionCreator: onUndoEditor,
  effect: (_, { dispatch, getState, getOriginalState }) => {
    // An undone entry arrives on the redo stack, so that is the one to look at. Only a painted
    // wall takes a step off the panel's own history, which keeps the two in line.
    if (movedWallPaint("redo", getOriginalState(), getState())) dispatch(undoPanelPaintHistory());
  },
});

after({
  actionCreator: onRedoEditor,
  effect: (_, { dispatch, getState, getOriginalState }) => {
    const redone = movedWallPaint("undo", getOriginalState(), getState());
    if (!redone) return;
    const { imageUri = "", indexesToPaint = [] } = redone.payload;
    // The reverse of the undo above: the entry's picture and wall indexes go back into the panel's
    // history. The editor's stack has already moved, so nothing is pushed there.
    dispatch(pushPanelPaintHistory({ image: imageUri, indexes: indexesToPaint }));
  },
});
