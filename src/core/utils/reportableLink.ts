// Links may carry one-time sign-in codes and other links inside. What is reported about a link is only where it leads.

export const reportableLink = (address: string) => address.replace(/[?#].*$/s, "");

/** A link's parameters, with every address among them cut to where it leads. */
export const reportableParameters = (parameters: object): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(parameters).map(([name, value]) => [
      name,
      typeof value === "string" && value.includes("://") ? reportableLink(value) : value,
    ]),
  );
