/*
 * Opens the drawer beside the workspace screen with three projects and checks their names, then
 * tries to leave the open project during a render. Whether a render runs comes from a mocked
 * selector, while the open project and the drawer's state are read from the real store.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { askForFault, signInAnew } from "@test/account";
import { aProject } from "@test/projects";
import { renderStack } from "@test/renderStack";
import { SafeAreaFrame } from "@test/SafeAreaFrame";
import { DialogHost } from "@/components/overlays/dialogs/DialogHost";
import type { ProjectInput } from "@/core/api/projectTypes";
import { store } from "@/store/store";
import { setShowWorkspaceDrawer, setWorkspaceProject } from "@/store/workspace/workspaceActions";
import { WorkspaceDrawer } from "./WorkspaceDrawer";

/**
 * The mocked selector reads this variable at each call, so a test can change the answer halfway.
 */
let mockIsRendering = false;
jest.mock("@/store/workspace/progressSelectors", () => ({
  ...jest.requireActual("@/store/workspace/progressSelectors"),
  selectWorkspaceOperationLoading: () => mockIsRendering,
}));
// Nothing has a size here, so a recycling list would draw no rows.
jest.mock("@shopify/flash-list", () => ({ FlashList: jest.requireActual("react-native-web").FlatList }));

/**
 * `space` is spread last, so a case adds its types to an input that already has a picture.
 */
const project = (project_id: string, space: Partial<ProjectInput>) =>
  aProject([], { project_id, input: { user_asset: { asset_id: "input" }, ...space } });
/**
 * One project for each way a row gets its name: from the room, from the exterior when the room is
 * the text "null", and from neither.
 */
const projects = [
  project("kitchen", { room_type: "kitchen" }),
  project("garden", { room_type: "null", exterior_type: "garden" }),
  project("untitled", { room_type: "null" }),
];

const press = async (text: string) => fireEvent.click(await screen.findByText(text));
/**
 * Reads the store afresh at each call, which lets the same expression check the state before and
 * after an answer.
 */
const shown = () => {
  const { project, showWorkspaceDrawer } = store.getState().workspace;
  return { projectId: project?.project_id, isOpen: showWorkspaceDrawer };
};

test("lists the projects, and asks before it leaves one that is rendering", async () => {
  await signInAnew();
  await askForFault({ path: "properties", patch: { projects }, times: 0 });
  store.dispatch(setWorkspaceProject(projects[0]));
  renderStack(["MobileWorkspaceScreen"], {
    beside: (
      <SafeAreaFrame>
        <WorkspaceDrawer />
        <DialogHost />
      </SafeAreaFrame>
    ),
  });
  act(() => void store.dispatch(setShowWorkspaceDrawer(true)));
  const rows = await screen.findAllByText(/ #\d$/);
  // Numbers count down from the length of the list: with three projects the first row is 3 and the
  // last is 1.
  expect(rows.map((row) => row.textContent)).toEqual(["Kitchen #3", "Garden #2", "Untitled Project #1"]);

  // No store update has to follow, because the drawer's actions call the selector at the moment of
  // the press.
  mockIsRendering = true;
  await press("Garden #2");
  // The press alone must change nothing: the dialog is still waiting, so the old project stays and
  // the drawer is open.
  expect(shown()).toEqual({ projectId: "kitchen", isOpen: true });
  await press("Leave");
  expect(shown()).toEqual({ projectId: "garden", isOpen: false });
});
