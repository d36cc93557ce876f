/*
 * Draws the Like, Comment and Share controls under a post and carries out their presses. No liked
 * state is kept here: the icon is worked out from the post's likes, and a press goes through
 * signInFirst to toggleLike. Comment opens the detail page with the post, and Share hands a text
 * to the system's sheet, where a failure is only logged.
 */
import { Press } from "@/components/buttons/Press";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import type { ForumPost } from "@/core/api/forumTypes";
import { config } from "@/core/config";
import { openShareSheet } from "@/core/device/shareSheet";
import { logger } from "@/core/logger";
import { navigate } from "@/core/navigation";
import { routes } from "@/core/routes";
import { getState } from "@/core/storeAccessors";
import { signInFirst } from "@/flows/signInFirst";
import { useAppSelector } from "@/store/hooks";
import { selectUserId } from "@/store/session/sessionSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { isLikedBy, toggleLike } from "./likes";

type PostFooterProps = {
  post: ForumPost;
  /**
   * When left out, the row has a line above and below; when true, only the one above.
   */
  disableBottomDivier?: boolean;
};

/** The link goes into the message: Android drops a separate address. */
const share = ({ content }: ForumPost) =>
  openShareSheet({
    subject: "Plinthora",
    message: `Check out this post on Plinthora: ${content} ${config.storeUrl}`,
  }).catch((error) => logger.error("Failed to open the share sheet", error));

export function PostFooter({ post, disableBottomDivier }: PostFooterProps) {
  // Read through the selector, so the icon follows a change of account as well as a change of the
  // likes.
  const isLiked = isLikedBy(post, useAppSelector(selectUserId));

  const onLikePress = () =>
    signInFirst((afterSignIn) => {
      // Asked of the store at this moment and not taken from the render: signing in may have
      // changed the account since the press, and the rendered value would still be the old one.
      const userId = selectUserId(getState());
      // The account that signed in may like the post already, and the request would take that back.
      if (userId && !(afterSignIn && isLikedBy(post, userId))) void toggleLike(post, userId);
    });

  return (
    <Row justify="space-between" style={[styles.row, !disableBottomDivier && styles.divided]}>
      <Control
        label="Like"
        icon={isLiked ? "thumbs-up" : "thumbs-up-outline"}
        isOn={isLiked}
        onPress={onLikePress}
      />
      <Control
        label="Comment"
        icon="chatbubble-outline"
        onPress={() => navigate(routes.postDetail, { post })}
      />
      <Control label="Share" icon="share" onPress={() => void share(post)} />
    </Row>
  );
}

/**
 * Comment and Share leave isOn out, as they have no state to show; aria-selected is then undefined
 * and not false.
 */
type ControlProps = { label: string; icon: IconName; isOn?: boolean; onPress: () => void };

function Control({ label, icon, isOn, onPress }: ControlProps) {
  const color = isOn ? Colors.selected : Colors.gray[600];
  return (
    <Press
      accessibilityLabel={label}
      aria-selected={isOn}
      activeScale={0.92}
      onPress={onPress}
      style={styles.control}
    >
      <Icon name={icon} size={19} color={color} />
      <Text style={[styles.label, { color }]}>{label}</Text>
    </Press>
  );
}

/**
 * row sets the colour for both lines and divided adds only a width, so divided is of use only
 * together with row.
 */
const styles = createStyles(({ spacing, colors, fontFamily }) => ({
  row: view({ borderTopWidth: 1, borderColor: colors.gray[200] }),
  divided: view({ borderBottomWidth: 1 }),
  control: view({
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    height: 46,
    paddingHorizontal: spacing.base,
  }),
  label: text({ fontSize: 14, fontFamily: fontFamily.medium }),
}));
