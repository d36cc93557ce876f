import type { ReactNode } from "react";
import type { SharedValue } from "react-native-reanimated";

/** How far the on-screen keyboard reaches up the window, frame by frame as it comes and goes. */
export type UseKeyboardHeight = () => Readonly<SharedValue<number>>;

/** Stands once around the app. */
export type KeyboardProvider = (props: { children: ReactNode }) => ReactNode;
