// The roads from the anonymous account to a named one. A provider's credential is linked to the current account,
// which keeps its id and its projects; a credential that another account owns leads to that account. An e-mail link
// always leads to the address's own account. Each road resolves only when a named account is current.
import { service } from "@/core/api/clients";
import { config } from "@/core/config";
import { FirebaseAuthErrorCodes, iOSBundleId } from "@/core/constants";
import { keyValueStore } from "@/core/device/keyValueStore";
import { showDialog } from "@/core/overlays";
import { trackLogin, trackSignUp } from "@/core/services/analytics/trackEvent";
import { auth } from "@/core/services/auth/auth";
import { providerDialogs } from "@/core/services/auth/providerDialogs";
import { AuthError, type ProviderAnswer } from "@/core/services/auth/types";
import type { ProviderCredential, ProviderName } from "@/core/services/auth/wire";
import { refreshSessionUser } from "./refreshSessionUser";

const emailKey = "LoginEmail";

const codeOf = (error: unknown) => (error instanceof AuthError ? error.code : undefined);

const inUseCodes: (string | undefined)[] = [
  FirebaseAuthErrorCodes["auth/credential-already-in-use"],
  FirebaseAuthErrorCodes["auth/email-already-in-use"],
];

/** Whether a sign-in was refused because another account owns the credential. */
export const isInUse = (error: unknown) => inUseCodes.includes(codeOf(error));

function onAccountLinked(method: ProviderName | "email") {
  trackSignUp(method);
  service.post("user/notifyAccountLinked").catch(() => undefined);
}

function onSignInError(error: unknown) {
  showDialog({
    title:
      codeOf(error) === FirebaseAuthErrorCodes["auth/user-disabled"]
        ? `You have requested to delete your account. Please contact us at ${config.supportEmail} to restore your account.`
        : "Something went wrong. Please try again",
  });
}

async function updateDisplayNameForAppleLogin({ givenName, familyName }: ProviderAnswer) {
  const name = `${givenName ?? ""} ${familyName ?? ""}`;
  // The sign-in stands whether or not the name can be stored.
  if (name.length > 1) await auth.updateDisplayName(name).catch(() => undefined);
}

type Provider = {
  noToken: string;
  onLinked?(answer: ProviderAnswer): Promise<void>;
  /** Goes to the account that owns the credential. Left out when the user is to go there by another road. */
  onInUse?(credential: ProviderCredential, refusal: AuthError): Promise<void>;
};

const providers: Record<ProviderName, Provider> = {
  apple: {
    noToken: "Failed to get Apple identity token",
    onLinked: updateDisplayNameForAppleLogin,
    // An Apple token serves once; the refusal carries the credential that is still good.
    onInUse: (credential, refusal) => auth.signInWithCredential(refusal.credential ?? credential),
  },
  google: {
    noToken: "Failed to get Google ID token",
    onInUse: async (credential) => {
      await auth.signInWithCredential(credential);
      trackLogin();
    },
  },
  facebook: { noToken: "Facebook login failed" },
};

async function signInWithProvider(name: ProviderName) {
  const { noToken, onLinked, onInUse } = providers[name];
  const answer = await providerDialogs[name]();
  if (!answer.token) throw new Error(noToken);
  const credential = { provider: name, token: answer.token, nonce: answer.nonce };
  try {
    await auth.linkWithCredential(credential);
  } catch (error) {
    if (!(error instanceof AuthError) || !isInUse(error)) {
      onSignInError(error);
      throw error;
    }
    if (!onInUse) {
      showDialog({ title: "An account already exists with this email, please use that account." });
      throw error;
    }
    return onInUse(credential, error).catch((failure: unknown) => {
      onSignInError(failure);
      throw failure;
    });
  }
  await onLinked?.(answer);
  refreshSessionUser();
  onAccountLinked(name);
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
  try {
    const email = await keyValueStore.get(emailKey);
    if (!email) throw new Error("Email not found");
    await auth.signInWithLink(email, link);
    onAccountLinked("email");
  } catch (error) {
    onSignInError(error);
    throw error;
  } finally {
    void keyValueStore.remove(emailKey);
  }
}
