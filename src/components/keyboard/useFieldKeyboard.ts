// Android puts the keyboard away without taking the focus from the field, and raises none for a window that is still
// opening. React Native takes a field with the focus for one with a keyboard, so neither can be set right by `focus()`.
import { use, useEffect, useImperativeHandle, useRef } from "react";
import { codegenNativeCommands, type HostInstance } from "react-native";
import type { TextInputHandle } from "@/components/fields/TextInput";
import { afterWindowsHaveLeft } from "@/components/overlays/leavingWindows";
import { IsWindowOpen } from "./isWindowOpen";
import type { UseFieldKeyboard } from "./types";

const native = codegenNativeCommands<{ focus(field: HostInstance): void }>({ supportedCommands: ["focus"] });

/** Its `focus()` always brings the keyboard. */
function withKeyboard(field: TextInputHandle) {
  const focus = field.focus.bind(field);
  field.focus = () => (field.isFocused() ? native.focus(field) : focus());
  return field;
}

export const useFieldKeyboard: UseFieldKeyboard = (ref, autoFocus) => {
  const field = useRef<TextInputHandle>(null);
  const isWindowOpen = use(IsWindowOpen);
  useImperativeHandle(ref, () => withKeyboard(field.current!), []);
  useEffect(() => {
    if (!autoFocus || !isWindowOpen) return;
    afterWindowsHaveLeft(() => field.current?.isFocused() && native.focus(field.current));
  }, [autoFocus, isWindowOpen]);
  return field;
};
