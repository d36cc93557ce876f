// What a new project is made of, and where it leads.
import { askForFault, signInAnew, until } from "@test/account";
import { dot } from "@test/openNewProject";
import { keyValueStore } from "@/core/device/keyValueStore";
import { navigate, returnTo, shownScreenKey } from "@/core/navigation";
import { hideDialog, hideToast, openDialogs, openToasts } from "@/core/overlays";
import { resetState } from "../bubble/bubbleActions";
import { selectBubbles } from "../bubble/bubbleSelectors";
import { store } from "../store";
import { uploadImageAsyncThunk, type UploadImageArgs } from "./uploadImageThunk";
import {
  setPanelTempAsset,
  setWorkspaceStepsAsset,
  setWorkspaceStepsType,
  setWorkspaceUserAssetId,
} from "./workspaceActions";

// Jest lifts this call above the imports, so the thunk and the listeners get the mocked navigation
// too. The tests read where the app would have gone from the recorded calls.
jest.mock("@/core/navigation");

const { dispatch, getState } = store;
const upload = (args?: UploadImageArgs) => dispatch(uploadImageAsyncThunk(args));

beforeAll(signInAnew);
// Clearing drops recorded calls but keeps implementations. Without it, sentFields would find the
// request of an earlier test, and the waits for returnTo would end at once.
beforeEach(() => {
  jest.clearAllMocks();
  dispatch(setWorkspaceStepsType("renovate"));
  dispatch(setWorkspaceStepsAsset({ uri: dot, width: 1, height: 1 }));
});

/**
 * Without an implementation of its own the spy passes calls on to the real fetch and only records
 * them.
 */
const send = jest.spyOn(globalThis, "fetch");
const sentFields = () => {
  const [, request] = send.mock.calls.find(([address]) => String(address).endsWith("/v2/collection"))!;
  // These fields go out with every project, so they are taken away to leave what differs between
  // the cases. The order of the rest is kept, and toEqual checks it.
  const settings = ["roomId", "renovationType", "useNewFlowForStaging", "enableUpscaledRenovation"];
  return [...(request!.body as FormData).keys()].filter((field) => !settings.includes(field));
};

const sketch = { drawnSketchBase64: dot, sketchType: "only_draw" };
/**
 * The form gets all four names once there is a sketch, with an empty text for what the caller left
 * out. That is why the two values in sketch lead to four fields.
 */
const sketchFields = ["drawnSketchBase64", "detectedSketchBase64", "guidance", "sketchType"];

test.each<[what: string, args: UploadImageArgs | undefined, fields: string[]]>([
  ["the picked photo", undefined, ["image"]],
  ["a web address before the photo", { imageUrl: "https://example.com/a.jpg" }, ["imageUrl"]],
  ["a sketch", sketch, sketchFields],
  ["a sketch over its photo", { ...sketch, sketchType: "combined" }, [...sketchFields, "image"]],
  ["a sketch project without a drawing", { consultationId: "one" }, ["image"]],
  ["an area to preserve", { base64UserMask: dot }, ["image", "base64UserMask", "reverseMask"]],
])("sends %s", async (_, args, fields) => {
  // Each row runs in sketch mode, also those that send a photo: the mode alone does not choose the
  // sketch fields, a drawing has to come with it.
  dispatch(setWorkspaceStepsType("renovateSketch"));
  await upload(args);
  expect(sentFields()).toEqual(fields);
});

test("a picked photo's content stays out of the store", () => {
  const picked = { uri: "file:///room.jpg", width: 4, height: 3 };
  expect(setWorkspaceStepsAsset({ ...picked, base64: "AAAA" }).payload).toEqual(picked);
});

test("without a picture nothing is sent", async () => {
  // The steps were given a photo before this test. The expected error can only come up if this
  // action takes that photo away along with the id.
  dispatch(setWorkspaceUserAssetId(undefined));
  expect(await upload()).toMatchObject({ error: { message: "No asset/file found" } });
  // Dialogs outlive a test, and a later one expects that none is open.
  openDialogs.get().forEach(({ id }) => hideDialog(id));
});

