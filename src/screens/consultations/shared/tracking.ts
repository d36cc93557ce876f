// Every event of a consultation screen names that screen.
import { trackEvent } from "@/core/services/analytics/trackEvent";

const trackerOf = (screen: string) => (event: string, details?: Parameters<typeof trackEvent>[1]) =>
  trackEvent(event, { screen, ...details });

export const trackTab = trackerOf("design_consultation_home");
export const trackWizard = trackerOf("new_consultation");
export const trackResults = trackerOf("design_consultation_results");

/** How an event names the revision that it is about. */
export const aboutRevision = (consultationId?: string, revisionNumber?: number) => ({
  consultation_id: consultationId ?? "unknown",
  revision_number: revisionNumber ?? null,
});
