/** What the platform knows about the advertisement behind this install. Android knows nothing. */
export const getAttributionData = async (): Promise<Record<string, unknown> | null> => null;
