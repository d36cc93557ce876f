// What follows the work on an open project: analysis that leads to a render, masks, upscales, the editor's undo.
import { askForFault, setJobSeconds, signInAnew, until } from "@test/account";
import { openNewProject } from "@test/openNewProject";
import { hideDialog, openDialogs } from "@/core/overlays";
import { imageUrl } from "@/core/utils/imageUrl";
import { pause } from "@/core/utils/pause";
import { addBubbleToWorkspace } from "../bubble/bubbleActions";
import { emptyStyleBubble } from "../bubble/bubbleState";
import { onRedoEditor, onUndoEditor } from "../editor/editorSlice";
import { store } from "../store";
import {
  analyzerImageDescriptionAsyncThunk,
  fetchAndUpdateCollectionObjects,
  updateCollectionGuidance,
} from "./analysisThunks";
import {
  addOutputToProject,
  deleteSingleImageAsyncThunk,
  favoriteOutputAsyncThunk,
  getHighResolutionAsyncThunk,
  saveProjectOutput,
} from "./outputThunks";
import { paintThunk } from "./paintThunk";
import { updateCollectionMaskAsyncThunk } from "./projectThunks";
import { unsaveProjectOutput, updateCollectionStyle } from "./reserveThunks";
import {
  clearMaskLabelIds,
  setPanelBeforeImageId,
  setPanelImageProcessing,
  setPanelPaintSelectedColorId,
} from "./workspaceActions";
import { fulfilled, pending } from "./workspaceActionTypes";
import { runningPanelThunk } from "./panelState";

/**
 * All tests here share this one store, so what one leaves behind is there for the next. The state
 * is read anew on each call because an object fetched earlier does not follow later changes.
 */
const { dispatch, getState } = store;
const workspace = () => getState().workspace;
const renderedStyles = () => Object.keys(workspace().operation.renovations);

let ahead = 0;
/**
 * The real clock has to be kept before the spy replaces it, or the mock would call itself. Time
 * still runs, only shifted by ahead.
 */
const now = Date.now;
jest.spyOn(Date, "now").mockImplementation(() => now() + ahead);

beforeAll(async () => {
  await signInAnew();
  await setJobSeconds(0);
});
beforeEach(async () => {
  // The shift grows before the project is opened, so times taken from Date.now in this test lie at
  // least a second after those of the test before.
  ahead += 1000;
  await openNewProject();
});
// Dialogs are held outside the store. One left open would at once satisfy the next test's wait for
// a dialog.
afterEach(() => openDialogs.get().forEach(({ id }) => hideDialog(id)));

test("guidance becomes a style, and the style a render", async () => {
  await dispatch(
    updateCollectionGuidance({ guidance: "calm", autoGenerateStyles: true, autoRenovate: true }),
  );
  // The dispatch ends with the guidance; the style's render follows on its own and has to be
  // waited for.
  await until(() => renderedStyles().length > 0, "the render");
  const [style] = workspace().project!.customStyles!;
  expect(renderedStyles()).toEqual([style!.id]);
  expect(workspace().options).toMatchObject({ styleId: style!.id, customInput: { value: "calm" } });
});

test("a described picture is rendered in the first style on offer; a failure can be tried again", async () => {
  // The style to render is picked from the catalogue, so that must have arrived before the
  // analysis starts.
  await until(() => Boolean(workspace().styles.allStyles?.length), "the catalogue");
  // The fault hits one request: the retry below succeeds without anything being taken back.
  await askForFault({ path: "collection/analyzer/description", status: 500 });
  await dispatch(analyzerImageDescriptionAsyncThunk());
  await until(() => openDialogs.get().length > 0, "the dialog");
  expect(renderedStyles()).toEqual([]);
  const { title, buttons } = openDialogs.get().at(-1)!;
  expect(title).toBe("An Unexpected Error Occurred");
  buttons.find(({ text }) => text === "Retry")!.onPress!();
  await until(() => renderedStyles().length > 0, "the render");
});

