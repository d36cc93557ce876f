// The tools' operations through the real store: what they send, and what follows a failure or an abort.
import { askForFault, clearFaults, signInAnew, until } from "@test/account";
import { openNewProject } from "@test/openNewProject";
import { compVisionService, service } from "@/core/api/clients";
import type { ToolId } from "@/core/api/projectTypes";
import { logger } from "@/core/logger";
import { hideDialog, openDialogs } from "@/core/overlays";
import { imageUrl } from "@/core/utils/imageUrl";
import { store } from "../store";
import { paintThunk } from "../workspace/paintThunk";
import { type PictureUse, selectRequestPicture } from "../workspace/toolRequests";
import {
  addActiveObjectRemovalList,
  clearPanelState,
  resetPanelPaintHistory,
  setPanelBeforeImageId,
  setPanelImageProcessing,
  setPanelPaintSelectedColorId,
  setPanelSelectedToolId,
  setPanelTempAsset,
} from "../workspace/workspaceActions";
import { selectEditorImageTool } from "./editorSelectors";
import { onRedoEditor, onUndoEditor, pushUndoStack, resetEditorState, setEditorImage } from "./editorSlice";
import type { EditorUndoEntry } from "./editorState";
import { findColorsThunk } from "./findColorsThunk";
import { runObjectRemoval } from "./removalThunk";
import { onPanelStylePressThunk } from "./styleThunk";
import { panelClarityUpscalerThunk, panelHighResThunk } from "./upscaleThunks";
import { paintWallsThunk } from "./wallThunks";

const { dispatch, getState } = store;
const panel = () => getState().workspace.panel;
const alerts = () => openDialogs.get().map(({ title }) => title);
const paints = () => getState().workspace.interiorPaintColors.colors;
/**
 * The spies only record: the real posts still run, and `sentTo` finds their arguments by path
 * across both services.
 */
const toMain = jest.spyOn(service, "post");
const toVision = jest.spyOn(compVisionService, "post");
const sentTo = (path: string) => [...toMain.mock.calls, ...toVision.mock.calls].filter(([to]) => to === path);
// The failures here are provoked, so their logging is muted. Clearing the mocks after each test
// forgets the calls but keeps this.
jest.spyOn(logger, "error").mockImplementation(() => undefined);

const roomId = "scene_living_room_original";
beforeAll(async () => {
  await signInAnew();
  await openNewProject();
  // `openTool` selects the first colour of the catalogue, so no test may begin before it has come.
  await until(() => paints().length > 0, "the catalogue");
});
afterEach(async () => {
  // A request that was broken off may never have met its own.
  await clearFaults();
  dispatch(clearPanelState());
  dispatch(resetEditorState());
  openDialogs.get().forEach(({ id }) => hideDialog(id));
  jest.clearAllMocks();
});

/**
 * Gives the panel a picture, a tool and a colour. The panel is cleared after each test, so a test
 * that needs one has to open it anew.
 */
function openTool(toolId: ToolId) {
  dispatch(setPanelBeforeImageId(roomId));
  dispatch(setPanelSelectedToolId(toolId));
  dispatch(setPanelPaintSelectedColorId(paints()[0]!.id));
}

const picked = (asset: object) => setPanelTempAsset({ width: 4, height: 3, ...asset });
/**
 * This and the constants below are actions not yet dispatched, so that each test can put them in
 * an order of its own.
 */
const editing = setEditorImage({ uri: "http://proxy/first", width: 4, height: 3 });
const step = (type: EditorUndoEntry["type"], imageUri: string) =>
  pushUndoStack({ type, payload: { imageUri } });
const cleaned = step("removeObject", "http://proxy/cleaned");
const styled = step("style_update", "http://proxy/styled");
/**
 * A paint step holds its result, here inline, and the picture under the paint. The slash in the
 * data matters: the end of an address can serve as an id, as in `cleaned`, but here that would
 * give a meaningless `B`.
 */
const painted = pushUndoStack({
  type: "paintInterior",
  payload: { imageUri: "data:image/jpeg;base64,A/B", unpainted: "http://proxy/cleaned" },
});
const removal = addActiveObjectRemovalList({ image: "removed" });

