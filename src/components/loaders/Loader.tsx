/*
 * Lays a blur and a small card with a spinner over its parent while `visible` is true. It is an
 * absolute view and not a modal, so it reaches as far as its parent does: render it in one that
 * fills the screen.
 */
import { BlurView } from "expo-blur";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { createStyles, text, view } from "@/theme/createStyles";
import { Text } from "@/components/text/Text";
import { spokenAs } from "@/components/text/spokenAs";

/** Covers the whole screen while something opens; draws nothing, and takes no touches, while not `visible`. */
export function Loader({ visible }: { visible: boolean }) {
  // Blur and spinner are unmounted as well, not just made invisible.
  if (!visible) return null;
  return (
    <View style={[StyleSheet.absoluteFill, styles.centre]}>
      <BlurView intensity={30} style={styles.blur} />
      <View {...spokenAs("status")} style={styles.card}>
        <ActivityIndicator size="large" color="white" />
        <Text style={styles.label}>Please Wait...</Text>
      </View>
    </View>
  );
}

/**
 * The blur is absolute and so takes no room, which leaves the card alone in the middle.
 */
const styles = createStyles((theme) => ({
  centre: view({ alignItems: "center", justifyContent: "center", zIndex: 9999 }),
  blur: view({ position: "absolute", width: "100%", height: "100%" }),
  card: view({ padding: 20, borderRadius: 16, backgroundColor: "black", alignItems: "center" }),
  label: text({ marginTop: 4, color: "white", fontFamily: theme.fontFamily.medium, textAlign: "center" }),
}));
