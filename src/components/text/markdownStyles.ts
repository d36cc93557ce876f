/*
 * Holds the default look of each part of a Markdown text, looked up by name while drawing. The
 * type of a caller's overrides is derived from the same object, so a new entry can be overridden
 * at once.
 */
import { Platform, type TextStyle } from "react-native";
import { createStyles, image, text, view } from "@/theme/createStyles";

/**
 * The web takes a list of families with a fallback, the other platforms a single name. `textFace`
 * keeps a family that a style names.
 */
const monospace = Platform.select({ web: "ui-monospace, monospace", default: "monospace" });

/**
 * The line height grows with the size, because `body` underneath has only 20: size 22 gives 29.7,
 * rounded to 30, and size 18 gives 24.
 */
const heading = (fontSize: number, fontWeight: TextStyle["fontWeight"]) =>
  text({ fontSize, lineHeight: Math.round(fontSize * 1.35), fontWeight, marginTop: 8, marginBottom: 6 });

/**
 * `strong`, `em` and `del` are also the parser's token types, and `span` looks them up by that
 * type, so these names must stay equal.
 */
export const markdownStyles = createStyles(({ colors, spacing, borderRadius }) => ({
  /** Under every text. */
  body: text({ fontSize: 14, lineHeight: 20 }),
  paragraph: text({ marginBottom: spacing.sm }),
  h1: heading(22, "700"),
  h2: heading(18, "600"),
  /** Every lower level too. */
  h3: heading(16, "600"),
  strong: text({ fontWeight: "700" }),
  em: text({ fontStyle: "italic" }),
  del: text({ textDecorationLine: "line-through" }),
  link: text({ color: "#007AFF", textDecorationLine: "underline" }),
  codespan: text({ fontFamily: monospace, backgroundColor: colors.gray[100] }),
  code: text({
    fontFamily: monospace,
    padding: spacing.sm,
    marginBottom: spacing.sm,
    borderRadius: borderRadius.base,
    backgroundColor: colors.gray[100],
  }),
  blockquote: view({
    marginBottom: spacing.sm,
    paddingLeft: spacing.base,
    borderLeftWidth: 3,
    borderLeftColor: colors.gray[300],
  }),
  list: view({ marginBottom: spacing.sm }),
  listItem: view({ flexDirection: "row", gap: spacing.xs, marginBottom: spacing.xs2 }),
  marker: text({ minWidth: 16 }),
  hr: view({ height: 1, marginVertical: spacing.sm, backgroundColor: colors.gray[200] }),
  table: view({ marginBottom: spacing.sm }),
  tableRow: view({ flexDirection: "row", borderBottomWidth: 1, borderBottomColor: colors.gray[200] }),
  tableCell: text({ flex: 1, padding: spacing.xs }),
  picture: image({
    width: "100%",
    aspectRatio: 4 / 3,
    marginBottom: spacing.sm,
    borderRadius: borderRadius.base,
  }),
}));

/** A caller's own styles, laid over these. */
export type MarkdownStyles = Partial<typeof markdownStyles>;
