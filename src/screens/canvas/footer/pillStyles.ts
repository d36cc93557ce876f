/*
 * Holds the looks shared by the pills of the button row, built from the theme. The entry pill is
 * the base, and entries such as tight are laid over it, so they must come later in a style array:
 * there the smaller gap replaces the one from pill.
 */
import { createStyles, image, text, view } from "@/theme/createStyles";

export const generateYellow = "rgb(255, 214, 0)";

/** The pills of the footer's button row. */
export const pillStyles = createStyles((theme) => ({
  round: view({ borderRadius: theme.borderRadius.full }),
  pill: view({
    height: 48,
    flexDirection: "row",
    alignItems: "center",
    gap: theme.spacing.sm,
    paddingHorizontal: theme.spacing.base,
    borderRadius: theme.borderRadius.full,
    backgroundColor: theme.colors.primary,
  }),
  choice: view({ paddingLeft: 10 }),
  tight: view({ gap: theme.spacing.xs }),
  dimmed: view({ opacity: 0.5 }),
  picture: image({ width: 28, height: 28, borderRadius: 14, backgroundColor: "rgba(255, 255, 255, 0.3)" }),
  words: view({ width: 92, flexShrink: 1 }),
  caption: text({ fontSize: 10, lineHeight: 13, color: "rgba(255, 255, 255, 0.75)" }),
  label: text({ fontSize: 14, lineHeight: 18, fontFamily: theme.fontFamily.semibold, color: "white" }),
}));
