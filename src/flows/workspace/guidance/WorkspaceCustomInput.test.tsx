/*
 * Drives the guidance input against the real store: submitting texts of various lengths, and
 * asking the AI with a good answer, a failed one and one that comes too late. Every test starts
 * from a saved guidance of "calm", so a kept, a replaced and a cleared guidance can be told apart.
 */
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react";
import type { ComponentProps } from "react";
import { Provider } from "react-redux";
import { askForFault, signInAnew } from "@test/account";
import { openNewProject } from "@test/openNewProject";
import { aProject } from "@test/projects";
import { hideDialog, openDialogs } from "@/core/overlays";
import { store } from "@/store/store";
import { updateCollectionGuidance } from "@/store/workspace/analysisThunks";
import { selectWorkspaceCollectionGuidance } from "@/store/workspace/collectionSelectors";
import { setWorkspaceCustomInputVisibility, setWorkspaceProject } from "@/store/workspace/workspaceActions";
import { WorkspaceCustomInput } from "./WorkspaceCustomInput";

jest.mock("@/animations/AnimationView", () => ({ AnimationView: () => null }));

const input = () => store.getState().workspace.options.customInput;
/**
 * Read from the store and not from the field, because the two differ until a submit has been
 * saved.
 */
const saved = () => selectWorkspaceCollectionGuidance(store.getState());

/**
 * The order matters: the guidance needs an open project to belong to, and the input is made
 * visible before the test types. `props` is spread last, so a case can place the input inside a
 * sheet again.
 */
async function openWith(typed: string, props: ComponentProps<typeof WorkspaceCustomInput> = {}) {
  await signInAnew();
  await openNewProject();
  await store.dispatch(updateCollectionGuidance({ guidance: "calm" }));
  store.dispatch(setWorkspaceCustomInputVisibility(true));
  render(
    <Provider store={store}>
      <WorkspaceCustomInput outsideOfBottomsheet {...props} />
    </Provider>,
  );
  fireEvent.change(screen.getByLabelText("Guidance"), { target: { value: typed } });
}

// Columns are the typed text, the props, the saved guidance and whether the input stays open. "
// oak" has three letters once trimmed, so it is saved, with its space, and the input closes. "ok"
// is too short and clears "calm"; outside a sheet the input stays open, inside it closes. An empty
// text clears too, unless `enableDiscard` keeps "calm".
test.each([
  [" oak", {}, " oak", false],
  ["ok", {}, "", true],
  ["ok", { outsideOfBottomsheet: false }, "", false],
  ["", {}, "", true],
  ["", { enableDiscard: true }, "calm", false],
])("submitting %j with %j leaves the guidance %j", async (typed, props, guidance, staysOpen) => {
  await openWith(typed, props);
  // The button's label follows the text, so finding it also checks the label.
  fireEvent.click(screen.getByLabelText(typed ? "Save guidance" : "No guidance"));
  await waitFor(() => expect([saved(), input().visible]).toEqual([guidance, staysOpen]));
});

test("an answer that is submitted while it is being typed out is saved whole", async () => {
  await openWith("Oak floors. ");
  fireEvent.click(screen.getByText("Ask AI"));
  // Waits for the first letters alone, so the submit falls while the rest is still to come; the
  // saved text must nevertheless have its end.
  await waitFor(() => expect(input().value).toMatch(/^Oak f/));
  fireEvent.click(screen.getByLabelText("Save guidance"));
  await waitFor(() => expect(saved()).toMatch(/^Oak floors, with .{30,}\.$/));
});

// Three ways to fail: an error status, a body without guidance, and a guidance that is empty.
test.each([{ status: 500 }, { status: 200, body: {} }, { status: 200, body: { guidance: "" } }])(
  "the typed text comes back after the answer %j",
  async (fault) => {
    await openWith("Oak floors");
    await askForFault({ path: "guidanceAutoComplete", ...fault });
    fireEvent.click(screen.getByText("Ask AI"));
    await screen.findByDisplayValue("Oak floors");
    const [alert] = openDialogs.get();
    expect(alert?.title).toBe("Something went wrong. Please try again.");
    // Dialogs live outside the rendered tree, so this one is closed by hand before the next case
    // reads the first in the list.
    hideDialog(alert!.id);
  },
);

test("an answer for another project is dropped", async () => {
  await openWith("Oak floors");
  fireEvent.click(screen.getByText("Ask AI"));
  // The project changes while the question is under way, so the answer arrives for one that is no
  // longer open.
  act(() => void store.dispatch(setWorkspaceProject(aProject([], { project_id: "other" }))));
  await screen.findByText("Ask AI");
  // The button's return shows that asking has ended; the further 100 ms give a wrongly kept answer
  // time to be typed into the field.
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(input().value?.trim() ?? "").toBe("");
});
