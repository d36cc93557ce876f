// Asks what was wrong with a revision.
import { useState } from "react";
import { Keyboard, ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Button } from "@/components/buttons/Button";
import { Press } from "@/components/buttons/Press";
import { TextField } from "@/components/fields/TextField";
import { KeyboardSpacer } from "@/components/keyboard/KeyboardSpacer";
import { Row } from "@/components/layout/Row";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { runSuccessHaptic } from "@/core/device/haptics";
import { showToast } from "@/core/overlays";
import { useOneAtATime } from "@/core/useOneAtATime";
import { createStyles, text, view } from "@/theme/createStyles";
import type { ExtensiveFeedback } from "../../data/consultationFeedback";
import { look } from "../../shared/look";
import { trackResults } from "../../shared/tracking";
import { WideButton } from "../../shared/WideButton";

/**
 * The keys are what goes into the feedback as reasons; the labels are only shown, and can be
 * reworded without changing what is stored. The chips appear in this order.
 */
const reasonLabels = {
  out_of_budget: "Went out of budget",
  consultant_was_slow: "Consultant was slow",
  consultant_didnt_understand: "Consultant didn’t understand my goals",
  quality_not_matching: "Quality wasn’t what I expected",
  recommendations_too_generic: "Recommendations were too generic",
};

/**
 * Serves as first state and as reset, so it must not be changed in place; toggle builds new arrays
 * for that reason. The cast gives the empty array its element type.
 */
const emptyForm = { reasons: [] as string[], typed: "" };
const transition = { duration: 200 };
const TOAST_MS = 2000;

type ConsultationFeedbackModalProps = {
  isVisible: boolean;
  latestImageUri?: string;
  onSubmitExtensiveFeedback: (feedback: ExtensiveFeedback) => Promise<unknown>;
  onClose: () => void;
};

/**
 * Holds the form itself, while the caller decides on visibility and does the storing. Chips and
 * field write to one state object, submit hands it over, and both ways of closing empty it.
 */
export function ConsultationFeedbackModal({
  isVisible,
  latestImageUri,
  onSubmitExtensiveFeedback,
  onClose,
}: ConsultationFeedbackModalProps) {
  const { top, bottom } = useSafeAreaInsets();
  // Start and end position of the sheet: moved down by the whole window height, so it is out of
  // sight whatever its own height. The opacity stays at 1, so it slides without fading.
  const below = { translateY: useWindowDimensions().height, opacity: 1, transition };
  const [{ reasons, typed }, setForm] = useState(emptyForm);
  // Merges into the latest form, so a change of the reasons does not undo typed words, nor the
  // other way round.
  const change = (fields: Partial<typeof emptyForm>) => setForm((form) => ({ ...form, ...fields }));
  const { isRunning: isSending, run: sendOnce } = useOneAtATime();
  // Blanks count as no message, both for the button and for what is sent.
  const message = typed.trim();

  // A second press takes the reason out again. New ones go to the end, so the array follows the
  // order of choosing and not that of the chips.
  const toggle = (id: string) =>
    change({ reasons: reasons.includes(id) ? reasons.filter((other) => other !== id) : [...reasons, id] });

  // The state outlives a change of isVisible while the component stays mounted, so without the
  // reset the next opening would show the old answers.
  function close() {
    setForm(emptyForm);
    onClose();
  }

  // Serves the Cancel button and the window's own request to close. Only whether something was
  // chosen or written is tracked, not the words.
  function cancel() {
    trackResults("design_consultation_fb_cancel", {
      has_selected_reason: reasons.length > 0,
      has_message: message !== "",
    });
    close();
  }

  async function submit() {
    // An empty message is passed on as null, so that feedback with reasons alone is distinct from
    // written words.
    const feedback = { reasons, message: message || null };
    try {
      // Awaited before the thanks, so a rejected promise leads to the error toast and skips the
      // closing.
      await onSubmitExtensiveFeedback(feedback);
      runSuccessHaptic();
      showToast({
        title: "Thanks!",
        message: "We’ll use this to improve!",
        preset: "done",
        duration: TOAST_MS,
      });
      // Calls close and not cancel, so that feedback which has been sent is not tracked as
      // cancelled.
      close();
    } catch {
      // The sheet stays open with the form as it was, so the user can try again without choosing
      // and typing anew.
      showToast({
        title: "Something went wrong",
        message: "Couldn’t submit feedback. Please try again.",
        preset: "error",
        duration: TOAST_MS,
      });
    }
  }

  // The insets keep the sheet clear of the screen's edges, with 12 more at the top. While sending,
  // chips, field and submit button are locked, so the form cannot drift from what was handed over;
  // Cancel stays usable.
  return (
    <OverlayWindow visible={isVisible} onRequestClose={cancel} backdropColor="rgba(17, 24, 39, 0.55)">
      <View style={[styles.window, { paddingTop: top + 12 }]}>
        <AnimatedPresence
          visible={isVisible}
          initial={below}
          animate={{ transition }}
          exit={below}
          style={[styles.sheet, { paddingBottom: bottom }]}
        >
          <ScrollView
            keyboardShouldPersistTaps="handled"
            onScrollBeginDrag={Keyboard.dismiss}
            contentContainerStyle={styles.content}
          >
            <View>
              <Row justify="space-between">
                <Text role="heading" aria-level={2} style={look.title}>
                  Help us improve
                </Text>
                <Button label="Cancel" variant="neutral" size="sm" onPress={cancel} />
              </Row>
              <Text variant="sm" style={styles.question}>
                What could we have done better? <Text style={styles.faint}>(Optional)</Text>
              </Text>
              <Text style={[look.small, styles.faint]}>You can skip this anytime.</Text>
            </View>
            <View style={[look.middle, styles.preview]}>
              {latestImageUri ? (
                <Picture source={latestImageUri} size="original" alt="" style={StyleSheet.absoluteFill} />
              ) : (
                <Text style={look.body}>No image available</Text>
              )}
            </View>
            <Text style={look.label}>Select what didn’t work:</Text>
            <Row wrap gap={8}>
              {Object.entries(reasonLabels).map(([id, label]) => (
                <ReasonChip
                  key={id}
                  label={label}
                  checked={reasons.includes(id)}
                  disabled={isSending}
                  onPress={() => toggle(id)}
                />
              ))}
            </Row>
            <Text style={look.label}>Anything else? (optional)</Text>
            <TextField
              accessibilityLabel="Additional feedback"
              placeholder="e.g., I needed a different style direction…"
              readOnly={isSending}
              value={typed}
              onChangeText={(words) => change({ typed: words })}
              multiline
              numberOfLines={3}
              style={styles.field}
            />
            <WideButton
              label={isSending ? "Submitting…" : "Submit feedback"}
              accessibilityLabel="Submit feedback"
              disabled={isSending || (reasons.length === 0 && !message)}
              onPress={() => void sendOnce(submit)}
            />
          </ScrollView>
          <KeyboardSpacer />
        </AnimatedPresence>
      </View>
    </OverlayWindow>
  );
}

