import { View } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { MarkdownView } from "@/components/text/MarkdownView";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { look } from "../../shared/look";

const hasWords = (value: unknown): value is string => typeof value === "string" && value.trim() !== "";

export function ResponseSection({ reportText, budget }: { reportText?: string; budget?: string }) {
  return (
    <View style={styles.section}>
      <Row gap={8}>
        <Icon name="sparkles" size={18} color={Colors.primary} />
        <Text role="heading" aria-level={2} style={look.title}>
          Here is my recommendation
        </Text>
      </Row>
      {hasWords(reportText) && <MarkdownView text={reportText} styles={reportStyles} />}
      {hasWords(budget) && <CostEstimationCard budget={budget} />}
    </View>
  );
}

const CostEstimationCard = ({ budget }: { budget: string }) => (
  <View style={[look.card, styles.cost]}>
    <Text style={look.caption}>ESTIMATED COST RANGE</Text>
    <Text style={look.heading}>{budget}</Text>
    <Text style={look.small}>Based on average contractor rates in your area. Actual costs may vary.</Text>
  </View>
);

const reportStyles = createStyles(({ spacing, fontSize, lineHeight, textVariants }) => ({
  body: text({ fontSize: fontSize.sm, lineHeight: lineHeight.base }),
  h2: text({ ...textVariants.base, marginTop: spacing.base, marginBottom: spacing.xs }),
  listItem: view({ marginBottom: spacing.xs }),
}));

const styles = createStyles(({ spacing, colors }) => ({
  section: view({ gap: spacing.xs }),
  cost: view({ gap: spacing.xs, marginTop: spacing.lg, backgroundColor: colors.gray[50] }),
}));
