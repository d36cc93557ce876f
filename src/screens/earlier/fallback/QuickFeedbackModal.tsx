import { DidYouLikeItModal } from "../shared/DidYouLikeItModal";

/** What the service files this workspace's answers under. */
const workspaceFlags = (type: string) => ({
  enableBubbles: type === "custom",
  enableUpscaleByDefault: true,
  disableBubbles: true,
});

export const QuickFeedbackModal = (props: { isVisible: boolean; onClose: () => void }) => (
  <DidYouLikeItModal {...props} extras={workspaceFlags} />
);
