// One post and what surrounds it, as five loads that land in any order.
import { useEffect, useEffectEvent, useState } from "react";
import { HttpError } from "@/core/api/createClient";
import { featureRequestAPI as api } from "@/core/api/featureRequestAPI";
import type {
  AuditTrailEntry,
  BoardId,
  FeatureRequest,
  FeatureRequestComment,
} from "@/core/api/feedbackTypes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useAppSelector } from "@/store/hooks";
import { selectIsFeedbackAdminModeEnabled, selectUser } from "@/store/session/sessionSelectors";
import { failure } from "../shared/alerts";
import { useNewestAnswers } from "../shared/useNewestAnswers";
import { useVotes } from "../shared/votes";

/**
 * Holds the state of the page and the functions that refresh it. Each load writes only its own
 * part, so one that fails does not hold up the others.
 */
export function usePostDetails(id: BoardId) {
  const user = useAppSelector(selectUser);
  const isAdmin = useAppSelector(selectIsFeedbackAdminModeEnabled);
  const load = useNewestAnswers<"post" | "vote" | "comments" | "trail" | "watchers">();
  const [post, setPost] = useState<FeatureRequest>();
  const [loading, setLoading] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);
  /** Absent until they have loaded, null when that has failed. */
  const [comments, setComments] = useState<FeatureRequestComment[] | null>();
  // Has no mark for a failure, unlike `comments`: a failed load leaves it empty, or as it was last
  // loaded.
  const [auditTrail, setAuditTrail] = useState<AuditTrailEntry[]>([]);
  const [watcherCount, setWatcherCount] = useState(0);
  // By whom, so that one account's marks never show for the next.
  const [votedBy, setVotedBy] = useState<string>();
  const asVoted = useVotes(user?.id);
  const [watchedBy, setWatchedBy] = useState<string>();
  // The test for undefined keeps a visitor without an account from matching an empty mark, which
  // would show every post as voted for and watched.
  const isUser = (userId?: string) => userId !== undefined && userId === user?.id;
  const setWatching = (isWatching: boolean) => setWatchedBy(isWatching ? user?.id : undefined);

  // The service has no call for a single post. Loaded for `onLoaded`, it is not viewed anew.
  const loadPost = async (onLoaded?: () => void) => {
    const counted = await load(
      "post",
      api.getFeatureRequests(),
      (posts) => {
        // Cleared even when the list lacks this post, which is how the page tells "not found" from
        // a failed load. A post loaded earlier stays, since `setPost` is called only for a match.
        setHasFailed(false);
        const found = posts.find((one) => one.id === id);
        if (found) setPost(found);
        if (onLoaded) onLoaded();
        else if (found) trackEvent("feat_req_detail_viewed", { requestId: id, title: found.title });
      },
      (error) => {
        setHasFailed(true);
        failure("Failed to load post")(error);
      },
    );
    // Success and failure both end the waiting, but only if `load` reports that this answer
    // counted.
    if (counted) setLoading(false);
  };
  const loadVote = () =>
    load(
      "vote",
      api.getUserVotes(),
      (votes) => setVotedBy(votes.some((vote) => vote.feature_request_id === id) ? user?.id : undefined),
      failure(),
    );
  const loadComments = (onLoaded?: () => void) =>
    load(
      "comments",
      api.getComments(id),
      (answer) => {
        setComments(answer);
        onLoaded?.();
      },
      (error) => {
        // A deleted post has none, and the screen says so already.
        if (error instanceof HttpError && error.response?.status === 404) return;
        // Only a first load that fails turns undefined into null. After that the list stays, even
        // an empty one, because `??` replaces nothing but null and undefined.
        setComments((loaded) => loaded ?? null);
        failure("Failed to load comments")(error);
      },
    );
  const loadAuditTrail = () => load("trail", api.getAuditTrail(id), setAuditTrail, failure());
  const loadWatchers = () =>
    load(
      "watchers",
      api.getWatchers(id),
      ({ isUserWatching, count }) => {
        // Marks the account for which this load was started. If another has signed in since,
        // `isUser` finds no match and the mark does not show.
        setWatching(isUserWatching);
        setWatcherCount(count);
      },
      failure(),
    );

  // Each is called without arguments, so `loadPost` and `loadComments` get no `onLoaded`, and a
  // retry that finds the post counts as a view.
  const loadAll = () =>
    Promise.all([loadPost, loadVote, loadComments, loadAuditTrail, loadWatchers].map((start) => start()));
  // `loadAll` is a new function at each render. As an effect event it is read at its newest
  // without being a dependency, which would make the effect run after every render.
  const start = useEffectEvent(() => void loadAll());
  // A change of account or admin mode loads all five again, while what is shown stays until the
  // answers land.
  useEffect(() => start(), [id, user?.id, user?.email, isAdmin]);

  return {
    user,
    isAdmin,
    post: post && asVoted(post, isUser(votedBy)),
    loading,
    hasFailed,
    comments,
    auditTrail,
    watcherCount,
    isWatching: isUser(watchedBy),
    setWatching,
    // Before the post has loaded this does nothing, so no post can arise from the changes alone.
    changePost: (changes: Partial<FeatureRequest>) => setPost((shown) => shown && { ...shown, ...changes }),
    loadAll,
    loadPost,
    loadComments,
    loadAuditTrail,
    loadWatchers,
  };
}

export type PostDetails = ReturnType<typeof usePostDetails>;
