import { Fragment, useState } from "react";
import { ActivityIndicator, View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { NotLoaded } from "@/components/states/NotLoaded";
import { Text } from "@/components/text/Text";
import type { BoardId, FeatureRequestComment } from "@/core/api/feedbackTypes";
import { useNow } from "@/core/useNow";
import { parseUtc } from "@/core/utils/parseUtc";
import type { SessionUser } from "@/store/session/sessionState";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { confirmDeletion } from "../shared/alerts";
import { Block, ThinLine } from "./Block";
import { CommentInput, type CommentInputProps } from "./CommentInput";
import { CommentItem } from "./CommentItem";

type CommentSectionProps = {
  postId: BoardId;
  /** Absent while they load, null when they could not be. */
  comments: FeatureRequestComment[] | null | undefined;
  onReload: (onLoaded?: () => void) => Promise<unknown>;
  isAdmin: boolean;
  onSubmit: CommentInputProps["onSubmit"];
  onDelete: (commentId: BoardId) => void;
  onEdit: (commentId: BoardId, text: string) => Promise<boolean>;
  currentUser: SessionUser | null | undefined;
};

const writtenAt = ({ created_at }: FeatureRequestComment) => parseUtc(created_at)?.getTime() ?? 0;

export function CommentSection({ comments: loaded, isAdmin, currentUser, ...on }: CommentSectionProps) {
  const [isNotesTab, setIsNotesTab] = useState(false);
  const now = useNow();
  const comments = loaded ?? [];
  const ordinary = comments.filter(({ is_admin_note }) => !is_admin_note);
  const notes = comments.filter(({ is_admin_note }) => is_admin_note);
  const showsNotes = isAdmin && isNotesTab;
  const ofTab = showsNotes ? notes : ordinary;
  const shown = isAdmin ? ofTab : [...ordinary, ...notes].sort((a, b) => writtenAt(a) - writtenAt(b));

  const askToDelete = (commentId: BoardId) =>
    confirmDeletion("Delete Comment", "Are you sure you want to permanently delete this comment?", () =>
      on.onDelete(commentId),
    );

  return (
    <Block title={isAdmin ? "Activity" : "Comments"}>
      {isAdmin && (
        <Row role="tablist" style={styles.tabs}>
          <Tab
            label={`Comments (${ordinary.length})`}
            isOn={!isNotesTab}
            onPress={() => setIsNotesTab(false)}
          />
          <Tab
            label={`Admin Notes (${notes.length})`}
            isOn={isNotesTab}
            onPress={() => setIsNotesTab(true)}
          />
        </Row>
      )}
      {loaded === undefined && <ActivityIndicator accessibilityLabel="Loading" color={Colors.primary} />}
      {loaded === null && <NotLoaded title="The comments could not be loaded" onRetry={on.onReload} />}
      {loaded && shown.length === 0 && (
        <View style={styles.empty}>
          <Icon name="chatbubbles-outline" size={44} color={Colors.gray[300]} />
          <Text style={styles.quiet}>{showsNotes ? "No admin notes yet." : "Be the first to comment!"}</Text>
        </View>
      )}
      {shown.map((comment, index) => (
        <Fragment key={comment.id}>
          {index > 0 && <ThinLine />}
          <CommentItem
            comment={comment}
            now={now}
            isAdmin={isAdmin}
            isOwn={Boolean(currentUser?.email) && currentUser?.email === comment.user_email}
            onDelete={askToDelete}
            onEdit={on.onEdit}
            onReload={on.onReload}
          />
        </Fragment>
      ))}
      <ThinLine />
      <CommentInput postId={on.postId} email={currentUser?.email} isAdmin={isAdmin} onSubmit={on.onSubmit} />
    </Block>
  );
}

function Tab({ label, isOn, onPress }: { label: string; isOn: boolean; onPress: () => void }) {
  return (
    <Press
      accessibilityRole="tab"
      accessibilityState={{ selected: isOn }}
      onPress={() => requestAnimationFrame(onPress)}
      style={[styles.tab, isOn && styles.selectedTab]}
    >
      <Text style={[styles.tabLabel, !isOn && styles.otherLabel]}>{label}</Text>
    </Press>
  );
}

const styles = createStyles(({ spacing, colors, borderRadius, textVariants, fontFamily, shadows }) => ({
  tabs: view({ padding: 3, borderRadius: borderRadius.lg, backgroundColor: colors.gray[100] }),
  tab: view({ flex: 1, alignItems: "center", paddingVertical: spacing.sm, borderRadius: 9 }),
  selectedTab: view({ backgroundColor: colors.surface, ...shadows.sm }),
  tabLabel: text({ ...textVariants.sm, fontFamily: fontFamily.semibold }),
  otherLabel: text({ color: colors.gray[600] }),
  empty: view({ alignItems: "center", gap: spacing.sm, paddingVertical: spacing.lg }),
  quiet: text({ ...textVariants.sm, color: colors.textSecondary }),
}));
