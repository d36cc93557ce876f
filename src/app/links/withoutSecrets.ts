/** An address as it may be reported: a query or fragment can carry a one-time sign-in code or another link. */
export const withoutSecrets = (address: string) => address.replace(/[?#].*$/s, "");
