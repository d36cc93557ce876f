// Covers the results while a render runs: the photo under a veil, and after a while a tip.
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { spokenAs } from "@/components/text/spokenAs";
import type { Size } from "@/core/utils/geometry";
import { useAppSelector } from "@/store/hooks";
import { selectInputImageId } from "@/store/workspace/projectSelectors";
import { selectWorkspaceOptionNumOfOutputs } from "@/store/workspace/workspaceOptionSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { dark } from "../shared/dark";

/**
 * Counted from the start of the wait, so a render that ends sooner shows no tip.
 */
const TIP_AFTER_MS = 6000;

/**
 * One is drawn for each wait that lasts long enough. The draw goes by the length of the list, so
 * lines can be added or removed freely, as long as one remains.
 */
const tips = [
  "Our AI is busy mixing paint, hammering nails, and rearranging furniture. Hang tight, your new room is on the way!",
  "Hold on tight, our AI is putting the final touches on three unique designs for your dream room. It'll be worth the wait, we promise!",
  "Don't worry, we didn't forget about you! Our AI is just giving your room a three different facelift.",
  "While you wait, why not practice your designer pose in front of the mirror? And imagine how three different designs would look like",
  "Our AI is hard at work creating three different space designs for you. In the meantime, think about which one you'll pick!",
];

/**
 * Returns undefined until the delay has passed, then one tip that stays the same until the wait
 * ends.
 */
function useWaitingTip(isWaiting: boolean) {
  const [tip, setTip] = useState<string>();
  useEffect(() => {
    if (!isWaiting) return;
    // Math.random stays below 1, so the index can't run past the end: with five tips, 0.73 gives
    // 3.65 and so index 3.
    const timer = setTimeout(() => setTip(tips[Math.floor(Math.random() * tips.length)]), TIP_AFTER_MS);
    // Runs when the wait ends or the overlay unmounts. Clearing the timer stops a late tip from
    // appearing after the render, and resetting the tip lets the next wait begin without the last
    // one's text.
    return () => {
      clearTimeout(timer);
      setTip(undefined);
    };
  }, [isWaiting]);
  return tip;
}

/**
 * The wait is timed here and not inside AnimatedPresence, so it follows visible itself and not the
 * fade. The size is the one the strip gives its pictures, which makes the photo cover a result
 * exactly.
 */
export function RenovationOverlay({ visible, size }: { visible: boolean; size: Size }) {
  const photoId = useAppSelector(selectInputImageId);
  const count = useAppSelector(selectWorkspaceOptionNumOfOutputs);
  const tip = useWaitingTip(visible);

  // The photo is positioned absolutely and comes first, so the dots and the lines of text are laid
  // out without it and drawn on top of it.
  return (
    <AnimatedPresence
      visible={visible}
      initial={{ opacity: 0 }}
      animate={{ transition: { duration: 370 } }}
      exit={{ transition: { duration: 250 } }}
      {...spokenAs("status")}
      style={styles.cover}
    >
      <View style={[styles.photo, size]}>
        <Picture source={photoId} style={StyleSheet.absoluteFill} />
        <View style={styles.veil} />
      </View>
      <AnimationView source={Animations.MobileDotsAnimation} loop autoPlay style={styles.dots} />
      <Text style={styles.title}>{`AI is generating ${count} new ideas... (Approx. 15 secs)`}</Text>
      <Text style={styles.tip}>{tip}</Text>
    </AnimatedPresence>
  );
}

/**
 * The picture inside the photo is absolute and takes no room, so the veil's flex of 1 stretches it
 * over the whole photo.
 */
const styles = createStyles(({ spacing, fontFamily, textVariants }) => ({
  cover: view({ ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" }),
  photo: view({ position: "absolute", top: 0 }),
  veil: view({ flex: 1, backgroundColor: "rgba(0, 0, 0, 0.7)" }),
  dots: view({ width: 65, height: 65 }),
  title: text({ ...textVariants.sm, fontFamily: fontFamily.semibold, textAlign: "center", color: dark.ink }),
  // Its room is kept from the start, so that the lines above stay where they are.
  tip: text({
    ...textVariants.xs,
    maxWidth: "80%",
    minHeight: 48,
    marginTop: spacing.sm,
    textAlign: "center",
    color: dark.ink,
  }),
}));
