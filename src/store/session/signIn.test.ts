import { auth } from "@/core/services/auth/auth";
import { openDialogs, hideDialog } from "@/core/overlays";
import { store } from "../store";
import { setAuthListener } from "./authListener";
import { setLikedContents } from "./sessionSlice";
import { signInwithFacebookAsyncThunk, signInwithGoogleAsyncThunk } from "./signInThunks";
import { sendSignInLinkToEmail, signInWithEmailLink } from "./signIn";

const session = () => store.getState().session;
const until = async (isDone: () => boolean) => {
  for (let step = 0; step < 200 && !isDone(); step++) await new Promise((resolve) => setTimeout(resolve, 20));
  expect(isDone()).toBe(true);
};
const press = (text: string, typed?: string) => {
  const dialog = openDialogs.get().at(-1)!;
  hideDialog(dialog.id);
  dialog.buttons.find((button) => button.text.startsWith(text))!.onPress?.(typed);
};
const shownTitle = async () => {
  await until(() => openDialogs.get().length > 0);
  return openDialogs.get().at(-1)!.title;
};

/** Walks the provider's dialogs as a person of that address. */
async function signIn(thunk: typeof signInwithGoogleAsyncThunk, email: string) {
  const outcome = store.dispatch(thunk());
  await shownTitle();
  const known = openDialogs
    .get()
    .at(-1)!
    .buttons.find(({ text }) => text.endsWith(email));
  if (known) press(known.text);
  else {
    press("Another account");
    press("Sign in", email);
  }
  return outcome;
}

async function startAnew() {
  const before = session().user?.id;
  await auth.signOut();
  await until(() => session().user !== undefined && session().user?.id !== before);
  return session().user!;
}

beforeAll(async () => {
  setAuthListener();
  await until(() => session().user !== undefined);
});
afterEach(() => openDialogs.get().forEach(({ id }) => hideDialog(id)));

test("a run starts with an anonymous account", () => {
  expect(session().user).toMatchObject({ isAnonymous: true, email: "" });
  expect(session().isInitialUserSet).toBe(true);
});

test("a linked credential keeps the account; the same credential later leads back to it", async () => {
  const email = `ada${Date.now()}@example.com`;
  const { id } = await startAnew();
  expect((await signIn(signInwithGoogleAsyncThunk, email)).meta.requestStatus).toBe("fulfilled");
  expect(session().user).toMatchObject({ id, isAnonymous: false, email });

  const other = await startAnew();
  expect(other.id).not.toBe(id);
  expect((await signIn(signInwithGoogleAsyncThunk, email)).meta.requestStatus).toBe("fulfilled");
  expect(session().user).toMatchObject({ id, email });
});

test("a Facebook credential in use is refused with a word, and nobody changes", async () => {
  const email = `bo${Date.now()}@example.com`;
  await startAnew();
  await signIn(signInwithFacebookAsyncThunk, email);
  const { id } = await startAnew();
  expect((await signIn(signInwithFacebookAsyncThunk, email)).meta.requestStatus).toBe("rejected");
  expect(await shownTitle()).toBe("An account already exists with this email, please use that account.");
  expect(session().user).toMatchObject({ id, isAnonymous: true });
});

test("closing the provider's dialog is a quiet rejection", async () => {
  const outcome = store.dispatch(signInwithGoogleAsyncThunk());
  await shownTitle();
  press("Cancel");
  expect((await outcome).meta.requestStatus).toBe("rejected");
  expect(openDialogs.get()).toHaveLength(0);
});

test("an e-mail link signs in once, and a second use says so", async () => {
  const email = `cy${Date.now()}@example.com`;
  const anonymous = await startAnew();
  expect(await sendSignInLinkToEmail(email)).toBe(true);
  const outbox = await fetch(`${process.env.LOCAL_BACKEND_URL}/accounts/outbox`).then((answer) =>
    answer.json(),
  );
  const { link } = outbox.mails.find((mail: { email: string }) => mail.email === email);
  expect(auth.isSignInLink(link)).toBe(true);

  await signInWithEmailLink(link);
  expect(session().user).toMatchObject({ email, isAnonymous: false });
  expect(session().user!.id).not.toBe(anonymous.id);

  await expect(signInWithEmailLink(link)).rejects.toThrow("Email not found");
  expect(await shownTitle()).toBe("Something went wrong. Please try again");
});

test("what belongs to an account leaves with it", async () => {
  await startAnew();
  await until(() => session().projects !== undefined);
  store.dispatch(setLikedContents([{ content_id: "one" }]));
  const left = auth.signOut();
  expect(session()).toMatchObject({ user: undefined, projects: undefined, chats: [] });
  await left;
});
