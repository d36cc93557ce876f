import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

type FeedbackIntroButtonProps = {
  label: string;
  onPress?: () => void;
  variant?: "primary" | "secondary";
  disabled?: boolean;
  showArrow?: boolean;
};

const looks = {
  primary: { backgroundColor: Colors.text, borderColor: Colors.text, ink: Colors.background },
  secondary: { backgroundColor: Colors.surface, borderColor: Colors.border, ink: Colors.text },
  disabled: { backgroundColor: Colors.disabled, borderColor: Colors.disabled, ink: Colors.textTertiary },
};

export function FeedbackIntroButton(props: FeedbackIntroButtonProps) {
  const { label, onPress, variant = "primary", disabled = false, showArrow = true } = props;
  const { ink, ...fill } = looks[disabled ? "disabled" : variant];
  const opacity = useSharedValue(1);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const fadeTo = (value: number) => opacity.set(withTiming(value, { duration: 75 }));

  return (
    <Animated.View style={fading}>
      <Press
        accessibilityLabel={label}
        disabled={disabled}
        activeScale={1}
        onPress={onPress && (() => onPress())}
        onPressIn={() => fadeTo(0.9)}
        onPressOut={() => fadeTo(1)}
        style={[styles.button, fill]}
      >
        <Text style={[styles.label, { color: ink }]}>{label}</Text>
        {showArrow && <Icon name="arrow-forward" size={20} color={ink} />}
      </Press>
    </Animated.View>
  );
}

const styles = createStyles(({ spacing, borderRadius, textVariants, fontFamily }) => ({
  button: view({
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.sm,
    minHeight: 54,
    paddingHorizontal: spacing.base,
    borderWidth: 2,
    borderRadius: borderRadius.full,
  }),
  label: text({ ...textVariants.base, flexShrink: 1, fontFamily: fontFamily.semibold, textAlign: "center" }),
}));
