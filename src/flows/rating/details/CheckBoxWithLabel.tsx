/*
 * Draws a box and its label as one pressable row, so a press on the words counts as well as one on
 * the box. It keeps no state: `onChange` comes without a value, and the tick moves only when the
 * parent passes a new `checked`.
 */
import { View } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";

type CheckBoxWithLabelProps = { checked: boolean; label: string; disabled?: boolean; onChange: () => void };

export function CheckBoxWithLabel({ checked, label, disabled, onChange }: CheckBoxWithLabelProps) {
  // The state is told to assistive technology twice, in React Native's own form and as an ARIA
  // attribute. Both must follow `checked`, since the drawn tick says nothing to a screen reader.
  return (
    <Press
      accessibilityRole="checkbox"
      accessibilityState={{ checked }}
      aria-checked={checked}
      accessibilityLabel={label}
      activeScale={0.99}
      disabled={disabled}
      onPress={onChange}
      style={styles.row}
    >
      <View style={[styles.box, checked && styles.checked]}>
        {checked && <Icon name="check" size={14} color="white" />}
      </View>
      <Text style={styles.label}>{label}</Text>
    </Press>
  );
}

/**
 * The row is at least 40 high around a box of 20, and the label takes the remaining width, so long
 * reasons wrap.
 */
const styles = createStyles((theme) => ({
  row: view({
    minHeight: 40,
    paddingVertical: 6,
    flexDirection: "row",
    alignItems: "center",
    gap: theme.spacing.base,
  }),
  box: view({
    width: 20,
    height: 20,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 5,
    borderWidth: 1.5,
    borderColor: "black",
    backgroundColor: "white",
  }),
  checked: view({ backgroundColor: "black" }),
  label: text({ flex: 1, fontSize: 15, lineHeight: 20 }),
}));
