/*
 * Draws one post as a card of the feed. The author with the words and the count of comments both
 * open the post through onPostPress. The pictures and the footer lie outside those two presses, so
 * a touch on them does not open it that way.
 */
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import type { ForumPost } from "@/core/api/forumTypes";
import { useAppSelector } from "@/store/hooks";
import { selectUserId } from "@/store/session/sessionSelectors";
import { HIT_SLOPS } from "@/theme/constants";
import { createStyles, view } from "@/theme/createStyles";
import { likesSummary } from "../post/likes";
import { PictureBlock } from "../post/PictureBlock";
import { PostAuthor } from "../post/PostAuthor";
import { PostFooter } from "../post/PostFooter";
import { postStyles } from "../post/postStyles";

type PostProps = { post: ForumPost; onPostPress: () => void };

/**
 * The user's id is needed for the summary of likes, which names one's own like: with likes from
 * "a" and "me", the user "me" reads "👍 You and 1 other". A post without a list of comments shows
 * "0 comments".
 */
export function Post({ post, onPostPress }: PostProps) {
  const userId = useAppSelector(selectUserId);
  return (
    <View role="article" style={[postStyles.body, styles.card]}>
      <Press activeScale={1} haptic={false} onPress={onPostPress} style={styles.words}>
        <PostAuthor post={post} />
        <Text selectable style={postStyles.content}>
          {post.content}
        </Text>
      </Press>
      <PictureBlock pictures={post.assets} />
      <Row justify="space-between">
        <Text style={postStyles.count}>{likesSummary(post, userId)}</Text>
        <Press haptic={false} hitSlop={HIT_SLOPS.small} onPress={onPostPress}>
          <Text style={postStyles.count}>{`${post.comments?.length ?? 0} comments`}</Text>
        </Press>
      </Row>
      <PostFooter post={post} disableBottomDivier />
    </View>
  );
}

const styles = createStyles(({ spacing, colors }) => ({
  card: view({ borderBottomWidth: 6, borderColor: colors.gray[100] }),
  words: view({ gap: spacing.sm }),
}));
