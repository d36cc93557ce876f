/** Properties that keep screen readers, and a browser's keyboard, out of what is covered. */
export const coveredIf = (isCovered: boolean) => ({ "aria-hidden": isCovered, inert: isCovered });
