// From a picture to its results, through the real store and the local backend.
import { askForFault, setJobSeconds, signInAnew, until } from "@test/account";
import { dot, openNewProject } from "@test/openNewProject";
import { hideDialog, hideToast, openDialogs, openToasts } from "@/core/overlays";
import { getAppAssets } from "../session/appThunks";
import { store } from "../store";
import { saveProjectOutput } from "./outputThunks";
import { pollProjectJobs, syncCollectionAsyncThunk } from "./projectThunks";
import { renovateAsyncThunk } from "./renovateThunk";
import type { RenovateArgs } from "./renovationRequest";
import { segmentationRenovateAsyncThunk } from "./segmentationThunk";
import { RENDER_LIMIT } from "./settleRenders";
import { onWorkspaceRedo, onWorkspaceUndo, setWorkspaceProject } from "./workspaceActions";

const { dispatch, getState } = store;
/**
 * A function, because the state is replaced with each change: a value read once would go on
 * showing the old state.
 */
const workspace = () => getState().workspace;
const chips = () => Object.values(workspace().operation.renovations).flat();
const loadingChips = () => chips().filter((chip) => chip.loading).length;
/**
 * The dialog opened last, or undefined when none is open.
 */
const shownDialog = () => openDialogs.get().at(-1)?.title;

/** Two starts within half a second count as one, so each start finds the clock a second further on. */
let ahead = 0;
const now = Date.now;
// The offset is not reset between tests, so the first start of a test is also a second further on
// than the last start of the one before.
jest.spyOn(Date, "now").mockImplementation(() => now() + ahead);
const render = (args?: RenovateArgs) => {
  ahead += 1000;
  return dispatch(renovateAsyncThunk({ styleIdOverride: "style_coastal", ...args }));
};
const lasso = () => {
  ahead += 1000;
  const image_id = workspace().project!.input.user_asset.asset_id;
  return dispatch(segmentationRenovateAsyncThunk({ image_id, mask_base64: dot, prompt: "a red wall" }));
};

/** What the canvas does while a project is open. */
async function pollUntilSettled() {
  // The poll is not awaited, so the count is read before its answer is in. With no slot loading at
  // the outset this returns after one round, which is why callers start a render or await a poll
  // first.
  await until(() => {
    void dispatch(pollProjectJobs());
    return loadingChips() === 0;
  }, "every result slot to settle");
}

beforeEach(async () => {
  await signInAnew();
  await setJobSeconds(0);
  await openNewProject();
});
// Dialogs and toasts live outside the store and outlast a test; left open, they would be read by
// shownDialog and the toast checks of the next one.
afterEach(() => {
  openDialogs.get().forEach(({ id }) => hideDialog(id));
  openToasts.get().forEach(({ id }) => hideToast(id));
});

test("three renders at once end as results of their styles; a fourth is refused meanwhile", async () => {
  // The delay holds an answer back so that the slots are still taken when the fourth render is
  // tried.
  await askForFault({ path: "renovate", delayMs: 200 });
  const styles = ["style_coastal", "style_modern", "style_coastal"];
  const starts = styles.map((styleIdOverride) => render({ styleIdOverride }));
  // Read without awaiting anything: the slots are there as soon as dispatch returns, before the
  // service has answered.
  expect(loadingChips()).toBe(3);
  // Redux Toolkit sets meta.condition to true when a thunk's condition turned it away before its
  // body ran.
  expect((await render()).meta).toMatchObject({ condition: true });
  expect(shownDialog()).toBe("Your Renovations Are Rolling!");
  await Promise.all(starts);

  await pollUntilSettled();
  const { operation, project, stack, tempOutputsToConfirm, options } = workspace();
  expect(operation.renovations.style_coastal).toHaveLength(2);
  expect(operation.renovations.style_modern).toHaveLength(1);
  // Compared as sets, because the three jobs may end in a different order from the one in which
  // the project lists their pictures.
  expect(new Set(tempOutputsToConfirm)).toEqual(new Set(project!.outputs));
  expect(getState().bubble.project).toBe(project);

  const shown = options.renovationGridCurrentOutput!;
  expect(stack.undo.at(-1)).toBe(shown);
  dispatch(onWorkspaceUndo());
  // `stack` was read before the undo and does not change with it, so its last entry is the picture
  // just left and at(-2) the one before it.
  expect(workspace().options.renovationGridCurrentOutput).toBe(stack.undo.at(-2));
  dispatch(onWorkspaceRedo());
  expect(workspace().options.renovationGridCurrentOutput).toBe(shown);

  // The stack holds asset ids while saving goes by output_id, so the shown picture has to be
  // looked up first.
  const { output_id } = project!.outputs.find((output) => output.asset.asset_id === shown)!;
  await dispatch(saveProjectOutput({ output_id })).unwrap();
  expect(workspace().project!.outputs.filter((output) => output.is_saved)).toMatchObject([{ output_id }]);
});

