import { theme } from "@/theme/tokens";

/** Two lines of the prompt above the row of buttons. */
const SMALLEST_BOX = 140;

/** Between the prompt's box and the system's bar. */
export const FOOTER_MARGIN = theme.spacing.sm;

export const footerBoxHeight = (windowHeight: number, bottomInset: number) =>
  Math.max(SMALLEST_BOX, windowHeight / 4 - 20 - bottomInset);
