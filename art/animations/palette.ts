// The colours that the animations share.
export const INDIGO = "#5552FF";
export const PINK = "#FF7F9F";
export const AMBER = "#FFB84C";
export const CYAN = "#5CC8DE";
export const INK = "#20272C";
export const SILVER = "#C9CED6";
export const GREY = "#DDE1E6";
export const WHITE = "#FFFFFF";
