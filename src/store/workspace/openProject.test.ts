// What the workspace holds for a project from its opening to the next one's, and the steps through its results.
import { anOutput, aProject } from "@test/projects";
import {
  addMaskLabelId,
  addPromptToHistory,
  onWorkspaceRedo,
  onWorkspaceUndo,
  pushWorkspaceUndoStack,
  setSelectedMaterials,
  setShowSavedEstimates,
  setStyleId,
  setWorkspaceCollection,
  setWorkspaceColorToneId,
  setWorkspaceCustomInputValue,
  setWorkspaceProject,
  setWorkspaceSavedImageId,
  setWorkspaceTempOutputsToConfirm,
} from "./workspaceActions";
import { fulfilled, pending, rejected } from "./workspaceActionTypes";
import { workspaceSlice } from "./workspaceSlice";
import { initialWorkspaceState, type WorkspaceState } from "./workspaceState";

type Step = { type: string; payload?: unknown };

/**
 * Runs the steps through the real reducer. The undefined start makes the slice fill in its own
 * initial state, and the cast holds because each caller passes at least one step.
 */
const play = (...steps: Step[]) =>
  steps.reduce<WorkspaceState | undefined>(workspaceSlice.reducer, undefined) as WorkspaceState;

const kitchen = aProject([], { project_id: "kitchen", mode: "renovateExteriorWithMask" });

/**
 * The start and the end of an upload share one request id, by which the state can tell whether an
 * ending belongs to the upload it waits for.
 */
const uploadStarts = { type: pending("uploadImageAsyncThunk"), meta: { requestId: "upload" } };
const uploadFails = { ...uploadStarts, type: rejected("uploadImageAsyncThunk") };

// Each row lists only the steps that end the first project. The body fills the state with choices
// beforehand, so a row passes only if its steps clear them.
test.each<[what: string, steps: Step[]]>([
  ["another project opens", [setWorkspaceProject(kitchen)]],
  ["the workspace closes", [setWorkspaceCollection(undefined)]],
  ["it is left and a new one is made", [setWorkspaceProject(undefined), uploadStarts]],
  [
    "a new one does not come and another opens",
    [uploadStarts, setStyleId("style_loft"), uploadFails, setWorkspaceProject(kitchen)],
  ],
])("nothing chosen for a project stays when %s", (_, steps) => {
  // Each of these steps leaves something that must not reach the next project: options, an undo
  // step, a loading flag, outputs to confirm and a saved image.
  const state = play(
    setWorkspaceProject(aProject()),
    setWorkspaceCollection({ id: "project", name: "Home", toolId: "renovate", updatedAt: "", input: {} }),
    setStyleId("style_boho"),
    addMaskLabelId("sofa"),
    setSelectedMaterials([{ material_id: "oak", material_name: "Oak", image_url: "oak" }]),
    setShowSavedEstimates(true),
    { type: pending("getHighResolutionAsyncThunk") },
    setWorkspaceTempOutputsToConfirm([anOutput("one")]),
    setWorkspaceSavedImageId("one"),
    ...steps,
  );
  const { options, tempOutputsToConfirm, stack, showSavedEstimates, fullScreenLoading } =
    initialWorkspaceState;
  expect(state).toMatchObject({ tempOutputsToConfirm, stack, showSavedEstimates, fullScreenLoading });
  // The options are compared as a whole, so a new option that is not reset fails here without
  // being named in the test.
  expect([state.options, state.savedImageId]).toEqual([options, undefined]);
});

test("a reload brings the stored choices when the project opens, and leaves them alone afterwards", () => {
  const project = aProject();
  project.input.current_mask_object_ids = ["sofa"];
  const collection = { input: { guidance: "warm light" } };
  // The same stored choices come with each reload; only the argument differs. The first reload has
  // none, the later one names job ids.
  const reload = (arg?: object) => ({
    type: fulfilled("syncCollectionAsyncThunk"),
    payload: { project, collection },
    meta: { arg },
  });
  const state = play(setWorkspaceProject(aProject()), reload());
  expect([state.options.maskLabelIds, state.options.customInput.value]).toEqual([["sofa"], "warm light"]);

  // If the second reload were applied to the options, the stored "sofa" and "warm light" would
  // replace what was chosen since, and "lamp" and "cold" would be lost.
  const choosing = [addMaskLabelId("lamp"), setWorkspaceCustomInputValue("cold"), reload({ jobIds: ["a"] })];
  const { options } = choosing.reduce<WorkspaceState>(workspaceSlice.reducer, state);
  expect([options.maskLabelIds, options.customInput.value]).toEqual([["sofa", "lamp"], "cold"]);
});

