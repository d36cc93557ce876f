import type { ReactNode } from "react";
import { View } from "react-native";
import { Text } from "@/components/Text";
import { createStyles, text, view } from "@/theme/createStyles";

/** One shared piece in its states. */
export function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View role="region" aria-label={title} style={styles.section}>
      <Text style={styles.title}>{title}</Text>
      {children}
    </View>
  );
}

const styles = createStyles((theme) => ({
  section: view({ gap: theme.spacing.base, paddingVertical: theme.spacing.xl }),
  title: text({ fontSize: 13, fontFamily: theme.fontFamily.semibold, color: theme.colors.textSecondary }),
}));
