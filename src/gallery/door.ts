// A door is a way to a route or an overlay that no control of the app leads to. Each file of `doors/` exports the
// `doors` of one feature, and is found by its place alone.
import type { ComponentType } from "react";
import type { Project, ToolId } from "@/core/api/projectTypes";
import type { AppDispatch, RootState } from "@/store/rootState";

export type Entry = {
  dispatch: AppDispatch;
  getState: () => RootState;
  /** The account's newest project. Asking for it throws when the door's `past` has none. */
  readonly project: Project;
  /** Starts a tool or mode as a tile among all tools would. */
  startTool: (toolId: ToolId) => void;
};

export type DoorOverlayProps = { entry: Entry; onClose: () => void };

export type Door = {
  name: string;
  /** What the local backend's seed adds to the account first. Unless it says otherwise: one project, two results. */
  past?: { projects?: number; outputs?: number; [wish: string]: unknown };
  /** What is there before it opens: the home (when left out), the home with the project in the store, or its canvas. */
  from?: "home" | "project" | "canvas";
  open?: (entry: Entry) => unknown;
  /** Drawn above the screens until it calls `onClose`: for a piece that no screen mounts. */
  Overlay?: ComponentType<DoorOverlayProps>;
};