// Each row dispatches its steps in order and then asks which picture a request of that use would
// send. In "styles do not stack" the steps are a removal and two styles: both styles are passed
// over, and the removal's result goes out as `cleaned`. In the last row the newest step is paint,
// so the picture under it is sent.
test.each<[what: string, use: PictureUse, steps: { type: string }[], picture: object]>([
  [
    "a file of the phone goes as a file",
    "plain",
    [picked({ uri: "file:///a.jpg" })],
    { file: "file:///a.jpg" },
  ],
  [
    "an applied result goes by its address",
    "plain",
    [picked({ uri: "http://a" })],
    { reference: "http://a" },
  ],
  [
    "a removal goes on from the one shown",
    "removal",
    [picked({ base64: "AA" }), removal],
    { reference: "removed" },
  ],
  [
    "the editor's newest picture wins",
    "plain",
    [setPanelBeforeImageId("old"), editing, styled],
    { reference: "http://proxy/styled" },
  ],
  ["styles do not stack", "style", [editing, cleaned, styled, styled], { reference: "cleaned" }],
  [
    "an inline picture has no id",
    "style",
    [editing, painted, styled],
    { reference: painted.payload.payload.imageUri },
  ],
  [
    "walls start under their last paint",
    "walls",
    [editing, styled, painted],
    { reference: "http://proxy/cleaned" },
  ],
])("%s", (_, use, steps, picture) => {
  steps.forEach((action) => dispatch(action));
  expect(selectRequestPicture(getState(), use)).toEqual(picture);
});

test("the tool that made a picture is the last that changed the room, whichever is open", () => {
  const floor = { imageUri: "http://proxy/floor", style: { toolId: "flooring", customMask: {} } };
  dispatch(editing);
  dispatch(cleaned);
  dispatch(pushUndoStack({ type: "style_update", payload: floor }));
  dispatch(step("clarity_upscale", "http://proxy/sharp"));
  // Another tool is opened on purpose: the answer has to come from the history and not from the
  // panel.
  openTool("landscaping");
  // Looks four times, with an undo after each. The sharpened picture still counts as the floor's,
  // then come the floor itself and the removal, and the opening picture has no tool.
  const tools = Array.from({ length: 4 }, () => {
    const tool = selectEditorImageTool(getState());
    dispatch(onUndoEditor());
    return tool;
  });
  expect(tools).toEqual(["flooring", "flooring", "removeObject", undefined]);
});

const restyle = (): Promise<unknown> => dispatch(onPanelStylePressThunk({ styleId: "flooring_light_oak" }));

/**
 * Pairs each path with a function that starts its request, because the panel has to be open before
 * the start.
 */
const requests: [path: string, start: () => Promise<unknown>][] = [
  ["tools/general", restyle],
  ["/image/upscale", () => dispatch(panelHighResThunk())],
  ["/image/clarityUpscale", () => dispatch(panelClarityUpscalerThunk({ creativity: -3 }))],
  ["walls/paint", () => dispatch(paintWallsThunk({ paintIndex: 0 }))],
  ["project/remove-object/v2", () => dispatch(runObjectRemoval(async () => imageUrl(roomId)))],
];

test.each(requests)("closing the panel aborts %s, and nothing follows", async (path, start) => {
  openTool("flooring");
  // The delay leaves time to close the panel while the request is on its way, and the error status
  // gives it a late failure that must stay silent.
  await askForFault({ path, status: 422, delayMs: 300 });
  const outcome = start();
  await until(() => sentTo(path).length > 0, "the request");
  dispatch(clearPanelState());
  // Taken right after the closing, to be compared with the panel once everything has ended.
  const closed = panel();
  await outcome;
  // The thunk can end at the abort before its post does. Waiting for the posts too lets any late
  // effect appear before the checks.
  await Promise.allSettled(toMain.mock.results.map(({ value }) => value));
  expect(sentTo(path)[0]![2]!.signal!.aborted).toBe(true);
  expect([panel(), alerts(), getState().editor.stack.undo]).toEqual([closed, [], []]);
});

