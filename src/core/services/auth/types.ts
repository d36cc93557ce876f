// What the app needs of an identity service. Every run has an account: anonymous at first, named once a provider's
// credential is linked to it.
import type { AccountRecord, Credential } from "./wire";

export type Auth = {
  /** Null while nobody is signed in, and until the account of the last run has been restored. */
  currentUser(): AccountRecord | null;
  /** Renewed when it has expired. Undefined while nobody is signed in. */
  getIdToken(): Promise<string | undefined>;
  /**
   * Reports the account once as soon as it is known, and again whenever another account, or nobody, is signed in.
   * Linking a credential keeps the account and reports nothing. Answers with the function that ends it.
   */
  onAuthStateChanged(report: (account: AccountRecord | null) => void): () => void;

  signInAnonymously(): Promise<void>;
  /**
   * Gives the current account a name; it keeps its id and all that belongs to it. A mail's link and a token of Apple's
   * serve once, and a refusal uses them up too.
   */
  linkWithCredential(credential: Credential): Promise<void>;
  /** Goes to the account that the credential belongs to, or to a new one: the answer tells whether it is new. */
  signInWithCredential(credential: Credential): Promise<boolean>;

  sendSignInLink(email: string, settings: SignInLinkSettings): Promise<void>;
  isSignInLink(address: string): boolean;

  updateDisplayName(displayName: string): Promise<void>;
  /** Asks the service for the current account's profile. */
  reloadCurrentUser(): Promise<void>;
  /** The providers' dialogs keep no session of their own, so nothing is left of the account. */
  signOut(): Promise<void>;
};

export type SignInLinkSettings = {
  /** Where the link leads; the service adds its code. */
  continueUrl: string;
  handleInApp: boolean;
  iosBundleId: string;
  android: { packageName: string; installApp: boolean; minimumVersion: string };
};

/** `token` is missing when the provider gave none. The rest comes from Apple only. */
export type ProviderAnswer = { token?: string; nonce?: string; givenName?: string; familyName?: string };

export class AuthError extends Error {
  override name = "AuthError";

  constructor(
    readonly code: string,
    message: string,
    cause?: unknown,
  ) {
    super(message, { cause });
  }
}

export const cancelled = () => new AuthError("auth/cancelled", "The sign-in was cancelled");
export const isCancelled = (error: unknown) => error instanceof AuthError && error.code === "auth/cancelled";
