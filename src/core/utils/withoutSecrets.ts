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
