/*
 * Holds the steps of the tour and turns its course into analytics events. Entering step 6 reports
 * completion, and stopping before it reports a skip.
 */
import { trackEvent } from "@/core/services/analytics/trackEvent";

/**
 * Must stay in ascending `order`: the host takes the first later entry that has an anchor, and
 * shows Finish on the last one. `as const` keeps the names as literals, so that an anchor with an
 * unknown name fails to compile.
 */
export const tourSteps = [
  { order: 1, name: "referenceImage", text: "You can upload a reference image for AI to use for renovation" },
  {
    order: 2,
    name: "styles",
    text: "Or you can find our ready to use style templates to renovate your space!",
  },
  {
    order: 3,
    name: "preserve",
    text: "You can preserve any area of your space that you don't want to renovate, and AI will keep that area as is.",
  },
  {
    order: 4,
    name: "renovationLevel",
    text: "Renovation Spectrum is a range of renovation levels that you can choose from. Each level represents how much you want to change and renovate your space.",
  },
  {
    order: 5,
    name: "4k",
    text: "You can upscale the image to 4K resolution to fix any AI generated artifacts, and improve the quality of the image.",
  },
  {
    order: 6,
    name: "similarResults",
    text: "You can use this option to get similar results to the current renovated image.",
  },
  {
    order: 7,
    name: "customStyle",
    text: "You can optionally describe your vision with more details here. This will help AI understand your renovation preferences better.",
  },
] as const;

export type TourStep = (typeof tourSteps)[number];

/** Who gets this far has seen every button: the tour counts as completed, however it ends. */
const COMPLETED_AT = 6;

export function reportStepChange({ order }: TourStep) {
  if (order === COMPLETED_AT) trackEvent("walkthrough_completed");
}

/**
 * From step 6 on a stop stays silent, as completion was reported on entering that step.
 */
export function reportStop({ order }: TourStep) {
  if (order < COMPLETED_AT) trackEvent("walkthrough_skipped");
}
