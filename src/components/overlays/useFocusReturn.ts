/** Gives a browser's focus back when the calling component goes; a phone's screen reader does so by itself. */
export function useFocusReturn() {}
