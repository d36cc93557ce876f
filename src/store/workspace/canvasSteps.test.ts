// What undo and redo bring back with a picture.
import type { UnknownAction } from "@reduxjs/toolkit";
import { aJob, anOutput, aProject } from "@test/projects";
import {
  awaitSentWords,
  changeMarkedArea,
  clearSentWords,
  onWorkspaceRedo as redo,
  onWorkspaceUndo as undo,
  pickShownPicture as pick,
  pushTemporaryJobs,
  setSelectedMaterials,
  setStyleId,
  setTellOlvoInputText as write,
  setWorkspaceProject,
  stopWaitingForRenders,
} from "./workspaceActions";
import { openWish } from "./canvasSteps";
import { fulfilled } from "./workspaceActionTypes";
import { workspaceSlice } from "./workspaceSlice";
import type { WorkspaceState } from "./workspaceState";

/**
 * Two finished pictures, a and b, each with the words it was made of. The case of an earlier visit
 * relies on them: there a is never sent, and undo still brings "said for a".
 */
const project = aProject(
  ["a", "b"].map((name) => ({ ...anOutput(name), user_guidance: `said for ${name}` })),
);

/** The service takes a render, with what was typed and marked. */
function send(imageId: string): UnknownAction[] {
  // The job carries the same request id that clearSentWords names, here request_a for picture a.
  // That id ties the words to the job.
  const input = { asyncRequestId: `request_${imageId}`, overrideDescription: "any" };
  return [pushTemporaryJobs([aJob(imageId, "processing", { input })]), clearSentWords(`request_${imageId}`)];
}

/**
 * The poll reports the job first, then the sync brings the project and names the job in its
 * argument. With a status other than completed the output is empty, so the job ends without a
 * picture.
 */
function end(imageId: string, status = "completed"): UnknownAction[] {
  const output = status === "completed" ? [{ imageId }] : [];
  return [
    {
      type: fulfilled("pollProjectJobs"),
      payload: { projectId: "project", jobs: [aJob(imageId, status, { output })] },
    },
    {
      type: fulfilled("syncCollectionAsyncThunk"),
      payload: { project },
      meta: { arg: { jobIds: [imageId] } },
    },
  ];
}

const render = (imageId: string) => [...send(imageId), ...end(imageId)];
/**
 * This names request_a alone, so a case that uses it has to send picture a.
 */
const isOverdue = stopWaitingForRenders({ ids: ["request_a"], setback: "overdue" });

const marked = changeMarkedArea({ currentMaskUri: "sofa", hasActiveSelection: true });
/**
 * Area and words are set before the render, so both belong to the wish that picture a is made of.
 */
const sofaIsGreen = [marked, write("Green"), ...render("a")];

/**
 * The bare reducer runs from its initial state with the project opened. No store is involved, so
 * no thunk or listener adds actions, and cases can share their step arrays.
 */
const play = (steps: UnknownAction[]) =>
  steps.reduce(workspaceSlice.reducer, workspaceSlice.reducer(undefined, setWorkspaceProject(project)));

/**
 * Puts the state into one line: picture, words, area, style. Empty parts drop out, so an original
 * with words and a marked area reads "original, Green, sofa", and a leftover value makes a case
 * fail.
 */
const standing = ({ options, tellOlvoInputText, markedArea }: WorkspaceState) =>
  [
    options.renovationGridCurrentOutput ?? "original",
    tellOlvoInputText,
    markedArea?.currentMaskUri,
    options.styleId,
  ]
    .filter(Boolean)
    .join(", ");

