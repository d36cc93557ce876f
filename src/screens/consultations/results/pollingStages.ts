// The stages of the waiting view. The service reports none: they follow from the time that has passed.
import type { ConsultationStatus } from "@/core/api/consultationsApi";

export const POLLING_STAGE_ITEMS = [
  {
    stageName: "UNDERSTANDING",
    title: "Understanding your space",
    description: "Analyzing photos and context",
  },
  { stageName: "DESIGNING", title: "Designing recommendations", description: "Crafting personalized ideas" },
  { stageName: "REVIEWING", title: "Final Review", description: "Polishing the details" },
] as const;

/**
 * Derived from the list above, which therefore has to stay "as const"; otherwise the names would
 * widen to plain strings.
 */
export type ConsultationStage = (typeof POLLING_STAGE_ITEMS)[number]["stageName"];

export const ESTIMATED_MINUTES = 15;

/**
 * Without a start, or with one later than now, the full 15 minutes remain. After 12 minutes 3 are
 * left, and past 15 it stays at 0.
 */
export const minutesLeft = (processingStartedAt: number | undefined, now: number) =>
  Math.max(0, ESTIMATED_MINUTES - Math.max(0, now - (processingStartedAt ?? now)) / 60_000);

export function stageOf(
  status: ConsultationStatus | undefined,
  estimatedMinutesLeft: number,
): ConsultationStage | undefined {
  if (status === "draft") return "UNDERSTANDING";
  if (status === "ready") return "REVIEWING";
  if (status !== "processing") return undefined;
  // Both limits are strict: exactly 5 minutes left is still "DESIGNING", and exactly 10 is still
  // "UNDERSTANDING".
  if (estimatedMinutesLeft < 5) return "REVIEWING";
  return estimatedMinutesLeft < 10 ? "DESIGNING" : "UNDERSTANDING";
}
