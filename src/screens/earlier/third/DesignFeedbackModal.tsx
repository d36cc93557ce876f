// Asks what the user thinks of this screen, on the way out, until it has been answered once on this device.
import { ReanimatedModal } from "@/components/feedback/ReanimatedModal";
import { service } from "@/core/api/clients";
import { mark } from "@/core/device/deviceFlag";
import { getIsNewWorkspaceActive } from "@/core/device/flags";

const feedbackSent = mark("workspaceV3Feedback");

/** A device that cannot say does not hold the user back. */
export const isDesignFeedbackDue = () =>
  Promise.all([feedbackSent.get(), getIsNewWorkspaceActive()]).then(
    ([isSent, isActive]) => !isSent && isActive,
    () => false,
  );

export function DesignFeedbackModal({ visible, onSent }: { visible: boolean; onSent: () => void }) {
  return (
    <ReanimatedModal
      visible={visible}
      title="New Design Feedback"
      description="We are always looking to improve our app. Please let us know how you feel about the new design of this screen."
      confirmLabel="Submit"
      enableFeedback
      enableInput
      onConfirm={(answer) => {
        feedbackSent.set(true).catch(() => undefined);
        service
          .post("/analytics/feedback/design", { ...answer, source: "workspaceV3" })
          .catch(() => undefined);
        onSent();
      }}
    />
  );
}
