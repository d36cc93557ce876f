import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { TextInput } from "@/components/fields/TextInput";
import { Row } from "@/components/layout/Row";
import { MarkdownView } from "@/components/text/MarkdownView";
import { Text } from "@/components/text/Text";
import type { BoardId, FeatureRequestComment } from "@/core/api/feedbackTypes";
import { WEB_SCHEMES } from "@/core/device/openLink";
import { formatDate } from "@/core/utils/formatDate";
import { parseUtc } from "@/core/utils/parseUtc";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import { fieldStyles } from "../shared/fieldStyles";
import { getAnonymousName, getDisplayName, SUPPORT_TEAM } from "../shared/userLabels";
import { Avatar } from "./Avatar";
import { convertUrlsToMarkdown } from "./convertUrlsToMarkdown";
import { EditButtons, useInlineEdit } from "./InlineEdit";

type CommentItemProps = {
  comment: FeatureRequestComment;
  now: number;
  isAdmin: boolean;
  isOwn: boolean;
  onDelete: (commentId: BoardId) => void;
  onEdit: (commentId: BoardId, text: string) => Promise<boolean>;
  onReload: (onLoaded: () => void) => Promise<unknown>;
};

const schemes = [...WEB_SCHEMES, "mailto"];

const timeOf = ({ created_at, updated_at }: FeatureRequestComment, now: number) =>
  updated_at && updated_at !== created_at
    ? `updated ${formatDate(parseUtc(updated_at), now).toLowerCase()}`
    : formatDate(parseUtc(created_at), now);

export function CommentItem({ comment, now, isAdmin, isOwn, onDelete, onEdit, onReload }: CommentItemProps) {
  const { id, user_email, is_admin_note } = comment;
  const edit = useInlineEdit({ body: comment.comment }, onReload, ({ body }) => onEdit(id, body));
  const isTeam = is_admin_note && !isAdmin;
  const name = (isAdmin ? getDisplayName : getAnonymousName)(user_email);

  return (
    <Row gap={8} align="flex-start">
      <Avatar email={user_email} isTeam={isTeam} />
      <View style={styles.body}>
        <Row gap={6} style={styles.head}>
          <Text numberOfLines={1} style={styles.author}>
            {isTeam ? SUPPORT_TEAM : name}
          </Text>
          <Text numberOfLines={1} style={styles.time}>
            {timeOf(comment, now)}
          </Text>
          {isOwn && !edit.draft && (
            <IconButton
              icon="pencil"
              label="Edit comment"
              size={32}
              color={colors.primary}
              disabled={edit.isBusy}
              onPress={edit.start}
            />
          )}
          {(isOwn || isAdmin) && !edit.draft && (
            <IconButton
              icon="trash"
              label="Delete comment"
              size={32}
              color={colors.error}
              onPress={() => requestAnimationFrame(() => onDelete(id))}
            />
          )}
        </Row>
        {edit.draft ? (
          <View style={styles.editor}>
            <TextInput
              multiline
              autoFocus
              accessibilityLabel="Comment"
              value={edit.draft.body}
              onChangeText={(typed) => edit.change("body", typed)}
              style={[fieldStyles.field, fieldStyles.tall, styles.field]}
            />
            <EditButtons edit={edit} />
          </View>
        ) : (
          <View style={[styles.bubble, is_admin_note && styles.noteBubble]}>
            <MarkdownView text={convertUrlsToMarkdown(comment.comment)} schemes={schemes} />
          </View>
        )}
      </View>
    </Row>
  );
}

const styles = createStyles(({ spacing, borderRadius, textVariants, fontFamily }) => ({
  body: view({ flex: 1 }),
  head: view({ height: 32 }),
  author: text({ ...textVariants.sm, flexShrink: 1, fontFamily: fontFamily.semibold }),
  time: text({ ...textVariants.xs, flexGrow: 1, flexShrink: 1, color: colors.gray500 }),
  editor: view({ gap: spacing.sm }),
  field: text({ ...textVariants.sm, height: 100 }),
  bubble: view({
    minHeight: 42,
    paddingHorizontal: spacing.base,
    paddingVertical: 10,
    borderWidth: 1,
    borderColor: colors.gray100,
    borderRadius: borderRadius.lg,
    backgroundColor: colors.gray100,
  }),
  noteBubble: view({ borderColor: "#93C5FD", backgroundColor: "#EFF6FF" }),
}));
