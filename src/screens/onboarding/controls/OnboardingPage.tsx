/*
 * Gives onboarding pages a common frame: an optional heading, the page's own content in a
 * scrolling area, and a continue button beneath it. It also exports the title and text styles, for
 * pages that lay out their heading themselves.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import { LongPage } from "@/components/layout/LongPage";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { translate } from "../copy/translate";
import { IntroButton } from "./IntroButton";

type OnboardingPageProps = {
  title?: string;
  /**
   * Shown only together with a title; without one it is left out.
   */
  description?: string;
  /** Stands the children in the middle of the room that the title leaves. */
  centred?: boolean;
  /** Keeps the last of the children in sight. */
  followsEnd?: boolean;
  children: ReactNode;
  /** Without it the page has no button. */
  onContinue?: () => void;
  /**
   * Spread after the default label, so it replaces the translated "continue" text and decides on
   * the arrow.
   */
  button?: { label: string; showArrow: boolean };
};

/** A page that scrolls where it must, above a button that stays. */
export function OnboardingPage({
  title,
  description,
  centred,
  followsEnd,
  children,
  onContinue,
  button,
}: OnboardingPageProps) {
  // The button stands outside the scrolling area, so long content never pushes it off the page.
  // With "handled", a tap on a control inside works at once while the keyboard is open, instead of
  // only closing the keyboard.
  return (
    <View style={styles.page}>
      <LongPage
        followsEnd={followsEnd}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        {title && (
          <View style={styles.head}>
            <PageTitle>{title}</PageTitle>
            {description && <Text style={pageTexts.note}>{description}</Text>}
          </View>
        )}
        <View style={centred && styles.centred}>{children}</View>
      </LongPage>
      {onContinue && <IntroButton label={translate("continue")} {...button} onPress={onContinue} />}
    </View>
  );
}

export const PageTitle = ({ centred, children }: { centred?: boolean; children: string }) => (
  <Text role="heading" aria-level={1} style={[styles.title, centred && pageTexts.centred]}>
    {children}
  </Text>
);

export const pageTexts = createStyles(({ colors, textVariants }) => ({
  note: text({ ...textVariants.sm, color: colors.textSecondary }),
  lead: text({ ...textVariants.base, color: colors.textSecondary, textAlign: "center" }),
  centred: text({ textAlign: "center" }),
}));

/**
 * `content` grows to at least the height of the scrolling area, and `centred` grows within it;
 * without the first, the second would have no spare room to centre in. Longer content still
 * scrolls.
 */
const styles = createStyles(({ spacing, fontFamily, displayFontSize }) => ({
  page: view({ flex: 1, gap: spacing.base }),
  content: view({ flexGrow: 1, gap: spacing.xl, paddingBottom: spacing.xs }),
  head: view({ gap: spacing.sm, paddingTop: spacing.sm }),
  title: text({
    fontSize: displayFontSize.md,
    lineHeight: 34,
    letterSpacing: -0.6,
    fontFamily: fontFamily.medium,
  }),
  centred: view({ flexGrow: 1, justifyContent: "center", gap: spacing.lg }),
}));
