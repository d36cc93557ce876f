/** The whole text, blanks included, must look like an address with a dotted host. */
export const validateEmail = (text: string) => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text);
