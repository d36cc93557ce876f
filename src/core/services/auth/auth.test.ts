// What the app relies on, asked of both identity services: the local one, and Firebase in its emulator.
import { deleteApp, getApps, initializeApp } from "firebase/app";
import { randomUUID } from "node:crypto";
import { config } from "@/core/config";
import { pause } from "@/core/utils/pause";
import { until } from "@test/account";
import { emulatorKeys, startAuthEmulator, type AuthEmulator } from "@test/startAuthEmulator";
import { createFirebaseAuth } from "./createFirebaseAuth";
import { deferredAuth } from "./deferredAuth";
import { createLocalAuth } from "./localAuth";
import type { Auth } from "./types";
import type { Credential, ProviderName, ProviderPeople, SentMail } from "./wire";

/**
 * Puts one set of expectations to two identity services, so that the app can rely on either. A
 * `Service` starts a fresh client and plays the world around it: it hands out provider tokens,
 * reads the mailed links and removes accounts. Tests go through `launch`, which collects the
 * reported uids, and mostly through `startAsGuest`. Launching twice within a test stands for a
 * restart on the same device, while `afterEach` wipes the device between tests.
 */
type Service = {
  /** A start of the app, on the same device as before. */
  launch(): Auth;
  tokenFor(provider: ProviderName, name: string, email: string): Promise<string>;
  linkSentTo(email: string): Promise<string>;
  /** Behind the app's back. */
  remove(idToken: string): Promise<unknown>;
};

const accounts = `${config.localBackend}/accounts`;
/**
 * The body is parsed whatever the status is, so a refusal does not throw here; it only shows in
 * what the caller reads from the answer.
 */
const post = async (address: string, body: object) =>
  (
    await fetch(address, {
      method: "POST",
      headers: { "Content-Type": "application/json" },
      body: JSON.stringify(body),
    })
  ).json();

const local: Service = {
  launch: createLocalAuth,
  async tokenFor(provider, name, email) {
    const address = `${accounts}/providers/${provider}/people`;
    const { people } = (await (await fetch(address)).json()) as ProviderPeople;
    // Looking for the address first gives a second call for the same person the same account. The
    // name therefore counts only when the person is new.
    return (people.find((one) => one.email === email) ?? (await post(address, { name, email }))).token;
  },
  async linkSentTo(email) {
    const { mails } = (await (await fetch(`${accounts}/outbox`)).json()) as { mails: SentMail[] };
    // Takes the first mail to this address, so a test that has several sent to it relies on the
    // newest being listed first. With no mail it fails here.
    return mails.find((mail) => mail.email === email)!.link;
  },
  remove: (idToken) =>
    fetch(`${accounts}/me`, { method: "DELETE", headers: { Authorization: `Bearer ${idToken}` } }),
};

let emulator: AuthEmulator;
// Starting the emulator may take up to ten minutes (600,000 ms) before the hook fails. It is
// started once and shared by the tests.
beforeAll(async () => void (emulator = await startAuthEmulator()), 600_000);
afterAll(() => emulator.stop());

/**
 * Called again with the same keys, `initializeApp` answers with the app it already has. Deleting
 * that one first makes the next launch read the account from storage, as a real restart does.
 */
const closeFirebase = () => Promise.all(getApps().map(deleteApp));

const firebase: Service = {
  launch: () =>
    deferredAuth(async () => {
      await closeFirebase();
      return createFirebaseAuth(initializeApp(emulatorKeys), emulator.url);
    }),
  // The address serves as the provider's user id, so the same address is the same person, while
  // the random nonce makes each token a different string.
  tokenFor: async (_, name, email) => JSON.stringify({ sub: email, name, email, nonce: randomUUID() }),
  // As a phone gets it, wrapped in a link of the project's own site.
  linkSentTo: async (email) =>
    `https://demo.example.com/__/auth/links?link=${encodeURIComponent(await emulator.linkSentTo(email))}`,
  remove: (idToken) =>
    post(`${emulator.url}/identitytoolkit.googleapis.com/v1/accounts:delete?key=any`, { idToken }),
};

