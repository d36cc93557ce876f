/*
 * Draws the bar in which a comment is written: the chosen pictures above, then the camera button,
 * the field and Send. What it shows is read from the draft, and typing or choosing a picture goes
 * straight back into that draft. Sending is left to the parent, which hears of the press through
 * onSend; draft.isSending then locks the bar and puts a spinner in place of Send.
 */
import type { Ref } from "react";
import { ActivityIndicator, Platform, View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { TextInput, type TextInputHandle } from "@/components/fields/TextInput";
import { Row } from "@/components/layout/Row";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { DraftPictures } from "../writing/DraftPictures";
import type { WritingDraft } from "../writing/useWriting";

/**
 * The parent hands in inputRef so that it can put the cursor into the field from outside.
 */
type CommentComposerProps = { draft: WritingDraft; inputRef: Ref<TextInputHandle>; onSend: () => void };

/** It takes nothing more while it sends, since all of it is emptied afterwards. */
export const CommentComposer = ({ draft, inputRef, onSend }: CommentComposerProps) => (
  <View style={styles.composer}>
    <DraftPictures draft={draft} />
    <Row gap={4} style={styles.row}>
      <IconButton
        icon="camera"
        label="Add a picture"
        disabled={draft.isSending}
        onPress={draft.choosePicture}
      />
      <TextInput
        ref={inputRef}
        multiline
        placeholder="Write a comment..."
        readOnly={draft.isSending}
        value={draft.content}
        onChangeText={draft.setContent}
        style={styles.input}
      />
      {draft.isSending ? (
        <ActivityIndicator accessibilityLabel="Sending" color={Colors.secondary} style={styles.spinner} />
      ) : (
        <IconButton
          icon="send"
          label="Send"
          color={Colors.secondary}
          haptic={false}
          disabled={!draft.canSend}
          onPress={onSend}
        />
      )}
    </Row>
  </View>
);

/**
 * One line of text makes the field 10 + 20 + 10 = 40 high, so a radius of 20 rounds its ends
 * fully. At 120 there is room for five lines, and longer text scrolls.
 */
const styles = createStyles(({ spacing, colors }) => ({
  composer: view({ borderTopWidth: 1, borderColor: colors.gray[200] }),
  row: view({ padding: spacing.sm }),
  input: text({
    flex: 1,
    // In a browser the field grows with its text only when told to.
    ...Platform.select<object>({ web: { fieldSizing: "content" } }),
    maxHeight: 120,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 20,
    fontSize: 15,
    lineHeight: 20,
    backgroundColor: colors.gray[100],
  }),
  spinner: view({ width: 40, height: 40 }),
}));
