/*
 * Shows a looping video in a square, with a mute button over its corner. Playback is held back
 * until the audio mode is set and a pause of 800 milliseconds has passed; muting is a separate
 * state and can be changed before that.
 */
import { useEffect, useState } from "react";
import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { VideoPlayer } from "@/components/pictures/VideoPlayer";
import { setAudioModeAsync } from "@/core/device/audio";
import { logger } from "@/core/logger";
import { pause } from "@/core/utils/pause";
import { createStyles, view } from "@/theme/createStyles";

const VIDEO_PLAYBACK_DELAY = 800;

/** Starts by itself, with sound, shortly after the phone has agreed to be heard. */
export function ReleaseVideo({ source }: { source: string }) {
  const [isStarted, setIsStarted] = useState(false);
  const [isMuted, setIsMuted] = useState(false);

  // Runs once for each mount, so a changed source doesn't repeat the wait. If setting the audio
  // mode fails, the error is logged and isStarted stays false.
  useEffect(() => {
    setAudioModeAsync()
      .then(() => pause(VIDEO_PLAYBACK_DELAY))
      .then(
        () => setIsStarted(true),
        (error) => logger.error("Failed to set the audio mode", error),
      );
  }, []);

  return (
    <View style={styles.square}>
      <VideoPlayer
        source={source}
        fullScreen
        loop
        resizeMode="cover"
        shouldPlay={isStarted}
        isMuted={isMuted}
      />
      <IconButton
        icon={isMuted ? "volume-mute" : "volume-high"}
        label={isMuted ? "Unmute" : "Mute"}
        tone="dark"
        onPress={() => setIsMuted(!isMuted)}
        style={styles.mute}
      />
    </View>
  );
}

const styles = createStyles(({ spacing, borderRadius }) => ({
  square: view({ width: "100%", aspectRatio: 1, borderRadius: borderRadius.xl, overflow: "hidden" }),
  mute: view({ position: "absolute", right: spacing.base, bottom: spacing.base }),
}));