// In the second case the first undo sets "Long" and japandi aside with picture b, and the second
// leads back to the original. The two redos pass a and reach b, where the words and style set
// aside are taken up again: "b, Long, japandi".
test.each<[what: string, steps: UnknownAction[], stands: string]>([
  ["undo brings an area back with its words", [...sofaIsGreen, undo()], "original, Green, sofa"],
  [
    "redo brings what stood there before the first undo",
    [...sofaIsGreen, ...render("b"), setStyleId("japandi"), write("Long"), undo(), undo(), redo(), redo()],
    "b, Long, japandi",
  ],
  [
    "undo leads to the picture that was changed",
    [...render("a"), ...render("b"), pick(), write("Blue"), ...render("c"), undo()],
    "original, Blue",
  ],
  ["and to the one that was picked before", [...render("a"), ...render("b"), pick("a"), undo()], "b"],
  ["also from the original", [...render("a"), pick(), undo()], "a"],
  [
    "a look at another picture loses nothing",
    [...render("a"), write("Long"), undo(), pick("b"), redo()],
    "a, Long",
  ],
  ["of an earlier visit's render the words are known", [...end("a"), undo()], "original, said for a"],
  [
    "a picture keeps its own words when it is redone from another",
    [write("Green"), ...render("a"), undo(), write("Blue"), ...render("b"), redo(), undo()],
    "b, Green",
  ],
  [
    "and what was typed meanwhile",
    [write("Green"), ...render("a"), undo(), write("Red"), redo(), undo()],
    "original, Red",
  ],
  [
    "what gave no picture is there again",
    [marked, write("Green"), ...send("a"), ...end("a", "failed")],
    "original, Green, sofa",
  ],
  [
    "unless something new is",
    [write("Green"), ...send("a"), write("Red"), ...end("a", "failed")],
    "original, Red",
  ],
  [
    "what comes back goes with its late picture",
    [marked, write("Green"), ...send("a"), isOverdue, ...end("a")],
    "a",
  ],
  ["unless it was changed", [write("Green"), ...send("a"), isOverdue, write("Red"), ...end("a")], "a, Red"],
  [
    "a late picture leaves the one on which an area is marked",
    [write("Green"), ...send("a"), isOverdue, marked, ...end("a")],
    "original, sofa",
  ],
])("%s", (_, steps, stands) => {
  expect(standing(play(steps))).toBe(stands);
});

/**
 * Green has become picture a, and Long was typed after it. Undo puts Long aside on the redo stack
 * and brings Green back to the field. Green already has its picture, so Long is the newest open
 * wish.
 */
const typedOver = [write("Green"), ...render("a"), write("Long"), undo()];
/**
 * The material is selected first because writing a mention keeps it only if its material is known,
 * and here the selection makes it known.
 */
const oakFloor = [
  setSelectedMaterials([{ material_id: "oak", material_name: "Oak", image_url: "" }]),
  write("@[Oak](oak) floor"),
];

// With Red typed over, redo puts Red aside on the undo stack and takes up Long, which is then
// erased. Red is the last wish left with words. Where a style is chosen, the mention turns into
// plain words, hence "Oak floor".
test.each<[steps: UnknownAction[], kept: string | undefined]>([
  [typedOver, "Long"],
  [[...typedOver, setStyleId("japandi")], "Long"],
  [[...typedOver, ...render("b")], "Long"],
  [[...typedOver, write("Red")], "Red"],
  [[...typedOver, write("Red"), redo(), write("")], "Red"],
  [[write("Green"), ...send("a")], "Green"],
  [[...oakFloor, send("a")[0]!, setStyleId("japandi")], "Oak floor"],
  [[...oakFloor, ...render("a"), write("Long"), undo(), setStyleId("japandi")], "Long"],
  [[write("Green"), ...render("a")], undefined],
  [[write("Green"), awaitSentWords("request_a"), ...end("a")], undefined],
  [[write("Green"), awaitSentWords("request_a"), ...end("a", "failed")], "Green"],
])("what was typed is kept until it has its picture, case %#", (steps, kept) => {
  // No open wish gives undefined, which is what the cases with a finished picture expect.
  expect(openWish(play(steps))?.prompt).toBe(kept);
});
