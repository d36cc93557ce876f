/*
 * Keeps at most one update dialog open and reports what is pressed in it. A press goes to
 * analytics and to the backend, the showing to analytics alone.
 */
import { openStorePage } from "@/core/device/openStorePage";
import type { DialogButton } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { createSingleDialog } from "@/core/singleDialog";
import { recordClick } from "./recordClick";

/**
 * Lives outside the function so that all calls share it.
 */
const updateDialog = createSingleDialog();

const report = (event: string) => {
  trackEvent(event);
  recordClick(event);
};

const later: DialogButton = { text: "Later", style: "cancel", onPress: () => report("later_update_app") };

const update: DialogButton = {
  text: "Update",
  onPress: () => {
    report("update_app");
    void openStorePage();
  },
};

/** Offers the newer version of the app. `force` shows the alert even when none is on offer. */
export function runAppVersionCheck(force: boolean, isUpdateAvailable: boolean, isUpdateForced: boolean) {
  // A forced update alone opens nothing: with `force` and `isUpdateAvailable` both false it
  // returns, whatever `isUpdateForced` says.
  if ((!force && !isUpdateAvailable) || updateDialog.isOpen()) return;
  // Comes after the check, so a call that finds the dialog open is not counted as shown.
  trackEvent("update_app_alert_shown", { force_update: isUpdateForced });
  updateDialog.show(
    isUpdateForced
      ? {
          title: "Update Required",
          message: "This update is required to continue using the app. Please update now.",
          buttons: [update],
          cancelable: false,
        }
      : {
          title: "Update Available",
          message:
            "A new version of Plinthora is available. Please update to the latest version to access the latest features.",
          buttons: [later, update],
        },
  );
}
