/*
 * Draws the pill that opens a menu for an area already selected, and passes the choice on to the
 * parent through two callbacks. It holds no state: whether the area goes or is drawn again is up
 * to the parent.
 */
import { View } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { DropdownMenu } from "@/components/overlays/menus/DropdownMenu";
import { Text } from "@/components/text/Text";
import { pillStyles } from "./pillStyles";

type SelectionEditDropdownProps = {
  disabled: boolean;
  /** Without its name. */
  isShort: boolean;
  /**
   * Runs on Deselect, without a further question to the user.
   */
  onRemoveSelection: () => void;
  setSelectionMode: (mode: "lasso") => void;
};

/** What can be done with the confirmed area. */
export function SelectionEditDropdown({
  disabled,
  isShort,
  onRemoveSelection,
  setSelectionMode,
}: SelectionEditDropdownProps) {
  // Cancel has no handler, so choosing it calls neither callback. The short form drops the visible
  // word, while the trigger keeps its accessibility label.
  return (
    <DropdownMenu.Root disabled={disabled}>
      <DropdownMenu.Trigger
        accessibilityLabel="Selection Edit"
        accessibilityHint="Double tap to open selection options: cancel, deselect, or reselect"
        style={pillStyles.round}
      >
        <View style={[pillStyles.pill, pillStyles.tight]}>
          <Icon name="lasso" size={18} color="white" />
          {!isShort && <Text style={pillStyles.label}>Selection</Text>}
          <Icon name="chevron-expand" size={16} color="white" />
        </View>
      </DropdownMenu.Trigger>
      <DropdownMenu.Content>
        <DropdownMenu.Item key="keep" textValue="Cancel" />
        <DropdownMenu.Item key="remove" textValue="Deselect" destructive onSelect={onRemoveSelection} />
        <DropdownMenu.Item key="edit" textValue="Reselect Lasso" onSelect={() => setSelectionMode("lasso")} />
      </DropdownMenu.Content>
    </DropdownMenu.Root>
  );
}
