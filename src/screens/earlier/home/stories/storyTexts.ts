import { windowWidth } from "@/core/constants";
import { getTimeAgo } from "@/core/utils/elapsed";
import { parseUtc } from "@/core/utils/parseUtc";

/** A story's age in its largest whole unit, such as "3h". No text for what is no time. */
export const dateToHours = (time: string | undefined, now: number) => getTimeAgo(parseUtc(time), now);

export const calculateEstimatedNumberOfLinesByWindowWidth = (text: string) =>
  text.length / ((windowWidth - 40) / 13);