/**
 * Writes the state as "undo|redo|current output". An undefined output joins as an empty text, so
 * "|a|" means nothing to undo, "a" to redo and the original on show.
 */
const shown = ({ stack, options }: WorkspaceState) =>
  [stack.undo.join(""), stack.redo.join(""), options.renovationGridCurrentOutput].join("|");

// In the third row "a" and "b" are pushed, the undo moves "b" to redo and makes "a" current, and
// pushing "c" empties redo: "ac||a". The push itself leaves the current output alone, which is why
// the last part is still "a".
test.each<[what: string, steps: Step[], undoRedoShown: string]>([
  ["undoing the only result shows the original", [onWorkspaceUndo()], "|a|"],
  ["and redo brings it back", [onWorkspaceUndo(), onWorkspaceRedo()], "a||a"],
  [
    "a new result ends what can be redone",
    [pushWorkspaceUndoStack("b"), onWorkspaceUndo(), pushWorkspaceUndoStack("c")],
    "ac||a",
  ],
  [
    "the same result again does not",
    [pushWorkspaceUndoStack("b"), onWorkspaceUndo(), setWorkspaceSavedImageId("a")],
    "a|b|a",
  ],
  ["redo without a step undone changes nothing", [onWorkspaceRedo()], "a||"],
])("%s", (_, steps, expected) => {
  expect(shown(play(pushWorkspaceUndoStack("a"), ...steps))).toBe(expected);
});

// After the undo the stacks are live, one, two and, for redo, one, with "two" on show. Deleting
// "two" takes it out of the undo steps, and "one" before it becomes current. "live" stays although
// it was never among the project's outputs.
test("a deleted picture is nowhere left to return to", () => {
  const [one, two] = [anOutput("one"), anOutput("two")];
  const state = play(
    setWorkspaceProject(aProject([one, two])),
    ...["live", "one", "two", "one"].map((id) => pushWorkspaceUndoStack(id)),
    onWorkspaceUndo(),
    setWorkspaceTempOutputsToConfirm([one, two]),
    { type: fulfilled("deleteOutputsFromProject"), payload: { project: aProject([one]) } },
  );
  expect(shown(state)).toBe("liveone|one|one");
  expect(state.tempOutputsToConfirm).toEqual([one]);
});

test("an upload opens its project, unless the user has opened another meanwhile", () => {
  const { meta } = uploadStarts;
  const end = { type: fulfilled("uploadImageAsyncThunk"), meta, payload: { project: aProject() } };
  expect(play(uploadStarts, end).project?.project_id).toBe("project");
  // The upload ends after the kitchen was opened: its project is not put in the kitchen's place,
  // but the loading flag must still go down.
  const { project, imageUploadLoading } = play(uploadStarts, setWorkspaceProject(kitchen), end);
  expect([project?.project_id, imageUploadLoading]).toEqual(["kitchen", false]);
});

// The kitchen's mode is a masked variant of the exterior one, so this fails if only the plain
// exterior mode is recognised.
test("every exterior mode has its own colour tone", () => {
  const { options } = play(setWorkspaceProject(kitchen), setWorkspaceColorToneId("tone_warm"));
  expect(options.exteriorColorToneId).toBe("tone_warm");
});

// Ten numbered prompts follow "oak floor", which makes eleven different ones. The oldest drops
// out, so "prompt 9" stands first and "prompt 0" last.
test("the prompt history keeps the last ten different prompts, newest first", () => {
  const typed = [
    " oak floor ",
    "oak floor",
    "  ",
    ...Array.from({ length: 10 }, (_, place) => `prompt ${place}`),
  ];
  const { promptHistory } = play(...typed.map((text) => addPromptToHistory(text)));
  expect([promptHistory.length, promptHistory[0], promptHistory.at(-1)]).toEqual([
    10,
    "prompt 9",
    "prompt 0",
  ]);
});
