/*
 * Checks that a tour's reports add up to a single event on either side of the threshold: skipped
 * at step 5, completed at 6 and 7.
 */
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { reportStepChange, reportStop, tourSteps } from "./tourSteps";

jest.mock("@/core/services/analytics/trackEvent");

test.each([
  [5, "walkthrough_skipped"],
  [6, "walkthrough_completed"],
  [7, "walkthrough_completed"],
])("a tour that ends on step %i counts as %s, and as nothing else", (last, event) => {
  jest.mocked(trackEvent).mockClear();
  tourSteps.slice(0, last).forEach(reportStepChange);
  reportStop(tourSteps[last - 1]!);
  expect(jest.mocked(trackEvent).mock.calls).toEqual([[event]]);
});
