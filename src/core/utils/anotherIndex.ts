/** A random place in a list of `length` entries, never `index` itself. */
export const anotherIndex = (index: number, length: number) =>
  (index + 1 + Math.floor(Math.random() * (length - 1))) % length;
