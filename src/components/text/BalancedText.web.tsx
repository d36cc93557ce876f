// Browsers say nothing of a text's lines, but balance them by themselves.
import { useEffect } from "react";
import type { TextStyle } from "react-native";
import type { BalancedTextProps } from "./BalancedText";
import { plainTextOf } from "./balancePlainText";
import { Text } from "./Text";

/**
 * The cast is needed because React Native's own text style has no `textWrap`.
 */
const balanced = { textWrap: "balance" } as TextStyle;

/**
 * The two props that have no use here are taken out by name, so that `...props` does not hand them
 * on to `Text`.
 */
export function BalancedText({
  children,
  balance = true,
  maxLinesToBalance: _maxLinesToBalance,
  onBalancedTextChange,
  onTextLayout: _onTextLayout,
  style,
  ...props
}: BalancedTextProps) {
  const plain = plainTextOf(children);
  // Reports the text without added line breaks, since the browser's breaks are never part of the
  // string.
  useEffect(() => {
    if (plain !== undefined) onBalancedTextChange?.(plain);
  }, [plain, onBalancedTextChange]);
  return (
    <Text {...props} style={[balance && balanced, style]}>
      {children}
    </Text>
  );
}
