// The pressable that every control is built from: it shrinks while held and each press gives a haptic tick.
// In a browser a "button" role becomes a real button, which may not hold another one: give a pressable card that
// has buttons inside the role "link".
import { type ReactNode, type Ref, use } from "react";
import {
  type GestureResponderEvent,
  Platform,
  Pressable,
  type PressableProps,
  type StyleProp,
  View,
  type ViewStyle,
} from "react-native";
import Animated, {
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from "react-native-reanimated";
import { runHaptic } from "@/core/device/haptics";
import { PressOverride } from "./PressOverride";
import "@/components/browser/webStyles";

export type PressProps = Omit<PressableProps, "style" | "children"> & {
  ref?: Ref<View>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  /** How far it shrinks while held. */
  activeScale?: number;
  /** False for a press that plays a haptic of its own, or none. */
  haptic?: boolean;
  /** Darkens its ground while held: for a row of a list, which does not shrink. */
  highlight?: boolean;
};

const HIGHLIGHT_OFF = "rgba(16, 24, 40, 0)";
const HIGHLIGHT_ON = "rgba(16, 24, 40, 0.08)";

const ScalingPressable = Animated.createAnimatedComponent(Pressable);

export function Press(props: PressProps) {
  const override = use(PressOverride);
  if (!override?.inert)
    return <ActivePress {...props} onLongPress={props.onLongPress ?? override?.onLongPress} />;
  const { style, children, accessibilityLabel, testID } = props;
  return <View {...{ style, children, accessibilityLabel, testID }} />;
}

/** How a browser says "selected" of the roles that cannot be so. */
const selectionWords: Record<string, string> = {
  button: "aria-pressed",
  link: "aria-current",
  menuitem: "aria-current",
  radio: "aria-checked",
  checkbox: "aria-checked",
};

function selectionOf({ role, accessibilityRole, accessibilityState, ...props }: PressProps) {
  const selected = props["aria-selected"] ?? accessibilityState?.selected;
  if (selected === undefined || Platform.OS !== "web") return undefined;
  const word = selectionWords[role ?? accessibilityRole ?? "button"] ?? "aria-selected";
  return { "aria-selected": undefined, [word]: selected };
}

function ActivePress({
  style,
  activeScale = 0.97,
  haptic = true,
  highlight,
  disabled,
  ...props
}: PressProps) {
  /** 0 at rest, 1 while held. */
  const held = useSharedValue(0);
  const animatedStyle = useAnimatedStyle(() =>
    highlight
      ? { backgroundColor: interpolateColor(held.get(), [0, 1], [HIGHLIGHT_OFF, HIGHLIGHT_ON]) }
      : { transform: [{ scale: 1 + (activeScale - 1) * held.get() }] },
  );
  const { busy, checked, expanded } = props.accessibilityState ?? {};
  const { onPress, onPressIn, onPressOut } = props;

  const spring = (to: number, then?: ((event: GestureResponderEvent) => void) | null) => {
    return (event: GestureResponderEvent) => {
      held.set(withSpring(to, { duration: 250, dampingRatio: 0.8 }));
      then?.(event);
    };
  };

  return (
    <ScalingPressable
      accessibilityRole="button"
      // A browser reads the state only in this form.
      aria-busy={busy}
      aria-checked={checked}
      aria-expanded={expanded}
      {...props}
      {...selectionOf(props)}
      disabled={disabled}
      accessibilityState={{ ...props.accessibilityState, disabled: Boolean(disabled) }}
      onPressIn={spring(1, onPressIn)}
      onPressOut={spring(0, onPressOut)}
      onPress={
        onPress &&
        ((event) => {
          if (haptic) runHaptic();
          onPress(event);
        })
      }
      style={[style, animatedStyle]}
    />
  );
}
