// The row under the prompt: what the next render uses on the left, undo and generate on the right.
import type { ComponentProps } from "react";
import { View } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { Press } from "@/components/buttons/Press";
import { useScreenDimensions } from "@/components/layout/useScreenDimensions";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { FooterGlassButton } from "./FooterGlassButton";
import { ImaginationControl } from "./ImaginationControl";
import { generateYellow } from "./pillStyles";
import { SelectionEditDropdown } from "./SelectionEditDropdown";

/**
 * Built from the props of the two controls on the left, so a change in either reaches this type by
 * itself. isShort is left out because the row works it out.
 */
type FooterButtonRowProps = ComponentProps<typeof ImaginationControl> &
  Omit<ComponentProps<typeof SelectionEditDropdown>, "isShort"> & {
    hasActiveSelection: boolean;
    /** The last prompt can be brought back. */
    canUndo: boolean;
    /**
     * Says whether there is anything to render from. Being busy is told separately by disabled, as
     * the two look different on the button.
     */
    canGenerate: boolean;
    onUndoPress: () => void;
    onGeneratePress: () => void;
  };

/**
 * What is not named here lands in choice and goes on to ImaginationControl untouched. disabled is
 * taken out by name because the dropdown and the generate button need it too.
 */
export function FooterButtonRow({
  hasActiveSelection,
  canUndo,
  canGenerate,
  onUndoPress,
  onGeneratePress,
  onRemoveSelection,
  setSelectionMode,
  disabled,
  ...choice
}: FooterButtonRowProps) {
  // Below 400 points the selection's menu is shortened, but only beside a chosen style or
  // material. At 390 with a style it is short; at 390 with nothing chosen, or at 430 with a style,
  // it is not.
  const isNarrow = useScreenDimensions().width < 400;
  // What is chosen needs the room for its name.
  const isShort = isNarrow && Boolean(choice.selectedStyle || choice.selectedMaterial);
  // The left side takes the free width, and in it only the library control may shrink. A long name
  // is therefore cut off before undo and generate are pushed out of the row.
  return (
    <View style={styles.row}>
      <View style={styles.left}>
        <View style={styles.yielding}>
          <ImaginationControl disabled={disabled} {...choice} />
        </View>
        {hasActiveSelection && (
          <SelectionEditDropdown {...{ disabled, isShort, onRemoveSelection, setSelectionMode }} />
        )}
      </View>
      <View style={styles.right}>
        {canUndo && <UndoButton onPress={onUndoPress} />}
        <GenerateButton canGenerate={canGenerate} disabled={disabled} onPress={onGeneratePress} />
      </View>
    </View>
  );
}

/**
 * Has no disabled state of its own: the row leaves it out when there is nothing to undo.
 */
function UndoButton({ onPress }: { onPress: () => void }) {
  return (
    <Press
      accessibilityLabel="Undo"
      accessibilityHint="Double tap to restore previous input text"
      onPress={onPress}
      style={styles.undo}
    >
      <View style={styles.undoPill}>
        <Icon name="arrow-undo" size={16} color="white" />
      </View>
      <Text style={styles.undoCaption}>Undo</Text>
    </Press>
  );
}

type GenerateButtonProps = { canGenerate: boolean; disabled: boolean; onPress: () => void };

/**
 * Pressing is blocked for two reasons that look different. With nothing to render the button is
 * grey; while busy with something to render it keeps its yellow. In both cases FooterGlassButton
 * dims it to 0.3. The label and the hint change only with being busy.
 */
function GenerateButton({ canGenerate, disabled, onPress }: GenerateButtonProps) {
  return (
    <FooterGlassButton
      accessibilityLabel={disabled ? "Generating renovation" : "Generate renovation"}
      accessibilityHint={
        disabled
          ? "Renovation is being generated"
          : "Double tap to generate the renovation based on your input"
      }
      accessibilityState={{ busy: disabled }}
      disabled={!canGenerate || disabled}
      onPress={onPress}
      style={[styles.generate, canGenerate && styles.ready]}
    >
      <Icon name="arrow-up" size={24} color={canGenerate ? "white" : "rgba(150,150,150,1)"} />
    </FooterGlassButton>
  );
}

/**
 * The undo column is 30 for the pill, 2 for the gap and 16 for the caption, which makes 48 at
 * normal text size, the height of the generate button beside it. The ready style has to come after
 * generate in the style list, since its background replaces the grey one.
 */
const styles = createStyles((theme) => ({
  row: view({ width: "100%", flexDirection: "row", alignItems: "center", gap: theme.spacing.xs }),
  left: view({ flex: 1, flexDirection: "row", alignItems: "center", gap: theme.spacing.sm }),
  yielding: view({ flexShrink: 1 }),
  right: view({ flexDirection: "row", alignItems: "flex-end", gap: theme.spacing.xs }),
  undo: view({ width: 40, alignItems: "center", gap: 2 }),
  undoPill: view({
    width: 40,
    height: 30,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: theme.borderRadius.full,
    backgroundColor: generateYellow,
  }),
  undoCaption: text({ fontSize: 11, lineHeight: 16, fontFamily: theme.fontFamily.medium }),
  generate: view({
    width: 48,
    height: 48,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: theme.borderRadius.full,
    backgroundColor: "rgba(200,200,200,0.5)",
  }),
  ready: view({ backgroundColor: generateYellow }),
}));
