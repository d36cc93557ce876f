// Identity kept by the local backend. The refresh token stays on the device, so the account outlives a reload;
// identity tokens are held in memory only.
import { createClient, refusalBody } from "@/core/api/createClient";
import type { Shape } from "@/core/api/shape";
import { config } from "@/core/config";
import { incomingLinks } from "@/core/device/incomingLinks";
import { keyValueStore } from "@/core/device/keyValueStore";
import { AuthError, type Auth } from "./types";
import type { AccountRecord, AccountSession, AuthErrorBody, Credential, EmailLinkRequest } from "./wire";

/**
 * Holds one session in memory and stores its account and refresh token. A restored session thus
 * lacks the identity token, which is why the type makes it optional. After the restore every
 * change goes through `adopt`, which sets the session, tells the listeners and then writes the
 * store. Requests overlap freely, so several steps check after waiting that the session is still
 * the one they asked about.
 */
type Session = Pick<AccountSession, "account" | "refreshToken"> & Partial<AccountSession>;

const accountShape: Shape = { uid: "text", providers: "list" };
const sessionShape: Shape = { account: accountShape, idToken: "text", refreshToken: "text" };

const storageKey = "accountSession";
/** A request that never ends would keep the app on its splash. */
const timeout = 20_000;
/** A token is renewed this long before it expires, so that it does not expire on the way. */
const renewalMargin = 60_000;

export function createLocalAuth(): Auth {
  const accounts = createClient(`${config.localBackend}/accounts`);
  const listeners = new Set<(account: AccountRecord | null) => void>();
  let session: Session | null = null;
  // The renewal under way, shared by all who ask for a token meanwhile.
  let renewal: Promise<string | undefined> | undefined;

  const restored = keyValueStore
    .get(storageKey)
    .then((text) => {
      // Somebody may have signed in before the store answered; that session is kept. Text that
      // cannot be parsed ends in the catch below and counts as nobody.
      session ??= text ? (JSON.parse(text) as Session) : null;
    })
    .catch(() => undefined);

  async function call<Reply>(
    method: "get" | "post" | "patch",
    path: string,
    expect: Shape,
    body?: object,
    idToken?: string,
  ): Promise<Reply> {
    const options = {
      timeout,
      expect,
      headers: idToken ? { Authorization: `Bearer ${idToken}` } : undefined,
    };
    try {
      const { data } = await (method === "get"
        ? accounts.get<Reply>(path, options)
        : accounts[method]<Reply>(path, body, options));
      return data;
    } catch (error) {
      const refusal = refusalBody<AuthErrorBody>(error);
      // A refusal keeps the backend's code. Whatever comes without one, such as a timeout, is
      // reported as a network failure, which does not end the session.
      throw refusal?.code
        ? new AuthError(refusal.code, refusal.message)
        : new AuthError("auth/network-request-failed", "The identity service did not answer", error);
    }
  }

  async function adopt(next: Session | null) {
    // Compares uids, so renewing, linking or renaming within one account is not reported, nor is
    // signing out when nobody is signed in.
    const changed = session?.account.uid !== next?.account.uid;
    // Set before the listeners run, so that `currentUser()` already agrees with what they are
    // told.
    session = next;
    if (changed) listeners.forEach((report) => report(next?.account ?? null));
    if (!next) return keyValueStore.remove(storageKey);
    const { account, refreshToken } = next;
    return keyValueStore.set(storageKey, JSON.stringify({ account, refreshToken }));
  }

  const askForSession = (path: string, body?: object, idToken?: string) =>
    call<AccountSession>("post", path, sessionShape, body, idToken);

  async function enter(path: string, credential: Credential, idToken?: string) {
    const next = await askForSession(path, credential, idToken);
    await adopt(next);
    return next;
  }

  async function renew(): Promise<string | undefined> {
    // Remembered to notice a sign-in or sign-out during the request; its outcome is then dropped
    // instead of overwriting the newer state.
    const asked = session;
    if (!asked) return undefined;
    try {
      const next = await askForSession("/token", { refreshToken: asked.refreshToken });
      if (session === asked) await adopt(next);
    } catch (error) {
      const ended = error instanceof AuthError && /^auth\/user-(disabled|token-expired)$/.test(error.code);
      // Only a disabled account or an expired refresh token ends the session. Other failures reach
      // the caller, and the account stays.
      if (!ended) throw error;
      if (session === asked) await adopt(null);
    }
    // Read anew instead of taken from the answer: after a sign-out meanwhile this is undefined,
    // after another sign-in it is that account's token.
    return session?.idToken;
  }

  async function getIdToken() {
    await restored;
    // A token that expires at 12:00:00 is handed out until just before 11:59:00. A restored
    // session has none and goes straight to renewal.
    if (session?.idToken && session.expiresAt && Date.now() < session.expiresAt - renewalMargin) {
      return session.idToken;
    }
    // Cleared on failure too, so the next call tries again instead of getting the old error.
    renewal ??= renew().finally(() => {
      renewal = undefined;
    });
    return renewal;
  }

  async function requireIdToken() {
    const idToken = await getIdToken();
    if (!idToken) throw new AuthError("auth/no-current-user", "Nobody is signed in");
    return idToken;
  }

  async function readProfile(method: "get" | "patch", body?: object) {
    const { account } = await call<{ account: AccountRecord }>(
      method,
      "/me",
      { account: accountShape },
      body,
      await requireIdToken(),
    );
    // An answer about an account that has been left meanwhile is dropped. Spreading the session
    // keeps its tokens beside the new account.
    if (session && account.uid === session.account.uid) await adopt({ ...session, account });
  }

  return {
    currentUser: () => session?.account ?? null,
    getIdToken,
    onAuthStateChanged: (report) => {
      let reported = false;
      // A wrapper for each subscription, so the same function can subscribe twice and each ends on
      // its own. It notes whether a report has been made.
      const once = (account: AccountRecord | null) => {
        reported = true;
        report(account);
      };
      listeners.add(once);
      void restored.then(() => {
        // Gives the first report after the restore, unless `adopt` was quicker or the subscription
        // has ended.
        if (!reported && listeners.has(once)) once(session?.account ?? null);
      });
      return () => void listeners.delete(once);
    },

    signInAnonymously: async () => {
      const next = await askForSession("/anonymous");
      // Somebody may have signed in by another road meanwhile.
      if (!session) await adopt(next);
    },
    // The guest's token is fetched first, as it tells the backend which account to link. With
    // nobody signed in it fails before the credential is sent.
    linkWithCredential: async (credential) => void (await enter("/link", credential, await requireIdToken())),
    signInWithCredential: async (credential) => Boolean((await enter("/sign-in", credential)).isNew),

    sendSignInLink: async (email) => {
      // No web site hands a local link on to the app, so it leads here at once.
      const continueUrl = incomingLinks.ownAddress;
      await call("post", "/email-links", "record", { email, continueUrl } satisfies EmailLinkRequest);
    },
    isSignInLink: (address) => {
      const parameters = URL.canParse(address) ? new URL(address).searchParams : undefined;
      // An address that cannot be parsed, another mode or an empty code all give false.
      return parameters?.get("mode") === "signIn" && Boolean(parameters.get("code"));
    },

    updateDisplayName: (displayName) => readProfile("patch", { displayName }),
    reloadCurrentUser: async () => {
      // With nobody signed in there is nothing to reload, so this ends quietly where `readProfile`
      // alone would throw.
      if (await getIdToken()) await readProfile("get");
    },
    // Purely local: the session and its stored copy go without asking the backend, so it works
    // offline.
    signOut: () => adopt(null),
  };
}
