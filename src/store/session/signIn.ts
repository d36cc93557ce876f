// The roads from the guest's account to a named one. A credential is linked to that account, which keeps its id and its
// projects; one that another account owns leads to that account, and a guest with projects is asked before. Each road
// resolves only when a named account is current.
import { service } from "@/core/api/clients";
import { config } from "@/core/config";
import { FirebaseAuthErrorCodes, iOSBundleId } from "@/core/constants";
import { keyValueStore } from "@/core/device/keyValueStore";
import { showDialog } from "@/core/overlays";
import { trackLogin, trackSignUp } from "@/core/services/analytics/trackEvent";
import { auth } from "@/core/services/auth/auth";
import { providerDialogs } from "@/core/services/auth/providerDialogs";
import { AuthError, cancelled, type ProviderAnswer } from "@/core/services/auth/types";
import type { Credential, ProviderName } from "@/core/services/auth/wire";
import { dispatch, getState } from "@/core/storeAccessors";
import { myProjectsAsyncThunk } from "./accountThunks";
import { refreshSessionUser } from "./refreshSessionUser";
import { selectIsLoggedIn } from "./sessionSelectors";

const emailKey = "LoginEmail";

const codeOf = (error: unknown) => (error instanceof AuthError ? error.code : undefined);

const inUseCodes: (string | undefined)[] = [
  FirebaseAuthErrorCodes["auth/credential-already-in-use"],
  FirebaseAuthErrorCodes["auth/email-already-in-use"],
];

/** Whether a sign-in was refused because another account owns the credential. */
export const isInUse = (error: unknown) => inUseCodes.includes(codeOf(error));

/** Neither says anything about the credential, which may be tried again. */
const isBrokenOff = (error: unknown) =>
  ["auth/cancelled", "auth/network-request-failed"].includes(codeOf(error) ?? "");

function onAccountLinked(method: Credential["provider"]) {
  trackSignUp(method);
  service.post("user/notifyAccountLinked").catch(() => undefined);
}

function onSignInError(error: unknown) {
  if (codeOf(error) === "auth/cancelled") return;
  let title = "Something went wrong. Please try again";
  if (isInUse(error)) title = "An account already exists with this email, please use that account.";
  if (codeOf(error) === FirebaseAuthErrorCodes["auth/user-disabled"])
    title = `You have requested to delete your account. Please contact us at ${config.supportEmail} to restore your account.`;
  showDialog({ title });
}

/** Projects that could not be loaded count: they would be lost. */
async function hasProjects() {
  const loaded = await dispatch(myProjectsAsyncThunk());
  if (!myProjectsAsyncThunk.fulfilled.match(loaded)) return true;
  const { projects, virtualStagingProjects } = loaded.payload;
  return projects.length + virtualStagingProjects.length > 0;
}

/** Nobody comes back to a guest's account that was left. */
async function askToLeaveProjects() {
  if (!(await hasProjects())) return;
  await new Promise<void>((resolve, reject) => {
    const stay = () => reject(cancelled());
    showDialog({
      title: "Leave your projects behind?",
      message:
        "You have an account already. The projects that you made as a guest do not move to it, and you cannot open them again.",
      buttons: [
        { text: "Cancel", style: "cancel", onPress: stay },
        { text: "Sign in anyway", style: "destructive", onPress: () => resolve() },
      ],
      onDismiss: stay,
    });
  });
}

/** Tells whether the guest's account was kept. A failure has been shown to the user. */
async function enterWith(credential: Credential): Promise<boolean> {
  try {
    // Before the device has answered, nobody seems to be signed in.
    await auth.getIdToken();
    if (auth.currentUser()?.isAnonymous) {
      const refusal = await auth.linkWithCredential(credential).catch((error: unknown) => error);
      if (!refusal) return true;
      // A Facebook account is only ever linked.
      if (!isInUse(refusal) || credential.provider === "facebook") throw refusal;
      await askToLeaveProjects();
    }
    await auth.signInWithCredential(credential);
    return false;
  } catch (error) {
    onSignInError(error);
    throw error;
  }
}

async function updateDisplayNameForAppleLogin({ givenName, familyName }: ProviderAnswer) {
  const name = `${givenName ?? ""} ${familyName ?? ""}`;
  // The sign-in stands whether or not the name can be stored.
  if (name.length > 1) await auth.updateDisplayName(name).catch(() => undefined);
}

const noToken: Record<ProviderName, string> = {
  apple: "Failed to get Apple identity token",
  google: "Failed to get Google ID token",
  facebook: "Facebook login failed",
};

async function signInWithProvider(provider: ProviderName) {
  if (selectIsLoggedIn(getState())) return;
  const answer = await providerDialogs[provider]();
  if (!answer.token) throw new Error(noToken[provider]);
  const isLinked = await enterWith({ provider, token: answer.token, nonce: answer.nonce });
  if (!isLinked) {
    if (provider === "google") trackLogin();
    return;
  }
  if (provider === "apple") await updateDisplayNameForAppleLogin(answer);
  refreshSessionUser();
  onAccountLinked(provider);
}

export const signInWithApple = () => signInWithProvider("apple");
export const signInWithGoogle = () => signInWithProvider("google");
export const signInWithFacebook = () => signInWithProvider("facebook");

/** Whether the link is on its way. A failure has been shown to the user. */
export async function sendSignInLinkToEmail(email: string): Promise<boolean> {
  try {
    await auth.sendSignInLink(email, {
      continueUrl: config.webUrl,
      handleInApp: true,
      iosBundleId: iOSBundleId,
      android: { packageName: iOSBundleId, installApp: true, minimumVersion: "12" },
    });
    await keyValueStore.set(emailKey, email);
    return true;
  } catch (error) {
    onSignInError(error);
    return false;
  }
}

/** Works once for each link sent, on the device that asked for it. */
export async function signInWithEmailLink(link: string) {
  const email = await keyValueStore.get(emailKey).catch(() => undefined);
  if (!email) {
    const error = new Error("Email not found");
    onSignInError(error);
    throw error;
  }
  try {
    await enterWith({ provider: "email", email, link });
  } catch (error) {
    if (!isBrokenOff(error)) void keyValueStore.remove(emailKey);
    throw error;
  }
  void keyValueStore.remove(emailKey);
  refreshSessionUser();
  onAccountLinked("email");
}
