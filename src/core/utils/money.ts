// Amounts as people type and read them. A comma before one or two last digits is a decimal point, as much of the
// world writes it; any other comma groups thousands.

export const DEFAULT_CURRENCY = "$";

/** Letters and signs are passed over, and an empty text is 0. Undefined for a text such as a lone point. */
export function readAmount(text: string): number | undefined {
  const typed = text.replace(/[^\d.,]/g, "");
  if (!typed) return 0;
  const [, whole, decimals] = /^(.*),(\d{1,2})$/.exec(typed) ?? [];
  // Beside a decimal comma it is the points that group: "1.250,50".
  const plain = decimals ? `${whole?.replace(/\D/g, "")}.${decimals}` : typed.replaceAll(",", "");
  const amount = parseFloat(plain);
  return Number.isFinite(amount) ? amount : undefined;
}

/** What a form's field keeps of its text: digits, commas, one point, and two digits after it. */
export function filterAmount(text: string) {
  const [whole = "", ...rest] = text.replace(/[^\d.,]/g, "").split(".");
  if (rest.length === 0) return whole;
  // Pasted whole, "1.250,50" must not be cut to 1.25.
  if (/^\d{3},\d{1,2}$/.test(rest.at(-1) ?? "")) return [whole, ...rest].join("");
  return `${whole}.${rest.join("").replaceAll(",", "").slice(0, 2)}`;
}

// Each is made once: a phone takes milliseconds to prepare one.
const numberFormats: Partial<Record<0 | 2, Intl.NumberFormat>> = {};

/** "$1,250" or "$12.50", as on a line; the number follows the device's locale. */
export function formatPrice(amount: number, currency?: string, gap = "") {
  const digits = Math.round(amount * 100) % 100 === 0 ? 0 : 2;
  const format = (numberFormats[digits] ??= new Intl.NumberFormat(undefined, {
    minimumFractionDigits: digits,
    maximumFractionDigits: digits,
  }));
  return `${currency || DEFAULT_CURRENCY}${gap}${format.format(amount)}`;
}

/** "$ 1,250", as in a total or a range. */
export const formatTotal = (amount: number, currency?: string) => formatPrice(amount, currency, " ");
