import { createAmounts } from "./money";

const american = createAmounts("en-US");
const german = createAmounts("de-DE");

test.each([
  ["1,250", 1250, 1.25],
  ["12.500", 12.5, 12500],
  ["12,500", 12500, 12.5],
  ["12,50", 12.5, 12.5],
  ["12.5", 12.5, 12.5],
  ["1,250.75", 1250.75, 1250.75],
  ["1.250,75 €", 1250.75, 1250.75],
  ["1,250,000", 1250000, 1250000],
  ["1.250.000", 1250000, 1250000],
  ["1.250,-", 1250, 1250],
  ["Rs. 1,250", 1250, 1.25],
  ["-40", 40, 40],
  ["$ 5.", 5, 5],
  [".5", 0.5, 0.5],
  ["1.2.3", 1.2, 12.3],
  ["", 0, 0],
  [".", undefined, undefined],
  [",", undefined, undefined],
  ["..5", undefined, 0.5],
])("%j reads as %s, and on a German device as %s", (text, inAmerica, inGermany) => {
  expect([american.readAmount(text), german.readAmount(text)]).toEqual([inAmerica, inGermany]);
});

test.each([
  "en-US",
  "de-DE",
  "de-CH",
  "de-AT",
  "fr-FR",
  "es-ES",
  "pt-BR",
  "sv-SE",
  "en-IN",
  "ar-EG",
  "fa-IR",
])("in %s, what the app writes is read as it was meant, and a field opens with what it accepts", (locale) => {
  const { readAmount, readNumber, formatPrice, amountText, filterAmount } = createAmounts(locale);
  for (const amount of [0, 0.05, 12.5, 1250, 12500, 1234567.89]) {
    expect(readAmount(formatPrice(amount, "€"))).toBe(amount);
    expect(readNumber(formatPrice(amount, " "))).toBe(amount);
    expect(readAmount(amountText(amount))).toBe(amount);
    expect(filterAmount(amountText(amount))).toBe(amountText(amount));
  }
});

test.each([
  ["12.345", "12.34", "12.345"],
  ["12,345", "12,345", "12,34"],
  ["1.2.345", "1.23", "1.2.345"],
  ["a-4 b", "4", "4"],
  ["12,5", "12,5", "12,5"],
  ["1,250.5,", "1,250.5", "1,25"],
  ["1.250,75", "1250.75", "1.250,75"],
  ["1,250.75", "1,250.75", "1250,75"],
])("a field keeps of %j %j, and on a German device %j", (text, inAmerica, inGermany) => {
  expect([american.filterAmount(text), german.filterAmount(text)]).toEqual([inAmerica, inGermany]);
});

test.each(["12 x 9", "-5", "900 sqft"])("%j is more than a number", (text) => {
  expect(american.readNumber(text)).toBeUndefined();
});

test("an amount is grouped, and in dollars when nothing else is said", () => {
  expect(american.formatTotal(1250, "")).toBe("$ 1,250");
});

test.each([
  [12.5, "€12.50"],
  [100 / 3, "€33.33"],
  [0.7 + 0.2 + 0.1, "€1"],
])("%d shows with two decimals or none: %s", (amount, shown) =>
  expect(american.formatPrice(amount, "€")).toBe(shown),
);
