import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { type Edge, SafeAreaView } from "react-native-safe-area-context";

type ScreenProps = {
  /** Sides on which the content keeps clear of the system's bars; top and bottom by default. */
  edges?: readonly Edge[] | null;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** The container of a full-screen view. */
export function Screen({ edges, style, children }: ScreenProps) {
  return (
    <SafeAreaView edges={edges ?? ["top", "bottom"]} style={[{ flex: 1 }, style]}>
      {children}
    </SafeAreaView>
  );
}
