/*
 * Tells whether the on-screen keyboard stands, rendering again when that changes.
 */
import { useSyncExternalStore } from "react";
import { isKeyboardShown, watchKeyboard } from "./viewportKeyboard";

export const useGetKeyboardVisibility = (): boolean => useSyncExternalStore(watchKeyboard, isKeyboardShown);
