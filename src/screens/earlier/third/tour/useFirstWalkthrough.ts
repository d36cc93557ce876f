import { useRef } from "react";
import { mark } from "@/core/device/deviceFlag";
import { logger } from "@/core/logger";
import { useOwnScreen } from "@/core/navigation";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useManagedTimeouts } from "@/core/useManagedTimeouts";
import { useStartTour } from "./TourHost";

const walkthroughShown = mark("workspaceV3Walkthrough");
const START_DELAY = 500;

/** Starts the tour once on each device. Call what it returns when the controls have their places. */
export function useFirstWalkthrough() {
  const { isInFront } = useOwnScreen();
  const startTour = useStartTour();
  const { scheduleTimeout } = useManagedTimeouts();
  // Layouts follow each other faster than the device answers.
  const hasAsked = useRef(false);

  async function startIfFirst() {
    if (await walkthroughShown.get()) return;
    trackEvent("walkthrough_started");
    scheduleTimeout(() => isInFront() && startTour(), START_DELAY);
    await walkthroughShown.set(true);
  }

  return function checkIfShouldShowWalkthrough() {
    if (hasAsked.current) return;
    hasAsked.current = true;
    startIfFirst().catch((error) => logger.error("Error in getting walkthrough", error));
  };
}
