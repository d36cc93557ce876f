/*
 * Sends a vote for a post and works out the count that goes with it. `castVote` hands the toggle
 * the vote as it stands, the expected next one and a request that resolves to a vote whether the
 * service accepts or fails.
 */
import { forThisAccount } from "@/core/accountData";
import { featureRequestAPI } from "@/core/api/featureRequestAPI";
import type { BoardId } from "@/core/api/feedbackTypes";
import { createToggles } from "@/core/toggles";
import { failure } from "./alerts";

export type Vote = { voted: boolean; vote_count: number };

const toggle = createToggles<Vote>();

const after = ({ vote_count }: Vote, voted: boolean): Vote => ({
  voted,
  vote_count: vote_count + (voted ? 1 : -1),
});

/** Gives the user's vote, or takes it back. `onAccepted` follows each answer of the service. */
export const castVote = (
  id: BoardId,
  now: Vote,
  show: (vote: Vote) => void,
  onAccepted: (vote: Vote) => void,
) =>
  toggle(id, {
    now,
    next: after(now, !now.voted),
    request: (confirmed) =>
      featureRequestAPI.voteFeatureRequest(id).then(
        ({ voted }) => {
          // Only `voted` is read from the answer, so the count is worked out from the last
          // confirmed vote: 5 becomes 6 when `voted` is true and 4 when it is false.
          const vote = after(confirmed, voted);
          onAccepted(vote);
          return vote;
        },
        (error) => {
          failure("Failed to submit vote. Please try again.")(error);
          // Resolving to the confirmed vote, not rejecting, gives the toggle a vote to return to.
          return confirmed;
        },
      ),
    show: forThisAccount(show),
  });
