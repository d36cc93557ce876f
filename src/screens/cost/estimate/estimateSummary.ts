// What the top of the overview says of an estimate. The range is the service's, and never follows the user's edits.
import type { CostEstimate, CostLocation } from "@/core/api/costTypes";
import { formatTotal } from "@/core/utils/money";

const MOST_CHANGES = 5;

/**
 * Without an estimate the answer is a bare "$0", so callers need no check of their own.
 * rangeLineOf builds on the same text, which keeps the two lines in step.
 */
export function headlineOf(estimate?: CostEstimate) {
  if (!estimate) return "$0";
  const { totalCost, currency } = estimate;
  return `${formatTotal(totalCost.min, currency)} - ${formatTotal(totalCost.max, currency)}`;
}

/**
 * A bound of 0 is falsy and counts as unknown: with 0 and 1500 the line drops its figures and
 * keeps the general words.
 */
export const rangeLineOf = (estimate?: CostEstimate) =>
  estimate?.totalCost.min && estimate.totalCost.max
    ? `Range: ${headlineOf(estimate)} based on local market data`
    : "Range: based on local market data";

export const formatLocationString = ({ city, state }: CostLocation) => (city ? `${city}, ${state}` : state);

/**
 * A string passes through as it is. An object needs both city and state, or the fixed words stand
 * in.
 */
export function locationLabelOf(location: CostEstimate["location"]) {
  if (typeof location === "string") return location;
  return location.city && location.state ? formatLocationString(location) : "Location data";
}

export function changesOf(estimate?: CostEstimate) {
  if (!estimate) return [];
  // The Set keeps the first of equal names, in order: "Tile", "Tile", " ", "Paint" becomes "Tile",
  // "Paint".
  const names = [...new Set(estimate.materials.map(({ name }) => name).filter((name) => name.trim()))];
  // The first list with entries wins and the two are not mixed, so material names show when no
  // change was detected.
  const changes = [estimate.detectedChanges, names].find((list) => list?.length);
  return changes?.slice(0, MOST_CHANGES) ?? ["Renovation improvements detected"];
}

export function confidenceOf(estimate?: CostEstimate) {
  if (!estimate) return { level: "Medium", percent: 50 };
  // `||` and not `??`, so that 0 also becomes 0.7. Rounding comes before the comparison: 0.796
  // gives 80 and so "High".
  const percent = Math.round((estimate.confidence || 0.7) * 100);
  return { level: percent >= 80 ? "High" : percent < 60 ? "Low" : "Medium", percent };
}

/** What the events about a whole estimate say of it. */
export const factsOf = (estimate?: CostEstimate) => ({
  materialCount: estimate?.materials.length ?? 0,
  totalCost: estimate?.totalCost.max ?? 0,
  hasLocation: Boolean(estimate?.location),
});
