import { BlurView as NativeBlurView, type BlurViewProps as NativeProps } from "expo-blur";
import { ActivityIndicator, Platform, StyleSheet } from "react-native";

type BlurViewProps = Pick<NativeProps, "intensity" | "tint" | "blurTarget" | "aria-hidden"> & {
  /** Shows a spinner in the middle. */
  loading?: boolean;
};

/** Older phones would draw the target in memory, which fails for what lies in the graphics card's, as pictures do. */
const canBlur = Platform.OS === "android" && Platform.Version >= 31;

/** A blur over the whole parent. A phone only veils what is not in its `blurTarget`, a `BlurTargetView` beside it. */
export function BlurView({ intensity = 28, loading = false, blurTarget, ...others }: BlurViewProps) {
  return (
    <NativeBlurView
      {...others}
      {...(blurTarget && canBlur && { blurTarget, blurMethod: "dimezisBlurView" })}
      intensity={intensity}
      style={[StyleSheet.absoluteFill, styles.centre]}
    >
      {loading && <ActivityIndicator accessibilityLabel="Loading" />}
    </NativeBlurView>
  );
}

const styles = StyleSheet.create({ centre: { alignItems: "center", justifyContent: "center" } });