test("a double press starts one render, whichever way it is asked for", async () => {
  const first = render();
  const edit = { image_id: "any", mask_base64: dot, prompt: "a red wall" };
  // Dispatched directly, because render and lasso would move the clock on by a second and the
  // presses would no longer count as one. The image id can be made up, since the start is turned
  // away before anything is sent.
  const again = [dispatch(renovateAsyncThunk()), dispatch(segmentationRenovateAsyncThunk(edit))];
  for (const start of again) expect((await start).meta).toMatchObject({ condition: true });
  // Unlike the fourth render at once, a double press is dropped without a dialog.
  expect(shownDialog()).toBeUndefined();
  expect((await first).meta.requestStatus).toBe("fulfilled");
});

// The last two columns are the dialog and the toast. Each row expects exactly one of them, so a
// failure may not be reported in both ways.
test.each([
  ["too many renders", { status: 429 }, "Fair Use Limit Reached", undefined],
  [
    "no render left this hour",
    { status: 401 },
    "You have exceeded the hourly limit. Please try again in 1 hour to renovate without any limits.",
    undefined,
  ],
  ["low confidence", { kind: "low-confidence" }, undefined, "Renovation Failed"],
  ["a lost connection", { kind: "lost-connection" }, undefined, "Renovation Failed"],
  ["an answer without a project", { patch: { project: null } }, undefined, "Renovation Failed"],
] as const)(
  "%s frees the result slot and says so, after a whole render and after a lasso",
  async (...row) => {
    const [, fault, dialog, toast] = row;
    // The lasso starts while the dialog from the whole render is still open. It gets through
    // because the first slot was freed, and the dialog count below two shows that the second
    // failure did not stack another alert.
    for (const start of [render, lasso]) {
      await askForFault({ path: "renovate", ...fault });
      const outcome = await start();
      expect(outcome.meta.requestStatus).toBe("rejected");
      // The whole action is searched, meta and error included, because the authorization header
      // must not end up in what the store passes around.
      expect(JSON.stringify(outcome)).not.toContain("Bearer");
      expect(loadingChips()).toBe(0);
      expect([shownDialog(), openToasts.get().at(-1)?.title]).toEqual([dialog, toast]);
      expect(openDialogs.get().length).toBeLessThan(2);
    }
  },
);

test("the canvas answers low confidence itself when it asked for the check", async () => {
  await askForFault({ path: "renovate", kind: "low-confidence" });
  // The same fault gives a toast in the table above; with enableConfidenceCheck set, the refusal
  // goes back to the caller and no notice is shown.
  const outcome = await render({ enableConfidenceCheck: true });
  expect(outcome.payload).toMatchObject({ confidenceLow: true });
  expect(openToasts.get()).toHaveLength(0);
});

test("a job that fails leaves with a notice", async () => {
  await askForFault({ path: "renovate", kind: "failed-job" });
  // The request itself is taken; the failure shows up when the job is polled for, and so does the
  // notice.
  await render();
  await pollUntilSettled();
  await until(() => openToasts.get().length > 0, "the notice");
  expect(workspace().project!.outputs).toEqual([]);
});

test.each([
  ["still runs", undefined, "This Is Taking Longer Than Usual"],
  ["has left the list", { patch: { jobs: [] } }, "This Is Taking Longer Than Usual"],
  ["cannot be asked for", { status: 500 }, "Olvo Could Not Be Reached"],
])(
  "a job that %s frees the canvas at the limit, and its picture is still taken",
  async (_, fault, notice) => {
    await setJobSeconds(1.5);
    await render();
    // This poll comes before the fault, so the job has been asked for once in the ordinary way
    // before the list fails or turns out empty.
    await dispatch(pollProjectJobs());
    if (fault) await askForFault({ path: "jobs", ...fault });
    // Moves the clock past the limit instead of waiting. It is set back afterwards, so the late
    // picture is awaited at ordinary time.
    ahead += RENDER_LIMIT;
    await dispatch(pollProjectJobs());
    await until(() => openToasts.get().length > 0, "the notice");
    ahead -= RENDER_LIMIT;
    expect([loadingChips(), openToasts.get()[0]?.title]).toEqual([0, notice]);

    await until(() => {
      void dispatch(pollProjectJobs());
      // Checked in each round: while the job is still under way, further polls must not bring its
      // slot back.
      expect(loadingChips()).toBe(0);
      return Boolean(workspace().options.renovationGridCurrentOutput);
    }, "the late picture");
    // The setback is forgotten once the picture is in.
    expect(workspace().operation.setbacks).toEqual({});
  },
);

