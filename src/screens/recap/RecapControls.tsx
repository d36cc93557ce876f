// What stays while the recap's slides change: the backdrop, the progress bar and the arrows.
import { LinearGradient } from "expo-linear-gradient";
import { Pressable, StyleSheet, View } from "react-native";
import Animated, { useAnimatedStyle, withTiming } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Icon } from "@/components/icons/Icon";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { HIT_SLOPS } from "@/theme/constants";
import { createStyles, view } from "@/theme/createStyles";

/**
 * The current step counts from 0, so the last one is numSteps - 1.
 */
type Progress = { currentStep: number; numSteps: number };

/**
 * Shared by the backdrop and the arrows, so that the dark ground and the white arrow on it fade in
 * the same 200 ms.
 */
const transition = { duration: 200 };

/**
 * The dark backdrop belongs to the first step alone. It fades out on leaving that step and back in
 * on returning.
 */
export const GradientUnderlay = ({ currentStep }: Pick<Progress, "currentStep">) => (
  <AnimatedPresence
    visible={currentStep === 0}
    initial={{ opacity: 0 }}
    animate={{ transition }}
    exit={{ opacity: 0, transition }}
    style={StyleSheet.absoluteFill}
  >
    <LinearGradient colors={["#10192D", "#000000"]} style={StyleSheet.absoluteFill} />
  </AnimatedPresence>
);

/**
 * Screen readers get steps counted from 1: with currentStep 2 of 5 the value is 3, and the
 * segments 0 to 2 are filled. The bar lies over the slides and lets touches through.
 */
export function RecapSteps({ currentStep, numSteps }: Progress) {
  const { top } = useSafeAreaInsets();
  return (
    <View
      role="progressbar"
      aria-label="Step"
      aria-valuemin={1}
      aria-valuemax={numSteps}
      aria-valuenow={currentStep + 1}
      style={[styles.bar, { top: top + 12 }]}
    >
      {Array.from({ length: numSteps }, (_, index) => (
        <Segment
          key={index}
          isFilled={index <= currentStep}
          color={currentStep === 0 ? "#7C86FF" : "black"}
        />
      ))}
    </View>
  );
}

function Segment({ isFilled, color }: { isFilled: boolean; color: string }) {
  // The width runs from wherever it is to its new end, so a step back empties the segment in the
  // same way. The colour is set outside the animation and changes at once.
  const fill = useAnimatedStyle(() => ({ width: withTiming(isFilled ? "100%" : "0%", { duration: 300 }) }));
  return (
    <View style={styles.track}>
      <Animated.View style={[styles.fill, { backgroundColor: color }, fill]} />
    </View>
  );
}

type ArrowButtonsProps = Progress & { onNext: () => void; onPrevious: () => void };

/**
 * Disabling the arrows at both ends keeps the step in range, as the handlers are called without a
 * check here. A recap with a single step disables both.
 */
export function ArrowButtons({ currentStep, numSteps, onNext, onPrevious }: ArrowButtonsProps) {
  const isFirst = currentStep === 0;
  const isLast = currentStep === numSteps - 1;
  return (
    <View style={styles.arrows}>
      <Arrow
        icon="chevron-left"
        label="Previous step"
        isOnDark={isFirst}
        disabled={isFirst}
        onPress={onPrevious}
      />
      <Arrow icon="chevron-right" label="Next step" isOnDark={isFirst} disabled={isLast} onPress={onNext} />
    </View>
  );
}

type ArrowProps = {
  icon: "chevron-left" | "chevron-right";
  label: string;
  isOnDark: boolean;
  disabled: boolean;
  onPress: () => void;
};

function Arrow({ icon, label, isOnDark, disabled, onPress }: ArrowProps) {
  // Two copies of the icon fade across each other, as the colour is a fixed prop of each. A
  // disabled arrow fades out both but keeps its place, so the other one stays at its side.
  const white = useAnimatedStyle(() => ({ opacity: withTiming(!disabled && isOnDark ? 1 : 0, transition) }));
  const black = useAnimatedStyle(() => ({ opacity: withTiming(!disabled && !isOnDark ? 1 : 0, transition) }));
  return (
    <Pressable role="button" aria-label={label} {...{ disabled, onPress }} style={styles.arrow}>
      <Animated.View style={black}>
        <Icon name={icon} color="black" />
      </Animated.View>
      <Animated.View style={[styles.over, white]}>
        <Icon name={icon} color="white" />
      </Animated.View>
    </Pressable>
  );
}

/**
 * An absolutely placed child ignores its parent's padding. The white icon is therefore moved in by
 * that same padding, which puts it exactly over the black one.
 */
const styles = createStyles(() => ({
  bar: view({
    position: "absolute",
    left: 16,
    right: 16,
    flexDirection: "row",
    gap: 10,
    pointerEvents: "none",
  }),
  track: view({ flex: 1, height: 4, borderRadius: 2, backgroundColor: "#E1E9F2" }),
  fill: view({ height: 4, borderRadius: 2 }),
  arrows: view({
    flexDirection: "row",
    justifyContent: "space-between",
    paddingHorizontal: 12,
    paddingVertical: 6,
  }),
  arrow: view({ padding: HIT_SLOPS.medium }),
  over: view({ position: "absolute", top: HIT_SLOPS.medium, left: HIT_SLOPS.medium }),
}));
