/*
 * Draws a checkbox and its label as one pressable that holds no state: the owner passes checked
 * and changes it in onPress.
 */
import type { StyleProp, TextStyle } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

type TickBoxProps = {
  label: string;
  checked: boolean;
  onPress: () => void;
  size: number;
  /** Of the ticked box. */
  color: string;
  disabled?: boolean;
  textStyle: StyleProp<TextStyle>;
};

/**
 * The rest, press, carries onPress and disabled straight to Press.
 */
export function TickBox({ label, checked, size, color, textStyle, ...press }: TickBoxProps) {
  return (
    <Press
      accessibilityRole="checkbox"
      accessibilityState={{ checked }}
      hitSlop={6}
      style={styles.press}
      {...press}
    >
      <Icon
        name={checked ? "checkbox" : "square-outline"}
        size={size}
        color={checked ? color : Colors.gray[500]}
      />
      <Text style={[styles.label, textStyle]}>{label}</Text>
    </Press>
  );
}

/**
 * Stretching makes the box as tall as the row around it, which enlarges the area to press. The
 * label may shrink, so long text wraps beside the icon.
 */
const styles = createStyles(() => ({
  press: view({ flexShrink: 1, alignSelf: "stretch", flexDirection: "row", alignItems: "center", gap: 6 }),
  label: text({ flexShrink: 1 }),
}));
