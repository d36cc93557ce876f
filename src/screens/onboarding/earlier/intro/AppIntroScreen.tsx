/*
 * Shows a looping, muted video across the whole screen, with one button over it that leads to the
 * intro navigator. The video's status updates also drive a few heavy haptics near the start. A ref
 * counts them, since the count never shows on screen and needs no render.
 */
import { StatusBar } from "expo-status-bar";
import { useRef } from "react";
import { View } from "react-native";
import { videoAssets } from "@/assets/videos";
import { Press } from "@/components/buttons/Press";
import { VideoPlayer } from "@/components/pictures/VideoPlayer";
import { Text } from "@/components/text/Text";
import { runHaptic } from "@/core/device/haptics";
import { navigate } from "@/core/navigation";
import { routes } from "@/core/routes";
import { useManagedTimeouts } from "@/core/useManagedTimeouts";
import { createStyles, text, view } from "@/theme/createStyles";

/**
 * Status updates keep coming while the video plays, so without this cap the haptics would go on as
 * well.
 */
const MOST_HAPTICS = 3;
const HAPTIC_DELAY_MS = 900;

export function AppIntroScreen() {
  const { scheduleTimeout } = useManagedTimeouts();
  const haptics = useRef(0);

  // Updates from before the video is loaded don't use up the count. The first three loaded ones
  // each schedule a haptic 900 ms later, so the haptics keep the spacing of the updates.
  function onStatus({ isLoaded }: { isLoaded: boolean }) {
    if (!isLoaded || haptics.current === MOST_HAPTICS) return;
    haptics.current += 1;
    scheduleTimeout(() => runHaptic("heavy"), HAPTIC_DELAY_MS);
  }

  return (
    <View style={styles.screen}>
      <StatusBar style="light" />
      <VideoPlayer
        source={videoAssets.AppIntro}
        resizeMode="cover"
        fullScreen
        loop
        shouldPlay
        isMuted
        onPlaybackStatusUpdate={onStatus}
      />
      <Press onPress={() => navigate(routes.mobileIntroNavigator)} style={styles.button}>
        <Text style={styles.label}>Dive right in!</Text>
      </Press>
    </View>
  );
}

const styles = createStyles(({ spacing, colors, fontFamily, shadows }) => ({
  screen: view({ flex: 1, backgroundColor: "#000000" }),
  button: view({
    ...shadows.lg,
    position: "absolute",
    bottom: "35%",
    left: "10%",
    width: "80%",
    padding: spacing.lg,
    borderRadius: 16,
    backgroundColor: "#3B82F6",
  }),
  label: text({ fontSize: 18, fontFamily: fontFamily.bold, color: colors.background, textAlign: "center" }),
}));
