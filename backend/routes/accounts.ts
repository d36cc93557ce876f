// The identity service: anonymous accounts, provider sign-in with a local account chooser, e-mail links.
import { randomBytes } from "node:crypto";
import { Hono } from "hono";
import { html } from "hono/html";
import type {
  AccountRecord,
  AccountSession,
  AuthErrorCode,
  EmailLinkRequest,
  NewProviderPerson,
  ProfileUpdate,
  SentMail,
  TokenRequest,
} from "@/core/services/auth/wire";
import { readJson, refuse, requireText, signedIn, type Ask, type BackendEnv } from "../http";
import { forgetAccount } from "../stores/accountDeletion";
import {
  accountOfAddress,
  accountOfCredential,
  accountOfRefreshToken,
  addProviderPerson,
  createAccount,
  isProvider,
  issueIdToken,
  issueRefreshToken,
  linkCredential,
  personOfCredential,
  providerPeople,
  removeAccount,
  type Account,
} from "../stores/accounts";

export const accountRoutes = new Hono<BackendEnv>();

/**
 * Sent mails, newest first. They are held in memory, so a restart forgets them and their links
 * stop working.
 */
const outbox: (SentMail & { code: string })[] = [];

/** A mail's code and a token of Apple's serve once, also when the answer was a refusal. */
const spent = new Set<string>();
/**
 * Asking also marks the value as used. The size is read before the add, so a new value gives 0 ===
 * 1, false, and the same one again gives 1 === 1, true. Call it only when the value is really
 * being redeemed.
 */
const isSpent = (once: string) => spent.size === spent.add(once).size;

/**
 * Several callers go on without a `return`, so they count on this to throw and end the request.
 */
const deny = (status: 400 | 401 | 403 | 409, code: AuthErrorCode, message: string) =>
  refuse(status, message, { code });

/**
 * Takes out `disabled`, which the client's record does not have. Every account sent to a client
 * passes through here.
 */
const publicRecord = ({ disabled: _, ...record }: Account): AccountRecord => record;

/**
 * Refuses a disabled account before any token is issued, then hands out a fresh id token and
 * refresh token together with the public record.
 */
function openSession(account: Account): AccountSession {
  if (account.disabled) deny(403, "auth/user-disabled", "This account is disabled");
  return {
    account: publicRecord(account),
    ...issueIdToken(account.uid),
    refreshToken: issueRefreshToken(account.uid),
  };
}

/** Who a credential speaks of. */
async function readCredential(c: Ask) {
  // The defaults turn missing fields into empty strings, so an incomplete body ends in one of the
  // refusals below and not in a TypeError.
  const { provider = "", token = "", email = "", link = "" } = await readJson<Record<string, string>>(c);
  if (provider === "email") {
    const code = URL.canParse(link) ? new URL(link).searchParams.get("code") : null;
    const mail = outbox.find((one) => one.code === code && one.email.toLowerCase() === email.toLowerCase());
    // The order matters: a code is marked as spent only once a mail with this code and address was
    // found. Trying a link with the wrong address therefore leaves it usable for the right one.
    if (!mail || isSpent(mail.code))
      return deny(400, "auth/invalid-action-code", "This link was used or is not for this address");
    // The lower-case address is the id, so different spellings of one address lead to the same
    // credential. `email` keeps the spelling of the request.
    const person = { id: mail.email.toLowerCase(), email: mail.email, name: "" };
    return { provider: "email" as const, person };
  }
  const person = isProvider(provider) ? personOfCredential(provider, token) : undefined;
  // The provider is tested again so that TypeScript knows its type in the return below.
  if (!person || !isProvider(provider)) {
    return deny(400, "auth/invalid-credential", "The provider does not know this credential");
  }
  // Only Apple's tokens are used up. Those of the other providers may be presented again.
  if (provider === "apple" && isSpent(token))
    deny(400, "auth/missing-or-invalid-nonce", "This credential was used before");
  return { provider, person };
}

accountRoutes.post("/anonymous", (c) => c.json(openSession(createAccount())));

// Issues a new id token but returns the same refresh token that was sent. An unknown token answers
// 401, which asks for a new sign-in, while a disabled account answers 403.
accountRoutes.post("/token", async (c) => {
  const { refreshToken = "" } = await readJson<TokenRequest>(c);
  const account = accountOfRefreshToken(refreshToken);
  if (!account) return deny(401, "auth/user-token-expired", "The session has ended, sign in again");
  if (account.disabled) return deny(403, "auth/user-disabled", "This account is disabled");
  return c.json({ account: publicRecord(account), ...issueIdToken(account.uid), refreshToken });
});

accountRoutes.get("/me", (c) => c.json({ account: publicRecord(signedIn(c)) }));

accountRoutes.patch("/me", async (c) => {
  const account = signedIn(c);
  account.displayName = requireText((await readJson<ProfileUpdate>(c)).displayName, "displayName");
  return c.json({ account: publicRecord(account) });
});

// Takes no id from the request, so a caller can delete only the account that is signed in.
accountRoutes.delete("/me", (c) => {
  const { uid } = signedIn(c);
  forgetAccount(uid);
  removeAccount(uid);
  return c.json({});
});

