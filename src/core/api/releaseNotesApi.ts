import { releaseNotesService } from "./clients";

/** The service knows a user by the id in the body, not by a token. */
export function setReleaseLike(releaseId: string, userId: string, isLiked: boolean) {
  const path = `/releases/${encodeURIComponent(releaseId)}/like`;
  const body = { user_id: userId };
  return isLiked ? releaseNotesService.post(path, body) : releaseNotesService.delete(path, { body });
}
