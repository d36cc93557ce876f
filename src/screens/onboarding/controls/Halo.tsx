/*
 * Lays translucent discs behind its children, so that the tint deepens toward the middle, where
 * they overlap.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import { createStyles, view } from "@/theme/createStyles";

/** Three rings of faint brand colour around a page's emblem. */
export function Halo({ size, children }: { size: number; children: ReactNode }) {
  // At size 200 the discs measure 200, 164 and 128. They are absolute and take no room, and the
  // children come last to be painted above them.
  return (
    <View style={[styles.halo, { width: size, height: size }]}>
      {[1, 0.82, 0.64].map((share) => (
        <View key={share} style={[styles.ring, { width: size * share, height: size * share }]} />
      ))}
      <View>{children}</View>
    </View>
  );
}

const styles = createStyles(({ borderRadius }) => ({
  halo: view({ alignSelf: "center", alignItems: "center", justifyContent: "center" }),
  ring: view({
    position: "absolute",
    borderRadius: borderRadius.full,
    backgroundColor: "rgba(85, 82, 255, 0.045)",
  }),
}));
