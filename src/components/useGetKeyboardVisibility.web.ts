/*
 * Rerenders its component when the watched keyboard state changes, and returns that state.
 */
import { useSyncExternalStore } from "react";
import { isKeyboardShown, watchKeyboard } from "./keyboard/viewportKeyboard";

export const useGetKeyboardVisibility = (): boolean => useSyncExternalStore(watchKeyboard, isKeyboardShown);
