// The roads to a named account, on both identity services: the local one, and Firebase in its emulator.
import { initializeApp } from "firebase/app";
import { createClient } from "@/core/api/createClient";
import { service } from "@/core/api/clients";
import { config } from "@/core/config";
import { keyValueStore } from "@/core/device/keyValueStore";
import { hideDialog, openDialogs } from "@/core/overlays";
import { auth } from "@/core/services/auth/auth";
import { createFirebaseAuth } from "@/core/services/auth/createFirebaseAuth";
import { deferredAuth } from "@/core/services/auth/deferredAuth";
import { createLocalAuth } from "@/core/services/auth/localAuth";
import { providerDialogs } from "@/core/services/auth/providerDialogs";
import type { ProviderName, SentMail } from "@/core/services/auth/wire";
import { openLiveChat } from "@/core/services/support/openLiveChat";
import { seed, until } from "@test/account";
import { emulatorKeys, startAuthEmulator, type AuthEmulator } from "@test/startAuthEmulator";
import { store } from "../store";
import { applyReferralCode } from "./accountThunks";
import { setAuthListener } from "./authListener";
import { sendSignInLinkToEmail, signInWithEmailLink } from "./signIn";
import {
  signInwithAppleAsyncThunk,
  signInwithFacebookAsyncThunk,
  signInwithGoogleAsyncThunk,
} from "./signInThunks";

/**
 * The keys double as the list of providers below, so a provider added here is taken up by every
 * table that runs over `providers` or `roads`.
 */
const operations = {
  apple: signInwithAppleAsyncThunk,
  google: signInwithGoogleAsyncThunk,
  facebook: signInwithFacebookAsyncThunk,
};
const providers = Object.keys(operations) as ProviderName[];
const roads = [...providers, "email"] as const;

const session = () => store.getState().session;
/**
 * A new address for each call, because accounts made by earlier tests stay in the service and
 * would otherwise turn a newcomer into an owner.
 */
const newEmail = () => `ada${Math.random().toString(36).slice(2)}@example.com`;
const failed = "Something went wrong. Please try again";

/**
 * Waits for a dialog and gives the one opened last, which is the one that `press` acts on.
 */
const topDialog = async () => {
  await until(() => openDialogs.get().length > 0, "a dialog");
  return openDialogs.get().at(-1)!;
};
/**
 * The dialog is closed before its handler runs, so a dialog opened by the handler is not the one
 * taken away. Matching the end of the text lets a button carry something in front of the given
 * words, such as a name before an address.
 */
async function press(text: string, typed?: string) {
  const dialog = await topDialog();
  hideDialog(dialog.id);
  dialog.buttons.find((button) => button.text.endsWith(text))!.onPress?.(typed);
}
/** The titles of what the user has been told since the last question. */
const told = () => openDialogs.get().map(({ title }) => title);
/**
 * Waits for the title anywhere among the open dialogs but presses on the topmost, so the awaited
 * dialog has to be on top by then.
 */
async function answer(title: string, button: string) {
  await until(() => told().includes(title), title);
  await press(button);
}

/**
 * Goes through a provider's dialog either way: an address it already offers is pressed, a new one
 * is typed in under "Another account".
 */
async function choose(email: string) {
  const isKnown = (await topDialog()).buttons.some(({ text }) => text.endsWith(email));
  if (isKnown) return press(email);
  await press("Another account");
  await press("Sign in", email);
}

/**
 * The operation is started without awaiting it, since it cannot end before its dialog is answered.
 * The result is "fulfilled" or "rejected"; a refusal does not throw.
 */
async function signIn(provider: ProviderName, email: string) {
  const outcome = store.dispatch(operations[provider]());
  await choose(email);
  return (await outcome).meta.requestStatus;
}

/**
 * The id is noted before the sign-out, because the wait has to pass over two states: the old user
 * still in place, and no user at all.
 */
async function startAnew() {
  const before = session().user?.id;
  await auth.signOut();
  await until(() => session().user !== undefined && session().user?.id !== before, "a new account");
  return session().user!;
}

