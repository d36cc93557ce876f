/** @jest-environment node */
import { accountOfToken } from "./stores/accounts";

/**
 * The closing dot leaves the signature part empty, which the reader insists on. It ignores the
 * header.
 */
const unsigned = (claims: object) => `e30.${Buffer.from(JSON.stringify(claims)).toString("base64url")}.`;
const claims = {
  sub: "ada",
  exp: Date.now() / 1000 + 3600,
  firebase: { identities: { "google.com": ["1"] } },
};

// Other tests must not inherit the setting, as it changes which tokens count.
afterEach(() => delete process.env.TAKE_EMULATOR_TOKENS);

test("an unsigned token counts only where the backend was started for it, and until it expires", () => {
  expect(accountOfToken(unsigned(claims))).toBeUndefined();
  process.env.TAKE_EMULATOR_TOKENS = "1";
  expect(accountOfToken(unsigned(claims))).toMatchObject({
    uid: "ada",
    isAnonymous: false,
    providers: ["google"],
  });
  // In turn: expired one second into 1970, without an expiry, and with a body that is not JSON.
  for (const token of [unsigned({ ...claims, exp: 1 }), unsigned({ sub: "ada" }), "a.b."])
    expect(accountOfToken(token)).toBeUndefined();
});
