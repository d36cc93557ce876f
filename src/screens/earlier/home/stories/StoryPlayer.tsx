/*
 * Shows one story of a reel: a dimmed, blurred copy of the picture as ground, the picture itself,
 * a header with the bars, two halves to tap and the story's own overlay. The host owns the index,
 * so the player moves nothing itself and asks through its callbacks. When the bars run out they
 * call the same `onNext` as the right half. The overlay is handed `setInteraction`, with which it
 * can stop both the clock and the taps.
 */
import { LinearGradient } from "expo-linear-gradient";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { Picture } from "@/components/pictures/Picture";
import { Thumbnail } from "@/components/pictures/thumbnail";
import { Text } from "@/components/text/Text";
import { useInForeground } from "@/core/device/appState";
import { createStyles, image, text, view } from "@/theme/createStyles";
import type { Reel } from "./reels";
import { StoryBars } from "./StoryBars";

type StoryPlayerProps = {
  reel: Reel;
  index: number;
  isPlaying: boolean;
  onPrevious: () => void;
  onNext: () => void;
  onClose: () => void;
};

/** One story. Its time runs once its picture is there, and only while no finger rests on it. */
export function StoryPlayer({ reel, index, isPlaying, onPrevious, onNext, onClose }: StoryPlayerProps) {
  // The index must lie within the reel. The `!` quiets the compiler only, and an index past the
  // end would throw here.
  const { id, picture, subtitle, renderOverlay } = reel.stories[index]!;
  // Keys the bars and the overlay, so that both are mounted anew for each story and carry no
  // progress or state over. It holds the reel's id too, since two reels may use the same story id.
  const key = `${reel.id} ${id}`;
  const { top } = useSafeAreaInsets();
  const isInForeground = useInForeground();
  // Outlasts the overlay, which is remounted per story. An overlay that went away leaving this off
  // would stall the next story as well.
  const [interaction, setInteraction] = useState(true);
  const [isHeld, setIsHeld] = useState(false);
  // Keeps which picture arrived, not a mere flag: on a new story the comparison with its picture
  // fails by itself, and the clock waits without a reset.
  const [arrived, setArrived] = useState<string>();
  // Serves load and error alike, so a picture that fails does not hold the story up for good.
  const arrive = () => setArrived(picture);

  const half = (label: string, onPress: () => void) => (
    <Press
      accessibilityLabel={label}
      activeScale={1}
      haptic={false}
      onPress={() => interaction && onPress()}
      // With a handler, the end of a long press is no tap.
      onLongPress={() => undefined}
      onPressIn={() => setIsHeld(true)}
      onPressOut={() => setIsHeld(false)}
      style={styles.half}
    />
  );

  return (
    <>
      <Picture source={picture} placeholder={null} blurRadius={40} style={styles.ground} />
      <Picture
        source={picture}
        placeholder={null}
        contentFit="contain"
        onLoad={arrive}
        onError={arrive}
        style={StyleSheet.absoluteFill}
      />
      <LinearGradient
        colors={["rgba(0, 0, 0, 0.5)", "transparent"]}
        style={[styles.header, { paddingTop: top + 10 }]}
      >
        <StoryBars
          key={key}
          count={reel.stories.length}
          index={index}
          isRunning={isPlaying && isInForeground && arrived === picture && interaction && !isHeld}
          onEnd={onNext}
        />
        <Row gap={10}>
          <Thumbnail source={reel.avatar} transition={0} style={styles.avatar} />
          <Text style={styles.name}>{reel.name}</Text>
          <Text style={styles.subtitle}>{subtitle}</Text>
          <IconButton icon="close" label="Close stories" iconSize={26} color="white" onPress={onClose} />
        </Row>
      </LinearGradient>
      <View style={styles.halves}>
        {half("Previous story", onPrevious)}
        {half("Next story", onNext)}
      </View>
      <View key={key} style={styles.overlay}>
        {renderOverlay(setInteraction)}
      </View>
    </>
  );
}

/**
 * The overlay covers the halves, and its `box-none` lets a touch that hits none of its children
 * through to them.
 */
const styles = createStyles(({ spacing, fontFamily, textVariants }) => ({
  ground: image({ ...StyleSheet.absoluteFill, opacity: 0.4 }),
  // Above what follows it, so that the focus starts on its button.
  header: view({ zIndex: 1, gap: spacing.sm, paddingHorizontal: spacing.base, paddingBottom: spacing.lg }),
  avatar: image({ width: 32, height: 32, borderRadius: 16 }),
  name: text({ ...textVariants.sm, fontFamily: fontFamily.semibold, color: "white" }),
  subtitle: text({ ...textVariants.sm, flex: 1, color: "white" }),
  halves: view({ ...StyleSheet.absoluteFill, flexDirection: "row" }),
  half: view({ flex: 1 }),
  overlay: view({ ...StyleSheet.absoluteFill, pointerEvents: "box-none" }),
}));
