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
import { confirmDeletion, failure, VOTE_FAILED } from "../shared/alerts";
import { admitMember } from "../shared/membership";
import { useNewestAnswers } from "../shared/useNewestAnswers";

type Marks = ReadonlySet<BoardId>;

const noMarks: Marks = new Set();

/** A set of posts that belongs to one account: the next account starts with none. */
function useMarks(userId: string | undefined) {
  const [held, setHeld] = useState({ userId, marks: noMarks });
  const own = (state: typeof held) => (state.userId === userId ? state.marks : noMarks);
  const change = (next: (marks: Marks) => BoardId[]) =>
    setHeld((state) => ({ userId, marks: new Set(next(own(state))) }));
  return [own(held), change] as const;
}

export function useBoardData(category: string, sortBy: string) {
  const dispatch = useAppDispatch();
  const user = useAppSelector(selectUser);
  const isFocused = useIsFocused();
  const load = useNewestAnswers<"posts" | "votes" | "watched" | "admin" | "refresh">();
  const [feedbackData, setFeedbackData] = useState<FeatureRequest[]>([]);
  const [loading, setLoading] = useState(true);
  const [refreshing, setRefreshing] = useState(false);
  const [userVotes, changeVotes] = useMarks(user?.id);
  const [watched, changeWatched] = useMarks(user?.id);

  const loadPosts = async () => {
    setLoading(true);
    const counted = await load(
      "posts",
      api.getFeatureRequests({ category, sortBy, status: "all" }),
      (posts) => {
        setFeedbackData(posts);
        trackEvent("feature_request_viewed", { screen: "feedback_board", totalRequests: posts.length });
      },
      failure("Failed to load feature requests. Please try again."),
    );
    if (counted) setLoading(false);
  };

  const loadMarks = () => [
    load(
      "votes",
      api.getUserVotes(),
      (votes) => changeVotes(() => votes.map((vote) => vote.feature_request_id)),
      failure(),
    ),
    load("watched", api.getUserWatchedRequests(), (ids) => changeWatched(() => ids), failure()),
    load(
      "admin",
      api.validateAdmin(),
      (isAdmin) => dispatch(setAdminStatus(isAdmin)),
      (error) => {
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
    void load("refresh", Promise.all([loadPosts(), ...loadMarks()]), end, end);
  };

  const refresh = useEffectEvent(onRefresh);
  useEffect(() => {
    if (!isFocused) return;
    const frame = requestAnimationFrame(() => refresh());
    return () => cancelAnimationFrame(frame);
  }, [isFocused, category, sortBy, user?.id, user?.email]);

  const changePost = (id: BoardId, change: (post: FeatureRequest) => Partial<FeatureRequest>) =>
    setFeedbackData((posts) => posts.map((post) => (post.id === id ? { ...post, ...change(post) } : post)));

  const handleVote = (id: BoardId) => {
    if (!admitMember(user, "voteOnBoard")) return;
    api.voteFeatureRequest(id).then(({ voted }) => {
      const step = voted ? 1 : -1;
      changeVotes((votes) => (voted ? [...votes, id] : [...votes].filter((other) => other !== id)));
      changePost(id, ({ vote_count }) => ({ vote_count: vote_count + step }));
      const post = feedbackData.find((one) => one.id === id);
      if (!post) return;
      trackEvent("feature_request_voted", {
        requestId: id,
        voteType: voted ? "upvote" : "remove",
        userId: user.id,
        userEmail: user.email,
        currentVoteCount: post.vote_count + step,
        requestTitle: post.title,
        requestCategory: post.category,
      });
    }, failure(VOTE_FAILED));
  };

  const handleStatusChange = (id: BoardId, chosen: string) =>
    void api.updateFeatureRequestStatus(id, chosen).then(({ status }) => {
      changePost(id, () => ({ status }));
      showDialog({ title: "Success", message: "Feature request status updated." });
    }, failure("Failed to update status. Please try again."));

  const handleDelete = (id: BoardId) =>
    confirmDeletion(
      "Delete Request",
      "Are you sure you want to permanently delete this feature request? This action cannot be undone.",
      () =>
        api.deleteFeatureRequest(id).then(() => {
          setFeedbackData((posts) => posts.filter((post) => post.id !== id));
          showDialog({ title: "Deleted", message: "Feature request has been permanently deleted." });
        }, failure("Failed to delete feature request. Please try again.")),
    );

  return {
    feedbackData,
    loading,
    refreshing,
    userVotes,
    watched,
    onRefresh,
    handleVote,
    handleStatusChange,
    handleDelete,
  };
}
