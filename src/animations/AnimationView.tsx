// Plays one of the named animations. It is decoration: screen readers get the text beside it.
import LottieView from "lottie-react-native";
import { StyleSheet, View } from "react-native";
import { useReducedMotion } from "react-native-reanimated";
import { STILL_MOMENT } from "./stillMoment";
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
        progress={still ? STILL_MOMENT : undefined}
        resizeMode="contain"
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}
