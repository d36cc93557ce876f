// Saving the editor's picture, through the real store and a real stack.
import { askForFault, signInAnew, until } from "@test/account";
import { dot, openNewProject } from "@test/openNewProject";
import { renderStack, stack } from "@test/renderStack";
import { act, fireEvent, screen } from "@testing-library/react";
import { service } from "@/core/api/clients";
import { goBack, navigate } from "@/core/navigation";
import { hideToast, openDialogs, openToasts } from "@/core/overlays";
import { pushUndoStack, resetEditorState, setEditorImage } from "@/store/editor/editorSlice";
import { setBubbleProject } from "@/store/bubble/bubbleActions";
import * as remoteConfig from "@/store/session/remoteConfigSelectors";
import { store } from "@/store/store";
import { StatusBar } from "./StatusBar";

// Drives the status bar's buttons and the dialogs they open, then checks the requests sent, the
// screen on top and the workspace's state. `openEditor` prepares each case with a new project, a
// picture with one step and a three-screen stack. Requests go through the real client, which is
// only spied on, so slow and failing answers are ordered beforehand with `askForFault`. The store,
// toasts and spy are shared by the tests, so what one leaves behind can reach the next.
jest.mock("@/flows/workspace/menu/ExtraOptions", () => ({ ExtraOptions: () => null }));
// Only this selector is replaced, so that each test can choose between the two ways of saving; the
// others stay real.
jest.mock("@/store/session/remoteConfigSelectors", () => ({
  ...jest.requireActual("@/store/session/remoteConfigSelectors"),
  selectDisableBubbles: jest.fn(),
}));

const { dispatch, getState } = store;
const posted = jest.spyOn(service, "post");
const saves = () => posted.mock.calls.filter(([path]) => path === "project/outputs");
const shown = () => stack().at(-1)?.name;
const press = (name: string) => fireEvent.click(screen.getByRole("button", { name }));
/**
 * Waits for the recorded requests to settle, whether they succeed or fail, inside `act` so that
 * the updates that follow are applied before the checks.
 */
const answered = () =>
  act(async () => void (await Promise.allSettled(posted.mock.results.map(({ value }) => value))));

async function openEditor({ bubbles = false } = {}) {
  jest.mocked(remoteConfig.selectDisableBubbles).mockReturnValue(!bubbles);
  dispatch(setBubbleProject(await openNewProject()));
  dispatch(setEditorImage({ uri: dot, width: 1, height: 1 }));
  dispatch(pushUndoStack({ type: "removeObject", payload: { imageUri: dot } }));
  const names = ["Home", "MobileWorkspaceScreen", "Editor"];
  renderStack(names, { state: { routes: names.map((name) => ({ name })) }, drawn: { Editor: StatusBar } });
  // Opening the project may post as well, so the record is emptied last and holds only what the
  // test itself causes.
  posted.mockClear();
}

beforeAll(signInAnew);
afterEach(() => openToasts.get().forEach(({ id }) => hideToast(id)));

test("asked twice, it saves once, closes the editor with its question, and opens the saved images", async () => {
  await openEditor();
  press("Save to Project");
  press("Close editor");
  // The save is already under way when the dialog's second button asks for it again, and still one
  // request is expected.
  act(() => openDialogs.get()[0]!.buttons[1]!.onPress!());
  await answered();
  expect([saves().length, shown(), openDialogs.get()]).toEqual([1, "MobileWorkspaceScreen", []]);
  expect(getState().workspace.savedImageId).toBe(getState().workspace.project!.outputs[0]!.asset.asset_id);
  await until(() => getState().workspace.showSavedImages);
});

test("its question closes no screen that a link has opened meanwhile", async () => {
  await openEditor();
  press("Close editor");
  // The editor is no longer on top when the question is answered. A plain step back at that point
  // would leave another screen on top than the one expected.
  act(() => navigate("MobileWorkspaceScreen"));
  act(() => openDialogs.get()[0]!.buttons[2]!.onPress!());
  expect(shown()).toBe("MobileWorkspaceScreen");
});

test("a save that ends after the user went on to another project touches nothing", async () => {
  await openEditor();
  // The delay keeps the save pending while the editor closes and the other project opens, so its
  // answer arrives when the workspace no longer belongs to it.
  await askForFault({ path: "project/outputs", delayMs: 2000 });
  press("Save to Project");
  act(goBack);
  act(() => openDialogs.get()[0]!.buttons[2]!.onPress!());
  const other = await act(openNewProject);
  await answered();
  const { project, savedImageId } = getState().workspace;
  expect([shown(), project?.project_id, savedImageId]).toEqual([
    "MobileWorkspaceScreen",
    other.project_id,
    undefined,
  ]);
});

test("nothing is saved without a picture", async () => {
  await openEditor();
  act(() => void dispatch(resetEditorState()));
  press("Save to Project");
  await answered();
  expect([saves(), shown()]).toEqual([[], "Editor"]);
});

test("among bubbles, an edit that fails says so and stays in the editor", async () => {
  await openEditor({ bubbles: true });
  await askForFault({ path: "project/output/edit", status: 500 });
  press("Save");
  await answered();
  expect([openToasts.get()[0]?.title, shown()]).toEqual(["An error occurred", "Editor"]);
});
