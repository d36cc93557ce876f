// The whole app as Android runs it: its own platform files and no document. Nothing is laid out or drawn.
import { openApplication } from "expo-intent-launcher";
import { addNotificationResponseReceivedListener } from "expo-notifications";
import { DeviceEventEmitter } from "react-native";
import { act, create, type ReactTestInstance, type ReactTestRenderer } from "react-test-renderer";
// The app loads these when they open. With an empty cache, compiling them would use up a test's time.
import "@/flows/library/LibrarySheet";
import "@/screens/afterSave/AfterSaveScreen";
import "@/screens/canvas/WorkspaceDuziza";
import "@/screens/consultations/consultationScreens";
import "@/screens/cost/CostOverview";
import "@/screens/editor/editorScreens";
import "@/screens/feedback/feedbackScreens";
import "@/screens/onboarding/OnboardingNavigator";
import "@/screens/projects/MobileMyProjectsScreen";
import "@/screens/recap/recapScreens";
import "@/screens/settings/settingsScreens";
import { App } from "@/app/App";
import { queryClient } from "@/core/api/queryClient";
import { openGmail } from "@/core/device/otherApps";
import { navigationRef, openTab, type ResetRoute, resetTo } from "@/core/navigation";
import { hideDialog, openDialogs } from "@/core/overlays";
import { newUUID } from "@/core/utils/newUUID";
import { pause } from "@/core/utils/pause";
import { doors } from "@/gallery/doors/routes";
import { prepareEntry } from "@/gallery/prepareEntry";
import { CanvasFrame } from "@/screens/editor/canvas/CanvasFrame";
import { store } from "@/store/store";
import { setPanelBeforeImageId, setPanelSelectedToolId } from "@/store/workspace/workspaceActions";
import { askForFault, notify, seed, until } from "@test/account";
import { estimate } from "@test/estimates";
import { routeSigns, slowUpload } from "@test/routeSigns";
import { objectionTo } from "../../scripts/android/notAtStart";

/**
 * One app is mounted for the whole run. What a test leaves in its store and navigation meets the
 * next one, so the order of the tests counts.
 */
let app: ReactTestRenderer;
/**
 * Taken after the imports above have run and before the app is mounted, so their modules do not
 * count as loaded by the app.
 */
const loadedBeforeStart = new Set(Object.keys(require.cache));
const errors = jest.spyOn(console, "error");

/**
 * Host views alone: a component and the view it draws often carry the same label and would be
 * found twice.
 */
const views = (root = app.root) => root.findAll(({ type }) => typeof type === "string");
const wordsIn = (view: ReactTestInstance) => view.children.filter((child) => typeof child === "string");
/**
 * A view goes by its label, or else by the text directly inside it. `place` counts from 0, or from
 * the end when negative; without a match the result is undefined.
 */
const find = (name: RegExp, place = 0, root = app.root) =>
  views(root)
    .filter((view) =>
      name.test(view.props.accessibilityLabel ?? view.props["aria-label"] ?? wordsIn(view).join("")),
    )
    .at(place);
const see = (name: RegExp) => until(() => Boolean(find(name)), String(name));

/**
 * Calls the handler itself, without an event. The label often sits on an inner view, so the search
 * climbs to the nearest ancestor with `onPress`; if none has one, it runs past the root and
 * throws.
 */
async function press(name: RegExp, place?: number) {
  await see(name);
  let view = find(name, place)!;
  while (!view.props.onPress) view = view.parent!;
  view.props.onPress();
}

beforeAll(async () => {
  await act(async () => void (app = create(<App />)));
  // From here on the app runs by itself, as on a phone: the tests only wait and look.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  // A real touch lets React's pending effects run first; `press` does not, and the stack would start over after it.
  await until(
    () => navigationRef.isReady() && navigationRef.getCurrentRoute()?.name === ("Intro" as string),
    "the onboarding",
  );
  await seed({ projects: 1, outputs: 2 });
});

afterEach(() => {
  // A browser shows words that stand outside a text; a phone does not.
  const others = views().filter(({ type }) => !/Text/.test(String(type)));
  // The renderer's own notice of its deprecation is no error of the app.
  const logged = errors.mock.calls.filter(([message]) => !/react-test-renderer is deprecated/.test(message));
  // Cleared before the checks, so that a failure here does not carry its errors into the next
  // test.
  errors.mockClear();
  expect(others.flatMap(wordsIn)).toEqual([]);
  expect(logged).toEqual([]);
});

afterAll(async () => {
  app.unmount();
  await pause(100);
  // What the cache keeps for later would keep Jest running for minutes.
  queryClient.clear();
});

