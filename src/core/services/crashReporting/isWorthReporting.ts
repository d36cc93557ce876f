const noise = [
  "Require cycle",
  "Only one instance allowed",
  "define is not a function",
  "writeAsStringAsync",
];

/** Only a thrown object can be known for noise, or carry the mark that the HTTP clients put on a refused token. */
export function isWorthReporting(thrown: unknown) {
  if (typeof thrown !== "object" || thrown === null) return true;
  const { skipSentry, message } = thrown as { skipSentry?: unknown; message?: unknown };
  if (skipSentry === true) return false;
  return typeof message !== "string" || !noise.some((text) => message.includes(text));
}
