// What the board calls a user, of whom it knows only an e-mail address, and may not even know that.
import { capitalizeFirstLetter } from "@/core/utils/text";

type Email = string | null | undefined;

export const SUPPORT_TEAM = "Olvo Support Team";

export const PrivacyLevel = { PUBLIC: "public", MASKED: "masked", ADMIN_FULL: "admin_full" } as const;

const isAddress = (email: Email): email is string => Boolean(email?.includes("@"));
const localPart = (email: Email) => (isAddress(email) ? email.slice(0, email.indexOf("@")) : "");
/**
 * `filter(Boolean)` drops the empty pieces that leading or doubled separators leave: "a..b" gives
 * "a" and "b".
 */
const wordsOf = (email: Email) => localPart(email).split(/[._ ]/).filter(Boolean);

export function getInitials(email: Email) {
  const [first, second] = wordsOf(email);
  // Two words give their first letters, "ana.maria_horvat" becoming "AM". A single word gives its
  // first two characters, so "gus" becomes "GU".
  const letters = first && second ? first.charAt(0) + second.charAt(0) : localPart(email).slice(0, 2);
  return letters.toUpperCase() || "A";
}

export const getDisplayName = (email: Email) =>
  wordsOf(email).map(capitalizeFirstLetter).join(" ") || "Anonymous";

export const getAnonymousName = (email: Email) => (isAddress(email) ? getInitials(email) : "Anonymous");

export function getShortDisplayName(email: Email) {
  if (!isAddress(email)) return "Anon";
  const [first] = wordsOf(email);
  if (!first) return getInitials(email);
  // Cuts after eight characters: "longusername" becomes "Longuser...", while a word of exactly
  // eight stays whole.
  return capitalizeFirstLetter(first.length > 8 ? `${first.slice(0, 8)}...` : first);
}

export function maskEmail(email: Email) {
  const [local, domain] = email?.split("@") ?? [];
  // Without an "@", or with nothing on one side of it, no part of the input is shown.
  if (!local || !domain) return "***@***.com";
  // Up to three characters keep one; longer ones keep half, at most three. "dora" keeps two and a
  // local part of 16 keeps three. The stars number at least three, so "gus" becomes "g***" and its
  // length does not show.
  const kept = local.length <= 3 ? 1 : Math.min(3, Math.floor(local.length / 2));
  return `${local.slice(0, kept)}${"*".repeat(Math.max(3, local.length - kept))}@${domain}`;
}

/**
 * `showFull` matters for admins only. Others get the name made from the address, never the address
 * itself.
 */
export function getUserIdentifier(email: Email, isAdmin: boolean, showFull = true) {
  if (!email) return "Anonymous";
  if (!isAdmin) return getDisplayName(email);
  return showFull ? email : maskEmail(email);
}

export function getUserDisplay(email: Email, level: (typeof PrivacyLevel)[keyof typeof PrivacyLevel]) {
  if (level === PrivacyLevel.MASKED) return maskEmail(email);
  return getUserIdentifier(email, level === PrivacyLevel.ADMIN_FULL);
}
