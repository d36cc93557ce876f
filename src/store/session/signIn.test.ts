import { createClient } from "@/core/api/createClient";
import { service } from "@/core/api/clients";
import { config } from "@/core/config";
import { keyValueStore } from "@/core/device/keyValueStore";
import { hideDialog, openDialogs } from "@/core/overlays";
import { auth } from "@/core/services/auth/auth";
import { providerDialogs } from "@/core/services/auth/providerDialogs";
import type { ProviderName, SentMail } from "@/core/services/auth/wire";
import { askForFault, seed, until } from "@test/account";
import { store } from "../store";
import { setAuthListener } from "./authListener";
import { sendSignInLinkToEmail, signInWithEmailLink } from "./signIn";
import {
  signInwithAppleAsyncThunk,
  signInwithFacebookAsyncThunk,
  signInwithGoogleAsyncThunk,
} from "./signInThunks";

const operations = {
  apple: signInwithAppleAsyncThunk,
  google: signInwithGoogleAsyncThunk,
  facebook: signInwithFacebookAsyncThunk,
};
const providers = Object.keys(operations) as ProviderName[];

const session = () => store.getState().session;
const newEmail = () => `ada${Math.random().toString(36).slice(2)}@example.com`;

const topDialog = async () => {
  await until(() => openDialogs.get().length > 0, "a dialog");
  return openDialogs.get().at(-1)!;
};
async function press(text: string, typed?: string) {
  const dialog = await topDialog();
  hideDialog(dialog.id);
  dialog.buttons.find((button) => button.text.endsWith(text))!.onPress?.(typed);
}
/** The titles of what the user has been told since the last question. */
const told = () => openDialogs.get().map(({ title }) => title);

async function signIn(provider: ProviderName, email: string) {
  const outcome = store.dispatch(operations[provider]());
  const isKnown = (await topDialog()).buttons.some(({ text }) => text.endsWith(email));
  if (isKnown) await press(email);
  else {
    await press("Another account");
    await press("Sign in", email);
  }
  return (await outcome).meta.requestStatus;
}

async function startAnew() {
  const before = session().user?.id;
  await auth.signOut();
  await until(() => session().user !== undefined && session().user?.id !== before, "a new account");
  return session().user!;
}

async function linkSentTo(email: string) {
  expect(await sendSignInLinkToEmail(email)).toBe(true);
  const { data } = await createClient(config.localBackend).get<{ mails: SentMail[] }>("accounts/outbox", {
    expect: { mails: "list" },
  });
  return data.mails.find((mail) => mail.email === email)!.link;
}

let stopAuthListener: () => void;

beforeAll(() => {
  stopAuthListener = setAuthListener();
});
beforeEach(startAnew);
afterEach(() => {
  jest.restoreAllMocks();
  openDialogs.get().forEach(({ id }) => hideDialog(id));
});
afterAll(() => stopAuthListener());

test("every run has an account, anonymous at first", () => {
  expect(session().user).toMatchObject({ isAnonymous: true, email: "", displayName: "" });
  expect(session().isInitialUserSet).toBe(true);
});

test.each(providers)("%s names the account, which keeps its id and its record", async (provider) => {
  const { id } = session().user!;
  await until(() => session().user?.dbData !== undefined, "the server's record");
  const email = newEmail();
  expect(await signIn(provider, email)).toBe("fulfilled");
  expect(session().user).toMatchObject({ id, isAnonymous: false, email, dbData: expect.anything() });
});

test.each<[ProviderName, string, string[]]>([
  ["apple", "fulfilled", []],
  ["google", "fulfilled", []],
  ["facebook", "rejected", ["An account already exists with this email, please use that account."]],
])("a %s credential of another account ends %s", async (provider, outcome, titles) => {
  const email = newEmail();
  const owner = session().user!.id;
  await signIn(provider, email);
  const anonymous = await startAnew();
  expect(await signIn(provider, email)).toBe(outcome);
  expect(session().user?.id).toBe(outcome === "fulfilled" ? owner : anonymous.id);
  expect(told()).toEqual(titles);
});

test("the owner of a credential who asked for deletion is told where to turn", async () => {
  const email = newEmail();
  await signIn("google", email);
  await service.post("user/deleteAccount");
  const { id } = await startAnew();
  expect(await signIn("google", email)).toBe("rejected");
  expect(told()[0]).toContain(`Please contact us at ${config.supportEmail} to restore your account.`);
  expect(session().user?.id).toBe(id);
});

