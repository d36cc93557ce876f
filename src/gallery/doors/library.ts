/*
 * Opens the inspiration library from the canvas, on its default tab or on the community tab.
 */
import { navigate } from "@/core/navigation";
import type { Door } from "../door";

export const doors: Door[] = [
  { name: "Library screen", from: "canvas", open: () => navigate("InspirationLibraryModalScreen") },
  {
    name: "Community tab",
    from: "canvas",
    open: () => navigate("InspirationLibraryModalScreen", { initialTab: "community" }),
  },
];
