import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { Icon } from "@/components/icons/Icon";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

type CostEstimateCardProps = {
  onPress?: () => void;
  /** The picture has a saved estimate: the card leads to the saved ones instead. */
  disabled?: boolean;
  onShowSavedEstimates?: () => void;
};

export function CostEstimateCard({ onPress, disabled = false, onShowSavedEstimates }: CostEstimateCardProps) {
  const opacity = useSharedValue(1);
  const dimmed = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const dimTo = (value: number) => () => opacity.set(withTiming(value, { duration: 75 }));
  const act = disabled ? onShowSavedEstimates : onPress;
  return (
    <Animated.View style={[styles.card, dimmed]}>
      <Press
        activeScale={1}
        onPressIn={dimTo(0.9)}
        onPressOut={dimTo(1)}
        onPress={() => requestAnimationFrame(() => act?.())}
        style={styles.panel}
      >
        <Icon name={disabled ? "folder" : "calculator"} color={Colors.background} />
        <Text style={styles.label}>{disabled ? "Show Saved Estimates" : "See Cost Estimate"}</Text>
        <Icon name="arrow-forward" size={20} color={Colors.background} />
      </Press>
    </Animated.View>
  );
}

const styles = createStyles((theme) => ({
  card: view({ width: "90%", alignSelf: "center" }),
  panel: view({
    flexDirection: "row",
    alignItems: "center",
    gap: theme.spacing.base,
    height: 60,
    paddingHorizontal: theme.spacing.xl,
    borderRadius: theme.borderRadius.xl,
    backgroundColor: theme.colors.text,
  }),
  label: text({
    ...theme.textVariants.base,
    flex: 1,
    fontFamily: theme.fontFamily.semibold,
    color: theme.colors.background,
  }),
}));
