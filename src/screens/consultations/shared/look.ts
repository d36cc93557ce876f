// The texts and shapes that the consultation screens have in common.
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

/**
 * The primary colour at a tenth of its strength, for the ground behind an icon.
 */
export const primaryTint = colors.utils.withOpacity(Colors.primary, 0.1);

/**
 * These entries are combined in style arrays, where the later one wins, so a component puts its
 * own changes after them. Where a text starts from a variant, the variant is spread first, or it
 * could overwrite the font and colour set here. The theme's `colors` is called `inks` inside
 * because `colors` is already the name of an import.
 */
export const look = createStyles(({ textVariants, fontFamily, colors: inks, spacing, borderRadius }) => ({
  heading: text({ ...textVariants.xxl, fontFamily: fontFamily.bold }),
  title: text({ ...textVariants.lg, fontFamily: fontFamily.bold }),
  name: text({ ...textVariants.base, fontFamily: fontFamily.semibold }),
  label: text({ ...textVariants.sm, fontFamily: fontFamily.semibold }),
  body: text({ ...textVariants.sm, color: inks.textSecondary }),
  small: text({ ...textVariants.xs, color: inks.textSecondary }),
  caption: text({
    ...textVariants.xs,
    fontFamily: fontFamily.semibold,
    letterSpacing: 0.6,
    color: inks.textSecondary,
  }),
  centred: text({ textAlign: "center" }),
  fill: view({ flex: 1 }),
  middle: view({ alignItems: "center", justifyContent: "center" }),
  /** The content of a scroll area. */
  page: view({ padding: spacing.lg, gap: spacing.xl }),
  card: view({
    padding: spacing.lg,
    gap: spacing.base,
    borderRadius: borderRadius.xl,
    borderWidth: 1,
    borderColor: inks.border,
    backgroundColor: inks.background,
  }),
  pill: view({ paddingHorizontal: 10, paddingVertical: spacing.xs, borderRadius: borderRadius.full }),
  roundButton: view({
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: "center",
    justifyContent: "center",
  }),
}));
