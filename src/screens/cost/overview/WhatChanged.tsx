// What the estimator found between the two pictures, and how sure it is.
import { useState } from "react";
import { View } from "react-native";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Text } from "@/components/text/Text";
import type { ConfidenceDetails, CostEstimate } from "@/core/api/costTypes";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { Disclosure } from "../components/Disclosure";
import { changesOf, confidenceOf } from "../estimate/estimateSummary";

/**
 * The delay is multiplied by a row's index: the first row starts at 0 * 200 = 0, the third at 2 *
 * 200 = 400.
 */
const ANIMATION_CONFIG = { STAGGER_DELAY: 200, DURATION: 300, SLIDE_DISTANCE: 10 };

/**
 * Pairs of a key in the details' factors and its label, drawn in this order. `as const` keeps the
 * keys literal, so that the compiler can check them when they index the factors.
 */
const factorLabels = [
  ["imageQuality", "Image Quality:"],
  ["materialIdentification", "Material Identification:"],
  ["scopeClarity", "Scope Clarity:"],
  ["pricingData", "Pricing Data:"],
] as const;

/**
 * Each key is also the name of a list in the confidence details, which is how Details finds the
 * words for a title. The order here is the order on screen.
 */
const remarks = [
  { key: "strengths", title: "Strengths:", icon: "checkmark-circle", color: Colors.success[600] },
  { key: "uncertainties", title: "Uncertainties:", icon: "information-circle", color: Colors.warning[500] },
] as const;

/**
 * Two folds with separate states: the outer one shows the changes and the confidence box, the
 * inner one the details inside that box. Both states live above the conditional content, so
 * closing the section and opening it again brings the details back as they were left.
 */
export function WhatChanged({ estimate }: { estimate?: CostEstimate }) {
  const [isOpen, setIsOpen] = useState(false);
  const [showsDetails, setShowsDetails] = useState(false);
  // Nothing returns early without an estimate, so confidenceOf and changesOf must both give usable
  // results for undefined.
  const { level, percent } = confidenceOf(estimate);
  const confidence = `Olvo Confidence: ${level} (${percent}%)`;
  // Without details there is nothing to unfold, and the confidence line becomes plain text instead
  // of a disclosure that would open on nothing.
  const details = estimate?.confidence_details;
  return (
    <>
      <Disclosure size="section" title="What Changed" isOpen={isOpen} onToggle={() => setIsOpen(!isOpen)} />
      {isOpen && (
        <View style={styles.list}>
          {changesOf(estimate).map((change, index) => (
            <AnimatedChangeItem key={index} change={change} index={index} />
          ))}
          <View style={styles.confidence}>
            {details ? (
              <Disclosure
                title={confidence}
                isOpen={showsDetails}
                onToggle={() => setShowsDetails(!showsDetails)}
                titleStyle={styles.title}
              />
            ) : (
              <Text style={[styles.title, styles.alone]}>{confidence}</Text>
            )}
            <Text style={styles.note}>
              {`Olvo analyzed your design changes and is ${percent}% confident in this cost estimate based on similar projects.`}
            </Text>
            {details && showsDetails && <Details details={details} />}
          </View>
        </View>
      )}
    </>
  );
}

/**
 * The rows are mounted anew whenever the section opens, so their staggered entrance starts over
 * each time. The index serves both as the row's key and as its place in the stagger.
 */
function AnimatedChangeItem({ change, index }: { change: string; index: number }) {
  const { STAGGER_DELAY, DURATION, SLIDE_DISTANCE } = ANIMATION_CONFIG;
  return (
    <AnimatedPresence
      visible
      initial={{ opacity: 0, translateY: SLIDE_DISTANCE }}
      animate={{ transition: { delay: index * STAGGER_DELAY, duration: DURATION } }}
    >
      <Remark icon="check" color={Colors.success[600]} words={change} />
    </AnimatedPresence>
  );
}

/**
 * One line of icon and words, shared by the list of changes and the remarks in the details. It
 * aligns to the top so that the icon stays beside the first line when the words wrap.
 */
const Remark = ({ icon, color, words }: { icon: IconName; color: string; words: string }) => (
  <Row gap={8} align="flex-start">
    <Icon name={icon} size={16} color={color} style={styles.icon} />
    <Text style={styles.words}>{words}</Text>
  </Row>
);

/**
 * Draws a group only when it has content, so details without factors, strengths or uncertainties
 * leave no empty headings behind.
 */
function Details({ details }: { details: ConfidenceDetails }) {
  // flatMap filters and converts in one pass: a factor that is missing or not a number yields an
  // empty array and vanishes, whereas 0 stays and reads 0%. A value of 0.87 becomes 87.
  const factors = factorLabels.flatMap(([key, label]) => {
    const value = details.factors?.[key];
    return typeof value === "number" ? [{ label, percent: Math.round(value * 100) }] : [];
  });
  return (
    <>
      {factors.length > 0 && (
        <View style={styles.group}>
          <Text style={styles.title}>Confidence Factors:</Text>
          {factors.map(({ label, percent }) => (
            <Row key={label}>
              <Text style={styles.words}>{label}</Text>
              <Text style={styles.title}>{`${percent}%`}</Text>
            </Row>
          ))}
        </View>
      )}
      {remarks
        .filter(({ key }) => details[key]?.length)
        .map(({ key, title, icon, color }) => (
          <View key={key} style={styles.group}>
            <Text style={styles.title}>{title}</Text>
            {details[key]?.map((words, at) => (
              <Remark key={at} {...{ icon, color, words }} />
            ))}
          </View>
        ))}
    </>
  );
}

/**
 * `title` also styles the confidence line and the factor percentages, not just headings. `alone`
 * adds vertical padding to the confidence line where no disclosure surrounds it.
 */
const styles = createStyles(({ colors, spacing, borderRadius, textVariants, fontFamily }) => ({
  list: view({ gap: spacing.sm, paddingBottom: spacing.lg }),
  icon: text({ marginTop: 2 }),
  words: text({ ...textVariants.sm, flex: 1, color: colors.gray[700] }),
  confidence: view({
    marginTop: spacing.xs,
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.lg,
    borderRadius: borderRadius.xl,
    backgroundColor: colors.gray[50],
  }),
  title: text({ ...textVariants.sm, fontFamily: fontFamily.semibold, color: colors.text }),
  alone: text({ paddingVertical: spacing.base }),
  note: text({ fontSize: 13, lineHeight: 18, color: colors.gray[600] }),
  group: view({ gap: 6, marginTop: spacing.lg }),
}));
