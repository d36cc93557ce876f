import { BlurView as NativeBlurView } from "expo-blur";
import { ActivityIndicator, StyleSheet } from "react-native";

type BlurViewProps = {
  intensity?: number;
  /** Shows a spinner in the middle. */
  loading?: boolean;
};

/** A blur over the whole parent. */
export function BlurView({ intensity = 28, loading = false }: BlurViewProps) {
  return (
    <NativeBlurView intensity={intensity} style={[StyleSheet.absoluteFill, styles.centre]}>
      {loading && <ActivityIndicator accessibilityLabel="Loading" />}
    </NativeBlurView>
  );
}

const styles = StyleSheet.create({ centre: { alignItems: "center", justifyContent: "center" } });
