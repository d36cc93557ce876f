/** Android's back action reaches the screens by itself. */
export function useBrowserBack() {}
