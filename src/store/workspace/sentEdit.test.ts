// What stands on the canvas after a render, and after steps back and forth through the results.
import type { UnknownAction } from "@reduxjs/toolkit";
import { aJob, anOutput, aProject } from "@test/projects";
import { store } from "../store";
import { pickResult, redoResult, undoLastEdit, undoResult } from "./resultSteps";
import {
  changeMarkedArea,
  clearMarkedArea,
  pushTemporaryJobs,
  setPromptHistory,
  setRenovationGridCurrentOutput,
  setSelectedMaterials,
  setStyleId,
  setTellOlvoInputText as write,
  setWorkspaceCollection,
  setWorkspaceProject,
  stopWaitingForRenders,
} from "./workspaceActions";
import { fulfilled } from "./workspaceActionTypes";

/**
 * A step is either a plain action or one of the thunks from resultSteps; both go through the same
 * dispatch.
 */
type Step = UnknownAction | ReturnType<typeof undoResult>;

/**
 * The instruction that the project records for each result. "c" has none, so undoing it leaves the
 * words on the canvas as they are. "d" names a material, although only "Here" is typed for it.
 */
const saidFor = { a: "Green", b: "Bright", c: "", d: "Here @[Oak](oak)" };
const project = aProject(
  Object.entries(saidFor).map(([name, user_guidance]) => ({ ...anOutput(name), user_guidance })),
);

/** The service takes what stands on the canvas. */
function send(imageId: string): Step[] {
  const requestId = `request_${imageId}`;
  // "any" differs from what is typed in the tests, so words that come back to the canvas cannot
  // have been taken from the job's input.
  const input = { asyncRequestId: requestId, overrideDescription: "any" };
  return [
    pushTemporaryJobs([aJob(imageId, "processing", { input })]),
    { type: fulfilled("segmentationRenovateAsyncThunk"), meta: { requestId } },
  ];
}

/**
 * The poll brings the job's final status, then the sync brings the project with its outputs. A job
 * that did not complete has no output, so no picture can be shown for it.
 */
function end(imageId: string, status = "completed"): Step[] {
  const jobs = [aJob(imageId, status, { output: status === "completed" ? [{ imageId }] : [] })];
  const meta = { arg: { jobIds: [imageId] } };
  return [
    { type: fulfilled("pollProjectJobs"), payload: { projectId: "project", jobs } },
    { type: fulfilled("syncCollectionAsyncThunk"), payload: { project }, meta },
  ];
}

/**
 * The words have to be written before sending, because sending takes what stands on the canvas at
 * that moment.
 */
const render = (imageId: keyof typeof saidFor) => [
  write(saidFor[imageId]),
  ...send(imageId),
  ...end(imageId),
];
const mark = (currentMaskUri: string) => changeMarkedArea({ currentMaskUri });
/**
 * Stops while the job is still processing, so that a test can choose how it ends, or change the
 * canvas first.
 */
const sofaIsSent = [mark("sofa"), write("Green"), ...send("a")];
const sofaIsGreen = [...sofaIsSent, ...end("a")];
/** Its words were "Here", and took the chosen material along. */
const sofaIsOak = [
  setSelectedMaterials([{ material_id: "oak", material_name: "Oak", image_url: "" }]),
  mark("sofa"),
  write("Here"),
  ...send("d"),
  ...end("d"),
];
/**
 * Gives up the waiting only. The job may still complete afterwards, and several cases let its
 * picture arrive late.
 */
const isOverdue = stopWaitingForRenders({ ids: ["request_a"], setback: "overdue" });
/**
 * Shows the original without touching the stacks, whereas pickResult pushes onto the undo stack.
 */
const pickOriginal = setRenovationGridCurrentOutput(undefined);

// All cases share one store, so what the last one left must go first. The prompt history is
// emptied by its own action, as the last test compares the whole list.
beforeEach(() => {
  store.dispatch(setWorkspaceCollection(undefined));
  store.dispatch(setWorkspaceProject(project));
  store.dispatch(setPromptHistory([]));
});

/** What is shown, stands there, can be undone and redone. */
function play(...steps: Step[]) {
  // The steps run synchronously, thunks included, so the state can be read right after the loop.
  steps.forEach((step) => store.dispatch(step as UnknownAction));
  const { options, tellOlvoInputText, markedArea, stack } = store.getState().workspace;
  // Empty parts are left out, so words without an area give "Green", and an empty canvas without a
  // style gives "".
  const wish = [tellOlvoInputText, markedArea?.currentMaskUri, options.styleId].filter(Boolean).join("+");
  const shown = options.renovationGridCurrentOutput ?? "original";
  // For example "a|Green+sofa|ba|": result a is shown, its words and area stand on the canvas, b
  // and then a can be undone, and nothing can be redone. The last letter of a stack is the step
  // that comes next.
  return [shown, wish, stack.undo.join(""), stack.redo.join("")].join("|");
}