test("the onboarding leads to the home, and the system's back does not lead in again", async () => {
  // Pages 9 and 10 have buttons of their own; the other ten are left by Continue.
  const buttons: Record<number, RegExp> = { 9: /^Skip$/, 10: /^Let's get started!$/ };
  for (let stage = 0; stage < 12; stage++) {
    const isShown = () => views().some(({ props }) => props["aria-label"] === `${stage} / 12`);
    if (stage > 0) await until(isShown, `page ${stage}`);
    // Earlier pages stay mounted beneath the shown one.
    await press(buttons[stage] ?? /^Continue$/, -1);
  }
  await see(/^New renovation$/);
  expect(navigationRef.canGoBack()).toBe(false);
}, 60_000);

// Has to run before the tests that open screens, since the cache keeps whatever they load.
test("up to the home, no import() has brought what must wait until it is asked for", () => {
  const loaded = Object.keys(require.cache).filter((path) => !loadedBeforeStart.has(path));
  // Shows that late modules do turn up in the list; an empty one would pass the next check for
  // nothing.
  expect(loaded).toContainEqual(expect.stringContaining("Companions"));
  expect(loaded.filter(objectionTo)).toEqual([]);
});

test("a project opens on the canvas, where the system's back closes the library before it leaves", async () => {
  openTab("Projects");
  await press(/, 2 results$/);
  await press(/^Revevoraror Odidira$/);
  await see(/^Minimalist$/);

  // The first back takes the library only, so the route is still the canvas.
  DeviceEventEmitter.emit("hardwareBackPress");
  expect(navigationRef.getCurrentRoute()?.name).toBe("MobileWorkspaceScreen");
  // Goes back once per look until the route changes, however many layers are open.
  await until(() => {
    DeviceEventEmitter.emit("hardwareBackPress");
    return navigationRef.getCurrentRoute()?.name !== "MobileWorkspaceScreen";
  }, "the canvas to close");
});

test.each<[ResetRoute["name"], RegExp]>([
  ["AssetsScreen", /^Choose Image$/],
  ["AllToolsScreen", /^Paint Interior/],
  ["AfterSaveScreen", /^Save to gallery$/],
  ["BoardsScreen", /^Sort$/],
  ["OlvoTutorialsScreen", /^Change one area/],
  ["WhatsNewScreen", /^Like, \d+ likes$/],
  ["FeedbackNavigator", /^Create New Post$/],
  ["MobileProfileScreen", /^Delete Account$/],
  ["MobileReferralScreen", /^Share Invite$/],
  ["PowerUser", /^Enable Bubbles$/],
  ["MobileLoginScreen", /^Continue with Google$/],
])("%s opens", async (name, sign) => {
  resetTo({ name, params: {} } as ResetRoute);
  await see(sign);
});

test("a post of the feedback board opens with its comments", async () => {
  resetTo({ name: "FeedbackBoardScreen" });
  await press(/^All community posts$/);
  await press(/^Kitchen window disappears/);
  await see(/^Thank you, we see it too/);
  await press(/^Screenshot 1$/);
  await see(/^Screenshot$/);
});

test("a consultation is waited for, read and rated", async () => {
  await seed({ projects: 0, consultations: 1 });
  // The next status answer says the work is still going on, so the screen has to ask again before
  // there are recommendations to view.
  await askForFault({ path: "status", patch: { status: "processing" } });
  resetTo({ name: "BottomTabNavigator", params: { screen: "Olvo" } });
  await press(/^Living Room Refresh$/);
  await press(/^View recommendations$/);
  await see(/^What you told me$/);
  await press(/^No, not helpful$/);
  await see(/^Help us improve$/);
});

// `presses` are the labels to press in turn once the picture has a size; with none, the sign has
// to come by itself.
test.each<[toolId: string, presses: RegExp[], sign: RegExp]>([
  ["removeObject", [], /^Marking area$/],
  ["paintInterior", [/^Confirm$/], /^Wall 1$/],
  ["paintExterior", [/^Create \+$/, /^Custom$/], /^Painting area$/],
  ["flooring", [/^Light Oak$/, /^Generate$/], /^After$/],
  ["findColors", [], /^Copy Behr ./],
])("the tool %s works on a picture", async (toolId, presses, sign) => {
  resetTo({ name: "AllToolsScreen" });
  // A tool set before the last row's is cleared could be cleared along with it.
  await until(() => !store.getState().workspace.panel.selectedToolId, "the last tool to close");
  // The viewer is opened without params: picture and tool reach it through the store.
  store.dispatch(setPanelBeforeImageId("scene_living_room_original"));
  store.dispatch(setPanelSelectedToolId(toolId));
  resetTo({ name: "ImageViewerScreen" });
  await see(/^Save$/);
  // The picture's layers wait for the size of their frame.
  const frame = app.root.findByType(CanvasFrame).findAll(({ props }) => props.onLayout)[0]!;
  frame.props.onLayout({ nativeEvent: { layout: { width: 400, height: 500 } } });
  for (const name of presses) await press(name);
  await see(sign);
});

test("a notification arrives over the socket and is read from the settings", async () => {
  resetTo({ name: "SettingsScreen" });
  await notify({ title: "New looks", body: "Three of them" });
  await press(/^Notifications 🔔 \(\d+\)$/);
  await press(/^Mark all as read$/);
  await see(/^Read, \d+$/);
});

test("a tapped push message opens the screen of its link", async () => {
  // The link lies in the data of the remote message; `content` stays empty, so the app cannot take
  // it from there.
  const trigger = { remoteMessage: { data: { deep_link: "plinthora://profile" } } };
  // The module is mocked in `phone.ts`; the last call holds the listener that the app registered.
  const [onTap] = jest.mocked(addNotificationResponseReceivedListener).mock.lastCall!;
  resetTo({ name: "AllToolsScreen" });
  onTap({ notification: { request: { identifier: "1", trigger, content: {} } } } as never);
  await see(/^Business Inquiry$/);
});

test("the recap runs to its last step", async () => {
  resetTo({ name: "YearInRecapScreen" });
  for (let step = 0; step < 6; step++) await press(/^Next step$/);
  await see(/^Submit Feedback$/);
});

test("Gmail is started by its package", async () => {
  await openGmail();
  expect(openApplication).toHaveBeenCalledWith("com.google.android.gm");
});

test("an estimate takes a typed price, and the system's back asks before it is lost", async () => {
  // `estimate` itself says Home; Lakeside gives the location a label that this test can press.
  const params = {
    source: "saved_estimate",
    costEstimate: { ...estimate, location: "Lakeside" },
    locationEnabled: true,
  };
  // The tabs lie beneath the cost screen, so leaving it has somewhere to go.
  resetTo({ name: "BottomTabNavigator" }, { name: "CostOverviewScreen", params } as ResetRoute);
  await press(/^Details$/);
  await see(/^Hidden DIY Costs$/);
  await press(/^Lakeside$/);
  await press(/^Country: United States$/);
  await see(/^Select Country$/);
  await press(/^Cancel$/);
  await press(/^Edit price of Sofa/);
  await see(/^New price of Sofa$/);
  // Typed but not confirmed: this is the change that the question after back is about.
  find(/^New price of Sofa$/)!.props.onChangeText("12,50");
  DeviceEventEmitter.emit("hardwareBackPress");
  await press(/^Ignore My Changes$/);
  await until(() => navigationRef.getCurrentRoute()?.name !== "CostOverviewScreen", "leaving");
});

describe("every route", () => {
  /** Screens beneath it stay mounted, and do not count. */
  function isShown(name: string, sign: RegExp) {
    const route = navigationRef.getCurrentRoute();
    if (route?.name !== name) return false;
    // Matched by key, not by name, as the same screen can be mounted twice; `deep: false` stops at
    // the outermost element that has the route.
    const [screen] = app.root.findAll(({ props }) => props.route?.key === route.key, { deep: false });
    return Boolean(screen && find(sign, 0, screen));
  }

  async function signIn() {
    await press(/^Continue with Google$/);
    await press(/^Another account$/);
    // The question is answered through the list of open dialogs, not by pressing views.
    await until(() => openDialogs.get().some(({ input }) => input), "the question for an address");
    const { id, buttons } = openDialogs.get().find(({ input }) => input)!;
    // Closes the dialog first, then hands the address to its last button. The new UUID makes an
    // account that no earlier run has used.
    hideDialog(id);
    buttons.at(-1)!.onPress!(`ada.${newUUID()}@example.com`);
    await until(() => navigationRef.getCurrentRoute()?.name !== "MobileLoginScreen", "the sign-in");
  }

  // A fault waits for the next request that matches, so it has to be set before the route that
  // uploads is drawn.
  beforeAll(() => askForFault(slowUpload));

  test.each(routeSigns)("%s draws", async (name, sign) => {
    if (name === "NotificationsScreen") await notify({ title: "New looks", body: "Three" });
    const door = doors.find((one) => one.name === name)!;
    // `startTool` is a mock, so a door that calls it starts nothing.
    await door.open!(await prepareEntry(door, { ...store, startTool: jest.fn() }));
    await until(() => isShown(name, sign), String(sign));
    // Signs in for real, so the rows after this one run on the new account.
    if (name === "MobileLoginScreen") await signIn();
  });
});
