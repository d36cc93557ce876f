/*
 * Divides the window's width by 1, 1.2 or 1.5, narrower for taller pictures.
 */
import { windowWidth } from "@/core/constants";

export const panelPictureWidth = (ratio: number) => windowWidth / (ratio >= 1 ? 1 : ratio >= 0.8 ? 1.2 : 1.5);
