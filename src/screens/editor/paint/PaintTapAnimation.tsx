/*
 * Covers its parent with an animated hint until the user taps it away. A flag kept on the device
 * is read on mount and decides whether the hint appears; dismissing it writes the flag.
 */
import { useState } from "react";
import { StyleSheet } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { Press } from "@/components/buttons/Press";
import { getPaintTapAnimationShown, setIsPaintTapAnimationShown } from "@/core/device/flags";
import { useOnMount } from "@/core/useOnMount";
import { createStyles, view } from "@/theme/createStyles";

/** Shows once on a device that a tap paints. The tap that closes it paints nothing. */
export function PaintTapAnimation() {
  // Starts hidden, so those who have seen the hint get no flash of it while the flag is being
  // read.
  const [isShown, setIsShown] = useState(false);
  // If the flag cannot be read, the hint stays hidden.
  useOnMount(() => {
    getPaintTapAnimationShown().then(
      (wasShown) => setIsShown(!wasShown),
      () => undefined,
    );
  });

  // Hides at once without waiting for the write. A failed write is ignored; the hint may then come
  // back on a later mount.
  function dismiss() {
    setIsShown(false);
    setIsPaintTapAnimationShown().catch(() => undefined);
  }

  if (!isShown) return null;
  return (
    <Press
      accessibilityLabel="Tap an area to paint it"
      activeScale={1}
      haptic={false}
      onPress={dismiss}
      style={styles.cover}
    >
      <AnimationView source={Animations.PaintTap} style={styles.hint} />
    </Press>
  );
}

const styles = createStyles(() => ({
  cover: view({ ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" }),
  hint: view({ width: 130, height: 130 }),
}));
