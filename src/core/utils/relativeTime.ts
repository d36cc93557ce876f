type Moment = Date | number | string;
type Options = { now: Moment; includeSeconds?: boolean };

const second = 1000;
const minute = 60 * second;
const hour = 60 * minute;
const day = 24 * hour;

/** Each unit's length, and the count from which the next unit takes over. */
const units: [name: string, length: number, limit: number][] = [
  ["s", second, 60],
  ["m", minute, 60],
  ["h", hour, 24],
  ["d", day, 7],
  ["w", 7 * day, 4],
  ["mo", 30 * day, 12],
  ["y", 365 * day, Infinity],
];

function toDate(value: Moment) {
  const date = value instanceof Date ? value : new Date(value);
  if (Number.isNaN(date.getTime())) throw new Error(`Invalid date value: "${String(value)}"`);
  return date;
}

/** A short distance in time, such as "3d ago" or "in 2h". Throws for what is no date. */
export function getRelativeTime(value: Moment, { now, includeSeconds = false }: Options) {
  const difference = toDate(now).getTime() - toDate(value).getTime();
  const distance = Math.abs(difference);
  if (distance < (includeSeconds ? 10 * second : minute)) return "just now";

  const usable = includeSeconds ? units : units.slice(1);
  // Four weeks are less than a month, and twelve months less than a year: there the smaller unit counts on.
  const index = usable.findIndex(
    ([, length, limit], at) => distance / length < limit || distance < (usable[at + 1]?.[1] ?? 0),
  );
  const [name, length] = usable[index]!;
  const amount = `${Math.floor(distance / length)}${name}`;
  return difference < 0 ? `in ${amount}` : `${amount} ago`;
}

/**
 * For drawing: how long ago something happened, and no text for a time that is missing or cannot be read. What has
 * happened since `now` is new, and not to come.
 */
export function relativeTimeText(value: Moment | null | undefined, now: number) {
  const time = new Date(value ?? NaN).getTime();
  return Number.isNaN(time) ? "" : getRelativeTime(time, { now: Math.max(now, time) });
}
