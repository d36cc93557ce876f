// The bubble workspace through the real store: its list of settings, its copy of the project, its renders.
import type { Bubble, BubbleType } from "@/core/api/projectTypes";
import { askForFault, setJobSeconds, signInAnew, until } from "@test/account";
import { openNewProject } from "@test/openNewProject";
import { anOutput, aProject } from "@test/projects";
import { hideDialog, openDialogs } from "@/core/overlays";
import { logger } from "@/core/logger";
import { store } from "../store";
import { setWorkspaceProject } from "../workspace/workspaceActions";
import {
  addBubbleToWorkspace,
  removeBubbleFromWorkspace,
  replaceBubbles,
  resetState,
  setBubbleProject,
  setFeedbackModalDisplay,
  setFeedbackSettings,
  setHideBubbleView,
  setRenovationLevelId,
} from "./bubbleActions";
import { renovationAsyncThunk } from "./bubbleRenovationThunk";
import {
  selectBubbleLoading,
  selectProjectOutputs,
  selectProjectOutputsWithExtrasOrdered,
} from "./bubbleSelectors";
import { bubbleUpscaleThunk, deleteOutputsFromProject, syncProjectAsyncThunk } from "./bubbleThunks";
import { submitRenovationFeedback } from "./feedbackThunk";
import { saveColorTone } from "./saveColorTone";

const { dispatch, getState } = store;
/**
 * Read anew on each call, since a change replaces the slice's state object instead of altering it.
 */
const bubble = () => getState().bubble;

/**
 * Adding a bubble overwrites this `index`, so 9 remains only where a list is set as it is, through
 * `replaceBubbles`. The id defaults to the content; a case passes one only where it matters, such
 * as `preserve`.
 */
const setting = (bubbleType: BubbleType, content: string, bubbleId = content): Bubble => ({
  index: 9,
  bubbleType,
  contenType: "text",
  status: "filled",
  content,
  bubbleId,
});
/**
 * Shows order, tag and text in one string: a prompt `b` with tag 2 reads `2b`, and a bubble
 * without content is just its tag.
 */
const tags = () => bubble().bubbles.map(({ index, content = "" }) => `${index}${content}`);

const add = (...args: Parameters<typeof setting>) => addBubbleToWorkspace(setting(...args));

type Step = { type: string };
// The placeholder of the reset list accounts for the leading `0`. In the case of the lowest free
// tag, `a` and `b` get 1 and 2, removing 1 frees it, the first palette is appended with tag 1, and
// the second replaces that palette in place and inherits its tag.
test.each<[what: string, steps: Step[], tags: string[]]>([
  [
    "a second reference takes the first one's place",
    [add("reference_image", "a"), add("prompt", "b"), add("reference_image", "c")],
    ["0", "1c", "2b"],
  ],
  [
    "a drawn area takes the chosen objects' place",
    [add("mask_labels", "sofa", "preserve"), add("mask_image", "mask", "preserve")],
    ["0", "1mask"],
  ],
  ["equal content is added once", [add("prompt", "a"), add("prompt", "a")], ["0", "1a"]],
  [
    "removal goes by tag",
    [add("prompt", "a"), add("prompt", "b"), removeBubbleFromWorkspace(1)],
    ["0", "2b"],
  ],
  [
    "a new bubble takes the lowest free tag, and keeps it when it is replaced",
    [
      add("prompt", "a"),
      add("prompt", "b"),
      removeBubbleFromWorkspace(1),
      add("color", ""),
      add("color", ""),
    ],
    ["0", "2b", "1"],
  ],
  [
    "a palette is no duplicate of a bubble without text",
    [add("mask_labels", ""), add("color", "")],
    ["0", "1", "2"],
  ],
  [
    "the level is written over",
    [add("renovation_level", "Spectrum"), setRenovationLevelId("spot"), setRenovationLevelId("low")],
    ["0", "1spot"],
  ],
  ["an emptied list gets its placeholder back", [replaceBubbles([]), setHideBubbleView(false)], ["0"]],
])("%s", (_, steps, expected) => {
  // The cases share one store, so bubbles left by the previous case would shift the tags of the
  // next.
  dispatch(resetState());
  steps.forEach((step) => dispatch(step));
  expect(tags()).toEqual(expected);
});

test("preserved objects come and go with their bubble", () => {
  const preserved = { ...setting("mask_labels", "Sofa", "preserve"), extraValue: ["sofa"] };
  dispatch(replaceBubbles([preserved]));
  expect(bubble().labelMaskIds).toEqual(["sofa"]);
  // `replaceBubbles` keeps the tags it is given, so this bubble is still found under 9.
  dispatch(removeBubbleFromWorkspace(preserved.index));
  expect(bubble().labelMaskIds).toEqual([]);
});

// Jest runs this before the first test of the file, including those written above it.
beforeAll(async () => {
  await signInAnew();
  await setJobSeconds(0);
});

