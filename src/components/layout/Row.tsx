/*
 * Turns a few layout props into one flex style, which the caller's `style`, later in the array,
 * can override.
 */
import { View, type ViewProps, type ViewStyle } from "react-native";

type RowProps = ViewProps & {
  gap?: number;
  align?: ViewStyle["alignItems"];
  justify?: ViewStyle["justifyContent"];
  wrap?: boolean;
};

/** Children side by side, centred on one line. */
export function Row({ gap, align = "center", justify, wrap, style, ...props }: RowProps) {
  // Props left out stay undefined here, so React Native's own defaults hold for them.
  const row: ViewStyle = {
    flexDirection: "row",
    alignItems: align,
    justifyContent: justify,
    gap,
    flexWrap: wrap ? "wrap" : undefined,
  };
  return <View {...props} style={[row, style]} />;
}
