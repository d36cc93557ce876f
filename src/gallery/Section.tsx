/*
 * Frames a part of the gallery with a heading and a line above it, and holds the side padding that
 * the gallery's pages share.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";

/**
 * The pages apply this to their scroll content; the section itself adds only vertical padding.
 */
export const PAGE_PADDING = 20;

/** One shared piece in its states. */
export function Section({ title, children }: { title: string; children: ReactNode }) {
  // The title is both the heading and the region's accessible name, so a section can be found by
  // it.
  return (
    <View role="region" aria-label={title} style={styles.section}>
      <Text role="heading" aria-level={2} style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  );
}

const styles = createStyles(({ colors, spacing, fontFamily, textVariants }) => ({
  section: view({
    gap: spacing.base,
    paddingVertical: spacing.xl2,
    borderTopWidth: 1,
    borderColor: colors.gray[100],
  }),
  title: text({ ...textVariants.sm, fontFamily: fontFamily.semibold, color: colors.gray[500] }),
}));
