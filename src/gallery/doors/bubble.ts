/*
 * Lists the doors to the bubble workspace and its history, with and without results. The workspace
 * is loaded on demand and put on a stage.
 */
import { lazyComponent } from "@/components/loaders/lazyComponent";
import { navigate } from "@/core/navigation";
import { setRemoteConfig } from "@/store/session/sessionSlice";
import type { Door, Entry } from "../door";
import { showOnStage } from "../stage";

/** With the palettes, which a flag keeps away otherwise. */
function openWorkspace({ dispatch }: Entry) {
  // The flag is set before the workspace is shown, so its first render already finds it.
  dispatch(setRemoteConfig({ enableColorTone: true }));
  showOnStage(lazyComponent(() => import("@/screens/earlier/bubble/BubbleWorkspace"), "BubbleWorkspace"));
}

/**
 * The const assertion keeps "project" a literal, as the door type requires, when this is spread
 * below.
 */
const withResults = { past: { outputs: 4, bubbles: true }, from: "project" } as const;

export const doors: Door[] = [
  { name: "Bubble workspace", past: { outputs: 0 }, from: "project", open: openWorkspace },
  {
    name: "Bubble workspace, upscaling at once",
    past: { outputs: 0, bubbles: true },
    from: "project",
    open: openWorkspace,
  },
  { name: "Bubble results", ...withResults, open: openWorkspace },
  {
    name: "Bubble history",
    ...withResults,
    // The workspace comes first, so the history opens from it.
    open(entry) {
      openWorkspace(entry);
      navigate("BubbleHistoryScreen");
    },
  },
];
