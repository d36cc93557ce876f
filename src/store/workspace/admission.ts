// Who may start a render: at most three run at a time, and two starts lie half a second apart, so that a double
// press counts once. Renders of the whole picture and of a circled area share both rules.
import { showDialog } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { required } from "@/core/utils/required";
import type { RootState } from "../rootState";
import { selectWorkspaceAllRenovationChips } from "./progressSelectors";

const MOST_AT_A_TIME = 3;
const MIN_GAP = 500;

let lastAdmittedAt = 0;

/** Tells the user of a full house and drops a double press silently. Only an admitted start moves the stamp. */
export function admitRenovation(state: RootState, eventName: string): boolean {
  const running = selectWorkspaceAllRenovationChips(state).filter((chip) => chip.loading).length;
  if (running >= MOST_AT_A_TIME) {
    showDialog({
      title: "Your Renovations Are Rolling!",
      message:
        "You've got 3 renovations in progress. Please wait for at least one of them to finish before starting another.",
      cancelable: false,
    });
    return false;
  }
  const now = Date.now();
  if (now - lastAdmittedAt < MIN_GAP) return false;
  trackEvent(eventName, { count: running + 1 });
  lastAdmittedAt = now;
  return true;
}

/** The open project's id; fails when the service or the workspace has nothing to render with. */
export function projectToRender({ session, workspace }: RootState): string {
  if (session.assets.system?.degraded) throw new Error("degraded");
  return required(workspace.project?.project_id, "No workspace found");
}
