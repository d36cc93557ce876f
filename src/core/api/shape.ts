// What an answer must look like before anybody reads it. Ask no more of it than its callers read.
import { logger } from "@/core/logger";

/**
 * A kind of value, a list of one shape (`["text"]`), a record with at least these fields (`{ id: "text" }`), or a test
 * of your own.
 */
export type Shape =
  keyof typeof kinds | readonly [Shape] | { readonly [field: string]: Shape } | ((value: unknown) => boolean);

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === "object" && value !== null && !Array.isArray(value);

const kinds = {
  text: (value: unknown) => typeof value === "string",
  number: (value: unknown) => Number.isFinite(value),
  boolean: (value: unknown) => typeof value === "boolean",
  /** For a `success` field: false is a refusal. */
  true: (value: unknown) => value === true,
  list: (value: unknown) => Array.isArray(value),
  record: isRecord,
  /** An answer without a body. */
  nothing: (value: unknown) => value === undefined,
};

/** Whether a value has that shape. Lists that are read with `keepGood` lose their bad entries on the way. */
export function admits(value: unknown, shape: Shape): boolean {
  if (typeof shape === "string") return kinds[shape](value);
  if (typeof shape === "function") return shape(value);
  if (Array.isArray(shape)) return Array.isArray(value) && value.every((item) => admits(item, shape[0]));
  return isRecord(value) && Object.entries(shape).every(([field, inner]) => admits(value[field], inner));
}

/**
 * A list that was asked for, whose entries stand each for itself: those that do not fit are taken out of the answer, and
 * the others stay. When none fits, the answer is refused, since a failure is no empty list. Where entries belong
 * together, such as the lines of a sum, `[shape]` refuses the whole for one of them.
 */
export const keepGood = (shape: Shape) => (value: unknown) =>
  Array.isArray(value) &&
  (!value.length || value.some((item) => admits(item, shape))) &&
  dropBad(value, shape);

/** The same for a list inside an entry, which stays even when nothing is left of its list. */
export const keepGoodParts = (shape: Shape) => (value: unknown) =>
  Array.isArray(value) && dropBad(value, shape);

const sentLengths = new WeakMap<readonly unknown[], number>();

/** How long a list was when it arrived. Whether there is a next page shows in that, not in what could be read. */
export const sentLength = (list: readonly unknown[]) => sentLengths.get(list) ?? list.length;

function dropBad(list: unknown[], shape: Shape) {
  const good = list.filter((item) => admits(item, shape));
  if (good.length < list.length) {
    sentLengths.set(list, sentLength(list));
    logger.warn(`Left out ${list.length - good.length} of ${list.length} entries that cannot be read`);
    list.splice(0, list.length, ...good);
  }
  return true;
}

/** That shape, null, or nothing. */
export const optional = (shape: Shape) => (value: unknown) =>
  value === undefined || value === null || admits(value, shape);

export const oneOf =
  (...shapes: Shape[]) =>
  (value: unknown) =>
    shapes.some((shape) => admits(value, shape));
