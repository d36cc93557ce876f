// Shown while something slow runs: how far it should be, what it is about, and a way to give it up.
import { useEffect, useEffectEvent, useState } from "react";
import { View } from "react-native";
import { Easing } from "react-native-reanimated";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Button } from "@/components/buttons/Button";
import { Row } from "@/components/layout/Row";
import { centred } from "@/components/overlays/centred";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { AnimatedSpinner } from "./AnimatedSpinner";
import { loadingProgress, timeLeft } from "./loadingProgress";

export type LoadingModalProps = {
  isVisible: boolean;
  title?: string;
  subtitle?: string;
  /** How long it usually takes. */
  estimatedTime?: number;
  /**
   * The unit of `estimatedTime`. Left out, it is minutes.
   */
  timeUnit?: "minutes" | "seconds";
  showProgress?: boolean;
  showTimer?: boolean;
  /** They take turns; the last one closes. */
  loadingMessages?: readonly string[];
  /** Stands in their place. */
  message?: string;
  /** Both in milliseconds. */
  messageCycleInterval?: number;
  /**
   * How often the card counts a tick. It also divides `messageCycleInterval`, so it has to be
   * above zero.
   */
  progressUpdateInterval?: number;
  /**
   * Turning true stops the ticking, shows 100% with the last loading message, and starts the wait
   * before `onCompleteAnimationEnd`.
   */
  isComplete?: boolean;
  /** Called once the completion has been seen. */
  onCompleteAnimationEnd?: () => void;
  /** Without it there is no cancel button. */
  onCancel?: () => void;
  cancelButtonText?: string;
};

/**
 * Milliseconds that the finished card stays at 100% before the caller hears of it.
 */
const COMPLETION_DELAY = 1000;
const plainMessages = ["Loading...", "Please wait...", "Almost done..."];
const growing = { transition: { duration: 300, easing: Easing.out(Easing.quad) } };

/**
 * The card is mounted only while visible, so its count starts from zero each time the window is
 * shown. A request to close the window goes to the same `onCancel` as the button; without it such
 * a request has no handler.
 */
export const LoadingModal = ({ isVisible, ...props }: LoadingModalProps) => (
  <OverlayWindow visible={isVisible} onRequestClose={props.onCancel} backdropColor="rgba(0, 0, 0, 0.3)">
    {/* Gone at once: while the backdrop fades, the card would fall back from its end. */}
    {isVisible && <LoadingCard {...props} />}
  </OverlayWindow>
);

/**
 * Has the window's content and its clock. Progress is an estimate made from the time that has
 * passed, not a report from the work itself; only `isComplete` comes from outside.
 */
function LoadingCard({
  title = "Loading...",
  subtitle = "Please wait while we process your request.",
  estimatedTime = 3,
  timeUnit = "minutes",
  showProgress = true,
  showTimer = true,
  loadingMessages = plainMessages,
  message,
  messageCycleInterval = 2000,
  progressUpdateInterval = 1000,
  isComplete = false,
  onCompleteAnimationEnd,
  onCancel,
  cancelButtonText = "Cancel",
}: Omit<LoadingModalProps, "isVisible">) {
  // Intervals passed since the card was mounted. The percentage, the time left and the current
  // message are all worked out from this one number.
  const [ticks, setTicks] = useState(0);
  // Calls the newest `onCompleteAnimationEnd` without being a dependency of the effect. As a
  // dependency, a callback made anew on each render would restart the completion delay with it.
  const end = useEffectEvent(() => onCompleteAnimationEnd?.());
  // One timer runs at a time: the interval while the work goes on, the single delay once it is
  // complete. React clears the old one before it starts the next. A card that is hidden or
  // unmounted during the delay never calls `onCompleteAnimationEnd`.
  useEffect(() => {
    if (isComplete) {
      const timer = setTimeout(() => end(), COMPLETION_DELAY);
      return () => clearTimeout(timer);
    }
    // The updater form reads the latest count, so the effect need not depend on `ticks` and the
    // interval is not restarted with every tick.
    const timer = setInterval(() => setTicks((passed) => passed + 1), progressUpdateInterval);
    return () => clearInterval(timer);
  }, [isComplete, progressUpdateInterval]);

  // In seconds: the default 3 minutes give 180, while 45 with the unit "seconds" stays 45.
  const total = estimatedTime * (timeUnit === "minutes" ? 60 : 1);
  // The last argument turns the cycle into ticks for each message: 2000 / 1000 gives 2 by default.
  // When complete, the estimate is passed over for a flat 100 and the last of the messages, which
  // is undefined for an empty list.
  const { percent, message: status } = isComplete
    ? { percent: 100, message: loadingMessages.at(-1) }
    : loadingProgress(ticks, total, loadingMessages, messageCycleInterval / progressUpdateInterval);
  // A `message` from the caller stands in for the rotating one even when complete. `??` lets only
  // null and undefined through to `status`, so an empty string would show as an empty line.
  return (
    <View style={centred}>
      <AnimatedPresence
        visible
        initial={{ scale: 0 }}
        animate={growing}
        role="dialog"
        aria-label={title}
        style={styles.card}
      >
        {showProgress && (
          <View role="progressbar" aria-valuenow={percent} aria-label={title} style={styles.progress}>
            <Row justify={showTimer ? "space-between" : "center"}>
              {showTimer && (
                <Text style={styles.message}>{`Estimated time remaining: ${timeLeft(ticks, total)}`}</Text>
              )}
              <Text style={styles.percent}>{`${percent}%`}</Text>
            </Row>
            <View style={styles.track}>
              <View style={[styles.bar, { width: `${percent}%` }]} />
            </View>
          </View>
        )}
        <Text role="heading" aria-level={2} style={styles.title}>
          {title}
        </Text>
        <Text style={styles.subtitle}>{subtitle}</Text>
        <View style={styles.status}>
          <AnimatedSpinner color={Colors.gray[600]} />
          <Text style={styles.message}>{message ?? status}</Text>
        </View>
        {onCancel && <Button label={cancelButtonText} variant="neutral" size="sm" onPress={onCancel} />}
      </AnimatedPresence>
    </View>
  );
}

/**
 * The bar has its width in percent of the track, whose hidden overflow cuts it to the rounded
 * ends. The minimum height of `status` keeps the card from jumping when a message of one line
 * follows one of two.
 */
const styles = createStyles((theme) => ({
  card: view({
    minWidth: 270,
    maxWidth: 320,
    padding: theme.spacing.xl,
    gap: theme.spacing.base,
    borderRadius: theme.borderRadius.xxl,
    backgroundColor: theme.colors.surface,
    boxShadow: "0px 24px 48px -12px rgba(16, 24, 40, 0.28)",
  }),
  progress: view({ gap: 6 }),
  percent: text({ ...theme.textVariants.sm, fontFamily: theme.fontFamily.semibold, textAlign: "center" }),
  track: view({ height: 8, borderRadius: 4, overflow: "hidden", backgroundColor: theme.colors.gray[200] }),
  bar: view({ height: 8, borderRadius: 4, backgroundColor: theme.colors.secondary }),
  title: text({ fontSize: 17, lineHeight: 24, fontFamily: theme.fontFamily.bold, textAlign: "center" }),
  subtitle: text({ ...theme.textVariants.sm, color: theme.colors.gray[600], textAlign: "center" }),
  status: view({
    minHeight: 36,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: theme.spacing.sm,
  }),
  message: text({ flexShrink: 1, fontSize: 13, lineHeight: 18, color: theme.colors.gray[600] }),
}));
