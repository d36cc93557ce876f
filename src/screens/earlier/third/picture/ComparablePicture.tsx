// The current result, which gives way to the project's own picture for as long as it is held.
import { LinearGradient } from "expo-linear-gradient";
import { useEffect, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from "react-native-reanimated";
import { useHold } from "@/components/buttons/useHold";
import { Icon } from "@/components/icons/Icon";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { runHaptic } from "@/core/device/haptics";
import type { Size } from "@/core/utils/geometry";
import { useAppSelector } from "@/store/hooks";
import {
  selectInputImageUrl,
  selectSelectedGridOutputWithProperties,
} from "@/store/workspace/projectSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { selectIsRendering } from "../rendering";

/** On a narrower picture the hint wraps, and gives up its lead-in. */
const HINT_WIDTH = 280;

/**
 * Two gestures raise the same flag: a long press of 200 ms on the picture, and a hold on the
 * badge. The flag makes the result layer transparent, so that the input picture beneath it shows,
 * and it switches the spoken label and the source of the blur along with it. Without an output
 * neither the result layer nor the badge is rendered, and the input picture stands alone.
 */
export function ComparablePicture({ size }: { size: Size }) {
  const output = useAppSelector(selectSelectedGridOutputWithProperties);
  const inputUrl = useAppSelector(selectInputImageUrl);
  const isRendering = useAppSelector(selectIsRendering);
  const [isComparing, setIsComparing] = useState(false);

  const compare = () => {
    runHaptic();
    setIsComparing(true);
  };
  // A press also goes out when its touch is cancelled, as by a pinch.
  const release = () => setIsComparing(false);
  // One callback serves both ends of a hold: true runs `compare` with its haptic, false runs
  // `release` without one. The badge spreads the handlers that come back, while the picture's own
  // Pressable calls the two functions directly.
  const hold = useHold(isComparing, (isHeld) => (isHeld ? compare() : release()));

  // The order of the children is their stacking order: input picture, result, blur, badge. The
  // cover takes no touches, so a long press still reaches the picture while a render runs. The
  // badge stands outside the picture's Pressable, so that its touches go to its own handlers.
  return (
    <View style={size}>
      <Pressable
        role="img"
        accessibilityLabel={output && !isComparing ? "Renovated image" : "Original image"}
        tabIndex={-1}
        delayLongPress={200}
        onLongPress={compare}
        onPressOut={release}
        style={size}
      >
        {/* Both stay loaded, so that the comparison shows at once. */}
        <Picture source={inputUrl} transition={150} style={StyleSheet.absoluteFill} />
        {output && (
          <View style={[styles.result, isComparing && styles.hidden]}>
            <Picture
              source={output.imageId}
              size={output.upscaled ? "original" : "public"}
              transition={150}
              style={StyleSheet.absoluteFill}
            />
          </View>
        )}
      </Pressable>
      <AnimatedPresence visible={isRendering} initial={{ opacity: 0 }} style={styles.cover}>
        <BreathingBlur
          source={output && !isComparing ? output.imageId : inputUrl}
          isBreathing={isRendering}
        />
      </AnimatedPresence>
      {output && (
        <Pressable role="button" {...hold} style={[styles.badge, isComparing && styles.faint]}>
          <LinearGradient
            colors={["rgba(0, 0, 0, 0)", "rgba(0, 0, 0, 0.55)", "rgba(0, 0, 0, 0.7)"]}
            locations={[0, 0.2, 1]}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={[styles.shade, size.width < HINT_WIDTH && styles.narrow]}
          >
            <Text selectable={false} style={styles.hint}>
              Press and hold to see the original image
            </Text>
            <Icon name="compare" size={16} color="white" />
          </LinearGradient>
        </Pressable>
      )}
    </View>
  );
}

/** A blurred copy of the picture: a view that blurs what lies behind it stops doing so once its parent fades. */
function BreathingBlur({ source, isBreathing }: { source: string | undefined; isBreathing: boolean }) {
  const opacity = useSharedValue(1);
  useEffect(() => {
    // Opacity runs from 1 to 0.3 in one second and back in the next, as -1 repeats without end and
    // `true` reverses every other pass. When the breathing stops, the plain 1 makes the blur fully
    // opaque again at once.
    opacity.set(isBreathing ? withRepeat(withTiming(0.3, { duration: 1000 }), -1, true) : 1);
    // An endless repeat does not finish by itself, so it is stopped before the effect runs again
    // and on unmount.
    return () => cancelAnimation(opacity);
  }, [isBreathing, opacity]);
  const breath = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, breath]}>
      <Picture source={source} placeholder={null} blurRadius={10} style={StyleSheet.absoluteFill} />
    </Animated.View>
  );
}

/**
 * `narrow` has to restate `paddingLeft`: the specific side wins over `padding`, so the wide
 * lead-in of `shade` would otherwise remain.
 */
const styles = createStyles(({ spacing }) => ({
  // Opaque, or the original would shine through while a result fades in.
  result: view({ ...StyleSheet.absoluteFill, backgroundColor: "white" }),
  hidden: view({ opacity: 0 }),
  cover: view({ ...StyleSheet.absoluteFill, overflow: "hidden", pointerEvents: "none" }),
  badge: view({ position: "absolute", right: 0, bottom: 0, maxWidth: "100%" }),
  faint: view({ opacity: 0.4 }),
  shade: view({
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    padding: spacing.sm,
    paddingLeft: spacing.xl3,
  }),
  narrow: view({ padding: spacing.xs, paddingLeft: spacing.sm }),
  hint: text({ flexShrink: 1, fontSize: 10, color: "white" }),
}));
