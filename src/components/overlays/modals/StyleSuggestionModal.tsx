// The assistant's style suggestions for a picture: one is picked, new ones are asked for, or all are skipped.
import { useEffect } from "react";
import { View } from "react-native";
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from "react-native-reanimated";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { iconAssets } from "@/assets/icons";
import { runHaptic } from "@/core/device/haptics";
import { mobileAppStrings } from "@/core/strings";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { DimmedCard } from "./DimmedCard";
import { Icon } from "@/components/icons/Icon";
import { Picture } from "@/components/pictures/Picture";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";

/**
 * Taken out of the string table once, when the module loads; the error text below is the one
 * message written here.
 */
const { title, loadingMessage, defaultMessage, regenerateText } = mobileAppStrings.copilotModal;
const errorMessage = "Sorry, something went wrong. Can you please try again?";

/**
 * Shared by the pill's ground, the border of the regenerate button and its label, so one change
 * recolours all three.
 */
const BLUE = "#0067FF";
/** How long one suggestion takes to arrive; the next sets off when it has. */
const ENTRANCE_MS = 350;

/**
 * The parent owns all of this state. `error` outranks `loading`: with both true, the error message
 * shows, without the moving dots.
 */
type StyleSuggestionModalProps = {
  visible: boolean;
  /**
   * Called here with false alone, when the card asks to be closed.
   */
  setVisible: (visible: boolean) => void;
  loading: boolean;
  error: boolean;
  /**
   * Their order sets the order of arrival. The same text may occur twice, because the index is
   * part of each key.
   */
  styleSuggestions: string[];
  /** Without a style when the suggestions are skipped. */
  onStyleSelect: (style: string | undefined, confirmed: true) => void;
  onRegenerate: () => void;
  skipLabel: string;
};

/**
 * Draws one of three states from its props: failed, loading or ready. Picking or skipping calls
 * `onStyleSelect` and asking anew calls `onRegenerate`, but neither touches `visible`, so a parent
 * that wants the card gone after a choice must hide it itself. The skip button stands in every
 * state, which leaves a way on even when nothing has arrived.
 */
export function StyleSuggestionModal({
  visible,
  setVisible,
  loading,
  error,
  styleSuggestions,
  onStyleSelect,
  onRegenerate,
  skipLabel,
}: StyleSuggestionModalProps) {
  // Old suggestions disappear during a reload or after an error, even if the parent still passes
  // them. An empty list that is neither loading nor failed leaves the default message and the skip
  // button, without the regenerate button.
  const offers = !error && !loading && styleSuggestions.length > 0;
  // Serves as both the visible text and the spoken label, so the two can't drift apart.
  const regenerateLabel = error ? "Try again" : regenerateText;
  // Each suggestion waits for those before it: three of them get delays of 0, 350 and 700 ms, and
  // the last has settled at 1050 ms. Since the list unmounts while loading, every new batch plays
  // its entrance from the start.
  return (
    <DimmedCard visible={visible} onRequestClose={() => setVisible(false)} style={styles.card}>
      <Row gap={10}>
        <Picture source={iconAssets.Agent} style={styles.agent} />
        <Text role="heading" aria-level={2} style={styles.title}>
          {title}
        </Text>
      </Row>
      <Text aria-live="polite" style={styles.message}>
        <Text style={styles.speaker}>Divezoz:</Text>{" "}
        {error ? errorMessage : loading ? loadingMessage : defaultMessage}
      </Text>
      {loading && !error && <AnimationView source={Animations.MobileDotsAnimation} style={styles.dots} />}
      {offers && (
        <View style={styles.suggestions}>
          {styleSuggestions.map((style, index) => (
            <Suggestion
              key={`${index} ${style}`}
              label={style}
              delay={index * ENTRANCE_MS}
              onPress={() => onStyleSelect(style, true)}
            />
          ))}
        </View>
      )}
      {(offers || error) && (
        <Press
          accessibilityLabel={regenerateLabel}
          accessibilityHint="Double tap to ask for new suggestions"
          onPress={onRegenerate}
          style={[styles.button, styles.regenerate]}
        >
          <Picture source={iconAssets.Agent} style={styles.smallAgent} />
          <Text style={[styles.label, styles.blue]}>{regenerateLabel}</Text>
        </Press>
      )}
      <Press
        accessibilityLabel={skipLabel}
        accessibilityHint="Double tap to go on without a suggestion"
        hitSlop={8}
        onPress={() => onStyleSelect(undefined, true)}
        style={styles.button}
      >
        <Text style={styles.label}>{skipLabel}</Text>
        <Icon name="chevron-right" size={14} />
      </Press>
    </DimmedCard>
  );
}

