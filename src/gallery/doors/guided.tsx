/*
 * Opens two guided tools, each alone or on a project from the canvas, and the welcome modal of one
 * of them as an overlay.
 */
import { ZedeVivavuIntroModal } from "@/components/marking/selection/ZedeVivavuIntroModal";
import { navigate } from "@/core/navigation";
import { openSpotDesign } from "@/flows/workspace/levels/levelChoices";
import type { Door } from "../door";

export const doors: Door[] = [
  { name: "Zede Vivavu, on a project", from: "canvas", open: ({ dispatch }) => dispatch(openSpotDesign()) },
  {
    name: "Zede Vivavu's welcome",
    // The modal's setter is onClose itself, so whatever value it is called with closes the
    // overlay.
    Overlay: ({ onClose }) => (
      <ZedeVivavuIntroModal showZedeVivavuIntroModal setShowZedeVivavuIntroModal={onClose} />
    ),
  },
  { name: "Vizo Live", open: ({ startTool }) => startTool("vizoLive") },
  {
    name: "Vizo Live, on a project",
    from: "canvas",
    open: () => navigate("VizoLiveScreen", { source: "mic_button" }),
  },
];
