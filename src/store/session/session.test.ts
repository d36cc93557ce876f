/*
 * Runs the session's thunks, listener and selectors against the real store, with server answers
 * replaced where a case needs it. One anonymous account is signed in before the first test, and
 * the tests share its state, so what one leaves in the store is there for the next. The sign-out
 * test swaps that account for another. The closing table changes nothing: it feeds made-up states
 * to a selector.
 */
import { queryClient } from "@/core/api/queryClient";
import { getPromptHistoryStorage } from "@/core/device/flags";
import { hideDialog, openDialogs } from "@/core/overlays";
import { auth } from "@/core/services/auth/auth";
import { askForFault, until } from "@test/account";
import { openNewProject } from "@test/openNewProject";
import { store } from "../store";
import { addPromptToHistory } from "../workspace/workspaceActions";
import { getUserAssets, myProjectsAsyncThunk, updateUser } from "./accountThunks";
import { getAppAssets, getFeedListThunk, getWorkerReleasePosts } from "./appThunks";
import { setAuthListener } from "./authListener";
import { signOut } from "./leaveAccount";
import { selectHasFailed, selectShouldForceUpdate, selectShowInitialScreen } from "./sessionSelectors";
import type { SessionState } from "./sessionState";

/**
 * A function, because the state object is replaced on each change and a stored reference would go
 * stale.
 */
const session = () => store.getState().session;
const answerWith = (path: string, body: object) => askForFault({ path, status: 200, body });

let stopAuthListener: () => void;
beforeAll(async () => {
  stopAuthListener = setAuthListener();
  // Waits for the first account's projects and server record, so that loading them does not run
  // into the tests.
  await until(() => session().projects !== undefined && session().user?.dbData !== undefined);
});
// Open dialogs outlive a test. Closing them keeps the count of one in the forced-update test
// independent of its neighbours.
afterEach(() => openDialogs.get().forEach(({ id }) => hideDialog(id)));
afterAll(() => stopAuthListener());

test("the feed is asked for from its start, a page longer each time", async () => {
  const lengths = [];
  // Asking for a further page of an empty list adds nothing, hence 0. The start then brings 9, and
  // two further pages make 18 and 27. The feed must still be empty when this runs.
  for (const enableOffset of [true, false, true, true]) {
    await store.dispatch(getFeedListThunk({ enableOffset }));
    lengths.push(session().feed.list.length);
  }
  expect(lengths).toEqual([0, 9, 18, 27]);
});

test("app assets without animations still bring the system status and a forced update", async () => {
  const availableAppVersion = { android: "99.0.0", forceUpdate: true };
  await answerWith("assets", { system: { degraded: true }, availableAppVersion });
  await store.dispatch(getAppAssets());
  expect(session().assets.system?.degraded).toBe(true);
  expect(selectShouldForceUpdate(store.getState())).toBe(true);
  expect(openDialogs.get()).toHaveLength(1);
});

test("the app's readable release notes become posts, which outlast a failed reload", async () => {
  const blocks = [
    { type: "text", content: "A" },
    { type: "image", images: ["x", "y"] },
    { type: "text", content: "B" },
    { type: "image", images: ["z"] },
  ];
  // Both releases carry the same blocks, so only the version can decide which one is kept.
  const releases = ["Web 2", "Mobile 2"].map((version) => ({ version, blocks }));
  jest.spyOn(console, "error").mockImplementation(() => undefined);
  // The first answer mixes a null, a release without blocks and a web release with the one that is
  // usable. The second has no releases at all and must leave the earlier post in place.
  for (const answer of [{ releases: [null, { version: "Mobile 3" }, ...releases] }, {}]) {
    jest.spyOn(globalThis, "fetch").mockResolvedValueOnce(Response.json(answer));
    await store.dispatch(getWorkerReleasePosts());
  }
  jest.restoreAllMocks();
  // Texts are joined by a blank line, and the images of all blocks form one list whose first is
  // the media. For arrays toMatchObject also compares the length, so exactly one post may remain.
  expect(session().releasePosts).toMatchObject([
    { app_version: "Mobile 2", content: "A\n\nB", mediaUrl: "x", _all_images: ["x", "y", "z"] },
  ]);
});

test("an update that is answered without the user's record has failed", async () => {
  const { user } = session();
  jest.spyOn(console, "error").mockImplementationOnce(() => undefined);
  await answerWith("user/update", {});
  const { meta } = await store.dispatch(updateUser({ displayName: "Ada" }));
  expect(meta.requestStatus).toBe("rejected");
  // Compares the reference: the failed update may not even replace the user with an equal copy.
  expect(session().user).toBe(user);
});

test("the next account finds no project, prompt, cached answer, late answer or failure of the one before", async () => {
  const { id } = session().user!;
  await openNewProject();
  queryClient.setQueryData(["consultations"], ["theirs"]);
  store.dispatch(addPromptToHistory("My own words"));
  // Shows that the prompt really was stored, without which the empty history at the end would
  // prove nothing.
  expect(await getPromptHistoryStorage()).toEqual(["My own words"]);
  // Both delays are set before the requests start, so that the answers are still outstanding when
  // signOut runs.
  await askForFault({ path: "properties", delayMs: 600 });
  await askForFault({ path: "account/assets", delayMs: 600, status: 500 });
  const late = store.dispatch(myProjectsAsyncThunk());
  const failing = store.dispatch(getUserAssets());
  // The request has left once it has its token.
  await auth.getIdToken();

  signOut();
  // The user is undefined between the two accounts, so this waits for a different id and for that
  // account's projects.
  await until(() => session().user !== undefined && session().user?.id !== id && !!session().projects);
  expect((await late).meta.requestStatus).toBe("rejected");
  await failing;
  // The request has settled by now, but its failure belongs to the former account and must not
  // show for this one.
  expect(selectHasFailed(getUserAssets)(store.getState())).toBe(false);
  expect(session().projects).toEqual([]);
  expect(store.getState().workspace.project).toBeUndefined();
  expect(queryClient.getQueryData(["consultations"])).toBeUndefined();
  expect(await getPromptHistoryStorage()).toEqual([]);
});

const user = { id: "a", email: "", displayName: "", isAnonymous: true };
const forced = { remoteConfig: { isLoginForced: true } };

// Each row lists only what differs from a known guest who has finished onboarding. An explicit
// undefined counts as a difference: it overwrites the true in started.
test.each<[string, Partial<SessionState>, boolean]>([
  ["a newcomer", { isOnboardingComplete: false }, true],
  ["somebody not yet known", { isOnboardingComplete: undefined }, false],
  ["a guest who comes back", {}, false],
  ["a guest while login is forced", forced, true],
  ["a named user while login is forced", { ...forced, user: { ...user, isAnonymous: false } }, false],
  ["a newcomer who has seen it", { isOnboardingComplete: false, isInitialScreenPresented: true }, false],
])("onboarding for %s", (_, known, isShown) => {
  const started = { user, isOnboardingComplete: true, remoteConfigLoaded: true, appMetadata: {} };
  // Later spreads win: the row over started, started over the live session. The merge is shallow,
  // so forced replaces the whole remoteConfig. The store itself is not touched.
  const state = { ...store.getState(), session: { ...session(), ...started, ...known } };
  expect(selectShowInitialScreen(state)).toBe(isShown);
});
