/*
 * Shows a centred spinner with a line of text while something loads. It takes no touches, and the
 * spinner carries the same text for screen readers.
 */
import { ActivityIndicator, View } from "react-native";
import { centred } from "@/components/overlays/centred";
import { Text } from "@/components/text/Text";
import { colors } from "@/theme/colors";

export function LoadingView({ label = "Loading posts..." }: { label?: string }) {
  return (
    <View style={[centred, { gap: 12, pointerEvents: "none" }]}>
      <ActivityIndicator size="large" color={colors.primary} accessibilityLabel={label} />
      <Text variant="base" style={{ color: colors.gray600 }}>
        {label}
      </Text>
    </View>
  );
}
