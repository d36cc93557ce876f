import type { UseFieldKeyboard } from "./types";

/** A browser's keyboard follows the focus. */
export const useFieldKeyboard: UseFieldKeyboard = (ref) => ref;
