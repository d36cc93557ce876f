/*
 * Offers one door, which opens the workspace drawer on the canvas through a dispatch.
 */
import { setShowWorkspaceDrawer } from "@/store/workspace/workspaceActions";
import type { Door } from "../door";

export const doors: Door[] = [
  {
    name: "Drawer",
    past: { projects: 4 },
    from: "canvas",
    open: ({ dispatch }) => dispatch(setShowWorkspaceDrawer(true)),
  },
];
