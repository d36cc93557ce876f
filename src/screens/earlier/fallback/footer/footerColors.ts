/*
 * Colours for the footer's controls: the active settings colour comes from the theme, and the
 * others are fixed literals.
 */
import { Colors } from "@/theme/tokenColors";

export const TOOLTIP_BACKGROUND_COLOR = "rgba(0,0,0,0.6)";
export const ACTIVE_SETTINGS_COLOR = Colors.secondary;
export const INACTIVE_SETTINGS_COLOR = "white";
export const DEFAULT_ICON_COLOR = "black";
export const CLEAR_ICON_COLOR = "white";
export const PRIMARY_ACTION_ICON_COLOR = "white";
export const INFO_ICON_COLOR = "gray";