/**
 * Has the role of a checkbox because several reasons can be chosen at once. It keeps no state:
 * checked comes from the form, and a press only asks for the change.
 */
const ReasonChip = ({
  label,
  checked,
  disabled,
  onPress,
}: {
  label: string;
  checked: boolean;
  disabled: boolean;
  onPress: () => void;
}) => (
  <Press
    accessibilityRole="checkbox"
    accessibilityLabel={label}
    accessibilityState={{ checked }}
    disabled={disabled}
    onPress={onPress}
    style={[look.pill, styles.chip, checked && styles.chosenChip]}
  >
    <Text style={[styles.reason, checked && styles.chosenReason]}>{label}</Text>
  </Press>
);

/**
 * The window pushes the sheet to the bottom and clips it while it slides. The sheet may shrink, so
 * long content scrolls instead of growing past the top, and beyond a width of 640 it stays
 * centred.
 */
const styles = createStyles(({ spacing, colors, borderRadius, fontFamily, textVariants }) => ({
  window: view({ flex: 1, alignItems: "center", justifyContent: "flex-end", overflow: "hidden" }),
  sheet: view({
    flexShrink: 1,
    width: "100%",
    maxWidth: 640,
    overflow: "hidden",
    borderTopLeftRadius: borderRadius.xxl,
    borderTopRightRadius: borderRadius.xxl,
    backgroundColor: colors.background,
  }),
  content: view({ gap: spacing.base, padding: spacing.xl }),
  question: text({ marginTop: spacing.xs }),
  faint: text({ color: colors.gray[500] }),
  preview: view({
    height: 180,
    borderRadius: borderRadius.lg,
    borderWidth: 1,
    borderColor: colors.border,
    overflow: "hidden",
  }),
  chip: view({
    paddingHorizontal: spacing.base,
    paddingVertical: spacing.sm,
    backgroundColor: colors.gray[100],
  }),
  chosenChip: view({ backgroundColor: colors.primary }),
  reason: text({ ...textVariants.xs, fontFamily: fontFamily.medium }),
  chosenReason: text({ color: colors.background }),
  // 92 with its frame.
  field: text({ minHeight: 66 }),
}));
