// A short text whose lines are of even length. The platform lays it out once unseen, which tells how many lines it
// takes; then it is broken anew and shown.
import { useEffect, useState } from "react";
import type { NativeSyntheticEvent, TextLayoutEventData } from "react-native";
import { balancePlainText, plainTextOf } from "./balancePlainText";
import { Text, type TextProps } from "./Text";

export type BalancedTextProps = TextProps & {
  balance?: boolean;
  /** A text that takes more lines is left as it is. */
  maxLinesToBalance?: number;
  /** Told the text that is shown, line breaks included. */
  onBalancedTextChange?: (text: string) => void;
};

export function BalancedText({
  children,
  balance = true,
  maxLinesToBalance = 4,
  onBalancedTextChange,
  onTextLayout,
  style,
  ...props
}: BalancedTextProps) {
  const plain = plainTextOf(children);
  const canBalance = balance && plain !== undefined && !plain.includes("\n");
  const [laidOut, setLaidOut] = useState({ plain: "", shown: "" });
  const isReady = !canBalance || laidOut.plain === plain;
  const shown = canBalance && isReady ? laidOut.shown : plain;

  const balanceLines = (event: NativeSyntheticEvent<TextLayoutEventData>) => {
    onTextLayout?.(event);
    if (!canBalance) return;
    const lines = event.nativeEvent.lines.length;
    const words = plain.trim().split(/\s+/).length;
    const isBalanceable = lines >= 2 && lines <= maxLinesToBalance && lines < words;
    if (isBalanceable) setLaidOut({ plain, shown: balancePlainText(plain, lines) });
    else if (!isReady) setLaidOut({ plain, shown: plain });
  };

  useEffect(() => {
    if (shown !== undefined) onBalancedTextChange?.(shown);
  }, [shown, onBalancedTextChange]);

  return (
    <Text {...props} onTextLayout={balanceLines} style={[style, !isReady && { opacity: 0 }]}>
      {shown ?? children}
    </Text>
  );
}
