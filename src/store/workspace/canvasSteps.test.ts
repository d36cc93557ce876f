// What undo and redo bring back with a picture.
import type { UnknownAction } from "@reduxjs/toolkit";
import { aJob, anOutput, aProject } from "@test/projects";
import {
  changeMarkedArea,
  clearMarkedArea,
  giveBackWish,
  onWorkspaceRedo as redo,
  onWorkspaceUndo as undo,
  pickShownPicture as pick,
  pushTemporaryJobs,
  setStyleId,
  setTellOlvoInputText as write,
  setWorkspaceProject,
} from "./workspaceActions";
import { fulfilled } from "./workspaceActionTypes";
import { workspaceSlice } from "./workspaceSlice";
import type { WorkspaceState } from "./workspaceState";

const project = aProject(
  ["a", "b"].map((name) => ({ ...anOutput(name), user_guidance: `said for ${name}` })),
);

/** A render from its request, which takes what was typed and marked along, to its picture. */
function render(imageId: string): UnknownAction[] {
  const input = { asyncRequestId: `request_${imageId}` };
  const ended = aJob(imageId, "completed", { input, output: [{ imageId }] });
  return [
    pushTemporaryJobs([aJob(imageId, "processing", { input })]),
    write(""),
    clearMarkedArea(),
    { type: fulfilled("pollProjectJobs"), payload: { projectId: "project", jobs: [ended] } },
    {
      type: fulfilled("syncCollectionAsyncThunk"),
      payload: { project },
      meta: { arg: { jobIds: [imageId] } },
    },
  ];
}

const marked = changeMarkedArea({ currentMaskUri: "sofa", hasActiveSelection: true });
const sofaIsGreen = [marked, write("Green"), ...render("a")];

const standing = ({ options, tellOlvoInputText, markedArea }: WorkspaceState) =>
  [
    options.renovationGridCurrentOutput ?? "original",
    tellOlvoInputText,
    markedArea?.currentMaskUri,
    options.styleId,
  ]
    .filter(Boolean)
    .join(", ");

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
  [
    "of an earlier visit's render the words are known",
    [render("a").slice(3), undo()].flat(),
    "original, said for a",
  ],
  [
    "what gave no picture is there again",
    [marked, write("Green"), ...render("a").slice(0, 3), giveBackWish("request_a")],
    "original, Green, sofa",
  ],
  [
    "unless something new is",
    [write("Green"), ...render("a").slice(0, 3), write("Red"), giveBackWish("request_a")],
    "original, Red",
  ],
])("%s", (_, steps, stands) => {
  const opened = workspaceSlice.reducer(undefined, setWorkspaceProject(project));
  expect(standing(steps.reduce(workspaceSlice.reducer, opened))).toBe(stands);
});
