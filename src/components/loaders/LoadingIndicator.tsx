/*
 * Tints its parent and shows a spinner box in the middle. The layer answers true when asked
 * whether it wants a touch, so a tap on it does not reach what lies beneath. There is no flag to
 * hide it: mounting it blocks the parent, and unmounting it gives the parent back.
 */
import { ActivityIndicator, View } from "react-native";
import { Text } from "@/components/text/Text";
import { spokenAs } from "@/components/text/spokenAs";
import { createStyles, text, view } from "@/theme/createStyles";

/** Darkens its parent and keeps every touch from it, for as long as it is mounted. */
export const LoadingIndicator = ({ description }: { description?: string }) => (
  <View onStartShouldSetResponder={() => true} style={styles.layer}>
    <View {...spokenAs("status")} style={styles.box}>
      <ActivityIndicator accessibilityLabel="Loading" size="large" color="white" />
      {description ? <Text style={styles.description}>{description}</Text> : null}
    </View>
  </View>
);

/**
 * The box stays within 80% of the layer's width, so a long description wraps.
 */
const styles = createStyles(({ spacing, fontFamily, shadows }) => ({
  layer: view({
    position: "absolute",
    inset: 0,
    zIndex: 50,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(16,7,32, 0.6)",
  }),
  box: view({
    maxWidth: "80%",
    gap: spacing.base,
    padding: spacing.xl2,
    borderRadius: 16,
    backgroundColor: "#171717",
    ...shadows.lg,
  }),
  description: text({ textAlign: "center", fontFamily: fontFamily.bold, color: "white" }),
}));