/**
 * One pill with its own entrance. Both shared values feed a single animated style, so neither
 * arriving nor being held renders the component again.
 */
function Suggestion({ label, delay, onPress }: { label: string; delay: number; onPress: () => void }) {
  // Progress of the entrance, from 0 (away and invisible) to 1 (in place).
  const arrived = useSharedValue(0);
  const isHeld = useSharedValue(false);

  useEffect(() => {
    // The easing is steep at first: progress passes one half after about 35 of the 350 ms, so the
    // pill can be pressed almost as soon as it sets off.
    arrived.set(withDelay(delay, withTiming(1, { duration: ENTRANCE_MS, easing: Easing.out(Easing.exp) })));
    // Uses the same delay as the animation, so the haptic falls on the moment this pill begins to
    // move.
    const tick = setTimeout(() => runHaptic(), delay);
    // A pill removed before its turn, say when new suggestions are asked for at 500 ms and the
    // third was due at 700, must not set off its haptic.
    return () => clearTimeout(tick);
  }, [arrived, delay]);

  // It slides in from the upper left: at progress 0 it is 100 up and 50 to the left, at 0.5 it is
  // 50 up and 25 to the left, at 1 in place. Holding halves whatever opacity it has reached.
  const entrance = useAnimatedStyle(() => ({
    opacity: arrived.get() * (isHeld.get() ? 0.5 : 1),
    // One that is still invisible waits over those before it, and must not take their presses.
    pointerEvents: arrived.get() > 0.5 ? "auto" : "none",
    transform: [{ translateY: (arrived.get() - 1) * 100 }, { translateX: (arrived.get() - 1) * 50 }],
  }));

  return (
    <Animated.View style={entrance}>
      <Press
        accessibilityLabel={label}
        accessibilityHint="Double tap to renovate in this style"
        onPressIn={() => isHeld.set(true)}
        onPressOut={() => isHeld.set(false)}
        onPress={onPress}
        style={styles.pill}
      >
        <Text style={styles.pillText}>{label}</Text>
        <Icon name="chevron-right" size={18} color="white" />
      </Press>
    </Animated.View>
  );
}

/**
 * `button` is the base of both lower buttons; `regenerate` adds the border and a height of 44 over
 * the minimum of 32. `blue` has to follow `label` in the style array to colour it.
 */
const styles = createStyles((theme) => ({
  card: view({ width: "88%" }),
  agent: image({ width: 36, height: 36 }),
  smallAgent: image({ width: 18, height: 18 }),
  title: text({ ...theme.textVariants.xl, fontFamily: theme.fontFamily.bold }),
  message: text(theme.textVariants.sm),
  speaker: text({ fontFamily: theme.fontFamily.bold, color: theme.colors.textSecondary }),
  dots: view({ width: 100, height: 80, alignSelf: "flex-start" }),
  suggestions: view({ gap: theme.spacing.sm }),
  pill: view({
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingVertical: theme.spacing.base,
    paddingLeft: theme.spacing.lg,
    paddingRight: theme.spacing.base,
    borderRadius: theme.borderRadius.xl,
    backgroundColor: BLUE,
  }),
  pillText: text({ ...theme.textVariants.sm, maxWidth: "90%", color: "white" }),
  button: view({
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 6,
    minHeight: 32,
  }),
  regenerate: view({ height: 44, borderWidth: 1, borderColor: BLUE, borderRadius: theme.borderRadius.xl }),
  label: text({ ...theme.textVariants.sm, fontFamily: theme.fontFamily.semibold }),
  blue: text({ color: BLUE }),
}));
