/*
 * Puts a text on a gradient that runs from left to right, placed outside the flow so that it takes
 * no room from its siblings.
 */
import { LinearGradient } from "expo-linear-gradient";
import { createStyles, text, view } from "@/theme/createStyles";
import { Text } from "@/components/text/Text";

/** A small label in the top right corner of its parent; `size` is the height of its letters. */
export function ProBadge({ label, size = 10 }: { label: string; size?: number }) {
  // Spacing grows with the letters: size 10 gives a right margin of 5, a top margin of 6 and side
  // padding of 15. The vertical padding stays fixed.
  return (
    <LinearGradient
      colors={["#7b4397", "#dc2430"]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={[
        styles.badge,
        { marginRight: size * 0.5, marginTop: size * 0.6, paddingHorizontal: size * 1.5 },
      ]}
    >
      <Text style={[styles.label, { fontSize: size }]}>{label}</Text>
    </LinearGradient>
  );
}

const styles = createStyles((theme) => ({
  badge: view({
    position: "absolute",
    top: 0,
    right: 0,
    zIndex: 200,
    paddingVertical: 1.3,
    borderRadius: 6,
    alignItems: "center",
    justifyContent: "center",
    boxShadow: "0px 3px 8px 0px rgba(0, 0, 0, 0.25)",
  }),
  label: text({ color: "white", fontFamily: theme.fontFamily.bold, textAlign: "center" }),
}));