test.each(providers)("closing the dialog of %s is a quiet rejection", async (provider) => {
  const { id } = session().user!;
  const outcome = store.dispatch(operations[provider]());
  await press("Cancel");
  expect((await outcome).meta.requestStatus).toBe("rejected");
  expect(told()).toEqual([]);
  expect(session().user).toMatchObject({ id, isAnonymous: true });
});

test.each<[string, object, string[]]>([
  ["without a token", {}, []],
  ["that the service refuses", { token: "wrong" }, ["Something went wrong. Please try again"]],
])("an answer of the provider %s signs nobody in", async (_, answer, titles) => {
  jest.spyOn(providerDialogs, "google").mockResolvedValue(answer);
  const outcome = await store.dispatch(signInwithGoogleAsyncThunk());
  expect(outcome.meta.requestStatus).toBe("rejected");
  expect(told()).toEqual(titles);
  expect(session().user?.isAnonymous).toBe(true);
});

test("an e-mail link names the account, which keeps its id, once", async () => {
  const email = newEmail();
  const { id } = session().user!;
  const link = await linkSentTo(email);
  await signInWithEmailLink(link);
  expect(session().user).toMatchObject({ id, email, isAnonymous: false });

  await startAnew();
  await keyValueStore.set("LoginEmail", email);
  await expect(signInWithEmailLink(link)).rejects.toThrow("This link was used");
  expect(told()).toEqual(["Something went wrong. Please try again"]);
  expect(await keyValueStore.get("LoginEmail")).toBeNull();
});

test("an e-mail link that met no network can be opened again", async () => {
  const link = await linkSentTo(newEmail());
  await askForFault({ path: "accounts/link", status: 503 });
  await expect(signInWithEmailLink(link)).rejects.toThrow();
  await signInWithEmailLink(link);
  expect(session().user?.isAnonymous).toBe(false);
});

test.each(["google", "apple", "email"] as const)(
  "a guest is asked before projects stay behind for an account of %s",
  async (provider) => {
    const email = newEmail();
    const enter = async () =>
      provider === "email" ? signInWithEmailLink(await linkSentTo(email)) : signIn(provider, email);
    await enter();
    const owner = session().user!.id;
    const guest = await startAnew();
    await seed({ projects: 1 });

    for (const [answer, id] of [
      ["Cancel", guest.id],
      ["Sign in anyway", owner],
    ] as const) {
      const entering = enter().catch(() => undefined);
      await until(() => told().includes("Leave your projects behind?"), "the question");
      await press(answer);
      await entering;
      expect([session().user?.id, told()]).toEqual([id, []]);
    }
  },
);

test("an e-mail link opened on another device signs nobody in, and says so", async () => {
  const link = await linkSentTo(newEmail());
  await keyValueStore.remove("LoginEmail");
  await expect(signInWithEmailLink(link)).rejects.toThrow("Email not found");
  expect(told()).toEqual(["Something went wrong. Please try again"]);
  expect(session().user?.isAnonymous).toBe(true);
});

test("a link that could not be sent leaves nothing to complete", async () => {
  expect(await sendSignInLinkToEmail("nobody@nowhere")).toBe(false);
  expect(told()).toEqual(["Something went wrong. Please try again"]);
  expect(await keyValueStore.get("LoginEmail")).toBeNull();
});

test("what belongs to an account leaves with it", async () => {
  await until(() => session().projects !== undefined, "the projects");
  const left = auth.signOut();
  expect(session()).toMatchObject({ user: undefined, projects: undefined, chats: [] });
  await left;
});

test("a `null` from the accounts service ends no session and sends no link", async () => {
  const { id } = session().user!;
  const send = globalThis.fetch;
  jest
    .spyOn(globalThis, "fetch")
    .mockImplementation(async (address, request) =>
      String(address).includes("/accounts/") ? Response.json(null) : send(address, request),
    );
  const credential = { provider: "google", token: "any" } as const;
  await expect(auth.linkWithCredential(credential)).rejects.toThrow();
  await expect(auth.signInWithCredential(credential)).rejects.toThrow();
  expect(await sendSignInLinkToEmail(newEmail())).toBe(false);
  jest.spyOn(Date, "now").mockReturnValue(Date.now() + 86_400_000);
  await expect(auth.getIdToken()).rejects.toThrow();
  expect([auth.currentUser()?.uid, session().user?.id]).toEqual([id, id]);
});
