/*
 * Draws one post as a card: title, status, description, chips, votes and comment count, with
 * moderation controls below for admins. The post comes from the parent and each action goes back
 * up through a callback, the vote with the whole post and the others with its id. The only state
 * held here is whether a long description is unfolded.
 */
import { useRecyclingState } from "@shopify/flash-list";
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import type { BoardId } from "@/core/api/feedbackTypes";
import { counted } from "@/core/utils/text";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import { Moderation } from "../shared/Moderation";
import { CategoryPill, Pill, StatusPill } from "../shared/Pill";
import { VoteBox } from "../shared/VoteBox";
import type { VotedPost } from "../shared/votes";

type FeedbackItemProps = {
  post: VotedPost;
  isAdmin: boolean;
  onVote: (post: VotedPost) => void;
  onStatusChange: (id: BoardId, status: string) => void;
  onDelete: (id: BoardId) => void;
  onPress: (id: BoardId) => void;
};

const DESCRIPTION_MAX_LENGTH = 120;

/**
 * The callbacks are gathered in on, which keeps on.onPress apart from the Press props of the same
 * name.
 */
export function FeedbackItem({ post, isAdmin, ...on }: FeedbackItemProps) {
  const { id, title, description, status, category, tags, vote_count, comment_count } = post;
  // FlashList reuses a mounted card for another post as the user scrolls. Tying the state to id
  // folds the text again for the new post; plain useState would carry "Show Less" over to it.
  const [isExpanded, setIsExpanded] = useRecyclingState(false, [id]);
  // By characters, so that no emoji is cut in half.
  const characters = [...description];
  // Exactly 120 characters are shown whole with no toggle; at 121 the first 120 are shown,
  // followed by three dots.
  const isLong = characters.length > DESCRIPTION_MAX_LENGTH;

  // Chips are keyed by index, so a repeated category or tag causes no key clash, and each category
  // pill gets the first category as colouredAs. A post still at "submitted" has no status pill,
  // and a comment count of 0 is left out. Moderation is keyed by id, so a recycled card starts it
  // afresh and no local state passes from one post to the next.
  return (
    <Press
      accessibilityRole="link"
      accessibilityLabel={title}
      activeScale={0.99}
      onPress={() => on.onPress(id)}
      style={styles.card}
    >
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <Row gap={12} align="flex-start">
        <View style={styles.content}>
          {status !== "submitted" && <StatusPill status={status} />}
          <Text style={styles.description}>
            {isLong && !isExpanded
              ? `${characters.slice(0, DESCRIPTION_MAX_LENGTH).join("")}...`
              : description}
          </Text>
          {isLong && (
            <Press hitSlop={8} onPress={() => requestAnimationFrame(() => setIsExpanded(!isExpanded))}>
              <Text style={styles.toggle}>{isExpanded ? "Show Less" : "Read More"}</Text>
            </Press>
          )}
          <Row wrap gap={6} style={styles.chips}>
            {category.map((value, index) => (
              <CategoryPill key={index} category={value} colouredAs={category[0]} />
            ))}
            {tags.map((tag, index) => (
              <Pill key={index} label={tag} />
            ))}
          </Row>
        </View>
        <View style={styles.votes}>
          <VoteBox count={vote_count} voted={post.voted} onVote={() => on.onVote(post)} />
          {comment_count > 0 && (
            <Row gap={4} role="img" aria-label={counted(comment_count, "comment")}>
              <Icon name="chatbubble-outline" size={14} color={colors.gray500} />
              <Text style={styles.comments}>{comment_count}</Text>
            </Row>
          )}
        </View>
      </Row>
      {isAdmin && (
        <Moderation
          key={id}
          status={status}
          onStatusChange={(chosen) => on.onStatusChange(id, chosen)}
          onDelete={() => requestAnimationFrame(() => on.onDelete(id))}
        />
      )}
    </Press>
  );
}

const styles = createStyles(({ spacing, borderRadius, textVariants, fontFamily, shadows }) => ({
  card: view({
    gap: spacing.sm,
    padding: spacing.lg,
    borderWidth: 1,
    borderColor: colors.gray200,
    borderRadius: borderRadius.xl,
    backgroundColor: colors.white,
    ...shadows.sm,
  }),
  title: text({ ...textVariants.base, fontFamily: fontFamily.semibold }),
  content: view({ flex: 1, alignItems: "flex-start", gap: spacing.sm }),
  description: text({ ...textVariants.sm, alignSelf: "stretch", color: colors.gray600 }),
  toggle: text({ ...textVariants.sm, color: colors.primary, fontFamily: fontFamily.semibold }),
  chips: view({ alignSelf: "stretch" }),
  votes: view({ alignItems: "center", gap: spacing.sm }),
  comments: text({ ...textVariants.xs, color: colors.gray500 }),
}));
