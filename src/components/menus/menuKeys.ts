/** Keys that move through an open menu; browsers only. */
export const menuKeys = {};
