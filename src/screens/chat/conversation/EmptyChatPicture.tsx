/*
 * Shows the configured picture in the middle of an empty chat and lets it grow in with a slight
 * turn when it mounts.
 */
import { useEffect } from "react";
import { View } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from "react-native-reanimated";
import { Picture } from "@/components/pictures/Picture";
import { config } from "@/core/config";
import { createStyles, image, view } from "@/theme/createStyles";

export function EmptyChatPicture() {
  const grown = useSharedValue(0);
  // The shared value keeps its identity, so this runs on mount only: a wait of 200 ms, then 800 ms
  // of growth.
  useEffect(() => grown.set(withDelay(200, withTiming(1, { duration: 800 }))), [grown]);
  // One value drives both: at 0.5 the picture has half its size and is turned by 0.15 rad, and at
  // 1 it stands upright in full size.
  const entrance = useAnimatedStyle(() => ({
    transform: [{ scale: grown.get() }, { rotate: `${(1 - grown.get()) * 0.3}rad` }],
  }));
  return (
    <View style={styles.middle}>
      <Animated.View style={entrance}>
        <Picture source={config.emptyChatPicture} size="mid" style={styles.picture} />
      </Animated.View>
    </View>
  );
}

const styles = createStyles(({ borderRadius }) => ({
  middle: view({ flex: 1, alignItems: "center", justifyContent: "center" }),
  picture: image({ width: 130, height: 130, borderRadius: borderRadius.xxl, opacity: 0.7 }),
}));