// Many titles continue the one before, so the order of the rows matters to a reader. Areas come
// back for the last edit only: once b is rendered after the green sofa, two steps back give
// "Green" without "sofa". Redo clears words that already stand there, but replaces others: "Red"
// gives way to "Green".
test.each<[what: string, stands: string, steps: Step[]]>([
  ["what is sent leaves the canvas", "original|||", sofaIsSent],
  ["its picture is shown", "a||a|", sofaIsGreen],
  ["a failure gives it back", "original|Green+sofa||", [...sofaIsSent, ...end("a", "failed")]],
  ["unless words stand there", "original|Red||", [...sofaIsSent, write("Red"), isOverdue]],
  ["or another area", "original|wall||", [...sofaIsSent, mark("wall"), isOverdue]],
  ["the late picture takes it along", "a||a|", [...sofaIsSent, isOverdue, ...end("a")]],
  ["but not what was changed", "original|Red+sofa||", [...sofaIsSent, isOverdue, write("Red"), ...end("a")]],
  [
    "and leaves a marked one",
    "b|Green+wall|b|",
    [...render("b"), ...sofaIsSent, isOverdue, mark("wall"), ...end("a")],
  ],
  ["undo brings back the last edit with its area", "original|Green+sofa||a", [...sofaIsGreen, undoResult()]],
  [
    "nor an area that is being drawn",
    "original|Green||",
    [write("Green"), ...send("a"), isOverdue, changeMarkedArea({ selectionMode: "lasso" }), ...end("a")],
  ],
  [
    "picked later, it is undone with its area",
    "original|Green+sofa||a",
    [...sofaIsSent, isOverdue, mark("wall"), ...end("a"), clearMarkedArea(), pickResult("a"), undoResult()],
  ],
  [
    "redo brings an area's words with their area",
    "a|Green+sofa|ba|",
    [...render("b"), ...sofaIsGreen, undoResult(), undoResult(), redoResult(), redoResult()],
  ],
  ["redo takes both away again", "a||a|", [...sofaIsGreen, undoResult(), redoResult()]],
  [
    "and so does another undo",
    "original|Bright||ab",
    [...render("b"), ...sofaIsGreen, undoResult(), undoResult()],
  ],
  [
    "of an earlier one, only words",
    "original|Green||ba",
    [...sofaIsGreen, ...render("b"), undoResult(), undoResult()],
  ],
  ["redo brings words of its own", "a|Green|a|", [...render("a"), undoResult(), write("Red"), redoResult()]],
  [
    "style and new words stay",
    "original|Red+loft||c",
    [...render("c"), setStyleId("loft"), write("Red"), undoResult()],
  ],
  [
    "a picked result ends redo",
    "b|Bright|ab|",
    [...render("a"), ...render("b"), undoResult(), pickResult("b")],
  ],
  [
    "the original does not",
    "original|Bright|a|b",
    [...render("a"), ...render("b"), undoResult(), pickOriginal],
  ],
  ["the last edit is undone by its words, too", "original|Green+sofa||a", [...sofaIsGreen, undoLastEdit()]],
  [
    "and with the material that they took along",
    "original|Here @[Oak](oak)+sofa||d",
    [...sofaIsOak, setSelectedMaterials(undefined), undoLastEdit()],
  ],
  ["which redo takes away, too", "d||d|", [...sofaIsOak, undoLastEdit(), redoResult()]],
  [
    "without its picture, they alone come back",
    "b|Green+sofa|b|",
    [...render("b"), ...sofaIsSent, undoLastEdit()],
  ],
])("%s", (_, stands, steps) => {
  expect(play(...steps)).toBe(stands);
});

test("words that a step replaces are in the prompt history", () => {
  // Undo replaces "Red" with "Green" and redo replaces "Blue" with "Green"; the newest comes
  // first. "Green" is missing from the list because typing over it, unlike a step, records
  // nothing.
  play(...render("a"), write("Red"), undoResult(), write("Blue"), redoResult());
  expect(store.getState().workspace.promptHistory).toEqual(["Blue", "Red"]);
});
