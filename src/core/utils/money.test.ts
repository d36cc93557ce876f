import { filterAmount, formatPrice, formatTotal, readAmount } from "./money";

test.each([
  ["1,250", 1250],
  ["12,50", 12.5],
  ["2,5", 2.5],
  ["1,250.75", 1250.75],
  ["1.250,75", 1250.75],
  ["1,250,000", 1250000],
  ["-40", 40],
  ["$ 5.", 5],
  [".5", 0.5],
  ["1.2.3", 1.2],
  ["", 0],
  [".", undefined],
  [",", undefined],
  ["..5", undefined],
])("%j reads as %s", (text, amount) => expect(readAmount(text)).toBe(amount));

test.each([
  ["12.345", "12.34"],
  ["1.2.345", "1.23"],
  ["a-4 b", "4"],
  ["12,5", "12,5"],
  ["1,250.5,", "1,250.5"],
  ["1.250,75", "1250,75"],
])("a field keeps of %j %j", (text, kept) => expect(filterAmount(text)).toBe(kept));

test("an amount is grouped, and in dollars when nothing else is said", () => {
  expect(formatTotal(1250, "")).toBe("$ 1,250");
});

test.each([
  [12.5, "€12.50"],
  [100 / 3, "€33.33"],
  [0.7 + 0.2 + 0.1, "€1"],
])("%d shows with two decimals or none: %s", (amount, shown) => expect(formatPrice(amount, "€")).toBe(shown));
