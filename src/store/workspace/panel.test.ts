// The tool panel: its pair of images, the lists with a cursor, and outcomes that come too late.
import type { WorkspacePanel } from "./panelState";
import {
  addActiveObjectRemovalList,
  adjustActiveObjectRemovalIndex,
  cancelPanelTool,
  clearPanelState,
  pushPanelPaintHistory,
  pushTransformDrawingHistory,
  removeAssetFromObjectRemovalList,
  setPanelAfterImageId,
  setPanelBeforeImageId,
  setPanelSelectedStyleId,
  setPanelSelectedToolId,
  setPanelType,
  undoPanelPaintHistory,
  undoTransformDrawingHistory,
} from "./workspaceActions";
import { fulfilled, pending } from "./workspaceActionTypes";
import { workspaceSlice } from "./workspaceSlice";
import type { WorkspaceState } from "./workspaceState";

type Step = { type: string; payload?: unknown };

/**
 * Runs the steps in order through the slice's own reducer. The explicit undefined makes the first
 * step start from the slice's initial state, so each call gets a fresh panel and the tests share
 * nothing. At least one step is needed, since an empty list would leave no state to read the panel
 * from.
 */
const play = (...steps: Step[]) =>
  (steps.reduce<WorkspaceState | undefined>(workspaceSlice.reducer, undefined) as WorkspaceState).panel;

const images = ({ beforeImageId, afterImageId }: WorkspacePanel) => [beforeImageId, afterImageId];
const withPair = [setPanelBeforeImageId("before"), setPanelAfterImageId("after")];
const connected = [setPanelType("workspace-connected"), ...withPair];
const choose = setPanelSelectedToolId("flooring");

// Choosing a tool in the connected panel keeps "before" aside and moves "after" into its place.
// Cancelling moves both back; a second cancel finds the before image equal to the one kept aside
// and leaves the pair alone. The panel on its own keeps nothing aside, so there cancelling only
// clears the after image.
test.each<[what: string, steps: Step[], images: (string | undefined)[]]>([
  ["a connected panel's tool starts from the last result", [...connected, choose], ["after", undefined]],
  ["cancelling gives the pair back", [...connected, choose, cancelPanelTool()], ["before", "after"]],
  [
    "also when pressed twice",
    [...connected, choose, cancelPanelTool(), cancelPanelTool()],
    ["before", "after"],
  ],
  ["a panel on its own drops the result", [...withPair, choose, cancelPanelTool()], ["before", undefined]],
])("%s", (_, steps, expected) => {
  expect(images(play(...steps))).toEqual(expected);
});

const remove = (image: string) => addActiveObjectRemovalList({ image });
const step = adjustActiveObjectRemovalIndex;

// The first case ends at "ac" because stepping back puts the cursor on 0, and the new removal then
// cuts the list from place 1 on. An undefined cursor means that no removal is shown, which differs
// from 0, the first removal.
test.each<[what: string, steps: Step[], list: string, cursor: number | undefined]>([
  [
    "a removal replaces those stepped back from",
    [remove("a"), remove("b"), step("decrement"), remove("c")],
    "ac",
    1,
  ],
  ["before the first stands the original", [remove("a"), step("decrement")], "a", undefined],
  ["the last is the end", [remove("a"), remove("b"), step("increment")], "ab", 1],
  ["deleting the one shown steps back", [remove("a"), removeAssetFromObjectRemovalList(0)], "", undefined],
  [
    "deleting an earlier one keeps the one shown",
    [remove("a"), remove("b"), removeAssetFromObjectRemovalList(0)],
    "b",
    0,
  ],
])("removals: %s", (_, steps, list, cursor) => {
  const { activeRemovalList, currentIndex } = play(...steps).removeObjects;
  expect([activeRemovalList.map((removed) => removed.image).join(""), currentIndex]).toEqual([list, cursor]);
});

test("a drawing step replaces the steps that were undone", () => {
  const draw = (uri: string) => pushTransformDrawingHistory({ type: "drawing", uri });
  const { transform } = play(draw("a"), draw("b"), undoTransformDrawingHistory(), draw("c"));
  expect([transform.drawingHistory.map(({ uri }) => uri), transform.activeHistoryIndex]).toEqual([
    ["a", "c"],
    1,
  ]);
});

test("undoing paint restores the brush of the stroke before", () => {
  // One finished stroke. Its pending action must come first, because an outcome whose request id
  // was never noted is dropped. The brush size doubles as the id, so strokes in one test need
  // different sizes.
  const paint = (area_size: number): Step[] => {
    const meta = { requestId: String(area_size) };
    const payload = { area_size, points: [], base64: "" };
    return [
      { type: pending("paintThunk"), meta } as Step,
      { type: fulfilled("paintThunk"), meta, payload } as Step,
    ];
  };
  const tool = setPanelSelectedToolId("paintCabinets");
  const undo = undoPanelPaintHistory();
  expect(play(tool, ...paint(20), ...paint(70), undo).paintColor.paintAreaSize).toBe(20);
  // With no stroke left there is no size to take over, so the brush returns to the panel's initial
  // 50.
  expect(play(tool, ...paint(20), undo).paintColor.paintAreaSize).toBe(50);
});

test("painted walls are kept as bare picture data, wherever they come from", () => {
  const { paintWalls } = play(pushPanelPaintHistory({ image: "data:image/jpeg;base64,AAAA", indexes: [] }));
  expect(paintWalls.paintHistory[0]?.image).toBe("AAAA");
});

test("a style result is shown and remembered for its style, but not in a panel opened since", () => {
  const meta = { requestId: "style" };
  const payload = { originalImageId: "before", newImageId: "oak" };
  const start = { type: pending("onPanelStylePressThunk"), meta };
  const end = { type: fulfilled("onPanelStylePressThunk"), meta, payload };
  // The style is selected before the request ends, since the result is filed under the style
  // selected at that moment.
  const panel = play(setPanelSelectedStyleId("style_oak"), start, end);
  expect(images(panel)).toEqual(["before", "oak"]);
  expect(panel.generationsHistory).toEqual({ style_oak: { imageId: "oak" } });
  // Clearing between start and end empties the list of running requests, so the late result finds
  // no entry and sets no image.
  expect(images(play(start, clearPanelState(), end))).toEqual([undefined, undefined]);
});
