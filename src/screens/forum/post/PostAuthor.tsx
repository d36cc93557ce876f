/*
 * Builds the head of a post from its user, its anonymous mark and its date. PostAuthor settles the
 * name and hands it to AuthorLine, while Avatar makes its own choice between hat, picture and
 * icon. nameOr trims first, so a name of blanks gives the substitute and " Ann " gives "Ann".
 */
import { View } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { RelativeDateText } from "@/components/text/RelativeDateText";
import { Text } from "@/components/text/Text";
import type { ForumPost } from "@/core/api/forumTypes";
import { communityRoleToLabel } from "@/core/utils/communityRoleToLabel";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { Avatar } from "./Avatar";

/** A single blank is how the service keeps an empty name. */
export const nameOr = (substitute: string, name?: string) => name?.trim() || substitute;

/**
 * The role sits inside the name's Text so that both flow as one paragraph and share the limit of
 * two lines. A very long name can therefore push the role out of sight.
 */
export const AuthorLine = ({ name, communityRole }: { name: string; communityRole?: string }) => (
  <Text numberOfLines={2} style={styles.name}>
    {name} <Text style={styles.role}>{communityRoleToLabel(communityRole)}</Text>
  </Text>
);

/** The picture, the name and the age; as wide as its row lets it be. */
export const PostAuthor = ({ post: { user, is_anonymous, created_at } }: { post: ForumPost }) => (
  <Row gap={10} style={styles.fill}>
    <Avatar picture={user?.profile_picture} isAnonymous={is_anonymous} />
    <View style={styles.fill}>
      <AuthorLine
        name={is_anonymous ? "Anonymous" : nameOr("Visitor", user?.name)}
        communityRole={user?.community_role}
      />
      <Row gap={4}>
        <RelativeDateText date={created_at} style={styles.age} />
        <Text style={styles.role}>·</Text>
        <Icon name="earth" size={12} color={Colors.textSecondary} />
      </Row>
    </View>
  </Row>
);

/**
 * fill serves the outer row and the column of texts alike: each takes the room left over and may
 * shrink, so a long name wraps.
 */
const styles = createStyles(({ colors, fontFamily }) => ({
  fill: view({ flexGrow: 1, flexShrink: 1 }),
  name: text({ fontSize: 14, lineHeight: 20, fontFamily: fontFamily.semibold }),
  role: text({ fontSize: 12, fontFamily: fontFamily.regular, color: colors.textSecondary }),
  age: text({ marginTop: 0, fontSize: 12 }),
}));
