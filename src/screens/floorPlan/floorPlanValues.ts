import type { FloorPlanRequest } from "@/core/api/floorPlanApi";
import { readNumber } from "@/core/utils/money";

/** The form as the user left it: the area is the text of its field. */
export type FloorPlanValues = Omit<FloorPlanRequest, "area"> & { area: string };

export const initialValues: FloorPlanValues = {
  bedroom: 0,
  livingRoom: 0,
  bathroom: 0,
  kitchen: 0,
  floor: 1,
  area: "0",
  additionalDetails: "",
  enableVivid: false,
};

/** An area that is no number counts as 0. */
export const requestOf = (values: FloorPlanValues): FloorPlanRequest => ({
  ...values,
  area: readNumber(values.area) ?? 0,
});

/** What the user must change before a plan can be drawn. */
export function objectionTo({ bedroom, livingRoom, bathroom, kitchen, area }: FloorPlanRequest) {
  if (bedroom + livingRoom + bathroom + kitchen === 0) return "Please update at least one room";
  return area === 0 ? "Please enter a valid total area size" : undefined;
}