accountRoutes.post("/link", async (c) => {
  const account = signedIn(c);
  // Looked at first: what serves once is not used up by it.
  const asked = await readJson(c);
  // One credential per provider: a second Google account, say, is refused here before
  // readCredential can spend anything.
  if (account.providers.includes(String(asked.provider)))
    deny(409, "auth/provider-already-linked", "The account already has this provider");
  const { provider, person } = await readCredential(c);
  const owner = accountOfCredential(`${provider}:${person.id}`);
  // A credential that already belongs to this same account is let through. Only a different owner
  // is a conflict.
  if (owner && owner !== account) {
    deny(409, "auth/credential-already-in-use", "Another account uses this credential");
  }
  // The credential may be unknown while its address belongs to another account. Linking it would
  // leave two accounts with one address.
  const namesake = accountOfAddress(person.email);
  if (namesake && namesake !== account) {
    deny(409, "auth/email-already-in-use", "Another account uses this address");
  }
  linkCredential(account, provider, person.id);
  // Fills a gap only: an address that the account already has stays.
  account.email ||= person.email;
  // Apple hands the name to the app, which decides what to store.
  if (provider !== "apple") account.displayName ||= person.name;
  return c.json(openSession(account));
});

// Finds the account in three steps: by the credential, then by the address, and otherwise by
// creating one. A credential found by address is linked, so the next sign-in succeeds at the first
// step.
accountRoutes.post("/sign-in", async (c) => {
  const { provider, person } = await readCredential(c);
  const owner = accountOfCredential(`${provider}:${person.id}`);
  const namesake = accountOfAddress(person.email);
  // A match by address alone would let a Facebook sign-in into an existing account. Once the
  // credential is linked, `owner` is set and this no longer applies.
  if (!owner && namesake && provider === "facebook")
    deny(409, "auth/account-exists-with-different-credential", "Facebook does not vouch for addresses");
  // Apple hands the name to the app, which decides what to store.
  const displayName = provider === "apple" ? "" : person.name;
  const account = owner ?? namesake ?? createAccount({ email: person.email, displayName });
  if (!owner) linkCredential(account, provider, person.id);
  // True only when neither the credential nor the address was known, that is, when an account was
  // just created.
  return c.json({ ...openSession(account), isNew: !owner && !namesake });
});

accountRoutes.get("/providers/:provider/people", (c) => {
  const provider = c.req.param("provider");
  if (!isProvider(provider)) return refuse(404, "No such provider");
  return c.json({ people: providerPeople(provider) });
});

accountRoutes.post("/providers/:provider/people", async (c) => {
  const provider = c.req.param("provider");
  if (!isProvider(provider)) return refuse(404, "No such provider");
  const { name, email } = await readJson<NewProviderPerson>(c);
  return c.json(addProviderPerson(provider, requireText(name, "name"), requireText(email, "email")));
});

accountRoutes.post("/email-links", async (c) => {
  const { email = "", continueUrl = "" } = await readJson<EmailLinkRequest>(c);
  if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email))
    deny(400, "auth/invalid-email", "That is not an e-mail address");
  // The outbox page shows it as a link, which must not be a script.
  if (!/^(https?|plinthora):\/\//.test(continueUrl) || !URL.canParse(continueUrl))
    refuse(400, '"continueUrl" must be an address');
  // 18 random bytes make exactly 24 base64url characters, without padding and with nothing that a
  // query would have to escape.
  const code = randomBytes(18).toString("base64url");
  const link = new URL(continueUrl);
  // `set` replaces a `mode` or `code` that the address already had and leaves its other parameters
  // alone. readCredential later reads `code` back out of this link.
  link.searchParams.set("mode", "signIn");
  link.searchParams.set("code", code);
  outbox.unshift({ email, link: link.href, sentAt: new Date().toISOString(), code });
  return c.json({});
});

accountRoutes.get("/outbox", (c) => {
  const mails: SentMail[] = outbox.map(({ email, link, sentAt }) => ({ email, link, sentAt }));
  // Browsers name text/html in their Accept header and get the page. Other clients get the same
  // mails as JSON.
  if (!c.req.header("accept")?.includes("text/html")) return c.json({ mails });
  // The `html` tag escapes the values put into it, so an address or link appears as text and
  // cannot add markup.
  return c.html(
    html`<!doctype html>
      <meta name="viewport" content="width=device-width" />
      <title>Sent e-mails</title>
      <style>
        body {
          font: 16px/1.5 system-ui;
          max-width: 40rem;
          margin: 2rem auto;
          padding: 0 1rem;
          color: #1d2939;
        }
        li {
          margin: 1rem 0;
          overflow-wrap: anywhere;
        }
        small {
          display: block;
          color: #667085;
        }
      </style>
      <h1>Sent e-mails</h1>
      ${mails.length ? "" : html`<p>Nothing was sent yet.</p>`}
      <ul>
        ${mails.map(
          (mail) =>
            html`<li>
              To ${mail.email} <small>${mail.sentAt}</small><a href="${mail.link}">${mail.link}</a>
            </li>`,
        )}
      </ul>`,
  );
});
