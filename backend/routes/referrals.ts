// Referrals: everybody has a code of six signs, and may apply somebody else's once.
import { randomInt } from "node:crypto";
import { Hono } from "hono";
import type { ReferralDetails, ReferralResult } from "@/core/api/sessionTypes";
import { type BackendEnv, optionalText, readJson, signedIn } from "../http";
import { byAccount } from "../stores/accountDeletion";
import { notify, plain } from "../stores/notifications";
import { personOf } from "../stores/people";

/**
 * Hands out referral codes and lets an account redeem one. The details route draws a code the
 * first time an account asks and keeps it in `codes`; the apply route searches that same map
 * backwards, from code to owner. A successful redemption marks the person as having used a code
 * and notifies the owner, if there is one.
 */
export const referralRoutes = new Hono<BackendEnv>();

/** None that could be read as another. */
const SIGNS = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

/** A code of the makers' own, for trying it out with one account. */
const CAMPAIGN_CODE = "FRIEND";

const codes = byAccount<string>();

/**
 * Makes the code on first use and returns the same one afterwards, so an account whose code was
 * never asked for cannot be found as a referrer.
 */
function codeOf(uid: string) {
  if (!codes.has(uid))
    codes.set(uid, Array.from({ length: 6 }, () => SIGNS[randomInt(SIGNS.length)]).join(""));
  return codes.get(uid)!;
}

referralRoutes.get("/referral/details", (c) => {
  const details: ReferralDetails = {
    referralCode: codeOf(signedIn(c).uid),
    content: {
      pageTitle: "Redesign together",
      pageSubtitle: "Know somebody with a room that needs ideas? Bring them along.",
      firstStepTitle: "Share your invite",
      firstStepDescription: "Send your code or your link to a friend.",
      secondStepTitle: "They join",
      secondStepDescription: "Your friend opens the link, or types the code.",
      thirdStepTitle: "You hear of it",
      thirdStepDescription: "We tell you as soon as they are in.",
      shareMessage: "I redesign my rooms with Plinthora. Try it on yours:",
    },
  };
  return c.json(details);
});

referralRoutes.post("/referral/apply", async (c) => {
  const account = signedIn(c);
  const person = personOf(account);
  // Codes are stored in capitals, so one typed in small letters still matches.
  const code = optionalText((await readJson(c)).referralCode)?.toUpperCase();
  // The campaign code finds no owner here: it contains an I, which SIGNS leaves out, so no drawn
  // code can equal it.
  const referrer = [...codes].find(([, own]) => own === code)?.[0];
  const refused: [boolean, string][] = [
    [!referrer && code !== CAMPAIGN_CODE, "This referral code is not valid."],
    [referrer === account.uid, "This is your own referral code."],
    [Boolean(person.referralUsed), "You have already used a referral code."],
  ];
  // The first refusal that applies gives the message, so an unknown code is reported as such even
  // to somebody who has already used one.
  const reason = refused.find(([applies]) => applies)?.[1];
  if (!reason) person.referralUsed = code;
  // The campaign code is applied without a referrer, and then nobody is notified.
  if (!reason && referrer) {
    const body = `**${plain(account.displayName) || "A friend"}** joined Plinthora with your code.`;
    notify(referrer, { title: "Your invitation was accepted", body, type: "personal" });
  }
  const result: ReferralResult = { success: !reason, message: reason ?? "Your referral code was applied." };
  return c.json(result);
});
