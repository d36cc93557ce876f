/*
 * Draws one comment of a forum post: an avatar beside a bubble with the author, the words and the
 * pictures, and the date beneath. It keeps no state and draws what the comment holds.
 */
import { View } from "react-native";
import { Row } from "@/components/layout/Row";
import { RelativeDateText } from "@/components/text/RelativeDateText";
import { Text } from "@/components/text/Text";
import type { ForumComment } from "@/core/api/forumTypes";
import { createStyles, view } from "@/theme/createStyles";
import { Avatar } from "../post/Avatar";
import { PictureBlock } from "../post/PictureBlock";
import { AuthorLine, nameOr } from "../post/PostAuthor";
import { postStyles } from "../post/postStyles";

/**
 * A comment may come without its user, so name and role are read with "?." and a missing name is
 * left to nameOr.
 */
export const Comment = ({ comment: { user, content, assets, created_at } }: { comment: ForumComment }) => (
  <View>
    <Row gap={8} align="flex-start">
      <Avatar />
      <View style={styles.bubble}>
        <AuthorLine name={nameOr("Anonymous", user?.name)} communityRole={user?.community_role} />
        <Text selectable style={postStyles.content}>
          {content}
        </Text>
        <PictureBlock pictures={assets} />
      </View>
    </Row>
    <RelativeDateText date={created_at} />
  </View>
);

/**
 * With flex 1 the bubble takes the width that the avatar leaves, and long words wrap inside it.
 */
const styles = createStyles(({ spacing, colors, borderRadius }) => ({
  bubble: view({
    flex: 1,
    gap: spacing.xs,
    padding: spacing.base,
    borderRadius: borderRadius.xl,
    backgroundColor: colors.gray[100],
  }),
}));
