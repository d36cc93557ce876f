/*
 * Replaces the canvas header while an area is being selected, with a way to cancel, a title and a
 * way to confirm. It holds no state: the host decides when it shows and passes the drawn area,
 * whose presence alone unlocks the confirm button. Both results leave through callbacks without
 * arguments.
 */
import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { useDismissKey } from "@/components/overlays/useDismissKey";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { generateYellow } from "../footer/pillStyles";

type SelectionModeHeaderProps = {
  onExitSelectionMode: () => void;
  onConfirmSelection: () => void;
  /**
   * Only checked for being set, and not shown or handed on. An empty string counts as no area,
   * just like undefined.
   */
  currentMaskUri?: string;
};

export function SelectionModeHeader({
  onExitSelectionMode,
  onConfirmSelection,
  currentMaskUri,
}: SelectionModeHeaderProps) {
  // Uses the same callback as the cancel button, so both ways out do the same. The flag is
  // constantly true because this header is mounted only during a selection.
  useDismissKey(true, onExitSelectionMode);
  return (
    <View style={styles.row}>
      <IconButton
        icon="x"
        label="Cancel selection"
        accessibilityHint="Double tap to exit selection mode"
        tone="soft"
        onPress={onExitSelectionMode}
      />
      <Text role="heading" aria-level={1} numberOfLines={1} style={styles.title}>
        Select an Area
      </Text>
      <IconButton
        icon="check"
        label={currentMaskUri ? "Confirm selection" : "Confirm selection, no area selected"}
        accessibilityHint={
          currentMaskUri
            ? "Double tap to confirm the selected area"
            : "Double tap to confirm selection, but no area is currently selected"
        }
        disabled={!currentMaskUri}
        tone="soft"
        onPress={onConfirmSelection}
        style={currentMaskUri ? styles.ready : undefined}
      />
    </View>
  );
}

/**
 * The title takes the room between the two buttons and centres its text there. `generateYellow`
 * comes from the footer's pill styles, so changing it there recolours the confirm button too.
 */
const styles = createStyles((theme) => ({
  row: view({
    height: 48,
    flexDirection: "row",
    alignItems: "center",
    gap: theme.spacing.sm,
    paddingHorizontal: theme.spacing.base,
  }),
  title: text({
    flex: 1,
    fontSize: 17,
    lineHeight: 24,
    textAlign: "center",
    fontFamily: theme.fontFamily.semibold,
  }),
  ready: view({ backgroundColor: generateYellow }),
}));