/**
 * Which of the two codes comes back depends on the service and the kind of credential, so both
 * count as the same refusal.
 */
const inUse = expect.stringMatching(/^auth\/(credential|email)-already-in-use$/);
/**
 * The services keep their accounts from test to test, so a fixed address would run into the
 * account of an earlier one.
 */
const newEmail = () => `${randomUUID()}@example.com`;
/**
 * The inner `Date.now()` still reads the real clock, as a bare spy calls through. After that the
 * clock stands still two hours ahead, until the mocks are restored.
 */
const passTwoHours = () => jest.spyOn(Date, "now").mockReturnValue(Date.now() + 7_200_000);

afterEach(async () => {
  // The mocks go first, so that closing Firebase meets the real clock and network.
  jest.restoreAllMocks();
  await closeFirebase();
  localStorage.clear();
});

describe.each([
  ["the local backend", local],
  ["Firebase", firebase],
])("accounts of %s", (_, service) => {
  async function launch() {
    const auth = service.launch();
    const reported: (string | null)[] = [];
    auth.onAuthStateChanged((account) => reported.push(account?.uid ?? null));
    // Before the first report `currentUser()` may be null although an account is stored, so
    // nothing is asked of the client until then.
    await until(() => reported.length > 0);
    return { auth, reported };
  }

  async function startAsGuest() {
    const { auth, reported } = await launch();
    await auth.signInAnonymously();
    return { auth, reported, uid: auth.currentUser()!.uid };
  }

  const credentialOf = async (provider: ProviderName, email = newEmail()) => ({
    provider,
    token: await service.tokenFor(provider, "Ada King", email),
  });

  test("a first start has nobody, then a guest, who is gone after signing out", async () => {
    const { auth, reported, uid } = await startAsGuest();
    expect(auth.currentUser()).toMatchObject({
      email: "",
      displayName: "",
      isAnonymous: true,
      providers: [],
    });
    // A missing creation time would come out as 1970 and fail here; ten minutes leave room for
    // clocks that differ.
    expect(Date.now() - Date.parse(auth.currentUser()!.createdAt)).toBeLessThan(600_000);
    expect(await auth.getIdToken()).toEqual(expect.any(String));

    await auth.signOut();
    expect(await auth.getIdToken()).toBeUndefined();
    expect(reported).toEqual([null, uid, null]);
  });

  test.each(["google", "facebook"] as const)("linking %s names the same account", async (provider) => {
    const { auth, reported, uid } = await startAsGuest();
    const email = newEmail();
    await auth.linkWithCredential(await credentialOf(provider, email));
    expect(auth.currentUser()).toMatchObject({
      uid,
      email,
      displayName: "Ada King",
      isAnonymous: false,
      providers: [provider],
    });
    // Linking keeps the uid, and a report is due only when the uid changes, so the list stays at
    // two entries.
    expect(reported).toEqual([null, uid]);
  });

  test.each<[ProviderName, string | undefined]>([
    ["google", undefined],
    ["facebook", undefined],
    ["apple", "auth/missing-or-invalid-nonce"],
  ])(
    "a credential of %s that is in use leads to its owner, unless the refusal used it up",
    async (provider, code) => {
      const { auth, uid: owner } = await startAsGuest();
      const email = newEmail();
      await auth.linkWithCredential(await credentialOf(provider, email));
      await auth.signOut();
      await auth.signInAnonymously();

      const credential = await credentialOf(provider, email);
      await expect(auth.linkWithCredential(credential)).rejects.toMatchObject({
        name: "AuthError",
        code: inUse,
      });
      expect(auth.currentUser()?.isAnonymous).toBe(true);
      // With Apple the refused link has already spent the token, so signing in needs a fresh one.
      // Google and Facebook go on with the same credential.
      if (code) await expect(auth.signInWithCredential(credential)).rejects.toMatchObject({ code });
      const accepted = code ? await credentialOf(provider, email) : credential;
      // False says that no new account was made: the credential led back to its owner.
      expect(await auth.signInWithCredential(accepted)).toBe(false);
      expect(auth.currentUser()?.uid).toBe(owner);
    },
  );

  async function receiveLink(auth: Auth, email: string): Promise<Credential> {
    await auth.sendSignInLink(email, {
      continueUrl: "https://example.com",
      handleInApp: true,
      iosBundleId: "app",
      android: { packageName: "app", installApp: true, minimumVersion: "12" },
    });
    const link = await service.linkSentTo(email);
    // The three addresses are a real link, one with the mode but no code, and one that is no URL
    // at all.
    expect([link, "https://example.com/?mode=signIn", "home"].map(auth.isSignInLink)).toEqual([
      true,
      false,
      false,
    ]);
    return { provider: "email", email, link };
  }

  test("an e-mail link names the guest's account, and leads others to it, once", async () => {
    const { auth, uid } = await startAsGuest();
    const email = newEmail();
    await auth.linkWithCredential(await receiveLink(auth, email));
    const named = { uid, email, displayName: "", isAnonymous: false, providers: ["email"] };
    expect(auth.currentUser()).toMatchObject(named);

    await auth.signOut();
    await auth.signInAnonymously();
    const credential = await receiveLink(auth, email);
    await expect(auth.linkWithCredential(credential)).rejects.toMatchObject({ code: inUse });
    expect(auth.currentUser()?.isAnonymous).toBe(true);
    // The refused link used up its code, so the same mail cannot sign in afterwards and the next
    // step needs a new one.
    await expect(auth.signInWithCredential(credential)).rejects.toMatchObject({
      code: "auth/invalid-action-code",
    });
    await auth.signInWithCredential(await receiveLink(auth, email));
    expect(auth.currentUser()).toMatchObject(named);
  });

  test("a guest's sign-in does not replace a named one that was under way", async () => {
    const { auth } = await launch();
    // The token is awaited while the array is built, so the named sign-in starts first and the
    // guest's starts while it is running. Whichever answer comes first, the named account has to
    // remain.
    await Promise.all([auth.signInWithCredential(await credentialOf("google")), auth.signInAnonymously()]);
    expect(auth.currentUser()?.isAnonymous).toBe(false);
  });

  test("a token is kept while it is good and renewed afterwards; without a network the account stays", async () => {
    const { auth, uid } = await startAsGuest();
    const first = await auth.getIdToken();
    // Tokens of the same second are alike.
    await pause(1100);
    // After more than a second a renewed token would differ, so equality shows that the first one
    // was kept.
    expect(await auth.getIdToken()).toBe(first);

    passTwoHours();
    const network = jest.spyOn(globalThis, "fetch").mockRejectedValue(new TypeError("Failed to fetch"));
    await expect(auth.getIdToken()).rejects.toMatchObject({
      name: "AuthError",
      code: "auth/network-request-failed",
    });
    // Only the network comes back. The clock stays ahead, so the next call still has to renew.
    network.mockRestore();
    expect([first, undefined]).not.toContain(await auth.getIdToken());
    expect(auth.currentUser()?.uid).toBe(uid);
  });

  test("the account and its name outlive a restart", async () => {
    const { auth: before, uid } = await startAsGuest();
    await before.linkWithCredential(await credentialOf("apple"));
    await before.updateDisplayName("Ada Lovelace");

    const { auth, reported } = await launch();
    await auth.reloadCurrentUser();
    // The stored account is the very first report, with no null before it, and reloading it adds
    // none.
    expect(reported).toEqual([uid]);
    expect(auth.currentUser()).toMatchObject({ displayName: "Ada Lovelace", providers: ["apple"] });
  });

  test("an account that was deleted is signed out at its next renewal", async () => {
    const { auth, reported, uid } = await startAsGuest();
    // The client is not told. It learns of the removal only when the moved clock forces it to
    // renew.
    await service.remove((await auth.getIdToken())!);
    passTwoHours();
    expect(await auth.getIdToken()).toBeUndefined();
    expect(reported).toEqual([null, uid, null]);
  });
});
