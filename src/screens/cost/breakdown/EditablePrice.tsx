// One price of the estimate: its amount to press, an undo once it is edited, and the field that it is typed in.
import { type StyleProp, type TextStyle } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { TextInput } from "@/components/fields/TextInput";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { amountInput, DEFAULT_CURRENCY, formatPrice } from "@/core/utils/money";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { ConfirmButton } from "../components/ConfirmButton";
import { useCurrency, useEstimateDraft, useDraftState } from "../estimate/DraftContext";
import { isOpenOn } from "../estimate/estimateDraft";
import { isItem, priceOf, type PriceTarget } from "../estimate/estimateEdits";

type EditablePriceProps = {
  /**
   * Says which price of the draft is meant. Amount, edited state and typed text are all looked up
   * by it, so the component keeps no state of its own.
   */
  target: PriceTarget;
  /** What a screen reader calls it: "price of Sofa". */
  name: string;
  /** Of an amount that is not edited. */
  textStyle?: StyleProp<TextStyle>;
  disabled?: boolean;
  onFocus?: () => void;
};

/** Field and amount are equally high: nothing moves under a finger when one takes the other's place. */
const sizes = {
  line: { height: 34, button: 28, fontSize: 16, fieldWidth: 92, frame: 18 },
  item: { height: 26, button: 22, fontSize: 13, fieldWidth: 60, frame: 10 },
};

/** The widest digit, in shares of the font's size. */
const DIGIT_WIDTH = 0.64;

/** Keeps a press inside an editor from the section, which would take it for one on its empty space. */
export const keepsPresses = { onStartShouldSetResponder: () => true };

/**
 * Ties one target to the draft: three selectors read from it and four callbacks write to it. The
 * selectors return plain values instead of new objects, so an unchanged result compares as equal.
 */
function useInlineEditing(target: PriceTarget) {
  const draft = useEstimateDraft();
  // Shows 0 as long as there is no estimate.
  const amount = useDraftState(({ costData }) => (costData ? priceOf(costData, target).amount : 0));
  const isEdited = useDraftState(({ costData, originalCostData }) =>
    Boolean(costData && priceOf(costData, target, originalCostData).isEdited),
  );
  // Undefined means that this price is not the open one. An empty string means that it is open
  // with nothing typed, so the two must not be mixed up.
  const tempValue = useDraftState(({ edit }) => (isOpenOn(edit, target) ? edit.tempValue : undefined));
  return {
    amount,
    isEdited,
    tempValue,
    onStartEditing: () => draft.startEditing(target),
    onTempValueChange: draft.setTempValue,
    // Reached from the confirm button, from submitting and from blur, and one edit can trigger
    // several of them, as submitting normally blurs the field too. A repeated call for the same
    // target therefore has to be harmless.
    onSaveEdit: () => draft.saveEdit(target),
    onRevertCost: () => draft.revert(target),
  };
}

/**
 * Shows either the field or the amount, depending on whether the draft has an edit open on this
 * target. The two rows have different keys, so React mounts a new one on the switch instead of
 * reusing the old, and `autoFocus` takes effect on each opening.
 */
export function EditablePrice({ target, name, textStyle, disabled, onFocus }: EditablePriceProps) {
  const currency = useCurrency();
  const { amount, isEdited, tempValue, onStartEditing, onTempValueChange, onSaveEdit, onRevertCost } =
    useInlineEditing(target);
  const { height, button, fontSize, fieldWidth, frame } = sizes[isItem(target) ? "item" : "line"];

  // Compared with undefined on purpose: a test for truth would close the field as soon as its text
  // is deleted.
  if (tempValue !== undefined) {
    // The field grows with its text but does not fall below its base width. For an item, 4
    // characters need 4 × 0.64 × 13 + 10 = 43.28 and get 60, while 7 need 68.24 and get that.
    const width = Math.max(fieldWidth, tempValue.length * DIGIT_WIDTH * fontSize + frame);
    // The currency stands beside the field for the other kinds of target, such as a DIY item, and
    // not for a line's own price or the permits.
    const showsSign = target.kind !== "material" && target.kind !== "permits";
    return (
      <Row key="field" gap={8} {...keepsPresses}>
        <ConfirmButton label={`Confirm ${name}`} size={button} onPress={onSaveEdit} />
        {showsSign && <Text style={{ fontSize }}>{currency || DEFAULT_CURRENCY}</Text>}
        <TextInput
          {...amountInput}
          accessibilityLabel={`New ${name}`}
          placeholder={isItem(target) ? undefined : "Enter cost"}
          autoFocus
          selectTextOnFocus
          value={tempValue}
          onChangeText={onTempValueChange}
          onFocus={onFocus}
          onSubmitEditing={onSaveEdit}
          onBlur={onSaveEdit}
          style={[styles.field, isItem(target) && styles.itemField, { height, fontSize, width }]}
        />
      </Row>
    );
  }

  // Used for the text and for the accessibility label, so the amount that is read out matches the
  // one on screen.
  const price = formatPrice(amount, currency);
  return (
    <Row key="amount" gap={8}>
      {isEdited && (
        <IconButton
          icon="undo"
          label={`Revert ${name}`}
          size={button}
          hitSlop={4}
          color={Colors.gray[600]}
          disabled={disabled}
          onPress={onRevertCost}
          style={styles.revert}
        />
      )}
      <Press
        accessibilityLabel={`Edit ${name}, ${price}`}
        hitSlop={4}
        disabled={disabled}
        onPress={onStartEditing}
        style={[styles.amount, { height }, isEdited && styles.edited]}
      >
        <Text style={[styles.figure, { fontSize }, textStyle, isEdited && styles.editedFigure]}>{price}</Text>
      </Press>
    </Row>
  );
}

/**
 * `frame` in `sizes` is the room for the field's side paddings and borders, so it has to change
 * with them or long amounts get cut off. Order matters in the arrays above: `itemField` overrides
 * `field`, and `editedFigure` comes after the caller's `textStyle` so that its blue wins on an
 * edited price.
 */
const styles = createStyles(({ colors, spacing, borderRadius, fontFamily }) => ({
  field: text({
    paddingHorizontal: spacing.sm,
    borderWidth: 1,
    borderColor: colors.blue[400],
    borderRadius: borderRadius.base,
    backgroundColor: colors.background,
    fontFamily: fontFamily.semibold,
    textAlign: "right",
  }),
  itemField: text({ paddingHorizontal: spacing.xs, borderColor: "#000000" }),
  revert: view({ borderWidth: 1, borderColor: colors.gray[300], backgroundColor: colors.background }),
  amount: view({
    minWidth: 28,
    justifyContent: "center",
    alignItems: "flex-end",
    borderRadius: borderRadius.base,
  }),
  edited: view({ paddingHorizontal: spacing.sm, borderWidth: 1, borderColor: colors.blue[400] }),
  figure: text({ fontFamily: fontFamily.semibold, textDecorationLine: "underline" }),
  editedFigure: text({ color: colors.blue[700], textDecorationLine: "none" }),
}));
