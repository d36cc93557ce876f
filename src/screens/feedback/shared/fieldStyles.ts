import { createStyles, text } from "@/theme/createStyles";

/** The frame of the fields in which a post or a comment is written. */
export const fieldStyles = createStyles(({ spacing, colors, borderRadius }) => ({
  field: text({
    padding: spacing.base,
    borderWidth: 1,
    borderColor: colors.gray[300],
    borderRadius: borderRadius.lg,
    backgroundColor: colors.surface,
  }),
  tall: text({ height: 140, lineHeight: 22, textAlignVertical: "top" }),
}));