test("closing the overlay aborts a style, which then never reaches the editor's history", async () => {
  openTool("flooring");
  const outcome = restyle();
  // Turning the flag off stands for closing the overlay, and that alone has to abort the running
  // style.
  dispatch(setPanelImageProcessing(false));
  expect(await outcome).toMatchObject({ meta: { aborted: true } });
  // A second style runs to its end, so the history holds one entry; had the first got through,
  // there would be two.
  await restyle();
  expect(getState().editor.stack.undo).toHaveLength(1);
});

test("a floor that is made during a removal goes on from the cleaned picture", async () => {
  dispatch(editing);
  openTool("flooring");
  const image = imageUrl(roomId, "public");
  await askForFault({ path: "project/remove-object/v2", status: 200, body: { image }, delayMs: 300 });
  // The style is pressed while the delayed removal still runs. It waits in `afterEarlierSteps` and
  // reads the picture only then, so its form must carry the cleaned picture and its step must come
  // second.
  await Promise.all([dispatch(runObjectRemoval(async () => imageUrl(roomId))), restyle()]);
  const [[, form]] = sentTo("tools/general") as [[string, FormData]];
  expect(form.get("imageId")).toBe(image);
  expect(getState().editor.stack.undo.map(({ type }) => type)).toEqual(["removeObject", "style_update"]);
});

// The history holds one step when the removal is sent. An undo before the answer moves that step
// to the redo list, and the removal's result is dropped: 0 and 1. A redo with an empty list
// changes nothing, so the result joins as the second step: 2 and 0.
test.each([
  ["an undo drops it", onUndoEditor, { undo: 0, redo: 1 }],
  ["a redo with nothing to bring back leaves it alone", onRedoEditor, { undo: 2, redo: 0 }],
])("while an object is being removed, %s", async (_, take, steps) => {
  dispatch(editing);
  dispatch(step("style_update", imageUrl(roomId)));
  await askForFault({ path: "project/remove-object/v2", status: 200, body: { image: "x" }, delayMs: 300 });
  const outcome = dispatch(runObjectRemoval(async () => imageUrl(roomId)));
  await until(() => sentTo("project/remove-object/v2").length > 0, "the request");
  dispatch(take());
  await outcome;
  await Promise.allSettled(toMain.mock.results.map(({ value }) => value));
  const { undo, redo } = getState().editor.stack;
  expect({ undo: undo.length, redo: redo.length }).toEqual(steps);
  // Even when its result is dropped, the removal has to end its loading state, and without an
  // alert.
  expect([panel().removeObjects.loading, alerts()]).toEqual([false, []]);
});

// Of these answers only the 400 counts as a refused picture. A success with an empty body brings
// no picture and is a general failure.
test.each([
  [{ status: 400 }, "Areas to Change Not Detected"],
  [{ status: 429 }, "Something went wrong"],
  [{ status: 500 }, "Something went wrong"],
  [{ status: 200, body: {} }, "Something went wrong"],
])("a style that is answered with %j says so", async (fault, title) => {
  openTool("flooring");
  await askForFault({ path: "tools/general", ...fault });
  await restyle();
  // The panel has to be usable again after the alert: no longer processing, and still on the
  // picture it had.
  expect([alerts(), panel().imageProcessing, panel().beforeImageId]).toEqual([[title], false, roomId]);
});

test("each wall request repaints all painted walls, in blue, green, red", async () => {
  openTool("paintInterior");
  const [first, second] = [paints()[0]!, paints()[300]!];
  await dispatch(paintWallsThunk({ paintIndex: 1 })).unwrap();
  dispatch(setPanelPaintSelectedColorId(second.id));
  // Wall 0 gets the second colour, and the request repeats wall 1 in its first one. The tap on
  // wall 1 then takes its paint off, although another colour is selected, so the last request
  // holds wall 0 alone and starts from the bare room.
  for (const paintIndex of [0, 1]) await dispatch(paintWallsThunk({ paintIndex })).unwrap();
  // The catalogue's order is red, green, blue, so a colour of 10, 20, 30 is sent as 30, 20, 10.
  // `toReversed` makes a copy and leaves the store's array as it is.
  const [one, two] = [first.rgb.toReversed(), second.rgb.toReversed()];
  expect(sentTo("walls/paint").map(([, body]) => body)).toMatchObject([
    { paint_indexes: [1], colors: [one] },
    { paint_indexes: [1, 0], colors: [one, two] },
    { paint_indexes: [0], colors: [two], image_url: imageUrl(roomId, "public") },
  ]);
});

