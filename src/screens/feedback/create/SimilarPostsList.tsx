/*
 * Presents the result of a search for posts like the one being written, either as a set of cards
 * to open or as a note that nothing was found. Both cases start with the same heading row, which
 * carries the count. The list does no searching and keeps no state; a press on a card passes that
 * post's id to the caller.
 */
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import type { BoardId, FeatureRequest } from "@/core/api/feedbackTypes";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { CategoryPill, Pill } from "../shared/Pill";
import { DEFAULT_STATUS_LABEL, useRequestStatuses } from "../shared/useRequestStatuses";
import { VoteCount } from "../shared/VoteBox";
import { InfoNote, stepStyles } from "./StepPage";

/**
 * Below 1000 the number is shown as it is, so 999 stays "999". From there it is given in thousands
 * with one decimal: 1000 becomes "1.0k" and 1540 becomes "1.5k".
 */
const formatVoteCount = (votes: number) => (votes < 1000 ? String(votes) : `${(votes / 1000).toFixed(1)}k`);

/**
 * The ids are the cards' keys as well as what `onPress` receives, so they must be unique within
 * the list.
 */
type SimilarPostsListProps = { requests: FeatureRequest[]; onPress: (id: BoardId) => void };

/** What a search has found. */
export function SimilarPostsList({ requests, onPress }: SimilarPostsListProps) {
  // An empty list means that the search found nothing. A search still running cannot be told apart
  // from that here, so the caller should show this list once there is a result.
  if (requests.length === 0)
    return (
      <>
        <Finding icon="checkmark-circle" color={colors.success} title="No Similar Posts Found" count={0} />
        <View style={[stepStyles.box, styles.unique]}>
          <Icon name="bulb" color={colors.success} />
          <Text style={stepStyles.label}>Good to go! 🎉</Text>
          <Text style={styles.quiet}>Your idea seems unique. Continue creating your post!</Text>
        </View>
      </>
    );
  return (
    <>
      <Finding
        icon="bulb-outline"
        color={colors.warning}
        title="Similar Posts Found"
        count={requests.length}
      />
      <Text style={styles.quiet}>Check if your idea already exists before creating a new post</Text>
      {requests.map((post) => (
        <SimilarPost key={post.id} post={post} onPress={() => onPress(post.id)} />
      ))}
      <InfoNote>Tap any post to view details and vote if it matches your idea</InfoNote>
    </>
  );
}

/**
 * The caller picks the icon and its colour, but the pill's shade follows from the count.
 */
function Finding({
  icon,
  color,
  title,
  count,
}: {
  icon: IconName;
  color: string;
  title: string;
  count: number;
}) {
  // Zero is the good outcome here and gives green; any other count gives blue. The shade is the
  // first half of a colour name, so 2 posts give "blue.100" behind "blue.700".
  const shade = count ? "blue" : "green";
  return (
    <Row gap={8}>
      <Icon name={icon} size={20} color={color} />
      <Text style={stepStyles.label}>{title}</Text>
      <Pill label={String(count)} color={{ bg: `${shade}.100`, color: `${shade}.700` }} />
    </Row>
  );
}

/**
 * Title and description are cut at two lines each, but the whole title is the card's spoken label.
 */
function SimilarPost({ post, onPress }: { post: FeatureRequest; onPress: () => void }) {
  const { getStatusColor, getStatusLabel } = useRequestStatuses();
  // `status` may be missing: the pill then shows the default label, and `getStatusColor` is still
  // called and has to accept that. `category` is a list of which the first entry is shown; an
  // empty one draws no pill.
  const { title, description, status, category, vote_count } = post;
  return (
    <Press accessibilityLabel={title} onPress={onPress} style={styles.card}>
      <View style={styles.stripe} />
      <Row gap={12} align="flex-start">
        <View style={styles.texts}>
          <Text numberOfLines={2} style={stepStyles.label}>
            {title}
          </Text>
          <Text numberOfLines={2} style={styles.quiet}>
            {description}
          </Text>
        </View>
        <VoteCount count={formatVoteCount(vote_count)} />
      </Row>
      <Row wrap gap={6}>
        <Pill label={status ? getStatusLabel(status) : DEFAULT_STATUS_LABEL} color={getStatusColor(status)} />
        {category.length > 0 && <CategoryPill isPlain category={category[0]} />}
        <Text style={styles.view}>View</Text>
        <Icon name="chevron-right" size={14} color={colors.primary} />
      </Row>
    </Press>
  );
}

/**
 * The stripe is placed absolutely over the card's left edge, and the card's hidden overflow cuts
 * it to the rounded corners. `marginLeft: "auto"` pushes "View" and its arrow to the right end of
 * the row.
 */
const styles = createStyles(({ spacing, borderRadius, textVariants, fontFamily }) => ({
  unique: view({ alignItems: "center", backgroundColor: Colors.success[50] }),
  quiet: text({ ...textVariants.sm, color: colors.gray600 }),
  card: view({
    gap: spacing.base,
    padding: spacing.base,
    paddingLeft: spacing.lg,
    borderWidth: 1,
    borderColor: colors.gray200,
    borderRadius: borderRadius.lg,
    overflow: "hidden",
  }),
  stripe: view({
    position: "absolute",
    top: 0,
    bottom: 0,
    left: 0,
    width: 4,
    backgroundColor: colors.primary,
  }),
  texts: view({ flex: 1, gap: spacing.xs2 }),
  view: text({
    ...textVariants.xs,
    marginLeft: "auto",
    color: colors.primary,
    fontFamily: fontFamily.semibold,
  }),
}));
