// A vote shows at once, on every page that shows its post.
import { useState } from "react";
import { featureRequestAPI } from "@/core/api/featureRequestAPI";
import type { BoardId, FeatureRequest } from "@/core/api/feedbackTypes";
import { createToggles } from "@/core/toggles";
import { createWatchedList, useWatched } from "@/core/watched";
import { failure } from "./alerts";

type Vote = {
  voted: boolean;
  vote_count: number;
  /** Endless while it is on its way. What was asked for earlier may not know of the vote. */
  acceptedAt: number;
};

export type VotedPost = FeatureRequest & { voted: boolean };

const votes = createWatchedList<Vote & { id: string }>();
const toggle = createToggles<Vote>();

const idOf = (userId: string | undefined, postId: BoardId) => `${userId} ${postId}`;

const after = ({ vote_count }: Vote, voted: boolean, acceptedAt: number): Vote => ({
  voted,
  vote_count: vote_count + (voted ? 1 : -1),
  acceptedAt,
});

/**
 * For a page: lays the user's newest votes over what it has loaded. `isCounted` tells whether the service had one on the
 * post, and `askedAt` when the post was asked for, if later than the page opened.
 */
export function useVotes(userId: string | undefined) {
  const [openedAt] = useState(Date.now);
  const given = useWatched(votes);
  return (post: FeatureRequest, isCounted: boolean, askedAt = openedAt): VotedPost => {
    const voteSince = (time: number) =>
      given.find(({ id, acceptedAt }) => id === idOf(userId, post.id) && acceptedAt >= time);
    return {
      ...post,
      voted: voteSince(openedAt)?.voted ?? isCounted,
      vote_count: voteSince(askedAt)?.vote_count ?? post.vote_count,
    };
  };
}

/** Gives the user's vote, or takes it back. `onAccepted` follows each answer of the service. */
export function castVote(userId: string, post: VotedPost, onAccepted: (vote: Vote) => void) {
  const id = idOf(userId, post.id);
  const tellOfFailure = failure("Failed to submit vote. Please try again.");
  const now = { voted: post.voted, vote_count: post.vote_count, acceptedAt: Date.now() };
  void toggle(id, {
    now,
    next: after(now, !now.voted, Infinity),
    request: (confirmed) =>
      featureRequestAPI.voteFeatureRequest(post.id).then(
        ({ voted }) => {
          const vote = after(confirmed, voted, Date.now());
          onAccepted(vote);
          return vote;
        },
        (error) => {
          tellOfFailure(error);
          return confirmed;
        },
      ),
    show: (vote) => votes.put({ id, ...vote }),
  });
}
