import type { ReactNode } from "react";
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from "react-native";
import { heldAtOnce } from "@/components/browser/heldAtOnce";
import { useAim } from "@/components/buttons/useAim";
import { runHaptic } from "@/core/device/haptics";

type FooterGlassButtonProps = Omit<PressableProps, "style" | "children"> & {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A pill of the footer. It keeps its size under the finger, and only dims. */
export function FooterGlassButton({ style, disabled, onPress, ...props }: FooterGlassButtonProps) {
  const isMeant = useAim();
  return (
    <Pressable
      accessibilityRole="button"
      {...heldAtOnce}
      {...props}
      disabled={disabled}
      accessibilityState={{ ...props.accessibilityState, disabled: Boolean(disabled) }}
      onPress={
        onPress &&
        ((event) => {
          if (!isMeant(event)) return;
          runHaptic();
          onPress(event);
        })
      }
      style={({ pressed }) => [style, disabled ? { opacity: 0.3 } : pressed && { opacity: 0.8 }]}
    />
  );
}
