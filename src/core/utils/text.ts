export const capitalizeFirstLetter = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** Capitals at the start of each word, small letters elsewhere. Any other sign than a letter or digit ends a word. */
export const titleCaseText = (text: string) =>
  text.toLowerCase().replace(/\b[a-z0-9]/g, (first) => first.toUpperCase());

/** "1 project", "2 projects". */
export const counted = (count: number, noun: string) => `${count} ${noun}${count === 1 ? "" : "s"}`;

/** A name's first sign as a capital, whole even when it is an emoji. */
export const initialOf = ([first = ""]: string) => first.toUpperCase();
