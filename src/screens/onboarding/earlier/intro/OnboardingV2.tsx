/*
 * Walks through four full-screen videos with a Next button and a row of dots. One index drives it
 * all: it picks the video, the current dot and the spoken label, and on the last step the button
 * calls `finishVideos` instead of moving on. There is no way back to an earlier step. The player
 * is keyed by the step, so each video gets a fresh player.
 */
import { StatusBar } from "expo-status-bar";
import { useState } from "react";
import { View } from "react-native";
import Animated, { useAnimatedStyle, withTiming } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { onboardingVideos } from "@/assets/onboarding";
import { Button } from "@/components/buttons/Button";
import { Row } from "@/components/layout/Row";
import { VideoPlayer } from "@/components/pictures/VideoPlayer";
import { createStyles, view } from "@/theme/createStyles";
import { finishVideos } from "./finishVideos";

/**
 * `as const` keeps the literal names, so the compiler can check them as keys of
 * `onboardingVideos`.
 */
const steps = ["home_remodel", "virtual_staging", "paint_interior", "remove_objects"] as const;

export function OnboardingV2() {
  const { bottom } = useSafeAreaInsets();
  const [index, setIndex] = useState(0);
  // The `!` holds because the index starts at 0 and the button raises it only while it is below 3,
  // the last position.
  const step = steps[index]!;
  return (
    <View style={styles.screen}>
      <StatusBar style="light" />
      <VideoPlayer
        key={step}
        source={onboardingVideos[step]}
        resizeMode="cover"
        fullScreen
        loop
        shouldPlay
        isMuted
        volume={0}
      />
      <View style={[styles.foot, { bottom: bottom + 24 }]}>
        <Button
          label="Next"
          size="lg"
          onPress={() => (index < steps.length - 1 ? setIndex(index + 1) : finishVideos())}
          style={styles.button}
        />
        <Row role="img" aria-label={`Step ${index + 1} of ${steps.length}`}>
          {steps.map((one) => (
            <Dot key={one} isCurrent={one === step} />
          ))}
        </Row>
      </View>
    </View>
  );
}

function Dot({ isCurrent }: { isCurrent: boolean }) {
  // The width glides between 8 and 16 when the step changes, while the colour from `currentDot`
  // switches at once.
  const width = useAnimatedStyle(() => ({ width: withTiming(isCurrent ? 16 : 8) }));
  return <Animated.View style={[styles.dot, isCurrent && styles.currentDot, width]} />;
}

const styles = createStyles(({ colors }) => ({
  screen: view({ flex: 1, backgroundColor: "#000000" }),
  foot: view({ position: "absolute", left: 0, right: 0, alignItems: "center", gap: 16 }),
  button: view({ width: "85%", height: 56, borderRadius: 40, backgroundColor: "#5552FF" }),
  dot: view({ height: 8, marginHorizontal: 4, borderRadius: 4, backgroundColor: colors.gray[400] }),
  currentDot: view({ backgroundColor: colors.background }),
}));
