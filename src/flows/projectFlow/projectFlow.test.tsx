// From a tool or a picture to the next screen: what the workspace learns on the way, and what opens how.
import { act, renderHook } from "@testing-library/react";
import { signInAnew, until } from "@test/account";
import { dot, openNewProject } from "@test/openNewProject";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import type { ToolId } from "@/core/api/projectTypes";
import { keyValueStore } from "@/core/device/keyValueStore";
import type { PickedImage } from "@/core/device/pickImage";
import { hideDialog, openDialogs } from "@/core/overlays";
import type { AssetsScreenParams, PictureTarget } from "@/core/routes";
import { getAppAssets } from "@/store/session/appThunks";
import { store } from "@/store/store";
import { setWorkspaceStepsType } from "@/store/workspace/workspaceActions";
import type { FlowNavigation, NavigationMethod } from "./flowNavigation";
import { type ChosenPicture, routeChosenAsset } from "./routeChosenAsset";
import { useProjectFlow } from "./useProjectFlow";

/**
 * The route names that the fake navigator claims to know. The array is shared by all tests, and
 * `beforeEach` does not refill it.
 */
const screens = ["BottomTabNavigator", "AssetsScreen", "MobileWorkspaceScreen"];
let stack: string[];
let moves: string[];

/** Writes down each move as "navigate Name", "replace Name" or "back". */
const navigation = {
  // A NAVIGATE action for AssetsScreen becomes "navigate AssetsScreen". Params are not written
  // down, so these tests check where a move leads, not what it carries.
  dispatch: ({ type, payload }: { type: string; payload: { name: string } }) =>
    void moves.push(`${type.toLowerCase()} ${payload.name}`),
  // Built anew on each call, so a test can assign another `stack` and the code under test sees it.
  getState: () => ({ routeNames: screens, routes: stack.map((name) => ({ name })) }),
  goBack: () => void moves.push("back"),
  isFocused: () => true,
} as unknown as FlowNavigation;

// Jest lifts this call above the imports. That works because `navigation` is read only when the
// hook runs, long after it has been set.
jest.mock("@react-navigation/native", () => ({
  ...jest.requireActual("@react-navigation/native"),
  useNavigation: () => navigation,
}));
jest.mock("@/core/navigation");

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
/**
 * Renders the hook anew on each call, on the real store. Its state carries over from test to test,
 * so a test that changes something others depend on has to put it back.
 */
const flow = () => renderHook(useProjectFlow, { wrapper }).result.current;
const { dispatch, getState } = store;

beforeAll(signInAnew);
// Routing starts an upload without waiting for it. Unless it ends here, it would still be changing
// the shared store during the next test.
afterEach(() => until(() => !getState().workspace.imageUploadLoading, "the end of an upload"));
beforeEach(() => {
  stack = ["BottomTabNavigator", "AssetsScreen"];
  moves = [];
});

// An undefined move means that nothing may open. Two tools differ from the rest: highResolution
// opens by `push`, so asking for "replace" still gives a navigate, and roof has no intro, so it
// goes straight to its screen even when one is wanted.
test.each<[tool: string, method: NavigationMethod | undefined, intro: boolean, move: string | undefined]>([
  ["replaceSky", "navigate", true, "navigate ToolIntroScreen"],
  ["replaceSky", "replace", false, "replace ImageViewerScreen"],
  ["transform", "replace", false, "replace ZedeVivavuScreen"],
  ["roof", "navigate", true, "navigate ImageViewerScreen"],
  ["highResolution", "navigate", true, "navigate AssetsScreen"],
  ["highResolution", "replace", false, "navigate ImageViewerScreen"],
  ["renovateSketch", "replace", false, "replace MobileStepsNavigator"],
  ["floorPlan", "replace", false, "replace FloorPlanScreen"],
  ["renovateExterior", "replace", false, "navigate AssetsScreen"],
  ["visualSearch", undefined, false, "navigate VisualSearchPromoModalScreen"],
  ["a tool of a later version", undefined, true, undefined],
])("%s, to %s with intro %s", (tool, method, intro, move) => {
  // The cast lets through an id that `toolRoutes` has no row for; such a tool must be passed over
  // without throwing.
  flow().onQuickActionPress(tool as ToolId, method, intro);
  expect(moves).toEqual(move ? [move] : []);
});

