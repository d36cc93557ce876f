/*
 * Checks what the canvas shows, what may be saved and what can be applied for a tool in a given
 * panel state. Each row lays its changes over a fresh panel opened on "room", and its expected
 * outcome over a canvas that shows "room", so a row names only what differs. The store gives the
 * rest of the state and is never dispatched to, so rows cannot affect each other.
 */
import type { ToolId } from "@/core/api/projectTypes";
import { imageUrl } from "@/core/utils/imageUrl";
import { store } from "@/store/store";
import { initialPanel, type WorkspacePanel } from "@/store/workspace/panelState";
import { selectToolOutcome, type ToolOutcome } from "./toolOutcome";

const inline = "data:image/jpeg;base64,AA";
const stored = (id: string) => imageUrl(id, "public");
const tapped: Partial<WorkspacePanel> = {
  paintColor: {
    ...initialPanel.paintColor,
    selectedView: "custom",
    paintHistory: [{ points: [], area_size: 50, base64: "AA" }],
  },
};
/**
 * Without an index the canvas is back on the original, so nothing is left to save although a
 * removal exists.
 */
const removals = (currentIndex?: number) => ({
  removeObjects: { activeRemovalList: [{ image: "gone" }], currentIndex, loading: false },
});

test.each<[tool: ToolId, what: string, panel: Partial<WorkspacePanel>, outcome: ToolOutcome]>([
  ["flooring", "untouched", {}, { toSave: "room" }],
  [
    "flooring",
    "with a result",
    { afterImageId: "oak" },
    { after: stored("oak"), toSave: "oak", resultId: "oak" },
  ],
  ["removeObject", "on the original", removals(), {}],
  ["removeObject", "on a removal", removals(0), { shown: stored("gone"), toSave: "gone", resultUri: "gone" }],
  ["paintInterior", "untouched", {}, {}],
  [
    "paintInterior",
    "painted",
    { paintWalls: { paintHistory: [{ image: "AA", indexes: [] }] } },
    { shown: inline, toSave: inline, resultBase64: "AA" },
  ],
  ["paintExterior", "untouched", {}, {}],
  ["paintExterior", "by a tone", { afterImageId: "red" }, { after: stored("red"), toSave: "red" }],
  ["paintExterior", "by taps", tapped, { shown: inline, toSave: inline, resultBase64: "AA" }],
  [
    "paintCabinets",
    "by a tone",
    { afterImageId: "red" },
    { after: stored("red"), toSave: "red", resultId: "red" },
  ],
  ["highResolution", "untouched", {}, {}],
  [
    "clarityUpscaler",
    "with a result",
    { highRes: { loading: false, afterImage: "big" } },
    { after: stored("big"), toSave: "big", resultUri: "big" },
  ],
])("%s, %s", (selectedToolId, _, changes, outcome) => {
  // toEqual treats a key that is undefined like a missing one, so a rule may return toSave:
  // undefined and still match an empty outcome.
  const state = store.getState();
  const panel = { ...initialPanel, beforeImageId: "room", selectedToolId, ...changes };
  expect(selectToolOutcome({ ...state, workspace: { ...state.workspace, panel } })).toEqual({
    shown: stored("room"),
    ...outcome,
  });
});
