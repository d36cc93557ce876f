// The colours of the board's badges. The service names them as hex or as tokens such as "green.100".
import type { BadgeColor } from "@/core/api/sessionTypes";

const palette = new Map(
  Object.entries({
    "green.100": "#DCFCE7",
    "green.700": "#15803D",
    "red.100": "#FEE2E2",
    "red.700": "#B91C1C",
    "blue.100": "#DBEAFE",
    "blue.700": "#1D4ED8",
    "orange.100": "#FED7AA",
    "orange.700": "#C2410C",
    "purple.100": "#F3E8FF",
    "purple.700": "#7C2D12",
    "yellow.100": "#FEF3C7",
    "yellow.700": "#A16207",
    "amber.100": "#FEF3C7",
    "amber.700": "#A16207",
    "cyan.100": "#CFFAFE",
    "cyan.700": "#0E7490",
    "gray.100": "#F3F4F6",
    "gray.600": "#4B5563",
    "gray.700": "#374151",
    white: "#FFFFFF",
  }),
);

/** What is no token passes unchanged. */
export const convertColorToHex = (color: string) => palette.get(color) ?? color;

export const defaultCategoryColor: BadgeColor = { bg: "gray.100", color: "gray.700" };
export const defaultStatusColor: BadgeColor = { bg: "#FED7AA", color: "#C2410C" };

/** Ready to draw with; a half that the service left out is grey. */
export const toHex = ({ bg, color }: Partial<BadgeColor>): BadgeColor => ({
  bg: convertColorToHex(bg || defaultCategoryColor.bg),
  color: convertColorToHex(color || defaultCategoryColor.color),
});

const statusColors = new Map<string | undefined, BadgeColor>([
  ["new", { bg: "#1462ffff", color: "#ffffffff" }],
  ["in_progress", { bg: "#DBEAFE", color: "#1D4ED8" }],
  ["closed_done", { bg: "#DCFCE7", color: "#15803D" }],
  ["closed_cancelled", { bg: "#FEE2E2", color: "#B91C1C" }],
]);

/** For a status to which the service gives no colour; "under_review" has the default. */
export const builtInStatusColor = (value?: string) => statusColors.get(value) ?? defaultStatusColor;
