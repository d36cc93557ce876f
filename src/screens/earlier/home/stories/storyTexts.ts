import { windowWidth } from "@/core/constants";
import { parseUtc } from "@/core/utils/parseUtc";

/** Each unit, and how many of it make the next. */
const units = [
  ["s", 60],
  ["m", 60],
  ["h", 24],
] as const;

/** A story's age in its largest whole unit, such as "3h". No text for what is no time. */
export function dateToHours(time: string | undefined) {
  const date = parseUtc(time);
  if (!date) return "";
  let amount = Math.floor((Date.now() - date.getTime()) / 1000);
  for (const [unit, limit] of units) {
    if (amount < limit) return `${amount}${unit}`;
    amount = Math.floor(amount / limit);
  }
  return `${amount}d`;
}

export const calculateEstimatedNumberOfLinesByWindowWidth = (text: string) =>
  text.length / ((windowWidth - 40) / 13);
