/*
 * Shows one dialog for a degraded backend, in the words of the status; a text that is missing or
 * empty is replaced by the app's own.
 */
import type { SystemStatus } from "@/core/api/sessionTypes";
import { createSingleDialog } from "@/core/singleDialog";
import { requestUseNotificationPermission } from "@/core/services/push/pushPermission";
import { recordClick } from "./recordClick";

const statusDialog = createSingleDialog();

/** Says why nothing can be generated while the backend runs degraded; in any other state it shows nothing. */
export function showSystemStatusAlert(status: SystemStatus | undefined, onAction?: () => void) {
  if (!status?.degraded) return;
  statusDialog.show({
    title: status.title || "Degraded Performance",
    message: status.message || "We are experiencing degraded performance. Please try again later.",
    cancelable: false,
    buttons: [
      {
        text: status.actionButtonText || "Notify Me Later",
        // Nothing here waits for the permission: `onAction` runs and the click is recorded
        // whatever the user answers.
        onPress: () => {
          void requestUseNotificationPermission(true);
          onAction?.();
          recordClick("system_status_notify_me_later");
        },
      },
    ],
  });
}
