import type { StyleProp, ViewStyle } from "react-native";
import { Button } from "./Button";

type MobileGeneralButtonProps = {
  label: string;
  accessibilityHint?: string;
  onPress?: () => void;
  loading?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  /** A fixed height; by default it follows its padding. */
  buttonHeight?: number;
};

/** The wide violet button that moves the user on: "Continue", "Confirm", "Try again". */
export function MobileGeneralButton({ buttonHeight = 48, style, ...props }: MobileGeneralButtonProps) {
  const shadow = { height: buttonHeight, boxShadow: "0px 4px 12px 0px rgba(85, 82, 255, 0.24)" };
  return <Button {...props} style={[shadow, style]} />;
}
