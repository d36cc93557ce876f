/*
 * Tracks the press and then opens the collaborators screen, which finds its board in the store.
 */
import { navigate } from "@/core/navigation";
import { routes } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";

export function openCollaborators() {
  trackEvent("add_collaborator_clicked");
  navigate(routes.boardCollaboratorsScreen);
}