test.each([
  ["the job is listed", false, "fulfilled", undefined],
  ["the list is out of reach too", true, "rejected", "Olvo Could Not Be Reached"],
])("a render whose answer is lost arrives when %s", async (_, isOffline, requestStatus, notice) => {
  // The service takes the render but its answer cannot be used, so the job list decides. If that
  // fails too, the start is rejected although the job exists, and a later poll still brings the
  // picture.
  await askForFault({ path: "renovate", patch: { project: "garbled" } });
  if (isOffline) await askForFault({ path: "jobs", status: 503 });
  expect((await render()).meta).toMatchObject({ requestStatus });
  expect(openToasts.get()[0]?.title).toBe(notice);
  await until(() => {
    void dispatch(pollProjectJobs());
    return workspace().tempOutputsToConfirm.length === 1;
  }, "the picture");
});

test("a reload that failed is tried again with the next poll", async () => {
  await render();
  // Asked for after the render, so that two reloads in a row fail. The slot goes on loading
  // meanwhile, which keeps the polls, and with them the reload, coming.
  await askForFault({ path: "collection", method: "GET", status: 500, times: 2 });
  await pollUntilSettled();
  expect(chips()).toHaveLength(1);
});

test("one reload at a time, even when another render is refused meanwhile", async () => {
  await render();
  await askForFault({ path: "collection", method: "GET", delayMs: 500 });
  // The refusal of this second render also clears loadingFullCollection, through stopLoading,
  // while the delayed reload is still out. The flag alone therefore cannot hold back a second
  // reload.
  await askForFault({ path: "renovate", status: 500 });
  // The spy lets the calls through and just counts them from here on.
  const send = jest.spyOn(globalThis, "fetch");
  await until(() => {
    void dispatch(pollProjectJobs());
    return workspace().operation.loadingFullCollection;
  }, "the reload");
  await render();
  await pollUntilSettled();
  expect(send.mock.calls.filter(([address]) => String(address).includes("/collection?"))).toHaveLength(1);
  send.mockRestore();
});

test("answers for the project that was open before change nothing in the next", async () => {
  const first = workspace().project!;
  const second = await openNewProject();
  dispatch(setWorkspaceProject(first));
  await render();
  // Both delays keep the answers for the first project on their way until the second one has been
  // opened.
  await askForFault({ path: "jobs", delayMs: 100 });
  await askForFault({ path: "collection", method: "GET", delayMs: 100, times: 2 });
  const [latePoll, lateReload] = [dispatch(pollProjectJobs()), dispatch(syncCollectionAsyncThunk())];
  dispatch(setWorkspaceProject(second));
  await lateReload;
  // Proves that the late poll did arrive with the first project's job, so the empty lists below
  // come from ignoring it.
  expect((await latePoll).payload).toMatchObject({ jobs: [{ projectId: first.project_id }] });
  expect(workspace().project!.project_id).toBe(second.project_id);
  expect([chips(), workspace().jobs]).toEqual([[], []]);

  dispatch(setWorkspaceProject(first));
  // Awaited because pollUntilSettled is content as soon as no slot loads, which can be so right
  // after the switch.
  await dispatch(pollProjectJobs());
  await pollUntilSettled();
  await until(() => workspace().project!.outputs.length === 1, "the result in its own project");
});

test("while the service is degraded nothing is sent", async () => {
  await askForFault({ path: "assets", patch: { system: { degraded: true, title: "Slow today" } } });
  await dispatch(getAppAssets());
  expect((await render()).meta.requestStatus).toBe("rejected");
  expect([loadingChips(), shownDialog()]).toEqual([0, "Slow today"]);
  // The store outlasts the test, so the assets are loaded again to replace the degraded status.
  await dispatch(getAppAssets());
});
