import { StyleSheet, View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Switch } from "@/components/fields/Switch";
import { TextInput } from "@/components/fields/TextInput";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import type { BoardId } from "@/core/api/feedbackTypes";
import { useDraft } from "@/core/useDraft";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import { fieldStyles } from "../shared/fieldStyles";
import { Avatar } from "./Avatar";

export type CommentInputProps = {
  postId: BoardId;
  email?: string;
  isAdmin: boolean;
  /** Resolves with whether the comment was posted. Only then the field is emptied. */
  onSubmit: (text: string, isAdminNote: boolean) => Promise<boolean>;
};

const nothing = { typed: "", isNote: false };

const trackColors = { on: colors.primary, off: colors.gray300 };

export function CommentInput({ postId, email, isAdmin, onSubmit }: CommentInputProps) {
  const { draft, setDraft, isSending, sendOnce } = useDraft(`comment on feedback post ${postId}`, nothing);
  const { typed, isNote } = draft;
  const change = (changes: Partial<typeof nothing>) => setDraft((now) => ({ ...now, ...changes }));

  const send = async () => {
    if (!(await onSubmit(typed, isAdmin && isNote))) return;
    // What was typed on meanwhile stays.
    setDraft((now) => ({
      typed: now.typed.startsWith(typed) ? now.typed.slice(typed.length).trimStart() : now.typed,
      isNote: false,
    }));
  };

  return (
    <>
      <Row gap={8}>
        <Avatar email={email} />
        <View style={styles.box}>
          {/* An unseen copy gives the field its height: in a browser it would not grow by itself. */}
          <Text aria-hidden style={[fieldStyles.field, styles.field, styles.copy]}>{`${typed} `}</Text>
          <TextInput
            multiline
            autoCapitalize="none"
            placeholder="Add a comment..."
            value={typed}
            onChangeText={(words) => change({ typed: words })}
            style={[fieldStyles.field, styles.field, StyleSheet.absoluteFill]}
          />
        </View>
        <IconButton
          icon="send"
          label="Send comment"
          color={colors.primary}
          disabled={isSending || !typed.trim()}
          onPress={() => void sendOnce(send)}
        />
      </Row>
      {isAdmin && (
        <Row gap={8} justify="flex-end">
          <Text variant="sm">Admin Note</Text>
          <Switch
            accessibilityLabel="Admin Note"
            value={isNote}
            onPress={() => change({ isNote: !isNote })}
            trackColors={trackColors}
            duration={200}
          />
        </Row>
      )}
    </>
  );
}

const styles = createStyles(({ textVariants }) => ({
  box: view({ flex: 1, minHeight: 44, maxHeight: 120, overflow: "hidden" }),
  field: text({ ...textVariants.sm, paddingVertical: 11, textAlignVertical: "top" }),
  copy: text({ opacity: 0 }),
}));
