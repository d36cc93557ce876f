import { theme } from "@/theme/tokens";

/** Three lines above the row of buttons: what the empty prompt says takes as many on a small phone. */
const SMALLEST_BOX = 164;

/** Between the prompt's box and the system's bar. */
export const FOOTER_MARGIN = theme.spacing.sm;

export const footerBoxHeight = (windowHeight: number, bottomInset: number) =>
  Math.max(SMALLEST_BOX, windowHeight / 4 - 20 - bottomInset);
