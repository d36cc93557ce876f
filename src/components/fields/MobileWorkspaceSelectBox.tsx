// A dark select control whose choices open in a sheet.
import { useState } from "react";
import { View } from "react-native";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import { Icon } from "@/components/icons/Icon";
import { Sheet } from "@/components/overlays/sheets/Sheet";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";

type MobileWorkspaceSelectBoxProps = {
  list: readonly { id: string; name: string }[];
  /**
   * The id of the chosen entry, kept by the caller; the control changes its text only when a new
   * one comes in.
   */
  selectedValue?: string;
  /**
   * Called at each press on an entry, the one already chosen included.
   */
  onValueChange: (id: string) => void;
  label?: string;
  /** The label when left out. */
  placeholder?: string;
};

/**
 * The placeholder falls back to the label, which works because a default may read a parameter
 * destructured before it; label has to stay ahead of placeholder. An empty or missing label draws
 * no text above the control.
 */
export function MobileWorkspaceSelectBox({
  list,
  selectedValue,
  onValueChange,
  label,
  placeholder = label,
}: MobileWorkspaceSelectBoxProps) {
  // Only whether the sheet is open is kept here. The choice itself is not.
  const [isOpen, setIsOpen] = useState(false);
  // Undefined when nothing is selected or when the id is not in the list. The control then shows
  // the placeholder in grey. With entries "a" and "b", a selected "b" shows the second name, while
  // "c" shows the placeholder.
  const chosen = list.find(({ id }) => id === selectedValue);

  return (
    <View style={styles.field}>
      {label ? <Text style={styles.label}>{label}</Text> : null}
      <Press
        accessibilityLabel="Select Room"
        accessibilityHint="Double tap to see the choices"
        accessibilityValue={{ text: chosen?.name ?? placeholder }}
        activeScale={0.99}
        onPress={() => setIsOpen(true)}
        style={[styles.row, styles.control]}
      >
        <Text numberOfLines={1} style={[styles.name, !chosen && styles.placeholder]}>
          {chosen?.name ?? placeholder}
        </Text>
        <Icon name="chevron-down" size={18} color={colors.gray400} />
      </Press>
      <Sheet
        label="Select Room"
        visible={isOpen}
        onClose={() => setIsOpen(false)}
        backgroundColor={colors.backgroundModal}
        contentStyle={styles.options}
      >
        {list.map(({ id, name }) => (
          <Press
            key={id}
            accessibilityRole="radio"
            accessibilityLabel={name}
            accessibilityHint="Double tap to choose this"
            aria-checked={id === selectedValue}
            activeScale={0.99}
            onPress={() => {
              // Asks the sheet to close before the caller hears of the choice, so the caller has
              // nothing to close itself.
              setIsOpen(false);
              onValueChange(id);
            }}
            style={[styles.row, id === selectedValue && styles.chosen]}
          >
            <Text style={styles.name}>{name}</Text>
            {id === selectedValue && <Icon name="check" size={20} color={colors.white} />}
          </Press>
        ))}
      </Sheet>
    </View>
  );
}

/**
 * The row style serves both the control and the entries in the sheet, so a change to its height or
 * padding shows in both. The placeholder style follows the name style in the control and overrides
 * only its colour.
 */
const styles = createStyles((theme) => ({
  field: view({ gap: theme.spacing.xs }),
  label: text({ ...theme.textVariants.xs, color: colors.white }),
  row: view({
    flexDirection: "row",
    alignItems: "center",
    gap: theme.spacing.sm,
    height: 48,
    paddingHorizontal: theme.spacing.lg,
    borderRadius: theme.borderRadius.lg,
  }),
  control: view({ backgroundColor: colors.backgroundModal }),
  name: text({ flex: 1, fontSize: 15, fontFamily: theme.fontFamily.medium, color: colors.white }),
  placeholder: text({ color: colors.gray400 }),
  options: view({ gap: 0, paddingHorizontal: theme.spacing.base }),
  chosen: view({ backgroundColor: "#0D9488" }),
}));
