// What the two advice steps have in common: the same words at the top, strips of examples, buttons at the foot.
import type { ReactNode } from "react";
import { ScrollView, View } from "react-native";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { WizardScreen } from "../WizardScreen";
import { Swimlane } from "./Swimlane";

type StepLayoutProps = {
  /**
   * Goes to the wizard frame, as in "Step 1 of 2", and is separate from the fixed title inside the
   * page.
   */
  header: string;
  /** Above the title. */
  lead?: ReactNode;
  /**
   * `heading` doubles as the React key, so it must be unique within the list. The strips appear in
   * the order given.
   */
  examples: { heading: string; note?: string; images: string[] }[];
  /** The buttons. */
  children: ReactNode;
};

/**
 * Callers supply only what differs between the steps. Title and paragraph are fixed here, so a
 * change to them shows in both.
 */
export function StepLayout({ header, lead, examples, children }: StepLayoutProps) {
  // The buttons stand outside the scroll view and stay in reach however far the examples are
  // scrolled. The space before "multiple variations" is inside the nested text because JSX drops
  // the line break ahead of it; without it the words would run into "generating". The title is a
  // level 2 heading and each strip's a level 3, which gives screen readers an outline to move
  // through.
  return (
    <WizardScreen header={header} backButtonText="Back">
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.advice}>
          {lead}
          <Text role="heading" aria-level={2} style={styles.title}>
            Unleash Your Creativity
          </Text>
          <Text style={styles.paragraph}>
            Our AI model is able to create an endless number of unique variations for each design style, but
            on occasion, the results may not have met all of the user&apos;s desired specifications. We
            recommend generating
            <Text style={styles.strong}> multiple variations</Text> to find the one that you like best. Happy
            renovating!
          </Text>
        </View>
        {examples.map(({ heading, note, images }) => (
          <View key={heading}>
            <Text role="heading" aria-level={3} style={styles.heading}>
              {heading}
            </Text>
            {note && <Text style={styles.note}>{note}</Text>}
            <Swimlane images={images} />
          </View>
        ))}
      </ScrollView>
      <View style={styles.buttons}>{children}</View>
    </WizardScreen>
  );
}

/**
 * Side padding sits on the texts rather than on `content`, so the strips can scroll from edge to
 * edge while the words keep their margin.
 */
const styles = createStyles(({ spacing, textVariants, fontFamily, colors }) => ({
  content: view({ gap: spacing.lg, paddingVertical: spacing.lg }),
  advice: view({
    alignItems: "center",
    gap: spacing.base,
    paddingHorizontal: spacing.xl2,
    paddingBottom: spacing.xl2,
  }),
  title: text({ ...textVariants.xxl, fontFamily: fontFamily.bold, textAlign: "center" }),
  paragraph: text({ fontSize: 15, lineHeight: 22, color: colors.gray[600], textAlign: "center" }),
  strong: text({ fontFamily: fontFamily.bold, color: colors.text }),
  heading: text({ ...textVariants.base, fontFamily: fontFamily.semibold, paddingHorizontal: spacing.xl }),
  note: text({
    ...textVariants.sm,
    color: colors.gray[600],
    paddingTop: spacing.xs,
    paddingHorizontal: spacing.xl,
  }),
  buttons: view({ width: "85%", alignSelf: "center", paddingVertical: spacing.lg }),
}));