/** Answers the calls to matching addresses in place of the network, which `ask` asks all the same. */
function answerCalls(address: RegExp, reply: (ask: () => Promise<Response>) => Promise<Response>) {
  // The real `fetch` is taken before the spy replaces it. Looked up later, it would be the mock,
  // and `ask` would call itself without end.
  const send = globalThis.fetch;
  jest
    .spyOn(globalThis, "fetch")
    .mockImplementation((called, request) =>
      address.test(String(called)) ? reply(() => send(called, request)) : send(called, request),
    );
}

let emulator: AuthEmulator;
// Starting the emulator may take up to ten minutes (600,000 ms) before the run gives up.
beforeAll(async () => void (emulator = await startAuthEmulator()), 600_000);
afterAll(() => emulator.stop());

/**
 * This object and `firebase` offer the same three operations, which is what lets one suite run
 * against both services.
 */
const local = {
  launch: createLocalAuth,
  async latestLinkTo(email: string) {
    const { data } = await createClient(config.localBackend).get<{ mails: SentMail[] }>("accounts/outbox", {
      expect: { mails: "list" },
    });
    // Takes the first mail to the address, so it gives the latest link only as long as the outbox
    // lists the newest mail first.
    return data.mails.find((mail) => mail.email === email)!.link;
  },
  disableAccount: () => service.post("user/deleteAccount"),
};
const firebase = {
  launch() {
    config.authEmulatorUrl = emulator.url;
    return deferredAuth(async () => createFirebaseAuth(initializeApp(emulatorKeys), emulator.url));
  },
  latestLinkTo: (email: string) => emulator.linkSentTo(email),
  disableAccount: () => emulator.disable(auth.currentUser()!.uid),
};

