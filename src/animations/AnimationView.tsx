// Plays one of the named animations. It is decoration: screen readers get the text beside it.
import LottieView from "lottie-react-native";
import { StyleSheet, View } from "react-native";
import { useReducedMotion } from "react-native-reanimated";
import type { AnimationViewProps } from "./types";

export function AnimationView({
  source,
  speed = 1,
  loop = true,
  autoPlay = true,
  style,
}: AnimationViewProps) {
  const still = useReducedMotion();
  return (
    <View importantForAccessibility="no-hide-descendants" style={style}>
      <LottieView
        source={source}
        speed={speed}
        loop={loop}
        autoPlay={autoPlay && !still}
        // Some loops begin or end empty, so the still picture is taken from the middle.
        progress={still ? 0.5 : undefined}
        resizeMode="contain"
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}
