/*
 * Opens the workspace's editing and styling panels from the canvas. Three are routes, and the
 * style suggestions are an overlay.
 */
import { lazyComponent } from "@/components/loaders/lazyComponent";
import { navigate } from "@/core/navigation";
import { setWorkspaceCopilotVisible } from "@/store/workspace/workspaceActions";
import type { Door } from "../door";

const WorkspaceCopilot = lazyComponent(
  () => import("@/screens/earlier/styles/WorkspaceCopilot"),
  "WorkspaceCopilot",
);

export const doors: Door[] = [
  {
    name: "Mask editing",
    from: "canvas",
    open: () => navigate("MobileBrusherScreen", { isNonBubble: true }),
  },
  { name: "Style picker", from: "canvas", open: () => navigate("MobileStylesScreen") },
  {
    name: "Style suggestions",
    from: "canvas",
    // The flag goes into the store while Overlay mounts the panel itself. The panel receives no
    // onClose from the door.
    open: ({ dispatch }) => dispatch(setWorkspaceCopilotVisible(true)),
    Overlay: () => <WorkspaceCopilot />,
  },
  { name: "Workspace help", from: "canvas", open: () => navigate("WorkspaceHelpScreen") },
];
