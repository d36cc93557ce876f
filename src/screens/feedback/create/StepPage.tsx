// The frame of a step: a heading and content that scroll, over a footer that stays.
import type { ReactNode } from "react";
import { ScrollView, View } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { KeyboardSpacer } from "@/components/keyboard/KeyboardSpacer";
import { Row } from "@/components/layout/Row";
import { Screen } from "@/components/layout/Screen";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

/**
 * `footer` is kept apart from `children` because it is drawn outside the scroll view, so the
 * step's main button stays in reach however long the content is.
 */
type StepPageProps = { title: string; subtitle: string; footer: ReactNode; children: ReactNode };

/**
 * Asks for the bottom edge alone, because the progress header above already adds the top inset to
 * its padding. The keyboard spacer comes last, below the footer, so the room it takes pushes the
 * footer up along with the content.
 */
export function StepPage({ title, subtitle, footer, children }: StepPageProps) {
  return (
    <Screen edges={["bottom"]}>
      {/* A tap that no control takes closes the keyboard. */}
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <View style={styles.heading}>
          <Text role="heading" aria-level={1} style={styles.title}>
            {title}
          </Text>
          <Text style={styles.subtitle}>{subtitle}</Text>
        </View>
        {children}
      </ScrollView>
      <View style={stepStyles.footer}>{footer}</View>
      <KeyboardSpacer />
    </Screen>
  );
}

/**
 * Takes a plain string, since its content goes into a single text element beside the icon.
 */
export function InfoNote({ children }: { children: string }) {
  return (
    <Row gap={8} align="flex-start" style={styles.note}>
      <Icon name="information-circle-outline" size={20} color={Colors.blue[700]} />
      <Text style={styles.noteText}>{children}</Text>
    </Row>
  );
}

/**
 * The tips become one text with a line break between them, so two tips make two lines. No bullets
 * are added: the strings have to bring their own. `children` follow below the tips, inside the
 * same box.
 */
export function Tips({ title, tips, children }: { title: string; tips: string[]; children?: ReactNode }) {
  return (
    <View style={stepStyles.box}>
      <Text style={stepStyles.label}>{title}</Text>
      <Text style={styles.tips}>{tips.join("\n")}</Text>
      {children}
    </View>
  );
}

/**
 * Shared with the review step, the screenshot list and the similar posts, so a change here shows
 * in all of them. It may stand below the components that use it because they read it when they
 * render, after the module has loaded. `flexShrink` on `label` lets a long text wrap in a row
 * instead of pushing its neighbours out.
 */
export const stepStyles = createStyles(({ spacing, colors, borderRadius, textVariants, fontFamily }) => ({
  group: view({ gap: spacing.sm }),
  box: view({
    gap: spacing.xs,
    padding: spacing.lg,
    borderRadius: borderRadius.xl,
    backgroundColor: colors.gray[50],
  }),
  footer: view({ gap: spacing.sm, paddingHorizontal: spacing.xl, paddingVertical: spacing.base }),
  label: text({ fontSize: 15, lineHeight: 22, flexShrink: 1, fontFamily: fontFamily.semibold }),
  small: text({ ...textVariants.xs, color: colors.textSecondary }),
}));

/**
 * `flex: 1` on `noteText` gives it the width that the icon leaves, so the note wraps inside its
 * row.
 */
const styles = createStyles(({ spacing, colors, borderRadius, textVariants, fontFamily }) => ({
  content: view({ gap: spacing.xl, paddingHorizontal: spacing.xl, paddingVertical: spacing.base }),
  heading: view({ gap: spacing.xs }),
  title: text({ ...textVariants.xxl, fontFamily: fontFamily.bold }),
  subtitle: text({ fontSize: 15, lineHeight: 22, color: colors.textSecondary }),
  note: view({ padding: spacing.base, borderRadius: borderRadius.lg, backgroundColor: colors.blue[50] }),
  noteText: text({ flex: 1, fontSize: 13, lineHeight: 20, color: colors.blue[800] }),
  tips: text({ fontSize: 14, lineHeight: 22, color: colors.gray[600] }),
}));
