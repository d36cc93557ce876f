// Identity kept by Firebase. Callers get it through `deferredAuth`, which answers while this is still loading.
import { FirebaseError, type FirebaseApp } from "firebase/app";
import * as sdk from "firebase/auth";
import { incomingLinks } from "@/core/device/incomingLinks";
import { persistence } from "./persistence";
import { AuthError, type Auth } from "./types";
import type { AccountRecord, Credential } from "./wire";

/**
 * Puts the Firebase SDK behind the app's own records, credentials and errors. Sign-ins, linking
 * and renaming wait in one queue, which opens once the SDK has restored the stored account;
 * signing out does not wait in it. Asking for a token or a reload goes past the queue too, and
 * signs the user out when the service answers that the account is gone.
 */
function credentialOf(given: Credential): sdk.AuthCredential {
  switch (given.provider) {
    case "google":
      return sdk.GoogleAuthProvider.credential(given.token);
    case "facebook":
      return sdk.FacebookAuthProvider.credential(given.token);
    case "apple":
      return new sdk.OAuthProvider("apple.com").credential({ idToken: given.token, rawNonce: given.nonce });
    case "email":
      return sdk.EmailAuthProvider.credentialWithLink(given.email, given.link);
  }
}

/** The ways in which the service says that an account is gone. */
const endedCodes = /^auth\/(user-(disabled|token-expired|not-found)|invalid-(refresh|user)-token)$/;

function recordOf({ uid, email, displayName, isAnonymous, providerData, metadata }: sdk.User): AccountRecord {
  // Linking leaves what a provider knows in that provider's own entry.
  const ofProvider = (field: "email" | "displayName") =>
    providerData.find((one) => one[field])?.[field] ?? "";
  // For example, "google.com" becomes "google" and "password" becomes "email". A guest has no
  // provider entries, so the list is empty and the texts are "". Without a creation time the date
  // is the start of 1970.
  return {
    uid,
    email: email || ofProvider("email"),
    displayName: displayName || ofProvider("displayName"),
    isAnonymous,
    providers: providerData.map(({ providerId: id }) =>
      id === "password" ? "email" : id.replace(".com", ""),
    ),
    createdAt: new Date(metadata.creationTime ?? 0).toISOString(),
  };
}

function refuse(error: unknown): never {
  // The SDK's code is passed on unchanged, as callers decide by it. Other errors, such as the
  // `AuthError` of `requireUser`, go through as they are.
  throw error instanceof FirebaseError ? new AuthError(error.code, error.message, error) : error;
}

export function createFirebaseAuth(app: FirebaseApp, emulatorUrl?: string): Omit<Auth, "isSignInLink"> {
  const firebaseAuth = sdk.initializeAuth(app, { persistence });
  if (emulatorUrl) sdk.connectAuthEmulator(firebaseAuth, emulatorUrl, { disableWarnings: true });

  // One change of account at a time: a slow anonymous sign-in must not land on top of a named one.
  let turn: Promise<unknown> = firebaseAuth.authStateReady();
  function inTurn<Result>(change: () => Promise<Result>): Promise<Result> {
    // The caller gets `done` with its failure, while `turn` swallows that failure; otherwise one
    // refused change would make every later one fail.
    const done = turn.then(change).catch(refuse);
    turn = done.catch(() => undefined);
    return done;
  }

  function requireUser() {
    // Asked inside a queued change, so it sees the user whom the earlier changes have left.
    if (!firebaseAuth.currentUser) throw new AuthError("auth/no-current-user", "Nobody is signed in");
    return firebaseAuth.currentUser;
  }

  async function askAbout<Answer>(ask: (user: sdk.User) => Promise<Answer>) {
    await firebaseAuth.authStateReady();
    const user = firebaseAuth.currentUser;
    try {
      return user ? await ask(user) : undefined;
    } catch (error) {
      // `refuse` throws, so the next line is reached only with a code that ends the account. A
      // network failure leaves the user signed in.
      if (!(error instanceof FirebaseError && endedCodes.test(error.code))) refuse(error);
      // A late answer about a former user must not sign out the one who has come since. The caller
      // gets undefined either way.
      if (firebaseAuth.currentUser === user) await sdk.signOut(firebaseAuth);
    }
  }

  return {
    currentUser: () => firebaseAuth.currentUser && recordOf(firebaseAuth.currentUser),
    getIdToken: () => askAbout(sdk.getIdToken),
    onAuthStateChanged: (report) =>
      sdk.onAuthStateChanged(firebaseAuth, (user) => report(user && recordOf(user))),

    signInAnonymously: () =>
      inTurn(async () => {
        // Looked up when its turn comes, so a named sign-in queued earlier wins and an existing
        // guest is kept.
        if (!firebaseAuth.currentUser) await sdk.signInAnonymously(firebaseAuth);
      }),
    linkWithCredential: (given) =>
      inTurn(async () => void (await sdk.linkWithCredential(requireUser(), credentialOf(given)))),
    signInWithCredential: (given) =>
      inTurn(async () => {
        const entered = await sdk.signInWithCredential(firebaseAuth, credentialOf(given));
        return Boolean(sdk.getAdditionalUserInfo(entered)?.isNewUser);
      }),

    sendSignInLink: (email, { continueUrl, handleInApp, iosBundleId, android }) => {
      // In a browser the page is the app, and the link leads back to it.
      const settings = incomingLinks.ownAddress.startsWith("http")
        ? { url: incomingLinks.ownAddress }
        : { url: continueUrl, iOS: { bundleId: iosBundleId }, android };
      return sdk
        .sendSignInLinkToEmail(firebaseAuth, email, { ...settings, handleCodeInApp: handleInApp })
        .catch(refuse);
    },

    updateDisplayName: (displayName) => inTurn(() => sdk.updateProfile(requireUser(), { displayName })),
    reloadCurrentUser: () => askAbout(sdk.reload),
    signOut: () => sdk.signOut(firebaseAuth),
  };
}
