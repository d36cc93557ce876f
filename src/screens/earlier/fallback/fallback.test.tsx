/*
 * Runs three flows of the fallback screens against one shared store: the guidance card, the
 * question after a dislike, and the saving of a description. Each test starts from a new sign-in
 * and a new project, and two of them ask for a failing or slow answer by path before they act. The
 * outcome is then read from the rendered field, the open dialogs, the toasts or the bodies posted
 * through the service.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { Provider } from "react-redux";
import { askForFault, signInAnew, until } from "@test/account";
import { openNewProject } from "@test/openNewProject";
import { aProject } from "@test/projects";
import { service } from "@/core/api/clients";
import { hideDialog, openDialogs, openToasts } from "@/core/overlays";
import { store } from "@/store/store";
import {
  setStyleId,
  setWorkspaceCustomInputVisibility,
  setWorkspaceProject,
} from "@/store/workspace/workspaceActions";
import { QuickFeedbackModal } from "./QuickFeedbackModal";
import { saveDescription } from "./sheet/saveProjectSettings";
import { WorkspaceFloatingInput } from "./WorkspaceFloatingInput";

const noInsets = { top: 0, right: 0, bottom: 0, left: 0 };

const show = (piece: React.ReactNode) =>
  render(
    <Provider store={store}>
      <SafeAreaInsetsContext value={noInsets}>{piece}</SafeAreaInsetsContext>
    </Provider>,
  );

/**
 * Sets the spy at once but returns a reader, so each call of the reader also sees posts made since
 * the last one. It must be set before the action under test, or earlier posts are missed.
 */
function sentTo(ending: string) {
  const post = jest.spyOn(service, "post");
  return () => post.mock.calls.filter(([path]) => path.endsWith(ending)).map(([, body]) => body);
}

beforeEach(async () => {
  await signInAnew();
  await openNewProject();
});

afterEach(() => {
  jest.restoreAllMocks();
  // Dialogs are kept outside the rendered tree, so one left open would still be in the list when
  // the next test waits for its own.
  for (const { id } of openDialogs.get()) hideDialog(id);
});

test("the guidance card empties while the AI thinks, and gets its text back when that fails", async () => {
  store.dispatch(setWorkspaceCustomInputVisibility(true));
  show(<WorkspaceFloatingInput />);
  const field = screen.getByLabelText<HTMLTextAreaElement>("Guidance");
  fireEvent.change(field, { target: { value: "Oak floors" } });
  await askForFault({ path: "guidanceAutoComplete", status: 500 });
  fireEvent.click(screen.getByText("AI"));
  // Read right after the press with nothing awaited between, so it sees the state while the
  // request is still running.
  expect([field.value, field.placeholder]).toEqual(["", "Just a moment, thinking of ideas..."]);
  await screen.findByDisplayValue("Oak floors");
  fireEvent.blur(field);
  expect(field.isConnected).toBe(true);
});

test("a dislike is followed by the app's own question, whose answer is sent", async () => {
  const sent = sentTo("quickfeedback/renovation");
  show(<QuickFeedbackModal isVisible onClose={() => {}} />);
  fireEvent.click(screen.getByLabelText("Dislike"));
  await until(() => openDialogs.get().length > 0);
  openDialogs.get()[0]!.buttons.at(-1)!.onPress?.("Too dark");
  expect(sent()).toMatchObject([
    { type: "dislike", dontShowAgain: false, enableBubbles: false, disableBubbles: true },
    { type: "custom", text: "Too dark", enableBubbles: true, enableUpscaleByDefault: true },
  ]);
});

test("a description renders the chosen style again, also unsaved, but never in another project", async () => {
  const renders = sentTo("renovate");
  store.dispatch(setStyleId("style_japandi"));
  await askForFault({ path: "collection/update", status: 500 });
  await store.dispatch(saveDescription("A dim room"));
  expect(openToasts.get().at(-1)?.title).toBe("Description Not Saved");
  expect(renders()).toMatchObject([{ styleId: "style_japandi" }]);

  // Past the pause in which a second start is dropped anyway.
  await askForFault({ path: "collection/update", delayMs: 600 });
  // Not awaited yet: the delay of 600 ms leaves time to change project and style while the save is
  // under way.
  const saving = store.dispatch(saveDescription("A bright room"));
  store.dispatch(setWorkspaceProject(aProject([], { project_id: "other" })));
  store.dispatch(setStyleId("style_modern"));
  await saving;
  // Still the one render of the failed save, so the second save added none.
  expect(renders()).toHaveLength(1);
});
