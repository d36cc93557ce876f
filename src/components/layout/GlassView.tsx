/*
 * Lays its children in a column or a row over a translucent fill; the caller's `style` stands last
 * and can override both.
 */
import { View, type ViewProps } from "react-native";

/**
 * A `backgroundColor` of null counts as not given.
 */
type GlassViewProps = ViewProps & { direction?: "vertical" | "horizontal"; backgroundColor?: string | null };

/** A translucent white bar over a picture. */
export function GlassView({ direction = "vertical", backgroundColor, style, ...props }: GlassViewProps) {
  return (
    <View
      {...props}
      style={[
        {
          backgroundColor: backgroundColor ?? "rgba(255, 255, 255, 0.7)",
          flexDirection: direction === "horizontal" ? "row" : "column",
        },
        style,
      ]}
    />
  );
}
