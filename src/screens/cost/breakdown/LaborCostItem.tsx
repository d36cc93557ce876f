// The labour of a line: hire a professional, or do it yourself. The figures came with the estimate; the wait before
// their first showing is presentation only.
import { useState } from "react";
import { View } from "react-native";
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { Row } from "@/components/layout/Row";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Text } from "@/components/text/Text";
import { spokenAs } from "@/components/text/spokenAs";
import type { CostMaterialLine } from "@/core/api/costTypes";
import { useManagedTimeouts } from "@/core/useManagedTimeouts";
import { useOnMount } from "@/core/useOnMount";
import { formatPrice } from "@/core/utils/money";
import { AnimatedSpinner } from "@/flows/cost/AnimatedSpinner";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { useCurrency, useEstimateDraft } from "../estimate/DraftContext";
import { EditablePrice } from "./EditablePrice";
import { TickBox } from "./TickBox";

/**
 * Must outlast the change of message in Calculating, which is complete after 1400 + 200 + 200 =
 * 1800 ms. The second message then stays for the remaining 1200 ms.
 */
const LABOR_COST_CALCULATION_DURATION_MS = 3000;
const MESSAGE_SWITCH_DELAY = 1400;
const MESSAGE_FADE_DURATION = 200;
const CALCULATING_MESSAGE_1 = "Checking your local area for highly rated contractors";
const CALCULATING_MESSAGE_2 = "Finding reasonable quotes";

const hidden = { opacity: 0, scale: 0.8 };
/**
 * Easing.back under Easing.out overshoots the target before settling, so the price grows slightly
 * past its full size and comes back.
 */
const popping = { transition: { delay: 150, duration: 400, easing: Easing.out(Easing.back(1.5)) } };

/**
 * Shows either the waiting message or the tick box with its price. The first inclusion goes
 * through the wait; the draft is changed only when that ends, and the new material then arrives
 * through the props.
 */
export function LaborCostItem({ material, index }: { material: CostMaterialLine; index: number }) {
  const draft = useEstimateDraft();
  const { scheduleTimeout } = useManagedTimeouts();
  const [isCalculating, setIsCalculating] = useState(false);
  // Keeps the value from the first render on purpose. A price already revealed when the card opens
  // appears at once, while one revealed during this mount pops in. Reading the current flag
  // instead would turn true just as the price appears and suppress the animation.
  const [wasRevealed] = useState(material.laborCostRevealed);
  const { name, includeLabor, laborCostRevealed } = material;

  const onToggleLaborInclusion = () => {
    // No wait when labour is being taken out, or when its price has been shown before: the flag is
    // simply flipped.
    if (includeLabor || laborCostRevealed)
      return draft.handleToggleLaborInclusion(name, index, !includeLabor);
    setIsCalculating(true);
    // The tick box is not drawn while calculating, so a second press cannot start another wait.
    // The outcome is a fixed true rather than a flip, since this path is reached only with labour
    // left out.
    scheduleTimeout(() => {
      setIsCalculating(false);
      draft.handleToggleLaborInclusion(name, index, true);
    }, LABOR_COST_CALCULATION_DURATION_MS);
  };

  return (
    <View style={styles.block}>
      {isCalculating ? (
        <Calculating />
      ) : (
        <Row gap={8} justify="space-between" style={styles.row}>
          <TickBox
            label="Labor Estimate"
            checked={Boolean(includeLabor)}
            size={24}
            color={Colors.success[600]}
            textStyle={styles.title}
            onPress={onToggleLaborInclusion}
          />
          <AnimatedPresence
            visible={Boolean(laborCostRevealed)}
            initial={wasRevealed ? undefined : hidden}
            animate={popping}
          >
            <EditablePrice
              target={{ kind: "labor", index }}
              name={`labor of ${name}`}
              textStyle={includeLabor ? styles.counted : styles.leftOut}
            />
          </AnimatedPresence>
        </Row>
      )}
      {laborCostRevealed && <RateLine material={material} />}
    </View>
  );
}

/** An edited amount changes the rate, never the hours. */
function RateLine({ material: { laborBreakdown, edited_labor_cost } }: { material: CostMaterialLine }) {
  const currency = useCurrency();
  // Comes after useCurrency, because a hook may not be skipped on some renders.
  if (!laborBreakdown) return null;
  const { hours, hourlyRate } = laborBreakdown;
  // An edited amount of 600 over 8 hours gives 75 an hour. The type check lets an edited amount of
  // 0 count, giving a rate of 0. With 0 hours the division is avoided and the estimate's own rate
  // is shown.
  const rate = typeof edited_labor_cost === "number" && hours > 0 ? edited_labor_cost / hours : hourlyRate;
  return (
    <Text
      style={styles.rate}
    >{`${hours} hr × ${formatPrice(rate, currency)}/hr (based on local market rates)`}</Text>
  );
}

/**
 * Mounted anew for each wait, so it starts with the first message at full opacity. The spinner
 * fades along with the text, as both lie in the animated view.
 */
function Calculating() {
  const [message, setMessage] = useState(CALCULATING_MESSAGE_1);
  const { scheduleTimeout } = useManagedTimeouts();
  const opacity = useSharedValue(1);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  // Fades out from 1400 to 1600 ms, then swaps the text and fades in until 1800 ms.
  useOnMount(() => {
    const fadeTo = (value: number) => opacity.set(withTiming(value, { duration: MESSAGE_FADE_DURATION }));
    scheduleTimeout(() => fadeTo(0), MESSAGE_SWITCH_DELAY);
    // Runs once the fade-out has had its full time, so the words change while they cannot be seen.
    scheduleTimeout(() => {
      setMessage(CALCULATING_MESSAGE_2);
      fadeTo(1);
    }, MESSAGE_SWITCH_DELAY + MESSAGE_FADE_DURATION);
  });
  return (
    <Animated.View {...spokenAs("status")} style={[styles.row, styles.calculating, fading]}>
      <AnimatedSpinner color={Colors.gray[600]} />
      <Text style={styles.message}>{message}</Text>
    </Animated.View>
  );
}

/**
 * The waiting view and the tick box row share the row style, so both are at least 36 high and
 * swapping them shifts the card less. The rate's negative margin draws it up into the block's gap,
 * closer to the price it explains.
 */
const styles = createStyles(({ colors, spacing, textVariants, fontFamily }) => ({
  block: view({ gap: spacing.sm }),
  row: view({ minHeight: 36 }),
  title: text({ ...textVariants.sm, fontFamily: fontFamily.semibold }),
  counted: text({ color: colors.success[700] }),
  leftOut: text({ color: colors.gray[500] }),
  rate: text({ ...textVariants.xs, marginTop: -spacing.xs, color: colors.gray[500] }),
  calculating: view({
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.sm,
  }),
  message: text({ ...textVariants.xs, flexShrink: 1, fontStyle: "italic", color: colors.gray[600] }),
}));