test("a failed analysis is not tried again on another project", async () => {
  await askForFault({ path: "collection/analyzer/description", status: 500 });
  await dispatch(analyzerImageDescriptionAsyncThunk());
  await until(() => openDialogs.get().length > 0, "the dialog");
  // The button belongs to the first project's dialog and is kept, so that it can be pressed after
  // the second project has opened.
  const retry = openDialogs.get().at(-1)!.buttons.at(-1)!;
  await openNewProject();
  // The spy lets calls through. It is set only now, so that requests made while opening the
  // project are not recorded.
  const send = jest.spyOn(globalThis, "fetch");
  retry.onPress!();
  // Nothing is expected to happen, so there is no condition to wait for, only a short time in
  // which a wrong request would show.
  await pause(100);
  expect(send.mock.calls.join()).not.toContain("analyzer");
  send.mockRestore();
});

test("a favourite is kept, and a deleted picture leaves although the answer holds no project", async () => {
  const imageUri = imageUrl(workspace().project!.input.user_asset.asset_id, "public");
  // unwrap throws if the thunk was rejected, so a failed step stops the test here and not at a
  // later comparison.
  const { image_id: imageId } = await dispatch(addOutputToProject({ imageUri, source: "tools" })).unwrap();
  await dispatch(favoriteOutputAsyncThunk({ imageId, favorite: true })).unwrap();
  const images = Object.values(workspace().collection!.output!).flatMap(({ imageIds }) => imageIds);
  expect(images).toMatchObject([{ imageId, favorite: true }]);

  // With the project blanked out of the answer, the picture can leave only if the slices remove it
  // themselves. Both the workspace's project and the bubble slice's own list are checked.
  await askForFault({ path: "collection/deleteImage", patch: { project: null } });
  await dispatch(deleteSingleImageAsyncThunk({ imageId })).unwrap();
  expect([workspace().project!.outputs, getState().bubble.projectOutputsWithExtras]).toEqual([[], []]);
});

test("a reference picture's bubble stays with its project", async () => {
  dispatch(addBubbleToWorkspace({ ...emptyStyleBubble, bubbleType: "reference_image", content: "loft" }));
  await openNewProject();
  // The exact comparison shows two things: the reference bubble is gone, and one empty style
  // bubble has taken its place.
  expect(getState().bubble.bubbles).toEqual([emptyStyleBubble]);
});

test("clearing every mask deletes the stored one", async () => {
  await dispatch(updateCollectionMaskAsyncThunk({ mask_label_ids: ["sofa"] }));
  expect(workspace().options.maskLabelIds).toEqual(["sofa"]);
  dispatch(clearMaskLabelIds({ clearAllMasks: true }));
  // The wait looks at the project's input, which holds the stored objects, and not at
  // options.maskLabelIds, which holds the choice.
  await until(() => workspace().project!.input.current_mask_object_ids?.length === 0, "the deletion");
});

test("objects are looked for once", async () => {
  // Both are dispatched before either is awaited, so the second meets the first still under way. A
  // thunk stopped by its condition carries condition: true in its meta.
  const [first, second] = [fetchAndUpdateCollectionObjects, fetchAndUpdateCollectionObjects].map(
    (fetchObjects) => dispatch(fetchObjects()),
  );
  expect([(await first)!.meta.requestStatus, (await second)!.meta]).toMatchObject([
    "fulfilled",
    { condition: true },
  ]);
  // A third call, made after the first has ended, is stopped as well, so the check covers objects
  // already found and not only a running request.
  expect((await dispatch(fetchAndUpdateCollectionObjects())).meta).toMatchObject({ condition: true });
});

test("a failed upscale says so and ends", async () => {
  await askForFault({ path: "job/sync/upscaleCollection", status: 500 });
  const outcome = await dispatch(getHighResolutionAsyncThunk({ imageId: "any" }));
  // The thunk deals with the failure itself and is fulfilled without a payload. The loading mark
  // is therefore cleared by the fulfilled case, not the rejected one.
  expect(outcome).toMatchObject({ meta: { requestStatus: "fulfilled" }, payload: undefined });
  expect([openDialogs.get().at(-1)!.title, workspace().fullScreenLoading]).toEqual([
    "Upscaling Image Failed",
    false,
  ]);
});

test("an upscale leaves the project's messages in the feed", async () => {
  // The messages must be there before the upscale, or the last comparison could not tell whether
  // they were kept.
  await until(() => Boolean(workspace().messages?.length), "the messages");
  const imageUri = "scene_bedroom_original";
  const { image_id } = await dispatch(addOutputToProject({ imageUri, source: "editor" })).unwrap();
  await dispatch(getHighResolutionAsyncThunk({ imageId: image_id }));
  expect(workspace().project!.outputs[0]!.is_upscaled).toBe(true);
  expect(workspace().messages?.map(({ payload }) => payload.type)).toEqual(["input", "info"]);
});

