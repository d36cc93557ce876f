/*
 * Starts the ways of adding a photo or sketch, by startTool, by navigation or on the stage. They
 * share a past without projects, except the modal chooser, which asks for six pictures instead.
 */
import { lazyComponent } from "@/components/loaders/lazyComponent";
import { navigate } from "@/core/navigation";
import { setWorkspaceStepsType } from "@/store/workspace/workspaceActions";
import type { Door } from "../door";
import { showOnStage } from "../stage";

const PhotosScreen = lazyComponent(() => import("@/screens/creation/photos/PhotosScreen"), "PhotosScreen");

/** These make a project of their own. */
const past = { projects: 0 };

export const doors: Door[] = [
  { name: "Camera shortcut", past, open: ({ startTool }) => startTool("camera") },
  { name: "Sketch form", past, open: ({ startTool }) => startTool("renovateSketch") },
  { name: "Visual search", past, open: ({ startTool }) => startTool("visualSearch") },
  {
    name: "Photo step",
    past,
    open: ({ dispatch }) => {
      // Set before navigating, so that the first step already finds its type in the store when it
      // renders.
      dispatch(setWorkspaceStepsType("renovate"));
      navigate("MobileStepsNavigator", { screen: "StepOne" });
    },
  },
  { name: "Photo library", past, open: () => showOnStage(PhotosScreen) },
  { name: "Chooser as a modal", past: { pictures: 6 }, open: () => navigate("AssetsScreenModal") },
];
