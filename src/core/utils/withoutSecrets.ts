/** An address as it may be reported: a query or fragment can carry a one-time sign-in code or another link. */
export const withoutSecrets = (address: string) => address.replace(/[?#].*$/s, "");

/** A link's parameters as they may be reported. */
export const parametersWithoutSecrets = (parameters: object): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(parameters).map(([name, value]) => [
      name,
      typeof value === "string" && value.includes("://") ? withoutSecrets(value) : value,
    ]),
  );

const secrets: [sign: string, pattern: RegExp, standIn: string][] = [
  ["=", /(\/[^\s?#/]*)[?#][^\s"=]*=[^\s"]*/g, "$1"],
  ["Bearer ", /Bearer \S+/g, "Bearer [token]"],
  ["@", /[\w.+-]{1,64}@[\w.-]{1,255}\.[a-z]{2,}/gi, "[e-mail]"],
];

const isPlain = (value: unknown): value is object =>
  typeof value === "object" && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** Any text, list or plain record as it may be reported: without its addresses' parameters, tokens and e-mail addresses. */
export function redacted<Value>(value: Value, depth = 6): Value {
  if (typeof value === "string") {
    let text: string = value;
    for (const [sign, pattern, standIn] of secrets)
      if (text.includes(sign)) text = text.replace(pattern, standIn);
    return text as Value;
  }
  if (!Array.isArray(value) && !isPlain(value)) return value;
  // A record can hold itself.
  if (depth === 0) return "[…]" as Value;
  const inner = (item: unknown) => redacted(item, depth - 1);
  if (Array.isArray(value)) return value.map(inner) as Value;
  return Object.fromEntries(Object.entries(value).map(([name, item]) => [name, inner(item)])) as Value;
}
