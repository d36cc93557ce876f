import type { RenovationType } from "@/core/api/projectTypes";

const renovationTypes: Record<RenovationType, true> = {
  renovate: true,
  virtualStaging: true,
  renovateWithMask: true,
  renovateExterior: true,
  renovateExteriorWithMask: true,
  creative: true,
  renovateSketch: true,
  floorPlan: true,
  vizoLive: true,
};

/** Whether a project can be made in this mode; the other ids are tools. */
export const isRenovationType = (id: string | undefined): id is RenovationType =>
  id !== undefined && Object.hasOwn(renovationTypes, id);
