// Covers its screen, or the nearest `Coverable`, while a picture is worked on: the picture under a bar that sweeps over
// it, or under dots.
import { useEffect, useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { containedSize } from "@/core/utils/geometry";
import { createStyles, text, view } from "@/theme/createStyles";
import { theme } from "@/theme/tokens";
import { Cover } from "@/components/overlays/Cover";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { BlurView } from "@/components/layout/BlurView";
import { IconButton } from "@/components/buttons/IconButton";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";

/** It stays a moment longer than the work, so that two tasks in a row do not make it blink. */
const LINGER_MS = 500;
/**
 * Time for one way, down or up, so a full round trip takes 3000 ms.
 */
const SWEEP_MS = 1500;
/**
 * Heights of the bar. It is laid out at `thin` and scaled up to `thick` halfway along its path, a
 * factor of 50 / 5 = 10.
 */
const BAR = { thin: 5, thick: 50 };

type FullImageScanningLoadingProps = {
  loading: boolean;
  /**
   * Without it there is no caption and no sweeping bar; the dots still play.
   */
  imageUrl?: string;
  /** Width over height. */
  aspectRatio?: number;
  loadingLabel?: string;
  animationType?: "scanning" | "dots";
  disableClose?: boolean;
  onClose?: () => void;
};

export function FullImageScanningLoading({
  loading,
  imageUrl,
  aspectRatio,
  loadingLabel = "Just a sprinkle of pixie dust and your new creation will appear!",
  animationType = "scanning",
  disableClose,
  onClose,
}: FullImageScanningLoadingProps) {
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  // Set by the Close button. It hides the cover while `loading` may still be true, and stops none
  // of the work.
  const [isClosed, setIsClosed] = useState(false);
  // The value of `loading` that the last render saw, so that the next one can tell when it
  // changes.
  const [wasLoading, setWasLoading] = useState(loading);
  // State set during render makes React render again before it draws the children, so a new task
  // does not first appear as closed. On that second pass the two values are equal, which ends the
  // repetition.
  if (loading !== wasLoading) {
    setWasLoading(loading);
    // Only the turn from false to true takes back an earlier close; the end of the work leaves it
    // as it is.
    if (loading) setIsClosed(false);
  }

  // A very tall picture leaves room for the caption.
  const box = containedSize(
    { width: aspectRatio || 1, height: 1 },
    { width: window.width * 0.95, height: window.height * 0.75 },
  );

  // Both ways of hiding meet here, and `isClosed` tells them apart below: after a tap on Close the
  // exit has a delay of 0, while work that ends by itself leaves `isClosed` false and the exit
  // waits `LINGER_MS`.
  const isShown = loading && !isClosed;
  return (
    <Cover isOpen={isShown}>
      <AnimatedPresence
        visible={isShown}
        initial={{ opacity: 0 }}
        exit={{ transition: { delay: isClosed ? 0 : LINGER_MS } }}
        style={styles.cover}
      >
        <BlurView intensity={50} />
        <View style={[styles.box, box]}>
          {imageUrl && aspectRatio ? <Picture source={imageUrl} transition={700} style={box} /> : null}
          {animationType === "dots" ? (
            <AnimationView source={Animations.AnimationDots} style={styles.dots} />
          ) : imageUrl ? (
            <SweepingBar way={box.height - BAR.thin} />
          ) : null}
        </View>
        {imageUrl ? (
          <Text role="status" style={styles.label}>
            {loadingLabel}
          </Text>
        ) : null}
        {!disableClose && (
          <IconButton
            icon="x"
            label="Close"
            color={theme.colors.textSecondary}
            onPress={() => {
              onClose?.();
              // The cover goes by this flag, so the caller need not set `loading` to false in
              // `onClose`.
              setIsClosed(true);
            }}
            style={[styles.close, { top: insets.top + theme.spacing.sm }]}
          />
        )}
      </AnimatedPresence>
    </Cover>
  );
}

/**
 * Moves the bar up and down for as long as it is mounted. `way` is the distance its top edge
 * travels: in a box 400 high it is 400 - 5 = 395, which brings the thin bar to rest just inside
 * the lower edge.
 */
function SweepingBar({ way }: { way: number }) {
  const progress = useSharedValue(0);
  useEffect(() => {
    // The -1 repeats without end, and `true` reverses every second pass, so the bar glides back up
    // instead of jumping to the top.
    progress.set(
      withRepeat(withTiming(1, { duration: SWEEP_MS, easing: Easing.inOut(Easing.ease) }), -1, true),
    );
    // The repetition has no end of its own, so it has to be cancelled when the bar unmounts.
    return () => cancelAnimation(progress);
  }, [progress]);
  // The shift stands before the scale, so the distance is not multiplied by it. With a `way` of
  // 395, progress 0.5 puts the bar 197.5 down at a height of 50; at 0 and 1 it is 5 high again.
  const sweep = useAnimatedStyle(() => ({
    transform: [
      { translateY: progress.get() * way },
      { scaleY: interpolate(progress.get(), [0, 0.5, 1], [1, BAR.thick / BAR.thin, 1]) },
    ],
  }));
  return <Animated.View style={[styles.bar, sweep]} />;
}

const styles = createStyles(({ spacing, borderRadius, colors, textVariants, fontFamily }) => ({
  cover: view({
    ...StyleSheet.absoluteFill,
    zIndex: 1000,
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.xl2,
    backgroundColor: colors.background,
  }),
  box: view({ overflow: "hidden", borderRadius: borderRadius.xl }),
  bar: view({
    position: "absolute",
    top: 0,
    width: "100%",
    height: BAR.thin,
    backgroundColor: "rgba(255, 255, 255, 0.7)",
  }),
  dots: view({ ...StyleSheet.absoluteFill, transform: [{ scale: 1.2 }] }),
  label: text({
    ...textVariants.base,
    maxWidth: "80%",
    fontFamily: fontFamily.bold,
    color: colors.textSecondary,
    textAlign: "center",
  }),
  close: view({ position: "absolute", right: spacing.sm }),
}));
