// Every text field of the app, bare; `TextField` adds the frame, a label and an error.
import { type ComponentType, createContext, createElement, type Ref, use } from "react";
import {
  StyleSheet,
  TextInput as NativeTextInput,
  type TextInputProps as NativeTextInputProps,
} from "react-native";
import { Colors } from "@/theme/tokenColors";
import { fontSize } from "@/theme/tokens";
import { useFieldKeyboard } from "@/components/keyboard/useFieldKeyboard";
import { textFace } from "@/components/text/textFace";

/** What a ref to a text field holds. */
export type TextInputHandle = NativeTextInput;

export type TextInputProps = NativeTextInputProps & { ref?: Ref<TextInputHandle> };

/** Another field to draw with: a sheet rises with the keyboard only for the sheet library's own. */
export const TextInputBase = createContext<ComponentType<TextInputProps> | undefined>(undefined);

export function TextInput({ ref, style, ...props }: TextInputProps) {
  const field = useFieldKeyboard(ref, props.autoFocus);
  return createElement(use(TextInputBase) ?? (NativeTextInput as ComponentType<TextInputProps>), {
    allowFontScaling: false,
    placeholderTextColor: Colors.gray[500],
    accessibilityLabel: props.placeholder,
    // A browser knows `submitBehavior` only by its former name.
    blurOnSubmit: props.submitBehavior && props.submitBehavior === "blurAndSubmit",
    ...props,
    ref: field,
    style: [base, style, textFace(style)],
  });
}

// As a plain record its padding would, in a browser, win over a caller's padding of single sides.
const { base } = StyleSheet.create({
  base: { color: Colors.text, fontSize: fontSize.base, padding: 0, minWidth: 0 },
});
