/*
 * Shows one post with its votes, comments and history, and for admins the controls to moderate it.
 * `usePostDetails` loads and holds the data, `usePostActions` works on that same object, and the
 * page hands parts of both down to its blocks. What is drawn is decided in a fixed order: still
 * loading, failed without a post, not found, then the post itself. A post that has loaded once
 * therefore stays on the screen when a later reload fails.
 */
import type { NativeStackScreenProps } from "@react-navigation/native-stack";
import { useState } from "react";
import { ScrollView, View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { KeyboardSpacer } from "@/components/keyboard/KeyboardSpacer";
import { Screen } from "@/components/layout/Screen";
import { centred } from "@/components/overlays/centred";
import { NotLoaded } from "@/components/states/NotLoaded";
import { Text } from "@/components/text/Text";
import { useOwnScreen } from "@/core/navigation";
import type { RouteParams } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { createStyles, text, view } from "@/theme/createStyles";
import { LoadingView } from "../shared/LoadingView";
import { Moderation, type ModerationProps } from "../shared/Moderation";
import { ActivityHistory } from "./ActivityHistory";
import { Block } from "./Block";
import { CommentSection } from "./CommentSection";
import { FeatureRequestCard } from "./FeatureRequestCard";
import { FeatureRequestDetailHeader } from "./FeatureRequestDetailHeader";
import { ImageViewerModal } from "./ImageViewerModal";
import { usePostActions } from "./usePostActions";
import { usePostDetails } from "./usePostDetails";

type DetailScreenProps = NativeStackScreenProps<RouteParams, "FeatureRequestDetailScreen">;

/** Opened again for another post, it keeps nothing of the first. */
export const FeatureRequestDetailScreen = (props: DetailScreenProps) => (
  <Screen style={styles.page}>
    <PostPage key={props.route.params.id} {...props} />
    <KeyboardSpacer />
  </Screen>
);

/**
 * The `key` given by the parent mounts this anew for another id, so `requestId` stays the same for
 * the life of one instance and the hooks below need not clear their state.
 */
function PostPage({ route }: DetailScreenProps) {
  const requestId = route.params.id;
  const { close } = useOwnScreen();
  const details = usePostDetails(requestId);
  // Needs `details` first, since the actions call its loaders and setters to bring the page up to
  // date.
  const actions = usePostActions(requestId, details);
  const [selectedImage, setSelectedImage] = useState<string>();
  const { post, isAdmin, isWatching, user } = details;

  const goBack = () =>
    void requestAnimationFrame(() => {
      // Leaving the failed or the not-found view sends no event, as there was no post to close.
      if (post) trackEvent("feat_req_detail_closed", { requestId });
      close();
    });
  const viewImage = (url: string) =>
    void requestAnimationFrame(() => {
      // Setting the address is what opens the viewer; `onClose` sets it back to undefined.
      setSelectedImage(url);
      trackEvent("feat_req_image_viewed", { requestId });
    });

  // `loading` starts as true and nothing sets it back to true, so a retry or a reload leaves the
  // present view standing instead of returning to this one.
  if (details.loading) return <LoadingView label="Loading post..." />;
  // `hasFailed` alone is not enough: it also becomes true when a reload fails while a post is
  // shown, and that post should stay.
  if (!post && details.hasFailed)
    return (
      <>
        <HeaderRow title="Post Details" backIcon="arrow-back" backLabel="Back" onBack={goBack} />
        <NotLoaded title="The post could not be loaded" onRetry={details.loadAll} style={styles.fill} />
      </>
    );
  // Reached when the list of posts did arrive but holds none with this id.
  if (!post) return <FeatureRequestNotFoundView onGoBack={goBack} />;
  // `isOwner` first asks whether the post has a `user_id` at all. Without that, a post lacking one
  // would count as owned by a visitor who is not signed in, since undefined equals undefined.
  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled">
        <FeatureRequestDetailHeader
          onGoBack={goBack}
          isWatching={isWatching}
          onToggleWatch={actions.toggleWatch}
          loading={actions.isWatchBusy}
        />
        <View style={styles.blocks}>
          <FeatureRequestCard
            featureRequest={post}
            isAdmin={isAdmin}
            isOwner={Boolean(post.user_id) && post.user_id === user?.id}
            onVote={actions.vote}
            onImagePress={viewImage}
            onEdit={actions.editPost}
            onReload={details.loadPost}
            isWatching={isWatching}
            watcherCount={details.watcherCount}
          />
          {isAdmin && (
            <AdminControls
              status={post.status}
              onStatusChange={actions.changeStatus}
              onDelete={actions.deletePost}
            />
          )}
          <CommentSection
            postId={requestId}
            comments={details.comments}
            onReload={details.loadComments}
            isAdmin={isAdmin}
            onSubmit={actions.submitComment}
            onDelete={actions.deleteComment}
            onEdit={actions.editComment}
            currentUser={user}
          />
          <ActivityHistory auditTrail={details.auditTrail} isAdmin={isAdmin} />
        </View>
      </ScrollView>
      <ImageViewerModal selectedImage={selectedImage} onClose={() => setSelectedImage(undefined)} />
    </>
  );
}

const AdminControls = (props: ModerationProps) => (
  <Block title="Admin Actions" beside={<Moderation {...props} />} />
);

/**
 * No header row is drawn in this case, so the button is the page's own way back.
 */
function FeatureRequestNotFoundView({ onGoBack }: { onGoBack: () => void }) {
  return (
    <View style={centred}>
      <Text role="heading" aria-level={1} style={styles.notFound}>
        Post not found
      </Text>
      <Button label="Go Back" variant="dark" onPress={onGoBack} />
    </View>
  );
}

/**
 * Read only when a component renders, by which time the module has run to its end, so it can stand
 * below its uses.
 */
const styles = createStyles(({ spacing, colors, textVariants, fontFamily }) => ({
  fill: view({ flex: 1 }),
  page: view({ backgroundColor: colors.backgroundSecondary }),
  blocks: view({ gap: spacing.base, paddingHorizontal: spacing.lg, paddingBottom: spacing.xl2 }),
  notFound: text({ ...textVariants.xl, marginBottom: spacing.lg, fontFamily: fontFamily.semibold }),
}));
