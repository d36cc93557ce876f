/*
 * Draws a toolbar that picks a tool and a line width and offers undo and clear. It keeps no state:
 * the parent owns `choice`, a tap sends a complete new choice through `onChoose`, and the
 * highlight moves only once the parent passes that choice back in. Tools and widths come from two
 * constant tables, so the buttons follow the order of their entries.
 */
import { View } from "react-native";
import { createStyles, view } from "@/theme/createStyles";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";

/**
 * `dot` is the diameter of the circle shown on the button. Only `size` leaves this component, so
 * the width of the drawn line is up to the code that reads the choice.
 */
const sizes = [
  { size: "small", label: "Thin line", dot: 6 },
  { size: "medium", label: "Medium line", dot: 11 },
  { size: "large", label: "Thick line", dot: 17 },
] as const;

/**
 * The names of the sizes are read from the table, where `as const` keeps them literal; an entry
 * added there widens this type by itself.
 */
export type BrushChoice = { erases: boolean; size: (typeof sizes)[number]["size"] };

/**
 * `label` is also the React key, so no two tools may share one.
 */
const tools = [
  { erases: false, label: "Brush", icon: "brush-outline", hint: "Double tap to draw" },
  { erases: true, label: "Eraser", icon: "eraser", hint: "Double tap to rub out" },
] as const;

type BrushToolsProps = {
  choice: BrushChoice;
  onChoose: (choice: BrushChoice) => void;
  /** Each is left out while there is nothing for it to do. */
  onUndo?: () => void;
  /**
   * Without its handler a button stays in place but is disabled, so the bar does not change its
   * width as drawing begins.
   */
  onClear?: () => void;
};

/**
 * Shared by the icon buttons and the width buttons, so that all have one size; half of it, 19,
 * rounds a width button to a circle.
 */
const BUTTON = 38;

export function BrushTools({ choice, onChoose, onUndo, onClear }: BrushToolsProps) {
  // Each tap copies the current choice and replaces one field. From an eraser with "small", a tap
  // on the thick line sends an eraser with "large", so changing the width does not switch the
  // tool.
  return (
    <View role="toolbar" aria-label="Drawing tools" style={styles.bar}>
      {tools.map(({ erases, label, icon, hint }) => (
        <IconButton
          key={label}
          {...{ icon, label }}
          accessibilityHint={hint}
          accessibilityState={{ selected: erases === choice.erases }}
          tone={erases === choice.erases ? "primary" : "plain"}
          size={BUTTON}
          hitSlop={0}
          onPress={() => onChoose({ ...choice, erases })}
        />
      ))}
      <View style={styles.divider} />
      {sizes.map(({ size, label, dot }) => (
        <Press
          key={size}
          accessibilityLabel={label}
          accessibilityHint="Double tap to use this width"
          accessibilityState={{ selected: size === choice.size }}
          onPress={() => onChoose({ ...choice, size })}
          style={[styles.size, size === choice.size && styles.chosen]}
        >
          <View style={[styles.dot, { width: dot, height: dot }]} />
        </Press>
      ))}
      <View style={styles.divider} />
      <IconButton
        icon="undo"
        label="Undo"
        accessibilityHint="Double tap to take back the last step"
        size={BUTTON}
        hitSlop={0}
        disabled={!onUndo}
        onPress={onUndo}
      />
      <IconButton
        icon="trash"
        label="Clear"
        accessibilityHint="Double tap to remove everything drawn"
        size={BUTTON}
        hitSlop={0}
        disabled={!onClear}
        onPress={onClear}
      />
    </View>
  );
}

/**
 * The divider has a fixed height because the bar centres its children and does not stretch them.
 */
const styles = createStyles((theme) => ({
  bar: view({
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "center",
    gap: theme.spacing.xs2,
    padding: theme.spacing.xs,
    borderRadius: theme.borderRadius.full,
    backgroundColor: theme.colors.gray[100],
  }),
  divider: view({
    width: 1,
    height: 20,
    marginHorizontal: theme.spacing.xs,
    backgroundColor: theme.colors.gray[300],
  }),
  size: view({
    width: BUTTON,
    height: BUTTON,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: BUTTON / 2,
  }),
  chosen: view({ backgroundColor: theme.colors.background, ...theme.shadows.base }),
  dot: view({ borderRadius: theme.borderRadius.full, backgroundColor: theme.colors.gray[700] }),
}));
