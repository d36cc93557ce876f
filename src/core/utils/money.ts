// Amounts as the device writes them: "1,250.50", "1.250,50", "1 250,50". Everything else here counts in plain numbers.
// Before three digits a mark means what it means on the device. Before one or two last digits it is a decimal mark
// everywhere, since some keyboards offer only the other one.

export const DEFAULT_CURRENCY = "$";

/** For every field that takes an amount. */
export const amountInput = { inputMode: "decimal", maxLength: 14 } as const;

/** Pasted from where the marks are the other way around: "1.250,50", or "1.250.000". */
const isFromElsewhere = /^\d{1,3}(\.\d{3})+(,\d*|\.\d{3})$/;

/** For the device, or for another locale. */
export function createAmounts(locale?: string) {
  // Each is made once: a phone takes milliseconds to prepare one.
  const formats: Partial<Record<0 | 2, Intl.NumberFormat>> = {};
  const formatOf = (digits: 0 | 2) =>
    (formats[digits] ??= new Intl.NumberFormat(locale, {
      minimumFractionDigits: digits,
      maximumFractionDigits: digits,
    }));

  /** From the device's marks to a decimal point and grouping commas, and back. */
  const swapMarks = (text: string) =>
    formatOf(2).format(0).includes(",") ? text.replace(/[.,]/g, (mark) => (mark === "." ? "," : ".")) : text;

  /** Such as Arabic ones. */
  function withPlainDigits(text: string) {
    const zero = formatOf(0).format(0).charCodeAt(0);
    return text.replace(/[^\d\s]/g, (sign) => {
      const digit = sign.charCodeAt(0) - zero;
      return digit >= 0 && digit <= 9 ? String(digit) : sign;
    });
  }

  /** Digits, a decimal point and grouping commas. The point of "Rs." goes with its letters. */
  function plain(text: string) {
    const signs = withPlainDigits(text)
      .replace(/[a-z]\./gi, "")
      .replace("٫", ".");
    const typed = swapMarks(signs.replace(/[^\d.,]/g, ""));
    return isFromElsewhere.test(typed) ? typed.replaceAll(".", "").replace(",", ".") : typed;
  }

  /** Letters and signs are passed over, and an empty text is 0. Undefined for a text such as a lone point. */
  function readAmount(text: string) {
    const typed = plain(text);
    if (!typed) return 0;
    const amount = parseFloat(typed.replace(/,(\d{1,2})$/, ".$1").replaceAll(",", ""));
    return Number.isFinite(amount) ? amount : undefined;
  }

  /** "$1,250" or "$12.50", as on a line. */
  const formatPrice = (amount: number, currency?: string, gap = "") =>
    `${currency || DEFAULT_CURRENCY}${gap}${formatOf(Math.round(amount * 100) % 100 === 0 ? 0 : 2).format(amount)}`;

  return {
    readAmount,
    /** Undefined for what is more than a number, or less: "12 x 9". */
    readNumber: (text: string) =>
      /[^\d\s.,'’٫٬]/.test(withPlainDigits(text)) ? undefined : readAmount(text),

    /** What a field opens with. */
    amountText: (amount: number) => swapMarks(String(Number(amount.toFixed(2)))),
    /** What a form's field keeps of its text: digits, grouping marks, one decimal mark, and two digits after it. */
    filterAmount(text: string) {
      const [whole = "", ...rest] = plain(text).split(".");
      const decimals = rest.join("").replaceAll(",", "").slice(0, 2);
      return swapMarks(rest.length > 0 ? `${whole}.${decimals}` : whole);
    },

    formatPrice,
    /** "$ 1,250", as in a total or a range. */
    formatTotal: (amount: number, currency?: string) => formatPrice(amount, currency, " "),
  };
}

export const { readAmount, readNumber, amountText, filterAmount, formatPrice, formatTotal } = createAmounts();