describe.each([
  ["Firebase", firebase],
  ["the local backend", local],
])("with accounts of %s", (_, { launch, latestLinkTo, disableAccount }) => {
  let stopAuthListener: () => void;
  beforeAll(() => {
    // The shared `auth` object is filled in place instead of being replaced, so modules that have
    // already imported it use the service under test.
    Object.assign(auth, launch());
    stopAuthListener = setAuthListener();
  });
  // The store lives on from test to test. What separates the tests is the new anonymous account
  // that each one starts with.
  beforeEach(startAnew);
  afterEach(() => {
    jest.restoreAllMocks();
    // Dialogs left open would show up in `told()` of the next test and could be pressed in place
    // of its own.
    openDialogs.get().forEach(({ id }) => hideDialog(id));
  });
  afterAll(() => {
    stopAuthListener();
    config.authEmulatorUrl = "";
  });

  async function linkSentTo(email: string) {
    expect(await sendSignInLinkToEmail(email)).toBe(true);
    return latestLinkTo(email);
  }

  // The e-mail road asks for a link and opens it at once. It rejects on failure, while the
  // providers' road resolves with a status, so callers that expect a failure handle both.
  const enter = async (road: (typeof roads)[number], email: string) =>
    road === "email" ? signInWithEmailLink(await linkSentTo(email)) : signIn(road, email);

  test("every run has an account, anonymous at first", () => {
    expect(session().user).toMatchObject({ isAnonymous: true, email: "", displayName: "" });
    expect(session().isInitialUserSet).toBe(true);
  });

  test.each(roads)(
    "%s names the account of a guest with work, which keeps its id and record",
    async (road) => {
      await seed({ boards: 1 });
      const { id } = session().user!;
      // The last line expects the record right after the naming, so it has to be there beforehand.
      await until(() => session().user?.dbData !== undefined, "the server's record");
      const email = newEmail();
      await enter(road, email);
      expect(session().user).toMatchObject({ id, isAnonymous: false, email, dbData: expect.anything() });
    },
  );

  test.each(roads)(
    "%s takes up the account that it has named already, when that answer was lost",
    async (road) => {
      await seed({ boards: 1 });
      const { id } = session().user!;
      const email = newEmail();
      // The link is requested before the calls are tampered with, and both attempts open the same
      // one.
      const link = road === "email" ? await linkSentTo(email) : "";
      const attempt = () => (road === "email" ? signInWithEmailLink(link) : signIn(road, email));
      // The request still reaches the service and takes effect there; only its answer is lost. The
      // account is then named at the service while the app goes on treating it as a guest's.
      answerCalls(/accounts(\/link|:signInWith)/, async (ask) => {
        await ask();
        throw new TypeError("Failed to fetch");
      });
      await attempt().catch(() => undefined);
      await answer(failed, "OK");
      expect(session().user?.isAnonymous).toBe(true);
      jest.restoreAllMocks();
      await attempt();
      // The empty list shows that the second attempt neither asked a question nor reported an
      // error.
      expect([session().user, told()]).toMatchObject([{ id, isAnonymous: false, email }, []]);
    },
  );

  test.each([
    ["apple", "a referral", () => store.dispatch(applyReferralCode({ referralCode: "FRIEND" }))],
    ["email", "a referral", () => store.dispatch(applyReferralCode({ referralCode: "FRIEND" }))],
    ["email", "a conversation with support", async () => openLiveChat()],
  ] as const)("%s names the account of a guest who has nothing but %s", async (road, _what, begin) => {
    const { id } = session().user!;
    await begin();
    // Applying a code may open a dialog with its result, which `choose` would otherwise mistake
    // for the provider's.
    openDialogs.get().forEach(({ id: dialog }) => hideDialog(dialog));
    await enter(road, newEmail());
    expect(session().user).toMatchObject({ id, isAnonymous: false });
  });

  test("a newcomer does not wait for lists that hang, and loses nothing by it", async () => {
    const { id } = session().user!;
    const link = await linkSentTo(newEmail());
    // These calls get a promise that never settles, so only a time limit can carry the sign-in
    // past them.
    answerCalls(/properties/, () => new Promise(() => undefined));
    const wait = setTimeout;
    // Delays between 5 and 10 seconds, both ends excluded, run out at once: 8000 becomes 0, while
    // 5000 and 10,000 stay as they are. Other timers keep their pace, and `wait` holds the real
    // function so that the mock does not call itself.
    jest
      .spyOn(globalThis, "setTimeout")
      .mockImplementation((run, ms = 0) => wait(run, ms > 5000 && ms < 10_000 ? 0 : ms));
    await signInWithEmailLink(link);
    expect(session().user).toMatchObject({ id, isAnonymous: false });
  });

  test.each(roads)("%s brings an owner back who has nothing to lose, without a question", async (road) => {
    const email = newEmail();
    await enter(road, email);
    const owner = session().user!.id;
    await startAnew();
    // Opening support at its questions and answers does not count as something to lose, unlike the
    // conversation begun in the earlier test.
    openLiveChat({ openFaq: true });
    await enter(road, email);
    expect([session().user?.id, told()]).toEqual([owner, []]);
  });

  // Each kind of work a guest can leave behind is tried on at least one road, to show that any of
  // them brings up the question.
  test.each<[(typeof roads)[number], object]>([
    ["google", { projects: 1 }],
    ["facebook", { boards: 1 }],
    ["apple", { chatMessages: 1 }],
    ["email", { boards: 1 }],
  ])("%s brings an owner back who agrees to leave a guest's work", async (road, work) => {
    const email = newEmail();
    await enter(road, email);
    const owner = session().user!.id;
    const guest = await startAnew();
    await seed(work);

    // Not awaited yet, because the road stands still until the question is answered. The catch is
    // for the e-mail road, which may reject after a "Cancel".
    const staying = enter(road, email).catch(() => undefined);
    await answer("Leave your work behind?", "Cancel");
    await staying;
    expect([session().user?.id, told()]).toEqual([guest.id, []]);

    const leaving = enter(road, email).catch(() => undefined);
    await answer("Leave your work behind?", "Sign in anyway");
    // With Apple the consent is followed by a second pass through the provider's dialog, so the
    // address is chosen twice.
    if (road === "apple") {
      await answer("Please sign in once more", "Continue");
      await choose(email);
    }
    await leaving;
    // By mail, agreeing does not finish the change: the guest stays signed in until the second
    // link is opened.
    if (road === "email") {
      expect([session().user?.id, told()]).toEqual([guest.id, ["We sent you another link"]]);
      await press("OK");
      await signInWithEmailLink(await latestLinkTo(email));
    }
    expect([session().user?.id, told()]).toEqual([owner, []]);
  });

  // The link proves that the address is the user's, so it opens the account whichever of these
  // providers made it. Facebook is held to another rule in the next test.
  test.each(["google", "apple"] as const)("an e-mail link leads to an account made with %s", async (road) => {
    const email = newEmail();
    await signIn(road, email);
    const owner = session().user!.id;
    await startAnew();
    await enter("email", email);
    expect(session().user?.id).toBe(owner);
  });

  test("Facebook does not open the account that another provider has made", async () => {
    const email = newEmail();
    await signIn("google", email);
    const { id } = await startAnew();
    // Who cannot enter is not asked to give anything up first.
    await seed({ boards: 1 });
    expect(await signIn("facebook", email)).toBe("rejected");
    expect(session().user?.id).toBe(id);
    // The exact list also shows that the question about leaving work behind did not come up,
    // although the guest has a board.
    expect(told()).toEqual(["An account already exists with this email, please use that account."]);
  });

  test.each(providers)("closing the dialog of %s is a quiet rejection", async (provider) => {
    const { id } = session().user!;
    const outcome = store.dispatch(operations[provider]());
    // The operation is already waiting at its dialog; its outcome can be awaited only after the
    // press.
    await press("Cancel");
    expect((await outcome).meta.requestStatus).toBe("rejected");
    expect(told()).toEqual([]);
    expect(session().user).toMatchObject({ id, isAnonymous: true });
  });

  test("a new account gets the name that only Apple's dialog tells", async () => {
    const email = newEmail();
    await signIn("apple", email);
    expect(session().user).toMatchObject({
      email,
      displayName: expect.stringContaining(email.split("@")[0]!),
    });
  });

  test("the owner of a credential who asked for deletion is told where to turn", async () => {
    const email = newEmail();
    await signIn("google", email);
    // Has to come before `startAnew`, since it acts on the account that is signed in at the
    // moment.
    await disableAccount();
    const { id } = await startAnew();
    expect(await signIn("google", email)).toBe("rejected");
    expect(told()[0]).toContain(`Please contact us at ${config.supportEmail} to restore your account.`);
    expect(session().user?.id).toBe(id);
  });

  // An answer with no token passes in silence, like a closed dialog, whereas a token that the
  // service turns down is reported to the user.
  test.each<[string, object, string[]]>([
    ["without a token", {}, []],
    ["that the service refuses", { token: "wrong" }, [failed]],
  ])("an answer of the provider %s signs nobody in", async (_, given, titles) => {
    // The mock answers in the dialog's place, so there is nothing to choose or press here.
    jest.spyOn(providerDialogs, "google").mockResolvedValue(given);
    const outcome = await store.dispatch(signInwithGoogleAsyncThunk());
    expect(outcome.meta.requestStatus).toBe("rejected");
    expect(told()).toEqual(titles);
    expect(session().user?.isAnonymous).toBe(true);
  });

  test("neither an old link nor a made-up one spoils the one that is on its way", async () => {
    const email = newEmail();
    const old = await linkSentTo(email);
    // A second press on the link finds its owner on the way in, or signed in, which is no failure to tell of.
    await Promise.all([signInWithEmailLink(old), signInWithEmailLink(old)]);
    const owner = session().user!.id;
    // With the owner signed in, a used link ends as cancelled and without a dialog. Further down a
    // guest opens the same link and is told that it failed.
    await expect(signInWithEmailLink(old)).rejects.toMatchObject({ code: "auth/cancelled" });
    expect(told()).toEqual([]);

    await startAnew();
    const link = await linkSentTo(email);
    // The second link is the valid one with its code swapped: `code=abc&lang=en` becomes
    // `code=x&lang=en`. Ignoring case makes the pattern fit `oobCode=` as well.
    for (const useless of [old, link.replace(/(code=)[^&]+/i, "$1x")]) {
      await expect(signInWithEmailLink(useless)).rejects.toMatchObject({ code: "auth/invalid-action-code" });
      await answer(failed, "OK");
    }
    await signInWithEmailLink(link);
    expect(session().user).toMatchObject({ id: owner, email });
    // The address kept on the device for the link is gone once the link has served.
    expect(await keyValueStore.get("LoginEmail")).toBeNull();
  });

  test("a mail that is opened late takes nobody out of their account", async () => {
    const link = await linkSentTo(newEmail());
    await signIn("google", newEmail());
    // Read after the Google sign-in, so it is the id of a named account, which the older link must
    // leave in place.
    const { id } = session().user!;
    await signInWithEmailLink(link).catch(() => undefined);
    expect([session().user?.id, told()]).toEqual([id, []]);
  });

  test("a provider's dialog that stays open while a mail's link signs in takes nobody out of their account", async () => {
    const link = await linkSentTo(newEmail());
    const outcome = store.dispatch(signInwithGoogleAsyncThunk());
    // The dialog has to be open before the link signs in; otherwise the operation would not be
    // caught halfway.
    await topDialog();
    await signInWithEmailLink(link);
    const { id } = session().user!;
    await choose(newEmail());
    await outcome;
    expect([session().user?.id, told()]).toEqual([id, []]);
  });

  test("an e-mail link opened on another device signs nobody in, and says so", async () => {
    const link = await linkSentTo(newEmail());
    // Opening a link needs the address stored when it was requested. Removing it leaves the device
    // as one on which no link was asked for.
    await keyValueStore.remove("LoginEmail");
    await expect(signInWithEmailLink(link)).rejects.toThrow("Email not found");
    expect(told()).toEqual([failed]);
    expect(session().user?.isAnonymous).toBe(true);
  });

  test("without a network no link is sent, and one that was sent can be opened again", async () => {
    const link = await linkSentTo(newEmail());
    // The link is fetched first, as this pattern also stops the sending of new ones.
    answerCalls(/sign-?in|links|OobCode/i, () => Promise.reject(new TypeError("Failed to fetch")));
    expect(await sendSignInLinkToEmail(newEmail())).toBe(false);
    await expect(signInWithEmailLink(link)).rejects.toThrow();
    // One message for the link that could not be sent and one for the link that could not be
    // opened.
    expect(told()).toEqual([failed, failed]);
    jest.restoreAllMocks();
    // The failed attempt has not used the link up, nor removed the address that it needs.
    await signInWithEmailLink(link);
    expect(session().user?.isAnonymous).toBe(false);
  });

  test("what belongs to an account leaves with it", async () => {
    // Without loaded projects the check at the end would hold even if nothing were dropped.
    await until(() => session().projects !== undefined, "the projects");
    let emptied: object = {};
    // The last state without a user is the one that counts. The sign-out is announced first, with
    // the projects still there; `accountChanged` follows and overwrites that snapshot. Looking
    // only after `startAnew` could find the lists of the new account.
    const stop = store.subscribe(() => {
      if (!session().user) emptied = session();
    });
    await startAnew();
    stop();
    expect(emptied).toMatchObject({ projects: undefined, chats: undefined });
  });

  test("a `null` from the accounts service ends no session and sends no link", async () => {
    const { id } = session().user!;
    // A successful response whose body is `null`, which has to be treated as a failure and not as
    // an empty account.
    answerCalls(/accounts|securetoken/, async () => Response.json(null));
    const credential = { provider: "google", token: "any" } as const;
    await expect(auth.linkWithCredential(credential)).rejects.toThrow();
    await expect(auth.signInWithCredential(credential)).rejects.toThrow();
    expect(await sendSignInLinkToEmail(newEmail())).toBe(false);
    // Moves the clock a day ahead (86,400,000 ms), past the life of the token in hand, so that
    // `getIdToken` has to ask the service for a new one and meets the `null`.
    jest.spyOn(Date, "now").mockReturnValue(Date.now() + 86_400_000);
    await expect(auth.getIdToken()).rejects.toThrow();
    // Both the identity service and the store still hold the same account after all these
    // failures.
    expect([auth.currentUser()?.uid, session().user?.id]).toEqual([id, id]);
  });
});
