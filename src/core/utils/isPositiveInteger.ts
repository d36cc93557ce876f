/** Whole numbers from 0 on, without leading zeros; a "+" may come first. */
export const isPositiveInteger = (text: string) => /^\+?(0|[1-9]\d*)$/.test(text);
