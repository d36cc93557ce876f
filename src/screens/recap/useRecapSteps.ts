/*
 * Keeps the current step of the recap between the first and the last index, and reports the
 * opening, each step shown, the completion and an early exit. The furthest step reached sits in a
 * ref, so that the unmount cleanup reads its latest value, and it decides which of the last two is
 * sent.
 */
import { useEffect, useRef, useState } from "react";
import { runHaptic } from "@/core/device/haptics";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOnMount } from "@/core/useOnMount";
import { clamp } from "@/core/utils/geometry";

export const stepNames = [
  "overview",
  "projects_created",
  "renovations_made",
  "cost_estimates",
  "spaces_reimagined",
  "achievement",
  "feedback",
] as const;

const lastStep = stepNames.length - 1;

/** The step of one visit, and the reports of how far it got. */
export function useRecapSteps() {
  const [step, setStep] = useState(0);
  const furthest = useRef(0);

  useOnMount(() => {
    trackEvent("year_recap_screen_opened");
    return () => {
      const last_step = furthest.current;
      if (last_step < lastStep)
        trackEvent("year_recap_exited", { last_step, last_step_name: stepNames[last_step] });
    };
  });

  useEffect(() => {
    trackEvent("year_recap_step_viewed", { step, step_name: stepNames[step] });
    // Must run before the ref is raised: going back from step 6 to 5 and forward again finds 6
    // there already, and completion isn't reported twice.
    if (step === lastStep && furthest.current < lastStep) trackEvent("year_recap_completed");
    furthest.current = Math.max(furthest.current, step);
  }, [step]);

  const move = (by: number) => {
    runHaptic();
    setStep((from) => clamp(from + by, 0, lastStep));
  };
  return { step, next: () => move(1), previous: () => move(-1) };
}
