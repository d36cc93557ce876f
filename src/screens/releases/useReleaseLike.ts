import { useState } from "react";
import { setReleaseLike } from "@/core/api/releaseNotesApi";
import { showDialog } from "@/core/overlays";
import { useAppSelector } from "@/store/hooks";
import { selectUserId } from "@/store/session/sessionSelectors";
import type { ReleasePost } from "@/store/session/sessionState";

type Stored = Pick<ReleasePost, "_release_id" | "liked" | "_count">;

/** A like shows at once, and is taken back if it fails. It stays on the screen: a newly loaded list replaces it. */
export function useReleaseLike({ _release_id, liked, _count }: Stored) {
  const userId = useAppSelector(selectUserId);
  const stored = Boolean(liked);
  // Presses can overlap: the last one shows until all have ended, and then what the service last accepted.
  const untouched = { over: _count, wanted: stored, accepted: stored, pending: 0 };
  const [own, setOwn] = useState(untouched);
  if (own.over !== _count) setOwn(untouched);
  const isLiked = own.pending > 0 ? own.wanted : own.accepted;

  const toggle = () => {
    if (!_release_id || !userId) return;
    const wanted = !isLiked;
    const end = (outcome?: { accepted: boolean }) =>
      setOwn((now) => ({ ...now, ...outcome, pending: Math.max(0, now.pending - 1) }));
    setOwn((now) => ({ ...now, wanted, pending: now.pending + 1 }));
    setReleaseLike(_release_id, userId, wanted).then(
      () => end({ accepted: wanted }),
      () => {
        end();
        showDialog({
          title: "Error",
          message: wanted ? "Failed to like. Please try again." : "Failed to unlike. Please try again.",
        });
      },
    );
  };

  return { isLiked, likes: (_count.likes ?? 0) + Number(isLiked) - Number(stored), toggle };
}
