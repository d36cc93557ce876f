// The board's posts and the user's marks on them, loaded whenever the board comes into view, and what changes them.
import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useState } from "react";
import { featureRequestAPI as api } from "@/core/api/featureRequestAPI";
import type { BoardId, FeatureRequest } from "@/core/api/feedbackTypes";
import { showDialog } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectUser } from "@/store/session/sessionSelectors";
import { setAdminStatus } from "@/store/session/sessionSlice";
import { confirmDeletion, failure } from "../shared/alerts";
import { admitMember } from "../shared/membership";
import { useNewestAnswers } from "../shared/useNewestAnswers";
import { castVote, useVotes, type VotedPost } from "../shared/votes";

/**
 * Post ids, kept as a set because withVote looks one up for each post shown.
 */
type Marks = ReadonlySet<BoardId>;

/**
 * These empties are shared so that their identity stays the same. useShownPosts rebuilds its list
 * when an input is a new object, and each rebuild renders again, so a fresh empty array per render
 * would keep it rebuilding.
 */
const noMarks: Marks = new Set();
const noPosts: FeatureRequest[] = [];

/** A set of posts that belongs to one account: the next account starts with none. */
function useMarks(userId: string | undefined) {
  // The marks are stored with the id of the account they were set for. When the id changes, the
  // comparison below fails in that very render, so the old marks vanish without an effect to clear
  // them.
  const [held, setHeld] = useState({ userId, marks: noMarks });
  const set = (ids: BoardId[]) => setHeld({ userId, marks: new Set(ids) });
  return [held.userId === userId ? held.marks : noMarks, set] as const;
}

export function useBoardData(category: string, sortBy: string) {
  const dispatch = useAppDispatch();
  const user = useAppSelector(selectUser);
  const isFocused = useIsFocused();
  const load = useNewestAnswers<"posts" | "votes" | "watched" | "admin" | "refresh">();
  /** The latest answer, and what was asked for. Without posts it was a failure. */
  const [answer, setAnswer] = useState<{ choice?: string; askedAt?: number; posts?: FeatureRequest[] }>({});
  const [loading, setLoading] = useState(true);
  const [refreshing, setRefreshing] = useState(false);
  const [countedVotes, setCountedVotes] = useMarks(user?.id);
  const [watched, setWatched] = useMarks(user?.id);
  const asVoted = useVotes(user?.id);

  const choice = `${category} ${sortBy}`;
  // An answer only counts for the choice it was loaded for. Going from "all new" to "bug new"
  // empties feedbackData at once, before the new request has even left.
  const isAnswered = answer.choice === choice;
  const feedbackData = (isAnswered && answer.posts) || noPosts;

  const loadPosts = async () => {
    setLoading(true);
    // Taken before the request goes out, since a vote cast while it is under way is newer than the
    // posts it brings.
    const askedAt = Date.now();
    const tellOfFailure = failure("Failed to load feature requests. Please try again.");
    const counted = await load(
      "posts",
      api.getFeatureRequests({ category, sortBy, status: "all" }),
      (posts) => {
        setAnswer({ choice, askedAt, posts });
        trackEvent("feature_request_viewed", { screen: "feedback_board", totalRequests: posts.length });
      },
      (error) => {
        // A failed reload of the same choice keeps the posts already there. For a new choice the
        // answer is left without posts, which is what hasFailed reports.
        setAnswer((last) => (last.choice === choice ? last : { choice }));
        tellOfFailure(error);
      },
    );
    // An answer that load did not count leaves the flag as it is.
    if (counted) setLoading(false);
  };

  const loadMarks = () => [
    load(
      "votes",
      api.getUserVotes(),
      (votes) => setCountedVotes(votes.map((vote) => vote.feature_request_id)),
      failure(),
    ),
    load("watched", api.getUserWatchedRequests(), setWatched, failure()),
    load(
      "admin",
      api.validateAdmin(),
      (isAdmin) => dispatch(setAdminStatus(isAdmin)),
      (error) => {
        // A check that fails is reported and then treated as a no, so admin status does not
        // outlast it.
        failure()(error);
        dispatch(setAdminStatus(false));
      },
    ),
  ];

  const onRefresh = () => {
    setRefreshing(true);
    const end = () => {
      trackEvent("feat_req_board_refreshed", { source: "pull_to_refresh" });
      setRefreshing(false);
    };
    // `end` is given for success and for failure alike, so the refreshing state ends either way.
    void load("refresh", Promise.all([loadPosts(), ...loadMarks()]), end, end);
  };

  // onRefresh is a new function in each render. As an effect event it is called with the current
  // category and order, yet does not make the effect run again.
  const refresh = useEffectEvent(onRefresh);
  useEffect(() => {
    // Losing focus or changing an input before the frame comes cancels the pending load, so quick
    // changes do not each start one. The email is a dependency too: an account may gain one and
    // keep its id.
    if (!isFocused) return;
    const frame = requestAnimationFrame(() => refresh());
    return () => cancelAnimationFrame(frame);
  }, [isFocused, category, sortBy, user?.id, user?.email]);

  // Missing posts stay missing, so a change cannot turn a failed load into an empty board. The
  // choice and the time of asking are kept.
  const changePosts = (change: (posts: FeatureRequest[]) => FeatureRequest[]) =>
    setAnswer(({ posts, ...asked }) => ({ ...asked, posts: posts && change(posts) }));
  const changePost = (id: BoardId, changes: Partial<FeatureRequest>) =>
    changePosts((posts) => posts.map((post) => (post.id === id ? { ...post, ...changes } : post)));

  // The vote is not written into the loaded posts. It reaches the screen through withVote, which
  // combines the post, the counted votes and the time of asking.
  const handleVote = (post: VotedPost) => {
    if (!admitMember(user, "voteOnBoard")) return;
    castVote(user.id, post, ({ voted, vote_count }) =>
      trackEvent("feature_request_voted", {
        requestId: post.id,
        voteType: voted ? "upvote" : "remove",
        userId: user.id,
        userEmail: user.email,
        currentVoteCount: vote_count,
        requestTitle: post.title,
        requestCategory: post.category,
      }),
    );
  };

  // The post takes the status that the service returns, not the chosen one, and only after it has
  // answered. Nothing needs to be rolled back on failure.
  const handleStatusChange = (id: BoardId, chosen: string) =>
    void api.updateFeatureRequestStatus(id, chosen).then(({ status }) => {
      changePost(id, { status });
      showDialog({ title: "Success", message: "Feature request status updated." });
    }, failure("Failed to update status. Please try again."));

  const handleDelete = (id: BoardId) =>
    confirmDeletion(
      "Delete Request",
      "Are you sure you want to permanently delete this feature request? This action cannot be undone.",
      () =>
        api.deleteFeatureRequest(id).then(() => {
          // The post leaves the list only once the service has deleted it; after a failure it is
          // still there.
          changePosts((posts) => posts.filter((post) => post.id !== id));
          showDialog({ title: "Deleted", message: "Feature request has been permanently deleted." });
        }, failure("Failed to delete feature request. Please try again.")),
    );

  return {
    choice,
    feedbackData,
    hasFailed: isAnswered && !answer.posts,
    loading,
    refreshing,
    withVote: (post: FeatureRequest) => asVoted(post, countedVotes.has(post.id), answer.askedAt),
    watched,
    onRefresh,
    handleVote,
    handleStatusChange,
    handleDelete,
  };
}
