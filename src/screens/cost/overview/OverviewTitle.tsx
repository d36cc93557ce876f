/*
 * Heads the cost overview with a title, a beta badge and a line that asks for feedback. Pressing
 * the link first sends an analytics event that describes the estimate and the visit on show, then
 * opens the feedback screens. No state is held here: the event is built from the props of the
 * latest render.
 */
import { View } from "react-native";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import type { CostEstimate } from "@/core/api/costTypes";
import { navigate } from "@/core/navigation";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { createStyles, text, view } from "@/theme/createStyles";
import { factsOf } from "../estimate/estimateSummary";
import type { Visit } from "./visit";

export function OverviewTitle({ estimate, visit }: { estimate?: CostEstimate; visit: Visit }) {
  const giveFeedback = () => {
    const { toolUsed, projectId } = visit;
    // The estimate may be absent: costData is then null and locationData undefined, while the rest
    // of the event still goes out. totalCost and confidence stand after the spread, so they win
    // over facts of the same name.
    trackEvent("reno_cost_feedback_link_pressed", {
      toolUsed,
      source: "cost_overview",
      costData: estimate
        ? { ...factsOf(estimate), totalCost: estimate.totalCost, confidence: estimate.confidence }
        : null,
      projectId,
      beforeImageUrl: visit.actualBeforeImageUrl,
      afterImageUrl: visit.actualAfterImageUrl,
      locationData: estimate?.location,
    });
    // Follows the event without awaiting it, so opening the feedback screens does not depend on
    // the event's delivery.
    navigate("FeedbackNavigator");
  };
  return (
    <View style={styles.block}>
      <Row gap={8}>
        <Text role="heading" aria-level={1} style={styles.title}>
          Cost Estimate
        </Text>
        <Text style={styles.badge}>BETA</Text>
      </Row>
      <Text style={styles.note}>
        {'Cost estimates are a new "beta" feature. '}
        <Text role="link" onPress={giveFeedback} style={styles.link}>
          Tell us what you think
        </Text>
      </Text>
    </View>
  );
}

const styles = createStyles(({ colors, spacing, textVariants, fontFamily }) => ({
  block: view({ gap: 2, paddingHorizontal: spacing.xl, paddingTop: spacing.xs, paddingBottom: spacing.base }),
  title: text({ ...textVariants.xxl, fontFamily: fontFamily.bold }),
  badge: text({
    fontSize: 11,
    lineHeight: 20,
    paddingHorizontal: spacing.sm,
    borderRadius: 10,
    fontFamily: fontFamily.bold,
    color: "#7F56D9",
    backgroundColor: "#F9F5FF",
  }),
  note: text({ ...textVariants.xs, color: colors.textSecondary }),
  link: text({ color: colors.secondary, textDecorationLine: "underline" }),
}));
