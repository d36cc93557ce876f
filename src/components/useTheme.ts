import { type Theme, theme } from "@/theme/tokens";

/** The theme, for a style computed while rendering. */
export const useTheme = (): Theme => theme;
