// The white cards of a post's screen, and the thin line between their entries.
import type { ReactNode } from "react";
import { View } from "react-native";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";

type BlockProps = { title?: string; beside?: ReactNode; children?: ReactNode };

export function Block({ title, beside, children }: BlockProps) {
  return (
    <View style={styles.block}>
      {title && (
        <Row wrap gap={8} justify="space-between">
          <Text role="heading" aria-level={2} style={styles.title}>
            {title}
          </Text>
          {beside}
        </Row>
      )}
      {children}
    </View>
  );
}

export const ThinLine = () => <View style={styles.line} />;

const styles = createStyles(({ spacing, colors, borderRadius, textVariants, fontFamily, shadows }) => ({
  block: view({
    gap: spacing.base,
    padding: spacing.lg,
    borderRadius: borderRadius.xl,
    backgroundColor: colors.surface,
    ...shadows.sm,
  }),
  title: text({ ...textVariants.lg, fontFamily: fontFamily.semibold }),
  line: view({ height: 1, backgroundColor: colors.gray[100] }),
}));
