import { StyleSheet } from "react-native";

/** Holds a card in the middle of an `OverlayWindow`, and lets a press beside the card through to the window. */
export const { centred } = StyleSheet.create({
  centred: { flex: 1, alignItems: "center", justifyContent: "center", pointerEvents: "box-none" },
});
