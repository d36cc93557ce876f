/*
 * Runs the start of the app and the fetch of the central document against the one real store, with
 * the network and the remote config replaced by spies where a case needs it. The first three cases
 * follow a start that fails offline and wait for the state that a recovered one leaves. The last
 * group feeds single answers to the central fetch and looks at the stored tag and the session. The
 * store is shared, so a case begins with the session that the one before left.
 */
import { keyValueStore } from "@/core/device/keyValueStore";
import { logger } from "@/core/logger";
import { auth } from "@/core/services/auth/auth";
import { remoteConfig } from "@/core/services/remoteConfig/remoteConfig";
import { getAppMetadataThunk } from "@/store/session/appThunks";
import { setUser } from "@/store/session/sessionActions";
import { selectHideSplashScreen, selectShowInitialScreen } from "@/store/session/sessionSelectors";
import { setCentralRemoteConfig } from "@/store/session/sessionSlice";
import { store } from "@/store/store";
import { until } from "@test/account";
import { fetchCentralRemoteConfig } from "./fetchCentralRemoteConfig";
import { initializeConfig } from "./initializeConfig";
import { initializeServices } from "./initializeServices";
import { retryMissedLoads } from "./retryMissedLoads";

/**
 * Read afresh on each call, since a dispatch replaces the state and a kept object would go stale.
 */
const session = () => store.getState().session;
const etagKey = "@plinthora/central_remote_config_etag";
const bodyKey = "@plinthora/central_remote_config_body";

beforeEach(() => {
  jest.spyOn(logger, "error").mockImplementation();
  jest.spyOn(logger, "warn").mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

test("a first start without a network opens when that is back, with its flags and first data", async () => {
  const listen = jest.spyOn(auth, "onAuthStateChanged");
  // These go through `parseValues`: the text "null" becomes null, "styles" is no JSON and stays
  // text, and the onboarding text becomes an object.
  jest
    .spyOn(remoteConfig, "activate")
    .mockResolvedValue({ enableDuziza: "null", homeSwimlane: "styles", onboarding: '{"enableVideos":true}' });
  const network = jest.spyOn(globalThis, "fetch").mockRejectedValue(new TypeError("Failed to fetch"));
  // Resolves although the requests fail, because each step of the start catches its own error.
  await initializeServices();
  expect(session()).toMatchObject({ remoteConfigLoaded: true, appMetadata: {} });
  expect(selectHideSplashScreen(store.getState())).toBe(false);

  // Nothing is called by hand from here on. The store subscription left by `initApp` starts the
  // services again once the account is set.
  network.mockRestore();
  await until(() => session().feed.list.length > 0 && session().appMetadata?.disable_bubbles === true);
  expect(selectShowInitialScreen(store.getState())).toBe(true);
  // `enableLiveChat` is not among the activated values, yet must still be true: new flags may not
  // wipe out the others.
  const { enableDuziza, homeSwimlane, onboarding, enableLiveChat } = session().remoteConfig;
  expect([enableDuziza, homeSwimlane, onboarding, enableLiveChat]).toEqual([
    null,
    "styles",
    { enableVideos: true },
    true,
  ]);
  // A second run of the start calls `setAuthListener` again, which must not register a second
  // listener.
  expect(listen).toHaveBeenCalledTimes(1);
});

test("what failed to load while offline comes by itself when the network is back", async () => {
  // Has to listen before the failures happen, as it learns of a missed load from its rejected
  // action.
  const stop = retryMissedLoads();
  const network = jest.spyOn(globalThis, "fetch").mockRejectedValue(new TypeError("Failed to fetch"));
  const { user } = session();
  // The account is dropped and set again without `dbData`, so that finding it later proves a new
  // load.
  store.dispatch(setUser(undefined));
  store.dispatch(setUser({ ...user!, dbData: undefined }));
  await store.dispatch(getAppMetadataThunk());
  // Without this wait the network could be back before the boards had failed, and no retry would
  // be tested.
  await until(() => store.getState().board.loadFailed === true, "the failure of the boards");

  network.mockRestore();
  await until(() => Boolean(session().user?.dbData && session().appMetadata?.disable_bubbles), "the retry");
  await until(
    () => Boolean(session().projects) && store.getState().board.boards.length > 0,
    "what follows it",
  );
  stop();
});

test("an account that starts offline gets its remote flags when the network is back", async () => {
  const stop = retryMissedLoads();
  // Fails once only; the retry gets past it and then activates "late".
  jest.spyOn(remoteConfig, "fetch").mockRejectedValueOnce(new TypeError("Failed to fetch"));
  jest.spyOn(remoteConfig, "activate").mockResolvedValue({ homeSwimlane: "late" });
  await initializeConfig();
  await until(() => session().remoteConfig.homeSwimlane === "late", "the flags");
  stop();
});

describe("the central document", () => {
  const tutorials = { home: { items: [] }, page: { sections: [] } };
  // `JSON.stringify` leaves out an undefined `updatedAt`, so calling this without an argument
  // makes a document that lacks its date.
  const documentOf = (updatedAt?: string) => JSON.stringify({ schemaVersion: 1, updatedAt, tutorials });

  /** Answers with the tag that the request carried. */
  async function load(storedBody: string, answer: Response) {
    await keyValueStore.set(bodyKey, storedBody);
    await keyValueStore.set(etagKey, "old tag");
    // Emptied first, so that an "old" document found afterwards can only come from the stored
    // body.
    store.dispatch(setCentralRemoteConfig(null));
    const network = jest.spyOn(globalThis, "fetch").mockResolvedValueOnce(answer);
    await fetchCentralRemoteConfig();
    const [, request] = network.mock.calls.find(([address]) => String(address).endsWith("/v1/config"))!;
    return new Headers(request?.headers).get("If-None-Match");
  }

  // Columns: name, body, response options, then the expected date and stored tag. A new document
  // without a tag must also remove the old tag, which would otherwise vouch for a body it does not
  // belong to.
  test.each<[string, string | null, ResponseInit, string, string | null]>([
    ["a new one", documentOf("new"), { headers: { ETag: "new tag" } }, "new", "new tag"],
    ["a new one without a tag", documentOf("new"), {}, "new", null],
    ["no change", null, { status: 304 }, "old", "old tag"],
    ["too many requests", null, { status: 429 }, "old", "old tag"],
    ["one without its date", documentOf(), { headers: { ETag: "new tag" } }, "old", "old tag"],
    ["a page of text", "<html>", {}, "old", "old tag"],
  ])("after an answer with %s", async (_, body, init, updatedAt, tag) => {
    expect(await load(documentOf("old"), new Response(body, init))).toBe("old tag");
    expect(session().centralRemoteConfig?.updatedAt).toBe(updatedAt);
    expect(await keyValueStore.get(etagKey)).toBe(tag);
  });

  // A body of "{" cannot be parsed. Sending its tag could bring a 304, which has no body, and
  // leave nothing to use.
  test("is asked for without its tag when the stored one is broken", async () => {
    expect(await load("{", new Response(documentOf("new")))).toBeNull();
  });
});
