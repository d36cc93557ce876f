// What the identity service takes and answers, shared by the app's local adapter and the local backend.
// Paths start at "/accounts". Calls that concern the current account carry its identity token as a bearer.

export type ProviderName = "google" | "apple" | "facebook";

export type AccountRecord = {
  uid: string;
  /** Empty for an anonymous account. */
  email: string;
  displayName: string;
  isAnonymous: boolean;
  /** "google", "apple", "facebook" or "email", in the order in which they were linked. */
  providers: string[];
  createdAt: string;
};

/** Answer of every call that signs somebody in or renews the identity token. */
export type AccountSession = {
  account: AccountRecord;
  idToken: string;
  /** Milliseconds since the epoch; ask for a new token before. */
  expiresAt: number;
  refreshToken: string;
  /** Whether a sign-in has made the account. */
  isNew?: boolean;
};

/** What a provider's dialog hands over, Apple's token tied to a nonce; or a mail's link with the address it went to. */
export type Credential =
  | { provider: ProviderName; token: string; nonce?: string }
  | { provider: "email"; email: string; link: string };

/** A person that the local account chooser offers; `token` makes the credential. */
export type ProviderPerson = { id: string; name: string; email: string; token: string };

/** POST /token → AccountSession. POST /anonymous takes nothing and answers the same. */
export type TokenRequest = { refreshToken: string };

/**
 * POST /link (bearer: keeps the account) takes a `Credential` and answers an AccountSession. So does POST /sign-in, which
 * goes to the account of the credential, or else of its address, or else to a new one.
 */

/** GET /providers/:provider/people → {people}; POST there adds a person and answers with it. */
export type ProviderPeople = { people: ProviderPerson[] };
export type NewProviderPerson = { name: string; email: string };

/** GET /me → {account}; PATCH /me → {account}; DELETE /me removes the account for good. */
export type ProfileUpdate = { displayName: string };

/**
 * POST /email-links → {}. The link that goes out is `continueUrl` with the parameters "mode=signIn" and
 * "code"; it works once. GET /outbox lists what was sent, as a page or, asked for JSON, as {mails}.
 */
export type EmailLinkRequest = { email: string; continueUrl: string };
export type SentMail = { email: string; link: string; sentAt: string };

export type AuthErrorCode =
  | "auth/credential-already-in-use"
  | "auth/email-already-in-use"
  | "auth/account-exists-with-different-credential"
  | "auth/provider-already-linked"
  | "auth/user-disabled"
  | "auth/user-token-expired"
  | "auth/invalid-credential"
  | "auth/missing-or-invalid-nonce"
  | "auth/invalid-email"
  | "auth/invalid-action-code";

/** Body of every refused call. */
export type AuthErrorBody = { code: AuthErrorCode; message: string };
