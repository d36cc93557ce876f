/*
 * Pairs a text field, marked by a pencil, with a button that confirms the name. The text lives
 * with the caller: typing reports through one callback, confirming through another that carries no
 * text.
 */
import { ActivityIndicator } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { TextInput } from "./TextInput";
import { createStyles, text, view } from "@/theme/createStyles";
import { uiKitTheme } from "@/theme/uiKitTheme";

type EditableLabelProps = {
  label: string;
  /**
   * Called at every change. The field is controlled, so the caller has to feed the new text back
   * as the label.
   */
  onEdit: (text: string) => void;
  onSetLabel: () => void;
  /**
   * Blocks and fades the button; the field stays editable.
   */
  disabled?: boolean;
  /**
   * Blocks the button too, but shows a spinner in place of the check mark instead of fading it.
   */
  loading?: boolean;
};

const ink = "#e5e7eb";

/** For a dark ground: a name, and the button that confirms it. */
export const EditableLabel = ({ label, onEdit, onSetLabel, disabled, loading }: EditableLabelProps) => (
  <Row gap={8} style={styles.row}>
    <Row style={styles.box}>
      <TextInput
        accessibilityLabel="Collection Name"
        placeholder="Collection Name"
        value={label}
        onChangeText={onEdit}
        style={styles.field}
      />
      <Icon name="pencil" size={16} color={uiKitTheme.colors.gray[200]} style={styles.pencil} />
    </Row>
    <Press
      accessibilityLabel="Save name"
      accessibilityState={{ busy: loading }}
      disabled={disabled || loading}
      onPress={onSetLabel}
      style={[styles.confirm, disabled && styles.disabled]}
    >
      {loading ? <ActivityIndicator color={ink} /> : <Icon name="check" size={18} color={ink} />}
    </Press>
  </Row>
);

/**
 * The box is 170 points wide; minWidth 0 lets the field shrink so that the pencil fits beside it.
 */
const styles = createStyles(() => ({
  row: view({ marginBottom: 12 }),
  box: view({ width: 170, height: 40, marginRight: 4, borderBottomWidth: 1, borderColor: ink }),
  field: text({ flex: 1, minWidth: 0, paddingVertical: 8, fontSize: 14, color: ink }),
  pencil: text({ marginRight: 4 }),
  confirm: view({
    width: 44,
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderColor: ink,
    borderRadius: 8,
  }),
  disabled: view({ opacity: 0.5 }),
}));
