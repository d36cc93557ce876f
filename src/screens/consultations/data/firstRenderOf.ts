import type { Consultation } from "@/core/api/consultationsApi";

/** The picture that stands for a report: an address or a stored picture's id. */
export const firstRenderOf = (consultation: Consultation | undefined) =>
  consultation?.report?.renders?.[0]?.rendered_image_url || undefined;
