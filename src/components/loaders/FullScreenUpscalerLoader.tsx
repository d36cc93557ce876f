/*
 * Shows a fixed card with a spinner and a caption over a dark, blurred veil, all inside a `Cover`.
 * It has no props and no state: the parent mounts it when the work begins and must unmount it when
 * the work ends.
 */
import { View } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { createStyles, text, view } from "@/theme/createStyles";
import { uiKitTheme } from "@/theme/uiKitTheme";
import { Cover } from "@/components/overlays/Cover";
import { BlurView } from "@/components/layout/BlurView";
import { Text } from "@/components/text/Text";
import { spokenAs } from "@/components/text/spokenAs";

/** Covers the screen while an image is upscaled. */
export function FullScreenUpscalerLoader() {
  // The blur stands before the card, so the card is drawn over it. The status role is on the card,
  // next to the words it concerns.
  return (
    <Cover>
      <View style={styles.veil}>
        <BlurView intensity={28} />
        <View {...spokenAs("status")} style={styles.card}>
          <AnimationView source={Animations.Spinner} style={styles.spinner} />
          <Text style={styles.label}>Upscaling Image</Text>
        </View>
      </View>
    </Cover>
  );
}

/**
 * The veil is absolute and takes its size from the box around it.
 */
const styles = createStyles((theme) => ({
  veil: view({
    position: "absolute",
    width: "100%",
    height: "100%",
    zIndex: 99999,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(16,7,32, 0.6)",
  }),
  card: view({
    alignItems: "center",
    gap: uiKitTheme.space(2),
    padding: uiKitTheme.space(5),
    borderRadius: uiKitTheme.radii["3xl"],
    backgroundColor: "white",
  }),
  spinner: view({ width: 50, height: 50 }),
  label: text({ ...theme.textVariants.xs, fontFamily: theme.fontFamily.bold, color: "black" }),
}));
