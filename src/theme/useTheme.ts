import { type Theme, theme } from "./tokens";

/** The theme, for a style computed while rendering. */
export const useTheme = (): Theme => theme;
