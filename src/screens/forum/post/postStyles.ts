/*
 * Shared layout and text styles for posts; the column fills a narrow screen and stays centred at
 * 640 on a wide one.
 */
import { createStyles, text, view } from "@/theme/createStyles";

export const postStyles = createStyles(({ spacing, colors }) => ({
  column: view({ flex: 1, width: "100%", maxWidth: 640, alignSelf: "center" }),
  body: view({ gap: spacing.base, paddingHorizontal: spacing.lg, paddingTop: spacing.base }),
  content: text({ fontSize: 15, lineHeight: 22 }),
  count: text({ fontSize: 13, lineHeight: 18, color: colors.gray[600] }),
}));