test("a degraded service starts nothing", () => {
  // Dispatching the thunk's fulfilled action by its type sets the service's state without a
  // request.
  dispatch({ type: getAppAssets.fulfilled.type, payload: { system: { degraded: true } } });
  flow().onQuickActionPress("renovate");
  expect(moves).toEqual([]);
  expect(openDialogs.get()).toHaveLength(1);
  openDialogs.get().forEach(({ id }) => hideDialog(id));
  // The store outlives this test, so the service is made well again for the ones that follow.
  // `act` is needed because the hook rendered above is still mounted and may react to the change.
  act(() => void dispatch({ type: getAppAssets.fulfilled.type, payload: { system: { degraded: false } } }));
});

test("the open project keeps its bubbles' copy while a new picture is only being chosen", async () => {
  const { project_id } = await openNewProject();
  // The copy arrives some time after the project opens; checking sooner would prove nothing about
  // whether it is kept.
  await until(() => getState().bubble.project?.project_id === project_id, "the copy");
  flow().onQuickActionPress("renovate");
  expect(moves).toEqual(["navigate AssetsScreen"]);
  expect(getState().bubble.project?.project_id).toBe(project_id);
});

const localAsset = { uri: dot, width: 2, height: 1, base64: "", fileName: "dot.png" } as PickedImage;
const userAsset = { id: "record", asset_id: "picture", width: 4, height: 3 };
/**
 * Here `assetId` is the record's `id`, as when a stored picture is pressed in the chooser, and not
 * its `asset_id`.
 */
const stored = { assetId: "record", userAsset };

const choose = (picture: ChosenPicture, target?: PictureTarget, params: AssetsScreenParams = {}) =>
  routeChosenAsset({
    picture,
    target,
    params,
    navigation,
    dispatch,
    // Noted instead of opened, so a panel tool shows up among the moves as "tool paintWalls".
    openTool: (tool) => void moves.push(`tool ${tool}`),
  });

test.each<[target: PictureTarget | undefined, move: string]>([
  ["renovate", "navigate MobileWorkspaceScreen"],
  [undefined, "replace MobileWorkspaceScreen"],
  ["renovateSketch", "navigate MobileStepsNavigator"],
  ["copilotChat", "back"],
  ["paintWalls", "tool paintWalls"],
  ["visualSearch", "navigate VisualSearchScreen"],
])("a picture for %s leads on by %s", async (target, move) => {
  // A mode other than "renovate" is set first to show who changes it: a picture without a target
  // starts a plain project and resets it to "renovate", while every target in the table leaves it
  // alone.
  dispatch(setWorkspaceStepsType("renovateExterior"));
  await choose({ localAsset }, target);
  expect(moves).toEqual([move]);
  const { steps, panel } = getState().workspace;
  // The steps must not hold the picture's base64 data, whereas the panel's copy below is compared
  // with it included. `toEqual` counts an undefined property as a missing one.
  expect(steps.asset).toEqual({ ...localAsset, base64: undefined });
  expect(steps.renovationType).toBe(target ? "renovateExterior" : "renovate");
  if (target === "paintWalls") expect(panel.tempAsset).toEqual(localAsset);
});

test("the screen that asked for a picture gets it, and nothing else happens", async () => {
  const onAssetSelected = jest.fn();
  const before = getState().workspace.steps;
  // The target is given on purpose: the callback has to win over it.
  await choose(stored, "renovate", { onAssetSelected });
  expect(onAssetSelected).toHaveBeenCalledWith({ userAsset });
  expect(moves).toEqual(["back"]);
  // `toBe` compares the reference, so even an equal but newly made steps object would fail.
  expect(getState().workspace.steps).toBe(before);
});

test("a picture for the live camera says so, and the next one takes it back", async () => {
  await choose(stored, "renovateSketch", { finalDestination: "VizoLiveScreen" });
  expect(await keyValueStore.get("post_creation_navigate_to")).toBe("VizoLiveScreen");
  // Without a destination the stored one must be cleared, or this picture too would lead to the
  // live camera.
  await choose(stored, "renovateSketch");
  expect(await keyValueStore.get("post_creation_navigate_to")).toBeNull();
});

test.each([
  [
    "a canvas that is open already comes back",
    ["BottomTabNavigator", "MobileWorkspaceScreen", "AssetsScreen"],
  ],
  ["the tabs stay beneath the canvas", ["Home"]],
])("%s", async (_, routes) => {
  stack = routes;
  // Empties the shared array in place, for a navigator that knows none of the screens. Nothing
  // fills it again, so this case has to stay the last one.
  if (routes.includes("Home")) screens.length = 0;
  await choose({ localAsset });
  // A plain project asks for "replace", which the table above shows with the chooser on the tabs;
  // with either of these stacks it has to become a navigate.
  expect(moves).toEqual(["navigate MobileWorkspaceScreen"]);
});
