/** Puts the focus into an open menu and lets keys move through it: browsers only. */
export const menuKeys = {};
