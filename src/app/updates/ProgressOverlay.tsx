/*
 * Draws the full page seen during a mandatory update: a video under a shade, with an icon, a
 * heading and a text at the bottom. One of three looks is chosen from the props: an error wins
 * over everything, then the ready state with its button, else the running state with a progress
 * bar. The page keeps no update state itself; progress comes in as a shared value and the button
 * only calls back. The video is loaded apart, so the page is complete on its dark background until
 * it arrives.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import Animated, { type SharedValue, useAnimatedReaction, useAnimatedStyle } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { scheduleOnRN } from "react-native-worklets";
import { videoAssets } from "@/assets/videos";
import { Icon } from "@/components/icons/Icon";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { VideoShade } from "@/components/pictures/VideoShade";
import { useLoaded } from "@/core/useLoaded";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { theme } from "@/theme/tokens";

type ProgressOverlayProps = {
  /**
   * From 0 to 100, used directly as a percentage of the bar's width.
   */
  progressValue: SharedValue<number>;
  /**
   * Any text here replaces the description and hides both the bar and the button, even if
   * `showReloadButton` is true.
   */
  error: string | null;
  showReloadButton?: boolean;
  onReload: () => void;
};

const texts = {
  running: {
    title: "Update in Progress",
    description: "We're refining the app for a smoother, faster, more reliable experience.",
  },
  ready: {
    title: "Update Ready",
    description: "Your app has been updated. Please continue to apply the changes.",
  },
};

/**
 * Kept outside the component so that each render passes the same function, and the player's code
 * is imported only on demand.
 */
const loadPlayer = () => import("@/components/pictures/VideoPlayer");

export function ProgressOverlay({
  progressValue,
  error,
  showReloadButton = false,
  onReload,
}: ProgressOverlayProps) {
  // Undefined until the player has loaded, and for good if it never does; the rest is drawn
  // regardless.
  const video = useLoaded(loadPlayer, true);
  const { bottom } = useSafeAreaInsets();
  const { title, description } = error
    ? { title: "Update Failed", description: error }
    : texts[showReloadButton ? "ready" : "running"];

  // Order is depth here: the video fills the page first, then the shade and the content lie over
  // it. The bottom inset is added to the padding to keep the button clear of the system's edge.
  return (
    <View style={styles.page}>
      {video && (
        <video.VideoPlayer
          source={videoAssets.AppIntro}
          resizeMode="cover"
          fullScreen
          shouldPlay
          style={StyleSheet.absoluteFill}
        />
      )}
      <VideoShade />
      <View style={[styles.content, { paddingBottom: bottom + theme.spacing.xl3 }]}>
        {error ? (
          <Icon name="alert-circle" size={64} color={Colors.error[500]} />
        ) : (
          <Icon name="download" size={64} color="#FFFFFF" />
        )}
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.description}>{description}</Text>
        {!error && !showReloadButton && <ProgressBar value={progressValue} />}
        {!error && showReloadButton && (
          <Press onPress={onReload} style={styles.button}>
            <Text style={styles.buttonLabel}>Continue</Text>
          </Press>
        )}
      </View>
    </View>
  );
}

/**
 * Shows one value in two ways. The fill follows the shared value without a React render, while the
 * number and the accessible value need React state and change only by whole percents.
 */
function ProgressBar({ value }: { value: SharedValue<number> }) {
  const [percentage, setPercentage] = useState(0);
  // Rounding down limits the renders: a move from 37.2 to 37.9 gives 37 twice and sets nothing,
  // and 38.1 then sets 38.
  useAnimatedReaction(
    () => Math.floor(value.get()),
    (current, previous) => {
      // The reaction runs on the UI thread, whereas a state setter belongs to the React Native
      // thread, so the call is handed over.
      if (current !== previous) scheduleOnRN(setPercentage, current);
    },
  );
  // A percentage of the track: at 45 the fill covers 117 of its 260 units.
  const fill = useAnimatedStyle(() => ({ width: `${value.get()}%` }));
  return (
    <>
      <View role="progressbar" aria-valuenow={percentage} style={styles.track}>
        <Animated.View style={[styles.fill, fill]} />
      </View>
      <Text style={styles.percentage}>{`${percentage}%`}</Text>
    </>
  );
}

/**
 * The track hides its overflow, so the square fill is clipped to the rounded ends.
 */
const styles = createStyles(({ spacing, colors, fontFamily, textVariants, displayVariants }) => ({
  page: view({ flex: 1, justifyContent: "flex-end", backgroundColor: theme.colors.gray[900] }),
  content: view({
    alignItems: "center",
    paddingHorizontal: spacing.xl2,
    gap: spacing.base,
  }),
  title: text({
    ...displayVariants.sm,
    fontFamily: fontFamily.semibold,
    color: "#FFFFFF",
    textAlign: "center",
  }),
  description: text({ ...textVariants.base, color: colors.gray[300], textAlign: "center" }),
  track: view({
    width: 260,
    height: 6,
    marginTop: spacing.lg,
    borderRadius: 3,
    backgroundColor: "rgba(255, 255, 255, 0.1)",
    overflow: "hidden",
  }),
  fill: view({ height: "100%", backgroundColor: "#FFFFFF" }),
  percentage: text({ ...textVariants.sm, color: "#FFFFFF" }),
  button: view({
    marginTop: spacing.lg,
    paddingHorizontal: 32,
    paddingVertical: 14,
    borderRadius: 999,
    backgroundColor: "#FFFFFF",
  }),
  buttonLabel: text({ ...textVariants.base, fontFamily: fontFamily.semibold, color: colors.gray[900] }),
}));