test("painted walls follow the editor's undo and redo", () => {
  const indexesToPaint = [{ index: 1, color: [1, 2, 3] }];
  // Both actions are made by hand and share one requestId, as those of a real request would, so no
  // painting service is needed.
  const meta = { requestId: "paint", arg: { paintIndex: 1 } };
  dispatch({ type: pending("paintWallsThunk"), meta });
  dispatch({ type: fulfilled("paintWallsThunk"), meta, payload: { image: "abc", indexesToPaint } });
  const step = { image: "abc", indexes: indexesToPaint };
  const history = () => workspace().panel.paintWalls.paintHistory;
  expect(getState().editor.stack.undo).toMatchObject([
    { payload: { imageUri: "data:image/jpeg;base64,abc" } },
  ]);
  // Each direction is taken once too often: the second undo finds nothing left and the second redo
  // nothing ahead, and the history must stay as it is.
  for (const [action, expected] of [
    [onUndoEditor, []],
    [onUndoEditor, []],
    [onRedoEditor, [step]],
    [onRedoEditor, [step]],
  ] as const) {
    dispatch(action());
    expect(history()).toEqual(expected);
  }
});

test("choosing another paint colour paints the latest stroke again", async () => {
  await until(() => workspace().interiorPaintColors.colors.length > 0, "the catalogue");
  const [first, second] = workspace().interiorPaintColors.colors;
  const strokes = () => workspace().panel.paintColor.paintHistory.map(({ points }) => points.join(" "));
  dispatch(setPanelBeforeImageId(workspace().project!.input.user_asset.asset_id));
  dispatch(setPanelPaintSelectedColorId(first!.id));
  await dispatch(paintThunk({ x: 3, y: 4 })).unwrap();
  // Only the colour is chosen here. The second coat has to start by itself, without another call
  // of paintThunk.
  dispatch(setPanelPaintSelectedColorId(second!.id));
  await until(() => strokes().length > 1, "the second coat");
  // The second entry holds the first point and then the same point again, so one tap at 3,4 reads
  // "3,4 3,4" after the new colour.
  expect(strokes()).toEqual(["3,4", "3,4 3,4"]);
});

test("a panel that is told to stop cancels its request", () => {
  const abort = jest.fn();
  // The running request's abort is kept in a module object outside the store, so a mock can be put
  // in its place.
  runningPanelThunk.abort = abort;
  dispatch(setPanelImageProcessing(true));
  expect(abort).not.toHaveBeenCalled();
  dispatch(setPanelImageProcessing(false));
  // Stopping calls abort once and also forgets it, so a later stop cannot cancel the same request
  // twice.
  expect([abort.mock.calls.length, runningPanelThunk.abort]).toEqual([1, undefined]);
});

test("a style takes a new name but no blank one, and a saved result can be unsaved", async () => {
  await dispatch(updateCollectionGuidance({ guidance: "calm", autoGenerateStyles: true }));
  await until(() => Boolean(workspace().project!.customStyles?.length), "the style");
  const styleId = workspace().project!.customStyles![0]!.id;
  await dispatch(updateCollectionStyle({ styleId, name: "Sunday" }));
  // Not awaited here, so that the next line can receive the rejection. Without unwrap the dispatch
  // would resolve even for a failed thunk.
  const blank = dispatch(updateCollectionStyle({ styleId, name: " " })).unwrap();
  await expect(blank).rejects.toMatchObject({ message: "Name is required" });
  expect(workspace().project!.customStyles![0]!.name).toBe("Sunday");

  const imageUri = "scene_bedroom_original";
  const { output_id } = await dispatch(addOutputToProject({ imageUri, source: "editor" })).unwrap();
  const saved = await dispatch(saveProjectOutput({ output_id })).unwrap();
  const unsaved = await dispatch(unsaveProjectOutput({ output_id })).unwrap();
  // Each answer is kept and read by itself, because the store would show only the state after the
  // second call.
  expect([saved, unsaved].map(({ project }) => project.outputs[0]!.is_saved)).toEqual([true, false]);
});