test("of two renders at once, the one that fails takes only its own entry along", async () => {
  await openNewProject();
  // The fault has to strike only one of the two requests: the checks below need the other render
  // to succeed.
  await askForFault({ path: "renovate", status: 500 });
  const renders = [dispatch(renovationAsyncThunk()), dispatch(renovationAsyncThunk())];
  // Both entries exist as soon as the dispatches return, before a reply can have arrived.
  expect(bubble().projectOutputsWithExtras.map(({ loading }) => loading)).toEqual([true, true]);
  await Promise.all(renders);

  expect(selectBubbleLoading(getState())).toBe(false);
  const [output] = selectProjectOutputs(getState());
  // Comparing the whole list also catches a leftover entry of the failed render.
  expect(bubble().projectOutputsWithExtras).toEqual([{ loading: false, output }]);
  expect(bubble().renovationGridCurrentOutput).toBe(output!.asset.asset_id);
  // This failure is neither the degraded system nor a 401, so the listener falls through to its
  // general dialog.
  expect(openDialogs.get().at(-1)!.title).toMatch(/^Something went wrong/);

  // Here the request succeeds but the job reports failure, which adds words to the title. The
  // status 500 further down leaves the bare title.
  await askForFault({ path: "job/sync/upscaleCollection", patch: { status: "failed" } });
  await dispatch(bubbleUpscaleThunk({ imageId: output!.asset.asset_id }));
  expect(openDialogs.get().at(-1)!.title).toBe("Upscaling Image FailedSomething went wrong");
  await askForFault({ path: "job/sync/upscaleCollection", status: 500 });
  await dispatch(bubbleUpscaleThunk({ imageId: output!.asset.asset_id }));
  expect(openDialogs.get().at(-1)!.title).toBe("Upscaling Image Failed");
  expect([bubble().upscale.loading, selectBubbleLoading(getState())]).toEqual([false, false]);

  await dispatch(deleteOutputsFromProject({ outputIds: [output!.output_id] }));
  expect(bubble().projectOutputsWithExtras).toEqual([]);
  // Open dialogs are closed, so a later check of the last one cannot meet these.
  openDialogs.get().forEach(({ id }) => hideDialog(id));
});

test("a palette that is saved during a render is chosen, and the render still arrives", async () => {
  await openNewProject();
  // Holds the render back, so the palette is saved while the render's entry is still loading. The
  // entry has to survive what that save does to the project.
  await askForFault({ path: "renovate", delayMs: 400 });
  const render = dispatch(renovationAsyncThunk());
  const colors = ["#111111", "#222222", "#333333", "#444444"];
  await dispatch(saveColorTone({ colors }));
  expect(bubble().selectedPalette).toMatchObject({ colors });
  await render;
  expect(bubble().projectOutputsWithExtras).toEqual([
    { loading: false, output: selectProjectOutputs(getState())[0] },
  ]);
});

test("a project that is opened from a list is fetched once", async () => {
  const project = await openNewProject();
  // The new project's own reload is to be out of the way.
  await dispatch(syncProjectAsyncThunk());
  // Without this the same project would be set again, and the listener that compares the
  // workspace's project before and after would have no change to follow.
  dispatch(setWorkspaceProject(undefined));
  // Placed after the reload above, so only requests of this opening are counted. The spy still
  // lets them through.
  const send = jest.spyOn(globalThis, "fetch");
  // This dispatch starts the reload through its listener; the one for the workspace must not lead
  // to a second.
  dispatch(setBubbleProject(project));
  dispatch(setWorkspaceProject(project));
  await until(() => !getState().workspace.operation.loadingFullCollection);
  expect(send.mock.calls.filter(([address]) => String(address).includes("property/project"))).toHaveLength(1);
  // The level bubble is there once, although each `setWorkspaceProject` runs the listener that
  // adds it.
  expect(bubble().bubbles.map(({ bubbleType }) => bubbleType)).toEqual(["style", "renovation_level"]);
});

test("feedback that did not arrive stays open and does not count as given", async () => {
  jest.spyOn(logger, "error").mockReturnValue();
  const feedback = { text: "too dark", selected_options: [] };
  dispatch(setFeedbackSettings({ type: "dislike", asset: "one.jpg" }));
  dispatch(setFeedbackModalDisplay(true));
  // Only the first submission is to meet the fault; the same feedback is sent again below and has
  // to arrive.
  await askForFault({ path: "analytics/classic-ui/feedback/image", status: 500 });
  await dispatch(submitRenovationFeedback(feedback));
  // `toMatchObject` compares arrays in full length, so the empty `savedImages` really demands that
  // nothing was recorded.
  expect(bubble().config.feedback).toMatchObject({
    showFeedbackModal: true,
    loading: false,
    savedImages: [],
  });
  await dispatch(submitRenovationFeedback(feedback));
  expect(bubble().config.feedback).toMatchObject({ showFeedbackModal: false, savedImages: ["one.jpg"] });
});

test("upscaled outputs come first, then by age, around the renders in flight", () => {
  const upscaled = { ...anOutput("sharp", undefined, 1), is_upscaled: true };
  dispatch(setBubbleProject(aProject([anOutput("new"), anOutput("old", undefined, 9), upscaled])));
  const entries = [{ loading: true }, ...bubble().projectOutputsWithExtras];
  // The state is put together by hand and never dispatched, so the entry in flight needs no real
  // render. No reply can interfere either, as nothing is awaited between setting the project and
  // reading the order.
  const state = { ...getState(), bubble: { ...bubble(), projectOutputsWithExtras: entries } };
  const names = selectProjectOutputsWithExtrasOrdered(state).map(({ output }) => output?.asset.asset_id);
  expect(names).toEqual([undefined, "sharp", "old", "new"]);
});
