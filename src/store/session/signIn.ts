// The roads from the guest's account to a named one. A credential is linked to that account, which keeps its id and its
// work; one that another account owns leads to that account, and a guest with work is asked before. Each road resolves
// only when a named account is current.
import { accountStore } from "@/core/accountData";
import { service } from "@/core/api/clients";
import { config } from "@/core/config";
import { FirebaseAuthErrorCodes, iOSBundleId } from "@/core/constants";
import { getHasTies } from "@/core/device/flags";
import { keyValueStore } from "@/core/device/keyValueStore";
import { type DialogButton, showDialog } from "@/core/overlays";
import { trackLogin, trackSignUp } from "@/core/services/analytics/trackEvent";
import { auth } from "@/core/services/auth/auth";
import { providerDialogs } from "@/core/services/auth/providerDialogs";
import { AuthError, cancelled, isCancelled, type ProviderAnswer } from "@/core/services/auth/types";
import type { Credential, ProviderName } from "@/core/services/auth/wire";
import { getState } from "@/core/storeAccessors";
import { isWorkOpen } from "@/core/useLeaveQuestion";
import { pause } from "@/core/utils/pause";
import { loadBoards } from "../board/boardThunks";
import { loadChats, loadMyProjects } from "./accountThunks";
import { refreshSessionUser } from "./refreshSessionUser";
import { selectIsLoggedIn } from "./sessionSelectors";

const emailKey = "LoginEmail";
/** Set while a guest who has agreed to leave their work waits for the link that does it. */
const leavingKey = "LoginLeavesWork";

const codeOf = (error: unknown) => (error instanceof AuthError ? error.code : "");

const inUseCodes: string[] = [
  FirebaseAuthErrorCodes["auth/credential-already-in-use"],
  FirebaseAuthErrorCodes["auth/email-already-in-use"],
  "auth/account-exists-with-different-credential",
];
const usedUpCodes = ["auth/missing-or-invalid-nonce", "auth/invalid-action-code", "auth/expired-action-code"];

/** Facebook does not vouch for an address: it opens the accounts that it has made, and no other. */
const leadsToOwner = (refusal: unknown, { provider }: Credential) =>
  isInUse(refusal) &&
  (provider !== "facebook" || codeOf(refusal) === FirebaseAuthErrorCodes["auth/credential-already-in-use"]);

/** Whether a sign-in was refused because another account has the credential, or its address. */
export const isInUse = (error: unknown) => inUseCodes.includes(codeOf(error));

function onAccountLinked(method: Credential["provider"]) {
  trackSignUp(method);
  service.post("user/notifyAccountLinked").catch(() => undefined);
}

function onSignInError(error: unknown) {
  if (isCancelled(error)) return;
  let title = "Something went wrong. Please try again";
  if (isInUse(error)) title = "An account already exists with this email, please use that account.";
  if (codeOf(error) === FirebaseAuthErrorCodes["auth/user-disabled"])
    title = `You have requested to delete your account. Please contact us at ${config.supportEmail} to restore your account.`;
  showDialog({ title });
}

/** The user cannot do anything else meanwhile. */
const longestLook = 8000;

/** Everybody is given an empty board. What could not be loaded in time counts: it would be lost. */
async function hasWork() {
  const found = Promise.all([loadMyProjects(), loadBoards(), loadChats()]).then(
    ([{ projects, virtualStagingProjects }, boards, chats]) =>
      projects.length + virtualStagingProjects.length + chats.length > 0 ||
      boards.some(({ is_default, pins }) => !is_default || Boolean(pins?.length)),
    () => true,
  );
  return (await Promise.race([found, pause(longestLook).then(() => true)])) || isWorkOpen();
}

async function hasAccount() {
  // Before the device has answered, nobody seems to be signed in.
  if (!auth.currentUser()) await auth.getIdToken().catch(() => undefined);
  return auth.currentUser()?.isAnonymous === false;
}

const confirm = (title: string, message: string, yes: DialogButton) =>
  new Promise<void>((resolve, reject) => {
    const refuse = () => reject(cancelled());
    showDialog({
      title,
      message,
      buttons: [
        { text: "Cancel", style: "cancel", onPress: refuse },
        { ...yes, onPress: () => resolve() },
      ],
      onDismiss: refuse,
    });
  });

