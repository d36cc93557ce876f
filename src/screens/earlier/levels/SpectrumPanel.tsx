/*
 * Stacks the spectrum's title and text, whatever switch the host passes as children, and the
 * chosen level's description in one scrolling column.
 */
import type { ReactNode } from "react";
import { ScrollView } from "react-native";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { type DescribedLevel, LevelDescription, spectrumText, spectrumTitle } from "./LevelDescription";

/** What the levels are, the host's switch, and what the chosen level does. */
export function SpectrumPanel({ level, children }: { level?: DescribedLevel; children: ReactNode }) {
  // The description comes last, so the switch keeps its place when the level changes to one with a
  // longer text. With no level chosen, that line is left out.
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.column}>
      <Text role="heading" aria-level={2} style={styles.title}>
        {spectrumTitle}
      </Text>
      <Text style={styles.intro}>{spectrumText}</Text>
      {children}
      {level && <LevelDescription level={level} />}
    </ScrollView>
  );
}

const styles = createStyles(({ colors, spacing, fontFamily, textVariants }) => ({
  column: view({ gap: spacing.xs, paddingHorizontal: spacing.lg, paddingVertical: spacing.sm }),
  title: text({ ...textVariants.base, fontFamily: fontFamily.semibold }),
  intro: text({ fontSize: 11, lineHeight: 16, color: colors.textSecondary }),
}));
