/*
 * Turns a list of choices into a horizontally scrolling row of chips and marks the one whose id
 * matches the selected id. It holds no state: a press passes the chip's id to the caller, who has
 * to send back a new selected id for the mark to move.
 */
import { ScrollView } from "react-native";
import type { IconName } from "@/components/icons/Icon";
import { colors } from "@/theme/colors";
import { createStyles, view } from "@/theme/createStyles";
import { SubOptionChip } from "./SubOptionChip";

export type Choice = { id: string; name: string; icon?: IconName };

type ChoiceChipsProps = {
  /** What a screen reader calls the row. */
  label: string;
  choices: readonly Choice[];
  /**
   * Undefined, or an id that is not in the list, leaves every chip unselected.
   */
  selectedId: string | undefined;
  onSelect: (id: string) => void;
};

/** One choice among several, as a row that scrolls from edge to edge of the screen. */
export const ChoiceChips = ({ label, choices, selectedId, onSelect }: ChoiceChipsProps) => (
  <ScrollView
    horizontal
    role="group"
    aria-label={label}
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    style={styles.strip}
    contentContainerStyle={styles.row}
  >
    {choices.map((choice) => (
      <SubOptionChip
        key={choice.id}
        {...choice}
        iconColor={colors.primary}
        selected={choice.id === selectedId}
        onPress={onSelect}
      />
    ))}
  </ScrollView>
);

/**
 * Without flexGrow 0 the scroll view would stretch to fill free height.
 */
const styles = createStyles((theme) => ({
  strip: view({ flexGrow: 0 }),
  row: view({ gap: theme.spacing.sm, paddingHorizontal: theme.spacing.lg }),
}));
