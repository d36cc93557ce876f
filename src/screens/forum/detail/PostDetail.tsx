// One post with its comments: at once as the list held it, then as the server has it.
import { type RouteProp, useNavigation, useRoute } from "@react-navigation/native";
import { useEffect, useRef, useState } from "react";
import { Keyboard, ScrollView, View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import type { TextInputHandle } from "@/components/fields/TextInput";
import { Icon } from "@/components/icons/Icon";
import { KeyboardSpacer } from "@/components/keyboard/KeyboardSpacer";
import { Row } from "@/components/layout/Row";
import { Screen } from "@/components/layout/Screen";
import { Text } from "@/components/text/Text";
import { addForumComment, getForumPost } from "@/core/api/forumApi";
import type { ForumPost } from "@/core/api/forumTypes";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { runHaptic } from "@/core/device/haptics";
import { useOwnScreen } from "@/core/navigation";
import { showFailure } from "@/core/overlays";
import type { RouteParams } from "@/core/routes";
import { useOnMount } from "@/core/useOnMount";
import { signInFirst } from "@/flows/signInFirst";
import { useAppSelector } from "@/store/hooks";
import { selectIsAdmin } from "@/store/session/sessionSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { tellOfAnswer, useNewest } from "../post/news";
import { PictureBlock } from "../post/PictureBlock";
import { PostAuthor } from "../post/PostAuthor";
import { PostFooter } from "../post/PostFooter";
import { postStyles } from "../post/postStyles";
import { useWriting } from "../writing/useWriting";
import { Comment } from "./Comment";
import { CommentComposer } from "./CommentComposer";
import { showPostOptions } from "./postOptions";

export function PostDetail() {
  const { params } = useRoute<RouteProp<RouteParams, "PostDetail">>();
  // The key gives each post its own OpenPost. Parameters for another post start afresh, with a new
  // loaded copy and opening time, while new parameters for the same post keep all of that and
  // arrive as a changed prop.
  return <OpenPost key={params.post.post_id} params={params} />;
}

/**
 * The page is drawn from post, which useNewest makes out of the loaded copy and the answers told
 * since. A sent comment therefore reaches the page through tellOfAnswer and not through setLoaded.
 */
function OpenPost({ params }: { params: RouteParams["PostDetail"] }) {
  const navigation = useNavigation();
  const screen = useOwnScreen();
  const isAdmin = useAppSelector(selectIsAdmin);
  // The name holds the post's id, so that words left unsent under one post do not turn up under
  // another.
  const draft = useWriting(`comment on ${params.post.post_id}`);
  // Date.now is passed uncalled, so it runs at the first render only. The loaded copy counts as
  // being from this moment, even after the server's has replaced it: if the post was opened at
  // 1000 and an answer was told at 5000, that answer goes over the copy.
  const [openedAt] = useState(Date.now);
  const [loaded, setLoaded] = useState(params.post);
  const post = useNewest()(loaded, openedAt);
  // The parameters of the first render are kept to be compared by identity. Opening the post thus
  // leaves the keyboard down, and only a later navigation to it moves the cursor into the field.
  const [firstParams] = useState(params);
  const page = useRef<ScrollView>(null);
  const input = useRef<TextInputHandle>(null);
  // This is true from the sending of a comment until the page has grown by it. It is a ref because
  // changing it needs no new drawing.
  const awaitsComment = useRef(false);

  // Without an answer, the list's copy stays.
  useOnMount(() => void getForumPost(loaded).then(setLoaded, () => undefined));

  // The footer's "Comment" leads to this very screen, which then only gets new parameters.
  useEffect(() => {
    if (params !== firstParams) input.current?.focus();
  }, [params, firstParams]);

  function onSent(answer?: ForumPost | null) {
    runHaptic();
    animateNextLayout();
    // The keyboard is shared by all screens. If the user has moved on while the comment was being
    // sent, dismissing it would interrupt their typing elsewhere.
    if (screen.isInFront()) Keyboard.dismiss();
    // The mark is set before the answer is told, because the answer makes the content grow and
    // showNewComment looks for the mark then.
    awaitsComment.current = true;
    // An answer can be missing; the page then keeps the comments it has.
    if (answer) tellOfAnswer(answer);
  }

  // This runs at every change of the content's height, also when the server's copy arrives, so
  // without the mark the page would jump to its end unasked. Scrolling waits for the change
  // because the end lies above the new comment until then. Clearing the mark makes one sent
  // comment scroll once.
  function showNewComment() {
    if (awaitsComment.current) page.current?.scrollToEnd({ animated: true });
    awaitsComment.current = false;
  }

  const onAddComment = () =>
    signInFirst(
      () =>
        draft.send((writing) => addForumComment(post, writing), {
          onSent,
          onFailed: () => showFailure("Comment Not Sent"),
        }),
      "You need to login or sign up to reply to this post.",
    );

  // Closing this screen is handed on as what follows a deletion, so it stays open if the deletion
  // is cancelled or fails.
  const onOptionsPress = () => showPostOptions(post, isAdmin, screen.close);

  // A post without a list of comments counts as having none, and reads "0 comments" and "No
  // comments yet".
  const comments = post.comments ?? [];
  return (
    <Screen>
      <View style={postStyles.column}>
        <Row gap={4} style={styles.header}>
          <IconButton icon="chevron-left" label="Back" iconSize={24} onPress={navigation.goBack} />
          <PostAuthor post={post} />
          <IconButton icon="more" label="Post options" onPress={onOptionsPress} />
        </Row>
        <ScrollView
          ref={page}
          keyboardShouldPersistTaps="handled"
          onContentSizeChange={showNewComment}
          contentContainerStyle={[postStyles.body, styles.page]}
        >
          <Text selectable style={postStyles.content}>
            {post.content}
          </Text>
          <PictureBlock pictures={post.assets} />
          <Row justify="space-between">
            <Text style={postStyles.count}>{post.likes?.length ? `👍 ${post.likes.length}` : ""}</Text>
            <Text style={postStyles.count}>{`${comments.length} comments`}</Text>
          </Row>
          <PostFooter post={post} />
          <Row gap={4}>
            <Text role="heading" aria-level={2} style={styles.heading}>
              Top Comments
            </Text>
            <Icon name="chevron-down" size={16} />
          </Row>
          {comments.length === 0 && <Text style={[postStyles.count, styles.none]}>No comments yet</Text>}
          {comments.map((comment) => (
            <Comment key={comment.comment_id} comment={comment} />
          ))}
        </ScrollView>
        <CommentComposer draft={draft} inputRef={input} onSend={onAddComment} />
      </View>
      <KeyboardSpacer />
    </Screen>
  );
}

const styles = createStyles(({ spacing, fontFamily }) => ({
  header: view({ minHeight: 56, paddingHorizontal: spacing.sm }),
  page: view({ paddingBottom: spacing.lg }),
  heading: text({ fontSize: 15, fontFamily: fontFamily.semibold }),
  none: text({ paddingVertical: spacing.xl2, textAlign: "center" }),
}));
