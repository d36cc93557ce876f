// Messages that the outside messaging service shows over the app. They are held back from the start until somebody
// is signed in. Without that service there are none.
export type InAppMessages = { setSuppressed(suppressed: boolean): void };

export const inAppMessages: InAppMessages = { setSuppressed: () => undefined };
