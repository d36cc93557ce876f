// What screens read where the state alone does not say it: the mode's catalogue, filled slots, the panel's pictures.
import type { StyleCatalog } from "@/core/api/projectTypes";
import { aProject } from "@test/projects";
import { initialBubbleState } from "../bubble/bubbleState";
import { initialEditorState } from "../editor/editorState";
import type { RootState } from "../rootState";
import { initialSessionState } from "../session/sessionState";
import { selectPaintColorGroups, selectPaintColors, selectSelectedHouseColorTone } from "./paintSelectors";
import {
  selectPanelBeforeImageUrl,
  selectPanelDisabledToolsByMode,
  selectPanelStyles,
} from "./panelSelectors";
import { selectWorkspaceRenovationChipsFilled } from "./progressSelectors";
import {
  pushTemporaryJobs,
  pushTransformDrawingHistory,
  setPanelSelectedToolId,
  setPanelTempAsset,
  setStyleId,
  setTransformResults,
  setTranformResultSelectedIndex,
  setWorkspaceProject,
  undoTransformDrawingHistory,
} from "./workspaceActions";
import { fulfilled } from "./workspaceActionTypes";
import {
  selectStyleNameById,
  selectStylesForWorkspace,
  selectWorkspaceSelectedStyle,
} from "./workspaceOptionSelectors";
import { workspaceSlice } from "./workspaceSlice";
import type { WorkspaceState } from "./workspaceState";

type Step = { type: string; payload?: unknown };

/**
 * Runs the actions through the slice's reducer alone, beginning with undefined so that the reducer
 * supplies its initial state. No store is involved, so tests cannot influence each other. At least
 * one step is needed, otherwise the workspace itself stays undefined. The editor's tool and the
 * user's own palette are set here for the panel and palette tests below.
 */
const after = (...steps: Step[]) =>
  ({
    workspace: steps.reduce<WorkspaceState | undefined>(workspaceSlice.reducer, undefined),
    bubble: initialBubbleState,
    editor: { ...initialEditorState, selectedToolId: "paintWalls" },
    session: { ...initialSessionState, customColorTones: [{ id: "1", name: "My own" }] },
  }) as RootState;

const named = (id: string, name: string, type?: string) => ({ id, name, type });
/**
 * The id "boho" occurs in two lists here and once more among the project's own styles, each time
 * under another name, so that the name found tells which source was used.
 */
const catalogue: Partial<StyleCatalog> = {
  allStyles: [named("boho", "Boho"), named("photo", "From a picture", "image")],
  exteriorStyles: [named("boho", "Boho outside")],
  wallStyles: [named("brick", "Brick")],
  interiorPaintColors: { colors: [], colorGroups: [{ id: 945, name: "Blues", subgroups: [] }] },
};
/**
 * Plays the arrival of the catalogue by its action alone, without running the thunk or asking the
 * service.
 */
const stocked: Step = { type: fulfilled("getStylesAsyncThunk"), payload: catalogue };
const customStyles = [named("boho", "My boho")];

// In "renovate" the project's own style wins over the catalogue's for the selected id; in
// "renovateExterior" the exterior entry does. Neither list on offer contains the project's own
// style.
test.each([
  ["renovate", "My boho", ["Boho"]],
  ["renovateExterior", "Boho outside", ["Boho outside"]],
] as const)("in the mode %s, styles come from its side of the catalogue", (mode, selected, offered) => {
  const state = after(stocked, setWorkspaceProject(aProject([], { mode, customStyles })), setStyleId("boho"));
  expect(selectWorkspaceSelectedStyle(state)?.name).toBe(selected);
  expect(selectStylesForWorkspace(state)?.map((style) => style.name)).toEqual(offered);
  // The style of type "image" is not on offer above, yet its name can still be looked up, in both
  // modes.
  expect(selectStyleNameById(state, "photo")).toBe("From a picture");
});

test("a style shows three slots at least, and the same ones until something changes", () => {
  const job = {
    jobId: "a",
    status: "processing",
    created_at: "",
    projectId: "project",
    input: { styleId: "boho" },
  };
  // One running job fills the first slot, and two idle slots make up the three.
  const state = after(setStyleId("boho"), pushTemporaryJobs([job]));
  const slots = selectWorkspaceRenovationChipsFilled(state);
  expect(slots.map((chip) => [chip.chipNumber, chip.loading])).toEqual([
    [1, true],
    [2, false],
    [3, false],
  ]);
  // The workspace object is new but its contents are the same. toBe compares identity, so the
  // selector must hand back its earlier array; a fresh one each time would make subscribers render
  // for nothing.
  expect(selectWorkspaceRenovationChipsFilled({ ...state, workspace: { ...state.workspace } })).toBe(slots);
});

test("the panel works with the editor's tool until it has its own", () => {
  // The panel has no tool yet, so the editor's "paintWalls" decides: wall styles are offered, and
  // the colour group in the catalogue stays out until "paintInterior" is chosen.
  const state = after(stocked);
  expect(selectPanelStyles(state)?.map((style) => style.name)).toEqual(["Brick"]);
  expect(selectPaintColors(state)).toBe(state.workspace.interiorPaintColors.colors);
  expect(selectPaintColorGroups(state)).toEqual([]);
  expect(selectPaintColorGroups(after(stocked, setPanelSelectedToolId("paintInterior")))).toHaveLength(1);
});

test.each([
  ["renovate", ["transform", "roof", "paintWalls"]],
  ["renovateExterior", ["transform", "flooring", "paintWalls"]],
  ["renovateWithMask", []],
] as const)("the mode %s disables, of five tools, %j", (mode, disabled) => {
  const all = selectPanelDisabledToolsByMode(after(setWorkspaceProject(aProject([], { mode }))));
  const five = ["transform", "flooring", "roof", "paintWalls", "removeObject"];
  // Filtering the five keeps their order, so the expected lists follow this array and not the
  // selector's own order. Further tools that a mode disables do not matter here.
  expect(five.filter((tool) => all.includes(tool))).toEqual(disabled);
});

test("the before image is the latest that the transform tool made, up to the step shown", () => {
  const picture = (uri: string) => pushTransformDrawingHistory({ type: "image", uri });
  // After "a" and "b", one step back leaves "a" as the step shown. Another step back leaves no
  // drawing, and the photo itself is the before image.
  const steps = [
    setPanelTempAsset({ uri: "file://photo", width: 1, height: 1 }),
    setPanelSelectedToolId("transform"),
    picture("a"),
    picture("b"),
    undoTransformDrawingHistory(),
  ];
  expect(selectPanelBeforeImageUrl(after(...steps))).toBe("a");
  expect(selectPanelBeforeImageUrl(after(...steps, undoTransformDrawingHistory()))).toBe("file://photo");

  const withResult = after(
    ...steps,
    setTransformResults([{ uri: "result" }]),
    setTranformResultSelectedIndex(0),
  );
  // A selected result takes precedence over the drawings. With true as the second argument it is
  // passed over, and the drawing "a" is found again.
  expect(selectPanelBeforeImageUrl(withResult)).toBe("result");
  expect(selectPanelBeforeImageUrl(withResult, true)).toBe("a");
});

test("a palette of the app wins over the user's own of the same id", () => {
  // No step picks a palette, so the initial selection applies. The session also holds one called
  // "My own" under the id "1", which must not be the one found.
  expect(selectSelectedHouseColorTone(after(stocked))?.name).toBe("Ocean Breeze");
});
