// The user's notes on a line: Markdown with live links, and its editor.
import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { TextField } from "@/components/fields/TextField";
import { Row } from "@/components/layout/Row";
import { MarkdownView } from "@/components/text/MarkdownView";
import { Text } from "@/components/text/Text";
import type { CostMaterialLine } from "@/core/api/costTypes";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { ConfirmButton } from "../components/ConfirmButton";
import { openInBrowser } from "../components/openInBrowser";
import { useEstimateDraft, useDraftState } from "../estimate/DraftContext";
import {
  trackNotesDeleted,
  trackNotesLinkClicked,
  trackNotesSaved,
} from "../estimate/renovationCostAnalytics";
import { keepsPresses } from "./EditablePrice";

/**
 * Shown in two places: as the pressable empty state, and as the placeholder while the editor's
 * field holds no text.
 */
const prompt = "Add reminders, questions, and links. Notes will not affect the estimate";

type ExpandableNotesProps = {
  material: CostMaterialLine;
  index: number;
  /**
   * Reaches only the editor, where it becomes the field's onFocus. The field has autoFocus, so it
   * is called soon after the editor opens, not just on a later tap.
   */
  onNotesFocus?: () => void;
};

/**
 * Picks one of three views. Text being typed wins and shows the editor; otherwise missing or empty
 * notes show the prompt, and saved notes are rendered with their Edit and Delete buttons. Whether
 * the editor is open is not local state: it follows from the draft having an entry in tempNotes
 * for this index.
 */
export function ExpandableNotes(props: ExpandableNotesProps) {
  const { index, material } = props;
  const { name: materialName, notes } = material;
  const draft = useEstimateDraft();
  const typed = useDraftState(({ tempNotes }) => tempNotes[index]);
  // Seeds the editor with the saved notes. The fallback to an empty string matters, because
  // undefined would mean that no editor is open.
  const open = () => draft.setTempNotes(index, notes ?? "");

  // Compared with undefined and not tested for truth: an empty string is an open editor with
  // nothing in it, and a truth test would close the editor as soon as the user cleared the field.
  if (typed !== undefined) return <NotesEditor {...props} typed={typed} />;
  if (!notes) {
    return (
      <Press activeScale={0.99} onPress={open} style={styles.empty}>
        <Text style={styles.prompt}>{prompt}</Text>
      </Press>
    );
  }

  const follow = (url: string) => {
    trackNotesLinkClicked({ materialName, url });
    openInBrowser(url, { component: "ExpandableNotes", action: "openLinkFromNotes" });
  };
  // Deleting is saving an empty string, which leads the next render to the prompt. The length is
  // still that of the deleted text, since notes is the value this render captured.
  const remove = () => {
    draft.handleNotesChange(index, "");
    trackNotesDeleted({ materialName, notesLength: notes.length });
  };
  return (
    <Row gap={8} align="flex-start" style={styles.notes}>
      <View style={styles.words}>
        <MarkdownView text={notes} onLinkPress={follow} />
      </View>
      <Press accessibilityLabel="Edit notes" hitSlop={4} onPress={open} style={styles.edit}>
        <Text style={styles.editText}>Edit</Text>
      </Press>
      <IconButton
        icon="trash"
        label="Delete notes"
        size={28}
        iconSize={18}
        hitSlop={4}
        color={Colors.error[600]}
        onPress={remove}
      />
    </Row>
  );
}

/**
 * A controlled field over the draft: each change is written to tempNotes and comes back as typed.
 * Nothing touches the saved notes until save runs.
 */
function NotesEditor({ material, index, onNotesFocus, typed }: ExpandableNotesProps & { typed: string }) {
  const draft = useEstimateDraft();
  // Only the saved text is trimmed, while the field keeps showing what was typed, so a space
  // between two words is not swallowed. " buy grout " has 11 characters and is saved as 9. The
  // buttons are hidden while this is empty, so save is not offered for blank text.
  const cleaned = typed.trim();
  // Setting undefined, not an empty string, is what closes the editor. Used alone, as by Cancel,
  // it drops the typed text and leaves the saved notes as they were.
  const close = () => draft.setTempNotes(index, undefined);
  const save = () => {
    draft.handleNotesChange(index, cleaned);
    // wasEmpty reads the material of this render, so it tells whether the line had notes before
    // this save.
    trackNotesSaved({ materialName: material.name, notesLength: cleaned.length, wasEmpty: !material.notes });
    close();
  };

  return (
    <View style={styles.editor} {...keepsPresses}>
      <TextField
        accessibilityLabel={`Notes on ${material.name}`}
        placeholder={prompt}
        multiline
        autoFocus
        value={typed}
        onChangeText={(text) => draft.setTempNotes(index, text)}
        onFocus={onNotesFocus}
        style={styles.field}
      />
      {cleaned !== "" && (
        <Row gap={12} justify="flex-end">
          <ConfirmButton label="Save notes" size={32} onPress={save} />
          <IconButton icon="close" label="Cancel notes" size={32} hitSlop={4} tone="soft" onPress={close} />
        </Row>
      )}
    </View>
  );
}

const styles = createStyles(({ colors, spacing, borderRadius, textVariants, fontFamily }) => ({
  empty: view({
    padding: spacing.base,
    borderWidth: 1,
    borderStyle: "dashed",
    borderColor: colors.gray[300],
    borderRadius: borderRadius.lg,
  }),
  prompt: text({
    fontSize: 13,
    lineHeight: 18,
    fontStyle: "italic",
    textAlign: "center",
    color: colors.gray[500],
  }),
  notes: view({
    padding: spacing.sm,
    paddingLeft: spacing.base,
    borderRadius: borderRadius.lg,
    backgroundColor: colors.gray[50],
  }),
  words: view({ flex: 1, paddingVertical: spacing.xs }),
  edit: view({ padding: spacing.xs }),
  editText: text({ ...textVariants.sm, fontFamily: fontFamily.semibold, color: colors.blue[700] }),
  editor: view({ gap: spacing.sm }),
  field: text({ ...textVariants.sm, minHeight: 80 }),
}));
