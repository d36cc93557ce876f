import type { ReactNode, Ref } from "react";
import type { TextInputHandle } from "@/components/fields/TextInput";
import type { SharedValue } from "react-native-reanimated";

/** How far the on-screen keyboard reaches up the window, frame by frame as it comes and goes. */
export type UseKeyboardHeight = () => Readonly<SharedValue<number>>;

/** Stands once around the app. */
export type KeyboardProvider = (props: { children: ReactNode }) => ReactNode;

/** Takes the ref that a text field was given, and answers with the one to draw it with. */
export type UseFieldKeyboard = (
  ref: Ref<TextInputHandle> | undefined,
  autoFocus: boolean | undefined,
) => Ref<TextInputHandle> | undefined;
