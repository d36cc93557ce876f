import type { AccountSession, AuthErrorBody, ProviderPerson, SentMail } from "@/core/services/auth/wire";
import { issueIdToken, accountOfToken, createAccount } from "./stores/accounts";
import { accountCalls, newTestAccount, type TestAccount } from "./testAccount";

const url = process.env.LOCAL_BACKEND_URL!;

const newPerson = async ({ post }: TestAccount) => {
  const details = { name: "Ada Berg", email: `ada-${Date.now()}-${Math.random()}@example.com` };
  return (await post<ProviderPerson>("accounts/providers/google/people", details)).body;
};

test("a token proves its account until it expires, and no altered one does", () => {
  const { uid } = createAccount();
  expect(accountOfToken(issueIdToken(uid).idToken)?.uid).toBe(uid);
  expect(accountOfToken(issueIdToken(uid, -1).idToken)).toBeUndefined();
  const [body, signature] = issueIdToken(uid).idToken.split(".");
  const forged = Buffer.from(JSON.stringify({ kind: "identity", uid, expiresAt: Date.now() * 2 }));
  expect(accountOfToken(`${forged.toString("base64url")}.${signature}`)).toBeUndefined();
  expect(accountOfToken(`${body}.`)).toBeUndefined();
});

test("linking keeps the account; the same credential elsewhere is refused and signs in to the first", async () => {
  const first = await newTestAccount();
  const credential = { provider: "google", token: (await newPerson(first)).token };
  const linked = await first.post<AccountSession>("accounts/link", credential);
  expect(linked.body.account).toMatchObject({ uid: first.session.account.uid, isAnonymous: false });

  const second = await newTestAccount();
  const refused = await second.post<AuthErrorBody>("accounts/link", credential);
  expect([refused.status, refused.body.code]).toEqual([409, "auth/credential-already-in-use"]);
  const { body } = await second.post<AccountSession>("accounts/sign-in", credential);
  expect(body.account.uid).toBe(first.session.account.uid);
});

test("an e-mail link signs in its address once", async () => {
  const { post, get } = await newTestAccount();
  const email = `kim-${Date.now()}@example.com`;
  await post("accounts/email-links", { email, continueUrl: "https://plinthora.app/" });
  const { mails } = (await get<{ mails: SentMail[] }>("accounts/outbox")).body;
  const link = mails.find((mail) => mail.email === email)!.link;

  const complete = (address: string) =>
    post<AuthErrorBody>("accounts/sign-in", { provider: "email", email: address, link });
  expect((await complete("somebody@else.com")).body.code).toBe("auth/invalid-action-code");
  expect((await complete(email)).body).toMatchObject({ account: { email, isAnonymous: false } });
  expect((await complete(email)).body.code).toBe("auth/invalid-action-code");
});

test("an account whose deletion was asked for is closed everywhere", async () => {
  const account = await newTestAccount();
  const credential = { provider: "google", token: (await newPerson(account)).token };
  const { body } = await account.post<AccountSession>("accounts/link", credential);
  const named = accountCalls(url, body);
  await named.post("main/user/deleteAccount");
  expect((await named.get("main/user")).status).toBe(401);
  const again = await (await newTestAccount()).post<AuthErrorBody>("accounts/sign-in", credential);
  expect(again.body.code).toBe("auth/user-disabled");
});
