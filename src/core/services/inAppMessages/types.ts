/**
 * True holds messages back; false lets them show again.
 */
export type InAppMessages = { setSuppressed(suppressed: boolean): void };