/** Nobody comes back to a guest's account that was left. */
const askToLeaveWork = () =>
  confirm(
    "Leave your work behind?",
    "You have an account already. Projects, boards, chats and unsaved results that you made as a guest do not move to it, and you cannot open them again.",
    { text: "Sign in anyway", style: "destructive" },
  );

/**
 * Tells whether the account is newly a named one. A failure has been shown to the user. What serves once may be used up
 * by the attempt to link it: `renew` gets another, and tells of its failures itself.
 */
async function enterWith(
  credential: Credential,
  renew: () => Promise<Credential>,
  hasAgreed = false,
): Promise<boolean> {
  const servesOnce = credential.provider === "apple" || credential.provider === "email";
  const enter = () => auth.signInWithCredential(credential);
  try {
    if (!auth.currentUser() || hasAgreed) return await enter();
    const hadWork = servesOnce ? await hasWork() : undefined;
    if (hadWork === false && !(await getHasTies().catch(() => true))) return await enter();
    const refusal = await auth.linkWithCredential(credential).catch((error: unknown) =>
      // An earlier attempt has worked, and its answer was lost.
      codeOf(error) === "auth/provider-already-linked" ? auth.reloadCurrentUser() : error,
    );
    if (!refusal) return true;
    if (!leadsToOwner(refusal, credential)) throw refusal;
    if (hadWork ?? (await hasWork())) await askToLeaveWork();
    return await enter().catch(async (error: unknown) => {
      if (!usedUpCodes.includes(codeOf(error))) throw error;
      return auth.signInWithCredential(await renew().catch(() => Promise.reject(cancelled())));
    });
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
  let answer: ProviderAnswer = {};
  const ask = async (): Promise<Credential> => {
    answer = await providerDialogs[provider]();
    if (!answer.token) throw new Error(noToken[provider]);
    return { provider, token: answer.token, nonce: answer.nonce };
  };
  const askAgain = async () => {
    await confirm(
      "Please sign in once more",
      "We found your account. It opens as soon as you have signed in again.",
      { text: "Continue" },
    );
    return ask();
  };
  const credential = await ask();
  // A mail's link can have been opened beside the dialog.
  if (await hasAccount()) return;
  const isNew = await enterWith(credential, askAgain);
  if (!isNew) {
    if (provider !== "apple") trackLogin();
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
export async function sendSignInLinkToEmail(email: string, leavesWork = false): Promise<boolean> {
  try {
    await auth.sendSignInLink(email, {
      continueUrl: config.webUrl,
      handleInApp: true,
      iosBundleId: iOSBundleId,
      android: { packageName: iOSBundleId, installApp: true, minimumVersion: "12" },
    });
    await keyValueStore.set(emailKey, email);
    await (leavesWork ? accountStore.set(leavingKey, "true") : accountStore.remove(leavingKey));
    return true;
  } catch (error) {
    onSignInError(error);
    return false;
  }
}

async function sendAnotherLink(email: string): Promise<never> {
  if (await sendSignInLinkToEmail(email, true))
    showDialog({
      title: "We sent you another link",
      message: `The first one found your account, and a link works only once. Open the new one, sent to ${email}, to sign in.`,
    });
  throw cancelled();
}

async function followLink(link: string) {
  // By another road, or by this link: whoever has an account stays in it.
  if (await hasAccount()) throw cancelled();
  const email = await keyValueStore.get(emailKey).catch(() => null);
  if (!email) {
    const error = new Error("Email not found");
    onSignInError(error);
    throw error;
  }
  const leavesWork = Boolean(await accountStore.get(leavingKey).catch(() => null));
  await enterWith({ provider: "email", email, link }, () => sendAnotherLink(email), leavesWork);
  void keyValueStore.remove(emailKey);
  refreshSessionUser();
  onAccountLinked("email");
}

let underWay: Promise<void> | undefined;

/**
 * Works on the device that asked for the link. The address is kept until somebody is signed in: an old link, or one that
 * anybody made up, does not spoil the one that is on its way. A second press joins the first.
 */
export const signInWithEmailLink = (link: string) =>
  (underWay ??= followLink(link).finally(() => (underWay = undefined)));
