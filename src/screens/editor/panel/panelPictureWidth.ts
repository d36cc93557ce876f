import { isTablet, windowWidth } from "@/core/constants";

/** By what the window's width is divided for a picture of at least that ratio. */
const shapes = [
  { from: 1, phone: 1, tablet: 2 },
  { from: 0.8, phone: 1.2, tablet: 1.2 },
  { from: 0, phone: 1.5, tablet: 3 },
];

export const panelPictureWidth = (
  ratio: number,
  device: "phone" | "tablet" = isTablet ? "tablet" : "phone",
) => windowWidth / (shapes.find(({ from }) => ratio >= from)?.[device] ?? 1);
