// Plays one of the named animations. It is decoration: screen readers get the text beside it.
import LottieView from "lottie-react-native";
import { StyleSheet, View } from "react-native";
import type { AnimationViewProps } from "./types";

export function AnimationView({
  source,
  speed = 1,
  loop = true,
  autoPlay = true,
  style,
}: AnimationViewProps) {
  return (
    <View importantForAccessibility="no-hide-descendants" style={style}>
      <LottieView
        source={source}
        speed={speed}
        loop={loop}
        autoPlay={autoPlay}
        resizeMode="contain"
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}
