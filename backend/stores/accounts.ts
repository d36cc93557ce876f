// The accounts of the identity service and the tokens that prove them.
import { createHmac, randomBytes, randomUUID, timingSafeEqual } from "node:crypto";
import type { AccountRecord, ProviderName, ProviderPerson } from "@/core/services/auth/wire";
import { readEmulatorToken } from "../readEmulatorToken";

export type Account = AccountRecord & { disabled?: boolean };

const TOKEN_LIFE_MS = 60 * 60 * 1000;

// New with every start: tokens of an earlier run are refused like expired ones.
const signingKey = randomBytes(32);

const accounts = new Map<string, Account>();
const refreshTokens = new Map<string, string>();
/** "google:maya" or "email:maya@example.com" → uid */
const credentials = new Map<string, string>();

export function createAccount(details: Partial<Account> = {}): Account {
  const account: Account = {
    uid: randomUUID(),
    email: "",
    displayName: "",
    isAnonymous: true,
    providers: [],
    createdAt: new Date().toISOString(),
    ...details,
  };
  accounts.set(account.uid, account);
  return account;
}

export const findAccount = (uid: string) => accounts.get(uid);

export const accountOfCredential = (key: string) => accounts.get(credentials.get(key) ?? "");

/** An address has one account, whoever vouches for it. */
export const accountOfAddress = (email: string) =>
  [...accounts.values()].find((account) => email && account.email.toLowerCase() === email.toLowerCase());

/** Ties a sign-in method to the account, which is a named one from then on. */
export function linkCredential(account: Account, provider: ProviderName | "email", subject: string) {
  credentials.set(`${provider}:${subject}`, account.uid);
  account.isAnonymous = false;
  if (!account.providers.includes(provider)) account.providers.push(provider);
}

export function removeAccount(uid: string) {
  accounts.delete(uid);
  for (const [key, owner] of credentials) if (owner === uid) credentials.delete(key);
  for (const [token, owner] of refreshTokens) if (owner === uid) refreshTokens.delete(token);
}

const sign = (text: string) => createHmac("sha256", signingKey).update(text).digest("base64url");

function sealed(kind: string, value: object): string {
  const body = Buffer.from(JSON.stringify({ kind, ...value })).toString("base64url");
  return `${body}.${sign(body)}`;
}

function unsealed<T>(kind: string, token: string): T | undefined {
  const [body = "", signature = ""] = token.split(".");
  const given = Buffer.from(signature);
  const expected = Buffer.from(sign(body));
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined;
  const value = JSON.parse(Buffer.from(body, "base64url").toString());
  return value.kind === kind ? (value as T) : undefined;
}

export function issueIdToken(uid: string, lifeMs = TOKEN_LIFE_MS) {
  const expiresAt = Date.now() + lifeMs;
  return { idToken: sealed("identity", { uid, expiresAt }), expiresAt };
}

/** Anybody can write an emulator's token, so only a backend that was started for them takes one. */
function emulatorClaim(idToken: string) {
  const claim = process.env.TAKE_EMULATOR_TOKENS ? readEmulatorToken(idToken) : undefined;
  if (!claim) return undefined;
  const { uid, email, name, providers } = claim;
  const account = accounts.get(uid) ?? createAccount({ uid });
  // A token from before the linking may still be on its way.
  if (providers.length) Object.assign(account, { email, providers, isAnonymous: false });
  account.displayName ||= name;
  return claim;
}

/** The account that a token proves; nothing for a forged, expired or orphaned one. */
export function accountOfToken(idToken: string): Account | undefined {
  const claim = unsealed<{ uid: string; expiresAt: number }>("identity", idToken) ?? emulatorClaim(idToken);
  if (!claim || claim.expiresAt <= Date.now()) return undefined;
  const account = accounts.get(claim.uid);
  return account?.disabled ? undefined : account;
}

export function issueRefreshToken(uid: string): string {
  const token = randomBytes(24).toString("base64url");
  refreshTokens.set(token, uid);
  return token;
}

export const accountOfRefreshToken = (token: string) => accounts.get(refreshTokens.get(token) ?? "");

// People with an account at a sign-in provider, as its dialog would offer them.
const people: Record<ProviderName, Omit<ProviderPerson, "token">[]> = {
  google: [
    { id: "maya", name: "Maya Lindqvist", email: "maya.lindqvist@example.com" },
    { id: "tomas", name: "Tomás Ferreira", email: "tomas.ferreira@example.com" },
  ],
  apple: [{ id: "ines", name: "Inès Caron", email: "ines.caron@example.com" }],
  facebook: [{ id: "jonas", name: "Jonas Albrecht", email: "jonas.albrecht@example.com" }],
};

export const isProvider = (name: string): name is ProviderName => Object.hasOwn(people, name);

const withToken = (provider: ProviderName, person: Omit<ProviderPerson, "token">): ProviderPerson => ({
  ...person,
  token: sealed("provider", { provider, id: person.id, nonce: randomUUID() }),
});

export const providerPeople = (provider: ProviderName) =>
  people[provider].map((one) => withToken(provider, one));

export function addProviderPerson(provider: ProviderName, name: string, email: string): ProviderPerson {
  const person = { id: randomUUID(), name, email };
  people[provider].push(person);
  return withToken(provider, person);
}

export function personOfCredential(provider: ProviderName, token: string) {
  const claim = unsealed<{ provider: string; id: string }>("provider", token);
  return claim?.provider === provider ? people[provider].find((one) => one.id === claim.id) : undefined;
}