test("a wall loses its paint also under a floor that was laid since, and the floor stays", async () => {
  const bare = imageUrl(roomId, "public");
  dispatch(setEditorImage({ uri: bare, width: 4, height: 3 }));
  openTool("paintInterior");
  const tap = (paintIndex: number) => dispatch(paintWallsThunk({ paintIndex })).unwrap();
  // Wall 1 is painted before the floor is laid, so its paint is part of the picture that the floor
  // is made from.
  await tap(1);
  dispatch(setPanelSelectedToolId("flooring"));
  await restyle();
  dispatch(setPanelSelectedToolId("paintInterior"));
  await tap(0);
  // The paint of wall 1 lies under the floor and cannot be taken off there. The same floor is
  // therefore requested again on the bare picture, and wall 0 is painted on the result.
  await tap(1);
  // The paint of wall 0 lies above the new floor, so no third floor is needed: this request names
  // no walls and starts from the same picture as the one before.
  await tap(0);
  const [first, again, ...more] = sentTo("tools/general").map(([, form]) => form as FormData);
  // Exactly two floors may be requested, the second on the bare picture and in the style of the
  // first, so nothing is left in `more`.
  expect([again!.get("imageId"), again!.get("styleId"), more]).toEqual([bare, first!.get("styleId"), []]);
  const painted = sentTo("walls/paint").map(
    ([, body]) => body as { paint_indexes: number[]; image_url: string },
  );
  expect(painted.map(({ paint_indexes }) => paint_indexes)).toEqual([[1], [1, 0], [0], []]);
  // The bare walls, under the first floor, and twice under the second.
  const pictures = painted.map(({ image_url }) => image_url);
  expect([new Set(pictures).size, pictures[3]]).toEqual([3, pictures[2]]);
});

test("during a paint request a tap is ignored, and of the colours chosen the last is painted", async () => {
  openTool("paintCabinets");
  // Neither tap is awaited, so the second comes while the first is still being painted.
  void dispatch(paintThunk({ x: 30, y: 40 }));
  void dispatch(paintThunk({ x: 90, y: 90 }));
  // Three colours are chosen during the request. When it ends, one repaint follows in the last of
  // them, and the two before it are never sent.
  for (const { id } of paints().slice(1, 4)) dispatch(setPanelPaintSelectedColorId(id));
  await until(() => panel().paintColor.paintHistory.length === 2, "the second coat");
  const sent = sentTo("/paint").map(([, form]) =>
    ["points", "color"].map((field) => (form as FormData).get(field)),
  );
  // The second coat repeats the point 30,40 in the new colour; the ignored tap at 90,90 appears in
  // neither request.
  expect(sent).toEqual([
    ["[[30,40]]", JSON.stringify(paints()[0]!.rgb)],
    ["[[30,40],[30,40]]", JSON.stringify(paints()[3]!.rgb)],
  ]);

  const late = dispatch(paintThunk({ x: 5, y: 5 }));
  // The history is reset while a request still runs, and its late answer must not bring an entry
  // back or leave the loading flag set.
  dispatch(resetPanelPaintHistory());
  await late;
  expect(panel().paintColor).toMatchObject({ paintHistory: [], loading: false });
});

test("a picture without colours is a failure of the colour finder", async () => {
  openTool("findColors");
  // The request itself succeeds here; it is the empty list that has to make the thunk fail, with
  // the message as the rejection's payload.
  await askForFault({ path: "find_colors", status: 200, body: { dominant_colors: [] } });
  expect((await dispatch(findColorsThunk())).payload).toBe("No colors detected in image");
});
