// Every text field of the app, bare; `TextField` adds the frame, a label and an error.
import type { Ref } from "react";
import { TextInput as NativeTextInput, type TextInputProps as NativeTextInputProps } from "react-native";
import { Colors } from "@/theme/tokenColors";
import { fontSize } from "@/theme/tokens";
import { textFace } from "./textFace";

/** What a ref to a text field holds. */
export type TextInputHandle = NativeTextInput;

export type TextInputProps = NativeTextInputProps & { ref?: Ref<TextInputHandle> };

export function TextInput({ style, ...props }: TextInputProps) {
  return (
    <NativeTextInput
      allowFontScaling={false}
      placeholderTextColor={Colors.textTertiary}
      accessibilityLabel={props.placeholder}
      {...props}
      style={[base, style, textFace(style)]}
    />
  );
}

const base = { color: Colors.text, fontSize: fontSize.base, padding: 0 };
