// What stands on the canvas after a render, and after steps back and forth through the results.
import type { UnknownAction } from "@reduxjs/toolkit";
import { aJob, anOutput, aProject } from "@test/projects";
import { store } from "../store";
import { pickResult, redoResult, undoLastEdit, undoResult } from "./resultSteps";
import {
  changeMarkedArea,
  pushTemporaryJobs,
  setPromptHistory,
  setRenovationGridCurrentOutput,
  setStyleId,
  setTellOlvoInputText as write,
  setWorkspaceCollection,
  setWorkspaceProject,
  stopWaitingForRenders,
} from "./workspaceActions";
import { fulfilled } from "./workspaceActionTypes";

type Step = UnknownAction | ReturnType<typeof undoResult>;

const saidFor = { a: "Green", b: "Bright", c: undefined };
const project = aProject(
  Object.entries(saidFor).map(([name, user_guidance]) => ({ ...anOutput(name), user_guidance })),
);

/** The service takes what stands on the canvas. */
const send = (imageId: string): Step[] => [
  pushTemporaryJobs([
    aJob(imageId, "processing", {
      input: { asyncRequestId: `request_${imageId}`, overrideDescription: "any" },
    }),
  ]),
  { type: fulfilled("segmentationRenovateAsyncThunk"), meta: { requestId: `request_${imageId}` } },
];

const end = (imageId: string, status = "completed"): Step[] => [
  {
    type: fulfilled("pollProjectJobs"),
    payload: {
      projectId: "project",
      jobs: [aJob(imageId, status, { output: status === "completed" ? [{ imageId }] : [] })],
    },
  },
  {
    type: fulfilled("syncCollectionAsyncThunk"),
    payload: { project },
    meta: { arg: { jobIds: [imageId] } },
  },
];

const render = (imageId: keyof typeof saidFor) => [
  write(saidFor[imageId] ?? ""),
  ...send(imageId),
  ...end(imageId),
];
const isOverdue = stopWaitingForRenders({ ids: ["request_a"], setback: "overdue" });
const mark = (currentMaskUri: string) => changeMarkedArea({ currentMaskUri, hasActiveSelection: true });
const sofaIsGreen = [mark("sofa"), ...render("a")];
const pickOriginal = setRenovationGridCurrentOutput(undefined);

beforeEach(() => {
  store.dispatch(setWorkspaceCollection(undefined));
  store.dispatch(setWorkspaceProject(project));
  store.dispatch(setPromptHistory([]));
});

const play = (steps: Step[]) => {
  steps.forEach((step) => store.dispatch(step as UnknownAction));
  const { options, tellOlvoInputText, markedArea, stack } = store.getState().workspace;
  const shown = options.renovationGridCurrentOutput ?? "original";
  const wish = [tellOlvoInputText, markedArea?.currentMaskUri, options.styleId].filter(Boolean);
  return `${shown}: ${wish.join(", ")} (${stack.undo.join("")}|${stack.redo.join("")})`;
};

test.each<[what: string, steps: Step[], stands: string]>([
  ["what is sent leaves the canvas", [mark("sofa"), write("Green"), ...send("a")], "original:  (|)"],
  ["its picture is shown", sofaIsGreen, "a:  (a|)"],
  [
    "a failure gives it back",
    [mark("sofa"), write("Green"), ...send("a"), ...end("a", "failed")],
    "original: Green, sofa (|)",
  ],
  [
    "unless words stand there",
    [mark("sofa"), write("Green"), ...send("a"), write("Red"), isOverdue],
    "original: Red (|)",
  ],
  [
    "or another area",
    [mark("sofa"), write("Green"), ...send("a"), mark("wall"), isOverdue],
    "original: wall (|)",
  ],
  [
    "the late picture takes it along",
    [mark("sofa"), write("Green"), ...send("a"), isOverdue, ...end("a")],
    "a:  (a|)",
  ],
  [
    "but not what was changed",
    [write("Green"), ...send("a"), isOverdue, write("Red"), ...end("a")],
    "a: Red (a|)",
  ],
  [
    "nor the picture on which an area is marked, or its words",
    [write("Green"), ...send("a"), isOverdue, mark("wall"), ...end("a")],
    "original: Green, wall (|)",
  ],
  [
    "undo brings the words back, and the area of the last edit",
    [...sofaIsGreen, undoResult()],
    "original: Green, sofa (|a)",
  ],
  ["redo takes both away again", [...sofaIsGreen, undoResult(), redoResult()], "a:  (a|)"],
  [
    "and so does a second undo",
    [...render("b"), ...sofaIsGreen, undoResult(), undoResult()],
    "original: Bright (|ab)",
  ],
  [
    "of an earlier edit only the words come back",
    [...sofaIsGreen, ...render("b"), undoResult(), undoResult()],
    "original: Green (|ba)",
  ],
  [
    "redo brings the words of its result",
    [...render("a"), undoResult(), write("Red"), redoResult()],
    "a: Green (a|)",
  ],
  [
    "without words the prompt is left alone, and so is the style",
    [...render("c"), setStyleId("loft"), write("Red"), undoResult()],
    "original: Red, loft (|c)",
  ],
  [
    "a picked result ends what can be redone",
    [...render("a"), ...render("b"), undoResult(), pickResult("b")],
    "b: Bright (ab|)",
  ],
  [
    "the original does not",
    [...render("a"), ...render("b"), undoResult(), pickOriginal],
    "original: Bright (a|b)",
  ],
  [
    "the last edit is undone by its words, too",
    [...sofaIsGreen, undoLastEdit()],
    "original: Green, sofa (|a)",
  ],
  [
    "before its picture is there, they alone come back",
    [...render("b"), mark("sofa"), write("Green"), ...send("a"), undoLastEdit()],
    "b: Green, sofa (b|)",
  ],
])("%s", (_, steps, stands) => {
  expect(play(steps)).toBe(stands);
});

test("words that a step replaces are in the prompt history", () => {
  play([...render("a"), write("Red"), undoResult(), write("Blue"), redoResult()]);
  expect(store.getState().workspace.promptHistory).toEqual(["Blue", "Red"]);
});