test("the canvas takes a new project, and the live camera one that was made for it", async () => {
  await upload();
  // The upload's promise settles before its listener is done, so the navigation has to be waited
  // for.
  await until(() => jest.mocked(returnTo).mock.calls.length > 0, "the canvas");
  expect(returnTo).toHaveBeenCalledWith("MobileWorkspaceScreen");
  const projectId = getState().workspace.project?.project_id;
  expect(getState().bubble.project?.project_id).toBe(projectId);
  await until(() => getState().session.projects?.at(0)?.project_id === projectId, "the list with it");

  // The stored destination serves one upload: it sends this one to the camera and has to be gone
  // afterwards.
  await keyValueStore.set("post_creation_navigate_to", "VizoLiveScreen");
  await upload();
  await until(() => jest.mocked(navigate).mock.calls.length > 0, "the live camera");
  const { user_asset } = getState().workspace.project!.input;
  expect(navigate).toHaveBeenCalledWith("VizoLiveScreen", { assetId: user_asset.asset_id });
  expect(await keyValueStore.get("post_creation_navigate_to")).toBeNull();
});

test.each([
  ["renders in the style chosen beforehand", "style_coastal", ["style_coastal"]],
  ["starts nothing for a style that is gone", "gone", []],
])("%s", async (_, preSelectedStyleId, rendered) => {
  // The original function is held apart because the mock calls it; calling Date.now inside would
  // recurse without end. Until it is restored the clock runs one second ahead.
  const now = Date.now;
  const clock = jest.spyOn(Date, "now").mockImplementation(() => now() + 1000);
  await upload({ preSelectedStyleId });
  await until(() => jest.mocked(returnTo).mock.calls.length > 0, "the canvas");
  // Renders are keyed by style id here, so the keys tell which styles were started. The unknown
  // style must leave neither a render nor a reference bubble.
  expect(Object.keys(getState().workspace.operation.renovations)).toEqual(rendered);
  const references = selectBubbles(getState()).filter(({ bubbleType }) => bubbleType === "reference_image");
  expect(references.map(({ bubbleId }) => bubbleId)).toEqual(rendered);
  dispatch(resetState());
  clock.mockRestore();
});

test("a failed upload says so, gives the canvas back and leaves no destination for the next", async () => {
  // This first upload succeeds and provides the project that the failed one has to give back.
  await upload();
  const { project } = getState().workspace;
  await keyValueStore.set("post_creation_navigate_to", "VizoLiveScreen");
  await askForFault({ path: "v2/collection", status: 500 });
  await upload();
  expect(openDialogs.get().at(-1)?.title).toMatch(/^Something went wrong, please try again later!/);
  expect(getState().workspace.project?.project_id).toBe(project?.project_id);
  openDialogs.get().forEach(({ id }) => hideDialog(id));
  // Both the workspace and the bubbles keep a loading flag for the upload, and a failure has to
  // end the two of them.
  await until(() => !getState().workspace.imageUploadLoading && !getState().bubble.imageUploadLoading);
  expect(await keyValueStore.get("post_creation_navigate_to")).toBeNull();
});

test.each([
  ["succeeds", 200, "Your project is ready"],
  ["fails", 500, "Project Not Created"],
])("an upload that was left and %s only says so", async (_, status, title) => {
  // The thunk remembers the key of the screen on which it begins and compares it at the end. A
  // changed key thus plays the part of a user who has gone elsewhere.
  const onScreen = (key: string) => jest.mocked(shownScreenKey).mockReturnValue(key);
  if (status !== 200) await askForFault({ path: "v2/collection", status });
  onScreen("canvas");
  // The promise is not awaited yet: the thunk has to read "canvas" at its start, before the next
  // line moves the user to "tool".
  const ending = upload();
  onScreen("tool");
  // This is the picture the user works on by now. The last check proves that neither the end of
  // the upload nor the press on the toast replaces it.
  dispatch(setPanelTempAsset({ uri: dot, width: 1, height: 1 }));
  await ending;
  await until(() => openToasts.get().length > 0, "the toast");

  const [toast] = openToasts.get();
  expect(toast?.title).toBe(title);
  expect([getState().workspace.project, openDialogs.get()]).toEqual([undefined, []]);
  expect(returnTo).not.toHaveBeenCalled();
  // Only a press opens the finished project. After a failure there is none to open, so the
  // workspace stays empty.
  toast?.onPress?.();
  expect(Boolean(getState().workspace.project)).toBe(status === 200);
  expect(getState().workspace.panel.tempAsset?.uri).toBe(dot);
  // A toast left open would end the next row's wait before its own toast is there.
  hideToast(toast!.id);
});
