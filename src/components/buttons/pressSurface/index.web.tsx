// In a browser an animated style runs in the page's script: it makes each control several times as costly to draw, and
// stands still while a press is being worked on. A transition costs nothing at rest, and runs beside the script.
import { Pressable, StyleSheet, type ViewStyle } from "react-native";
import { heldAtOnce } from "@/components/browser/heldAtOnce";
import { HIGHLIGHT_OFF, HIGHLIGHT_ON, type PressSurfaceProps } from "./types";

export function PressSurface({ style, activeScale, highlight, ...props }: PressSurfaceProps) {
  return (
    <Pressable
      {...heldAtOnce}
      {...props}
      style={({ pressed }) =>
        highlight
          ? [style, styles.darkens, pressed && styles.dark]
          : [style, styles.shrinks, pressed && { transform: [{ scale: activeScale }] }]
      }
    />
  );
}

const transitionOf = (transitionProperty: string) =>
  ({
    transitionProperty,
    transitionDuration: "250ms",
    transitionTimingFunction: "cubic-bezier(0.2, 0.9, 0.3, 1)",
  }) as ViewStyle;

const styles = StyleSheet.create({
  shrinks: transitionOf("transform"),
  darkens: { ...transitionOf("background-color"), backgroundColor: HIGHLIGHT_OFF },
  dark: { backgroundColor: HIGHLIGHT_ON },
});
