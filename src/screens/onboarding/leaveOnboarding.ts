import { setSurveyShown } from "@/core/device/flags";
import { logger } from "@/core/logger";
import { resetTo } from "@/core/navigation";
import { routes } from "@/core/routes";
import { isMandatoryUpdateActive } from "@/core/services/updates/updatesState";
import { dispatch } from "@/core/storeAccessors";
import { setInitialScreenPresented } from "@/store/session/sessionSlice";

/**
 * From the next start on, onboarding counts as complete. Nobody waits for the write. Within this run Android may build
 * its activity anew, as for another language, and the stack then chooses its first screen again.
 */
export function markOnboardingSeen() {
  setSurveyShown().catch((error: unknown) => logger.error("Failed to mark onboarding as seen", error));
  dispatch(setInitialScreenPresented(true));
}

/** The way out of every onboarding. Nothing stays beneath the tabs, so the system's back does not lead in again. */
export function leaveOnboarding() {
  if (isMandatoryUpdateActive()) return;
  markOnboardingSeen();
  resetTo({
    name: "BottomTabNavigator",
    params: { screen: routes.renovate, params: { from: "onboarding" } },
  });
}
