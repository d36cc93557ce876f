/*
 * Lays a translucent white veil over the parent and centres a dark, padded card of the given size
 * in it.
 */
import type { ReactNode } from "react";
import { type DimensionValue, StyleSheet, View } from "react-native";
import { createStyles, view } from "@/theme/createStyles";
import { uiKitTheme } from "@/theme/uiKitTheme";

/**
 * Both measures are required: the card takes its size from the caller, not from its children.
 */
type TransparentModalProps = { width: DimensionValue; height: DimensionValue; children: ReactNode };

/** No window of its own: it veils its parent, with a dark card in the middle. */
export const TransparentModal = ({ width, height, children }: TransparentModalProps) => (
  <View style={styles.veil}>
    <View style={[styles.card, { width, height }]}>{children}</View>
  </View>
);

/**
 * The card's radius and shadow come straight from `uiKitTheme`, so the factory takes no theme
 * argument.
 */
const styles = createStyles(() => ({
  veil: view({
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(255,255,255, 0.4)",
  }),
  card: view({
    padding: 16,
    borderRadius: uiKitTheme.radii["2xl"],
    backgroundColor: "#0E0E0E",
    ...uiKitTheme.shadow(5),
  }),
}));
