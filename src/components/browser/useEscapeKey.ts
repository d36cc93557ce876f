/** A phone has no such key. */
export function useEscapeKey(_active: boolean, _dismiss: () => void) {}
