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
import { castVote, type Vote } from "../shared/castVote";
import { admitMember } from "../shared/membership";
import { useNewestAnswers } from "../shared/useNewestAnswers";

type Marks = ReadonlySet<BoardId>;

const noMarks: Marks = new Set();
const noPosts: FeatureRequest[] = [];

function withMark(marks: Marks, id: BoardId, isOn: boolean): Marks {
  const others = [...marks].filter((other) => other !== id);
  return new Set(isOn ? [...others, id] : others);
}

/** A set of posts that belongs to one account: the next account starts with none. */
function useMarks(userId: string | undefined) {
  const [held, setHeld] = useState({ userId, marks: noMarks });
  const own = (state: typeof held) => (state.userId === userId ? state.marks : noMarks);
  const change = (next: (marks: Marks) => Marks) => setHeld((state) => ({ userId, marks: next(own(state)) }));
  return [own(held), change] as const;
}

export function useBoardData(category: string, sortBy: string) {
  const dispatch = useAppDispatch();
  const user = useAppSelector(selectUser);
  const isFocused = useIsFocused();
  const load = useNewestAnswers<"posts" | "votes" | "watched" | "admin" | "refresh">();
  /** The latest answer, and what was asked for. Without posts it was a failure. */
  const [answer, setAnswer] = useState<{ choice?: string; posts?: FeatureRequest[] }>({});
  const [loading, setLoading] = useState(true);
  const [refreshing, setRefreshing] = useState(false);
  const [userVotes, changeVotes] = useMarks(user?.id);
  const [watched, changeWatched] = useMarks(user?.id);
  /** Given since the last refresh left, whose answers may not know of them. */
  const [newVotes] = useState(() => new Map<BoardId, Vote>());

  const choice = `${category} ${sortBy}`;
  const isAnswered = answer.choice === choice;
  const feedbackData = (isAnswered && answer.posts) || noPosts;

  const loadPosts = async () => {
    setLoading(true);
    const counted = await load(
      "posts",
      api.getFeatureRequests({ category, sortBy, status: "all" }),
      (loaded) => {
        const posts = loaded.map((post) => ({
          ...post,
          vote_count: newVotes.get(post.id)?.vote_count ?? post.vote_count,
        }));
        setAnswer({ choice, posts });
        trackEvent("feature_request_viewed", { screen: "feedback_board", totalRequests: posts.length });
      },
      (error) => {
        setAnswer((last) => (last.choice === choice ? last : { choice }));
        failure("Failed to load feature requests. Please try again.")(error);
      },
    );
    if (counted) setLoading(false);
  };

  const loadMarks = () => [
    load(
      "votes",
      api.getUserVotes(),
      (votes) => {
        changeVotes(() => new Set(votes.map((vote) => vote.feature_request_id)));
        newVotes.forEach(({ voted }, id) => changeVotes((marks) => withMark(marks, id, voted)));
      },
      failure(),
    ),
    load("watched", api.getUserWatchedRequests(), (ids) => changeWatched(() => new Set(ids)), failure()),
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
    newVotes.clear();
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

  const changePosts = (change: (posts: FeatureRequest[]) => FeatureRequest[]) =>
    setAnswer(({ posts, ...asked }) => ({ ...asked, posts: posts && change(posts) }));
  const changePost = (id: BoardId, changes: Partial<FeatureRequest>) =>
    changePosts((posts) => posts.map((post) => (post.id === id ? { ...post, ...changes } : post)));

  const handleVote = ({ id, title, category: requestCategory, vote_count }: FeatureRequest) => {
    if (!admitMember(user, "voteOnBoard")) return;
    const show = (vote: Vote) => {
      newVotes.set(id, vote);
      changeVotes((votes) => withMark(votes, id, vote.voted));
      changePost(id, { vote_count: vote.vote_count });
    };
    void castVote(id, { voted: userVotes.has(id), vote_count }, show, (vote) => {
      if (!feedbackData.some((post) => post.id === id)) return;
      trackEvent("feature_request_voted", {
        requestId: id,
        voteType: vote.voted ? "upvote" : "remove",
        userId: user.id,
        userEmail: user.email,
        currentVoteCount: vote.vote_count,
        requestTitle: title,
        requestCategory,
      });
    });
  };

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
    userVotes,
    watched,
    onRefresh,
    handleVote,
    handleStatusChange,
    handleDelete,
  };
}
