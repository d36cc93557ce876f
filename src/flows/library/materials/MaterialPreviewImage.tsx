/*
 * Shows a material's picture in a strip and, while `isAnalyzing` is true, lays an overlay on it
 * with a band of light that sweeps from left to right again and again. The sweep belongs to the
 * overlay: it starts when the overlay mounts and is cancelled when it unmounts.
 */
import { LinearGradient } from "expo-linear-gradient";
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from "react-native-reanimated";
import { illustrationAssets } from "@/assets/illustrations";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";

/**
 * Both the width of the band and its starting offset. Shifted by -200, its right edge lies on the
 * left edge of the overlay, so a pass begins out of sight.
 */
const BAND_WIDTH = 200;

/** The strip at the top of the dialog. */
export function MaterialPreviewImage({ uri, isAnalyzing }: { uri: string; isAnalyzing: boolean }) {
  // An empty `uri` shows the illustration, and the label changes along with the source.
  return (
    <View style={styles.strip}>
      <Picture
        source={uri ? { uri } : illustrationAssets.AddMaterial}
        accessibilityLabel={uri ? "Uploaded material preview" : "Material illustration"}
        contentFit="cover"
        style={StyleSheet.absoluteFill}
      />
      <AnimatedPresence
        visible={isAnalyzing}
        initial={{ opacity: 0 }}
        exit={{ transition: { duration: 200 } }}
        style={StyleSheet.absoluteFill}
      >
        <AnalyzingImageOverlay />
      </AnimatedPresence>
    </View>
  );
}

function AnalyzingImageOverlay() {
  const shift = useSharedValue(-BAND_WIDTH);
  useEffect(() => {
    // One pass goes from -200 to 300, thus 500 points in 1500 ms. The -1 repeats it without end,
    // and each pass starts again from the left.
    shift.set(withRepeat(withTiming(300, { duration: 1500 }), -1));
    // An endless repeat does not finish by itself, so it has to be stopped here.
    return () => cancelAnimation(shift);
  }, [shift]);
  const sweep = useAnimatedStyle(() => ({ transform: [{ translateX: shift.get() }] }));

  return (
    <View
      accessible
      role="progressbar"
      aria-label="Analyzing image"
      aria-live="polite"
      style={styles.overlay}
    >
      <Animated.View style={[styles.band, sweep]}>
        <LinearGradient
          colors={["rgba(255, 255, 255, 0)", "rgba(255, 255, 255, 0.25)", "rgba(255, 255, 255, 0)"]}
          start={{ x: 0, y: 0.5 }}
          end={{ x: 1, y: 0.5 }}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
      <Text variant="sm" style={styles.label}>
        Analyzing
      </Text>
    </View>
  );
}

/**
 * The strip hides its overflow, which clips the band while it is outside.
 */
const styles = createStyles(({ colors, fontFamily }) => ({
  strip: view({ height: 100, overflow: "hidden", backgroundColor: colors.gray[100] }),
  overlay: view({ flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: colors.overlay }),
  band: view({ position: "absolute", top: 0, bottom: 0, left: 0, width: BAND_WIDTH }),
  label: text({ fontFamily: fontFamily.semibold, color: colors.background }),
}));
