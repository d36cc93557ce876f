import { service } from "./clients";
import { HttpError } from "./createClient";
import { optional } from "./shape";

export type FloorPlanRequest = {
  bedroom: number;
  livingRoom: number;
  bathroom: number;
  kitchen: number;
  floor: number;
  /** Square feet. */
  area: number;
  additionalDetails: string;
  enableVivid: boolean;
};

export type FloorPlanRating = { rating: "dislike"; feedback?: string };

/** The plan as a stored picture's id, a web address or a data URI. */
export async function generateFloorPlan(request: FloorPlanRequest) {
  const { data } = await service.post<{ image?: string }>("floorplan/generate", request, {
    expect: { image: optional("text") },
  });
  return data.image || undefined;
}

/** As for renders, the main API tells of a spent allowance with 401 as well as 429. */
export const isHourlyLimit = (error: unknown) =>
  error instanceof HttpError && [401, 429].includes(error.response?.status ?? 0);

export const rateFloorPlan = (rating: FloorPlanRating) => service.post("analytics/floorPlanRating", rating);
