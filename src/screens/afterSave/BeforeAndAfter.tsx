/*
 * Shows two pictures stacked in one square and fades the upper one in and out on a timer. A single
 * flag, `isBefore`, drives the opacity, the spoken label and the highlighted word, so the three
 * cannot disagree. The component saves nothing itself: the download button calls back to its
 * owner.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import Animated, { useAnimatedStyle, withTiming } from "react-native-reanimated";
import { IconButton } from "@/components/buttons/IconButton";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";

/**
 * The fade is part of the two seconds, so each picture stands still for about 1750 ms, and a full
 * round takes 4 seconds. A fade longer than the flip would never finish.
 */
const FLIP_MS = 2000;
const FADE_MS = 250;

type BeforeAndAfterProps = { before?: string; after?: string; onDownload: () => void };

/** The result first, then by turns the picture that it was made from, if there is one. */
export function BeforeAndAfter({ before, after, onDownload }: BeforeAndAfterProps) {
  // Starts on the result. A new `before` restarts the timer but does not reset this flag; a fresh
  // start comes from the owner mounting the component under a new key.
  const [isBefore, setIsBefore] = useState(false);
  useEffect(() => {
    // With no earlier picture there is no timer, so the flag stays false and "After" stays
    // highlighted.
    if (!before) return;
    const timer = setInterval(() => setIsBefore((was) => !was), FLIP_MS);
    // Stops the timer on unmount and before a new one starts; otherwise two timers would flip the
    // same flag.
    return () => clearInterval(timer);
  }, [before]);
  // Only the upper layer, the picture from before, changes its opacity. The result beneath stays
  // opaque, so the background does not shine through halfway.
  const fade = useAnimatedStyle(() => ({ opacity: withTiming(isBefore ? 1 : 0, { duration: FADE_MS }) }));

  // The pictures count as one image for a screen reader, whose label follows the flag. The pill
  // says the same in words and is hidden from it, so nothing is read twice.
  return (
    <View style={styles.square}>
      <View accessible role="img" aria-label={isBefore ? "Before" : "After"} style={styles.pictures}>
        <Picture source={after} style={StyleSheet.absoluteFill} />
        <Animated.View style={[StyleSheet.absoluteFill, fade]}>
          <Picture source={before} style={StyleSheet.absoluteFill} />
        </Animated.View>
      </View>
      <View aria-hidden style={styles.pill}>
        <Text style={[styles.word, isBefore && styles.shown]}>Before</Text>
        <Text style={styles.word}>&</Text>
        <Text style={[styles.word, !isBefore && styles.shown]}>After</Text>
      </View>
      <IconButton
        icon="download"
        label="Save to gallery"
        tone="dark"
        onPress={onDownload}
        style={styles.download}
      />
    </View>
  );
}

/**
 * The pill is 30 high and sits 15 above the top, so the edge of the picture runs through its
 * middle. It has to stay outside `pictures`, whose hidden overflow would cut off the upper half.
 */
const styles = createStyles((theme) => ({
  square: view({ width: "80%", aspectRatio: 1 }),
  pictures: view({
    flex: 1,
    overflow: "hidden",
    borderRadius: theme.borderRadius.xxl,
    backgroundColor: theme.colors.gray[200],
  }),
  pill: view({
    position: "absolute",
    top: -15,
    alignSelf: "center",
    flexDirection: "row",
    alignItems: "center",
    gap: theme.spacing.xs,
    height: 30,
    paddingHorizontal: 14,
    borderRadius: theme.borderRadius.full,
    backgroundColor: theme.colors.surface,
    ...theme.shadows.base,
  }),
  word: text({
    ...theme.textVariants.sm,
    fontFamily: theme.fontFamily.semibold,
    color: theme.colors.gray[500],
  }),
  shown: text({ color: theme.colors.blue[700] }),
  download: view({ position: "absolute", right: theme.spacing.base, bottom: theme.spacing.base }),
}));
