/*
 * Lays a blurred, darkened cover over the screen and puts a card with a question on it. Depending
 * on two switches the card also holds a text field and a row of faces, whose values are kept in
 * state here and handed over together on confirming. Visibility belongs to the caller: confirming,
 * cancelling and pressing outside only call back. The card moves towards the top of the screen
 * while the keyboard is shown, so that the field stays in view.
 */
import { BlurView } from "expo-blur";
import { useState } from "react";
import { Keyboard, Pressable, StyleSheet } from "react-native";
import Animated, { FadeOut, LinearTransition } from "react-native-reanimated";
import { createStyles, text, view } from "@/theme/createStyles";
import { asDialog } from "../overlays/asDialog";
import { Cover } from "../overlays/Cover";
import { PopIn } from "@/components/motion/PopIn";
import { useDismissKey } from "../overlays/useDismissKey";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { TextInput } from "@/components/fields/TextInput";
import { useGetKeyboardVisibility } from "@/components/keyboard/useGetKeyboardVisibility";
import { faces, type Feedback } from "./faces";

type ReanimatedModalProps = {
  /**
   * When false nothing is rendered, but the state stays as long as the component is mounted.
   */
  visible: boolean;
  /** Without it there is no cancel button. */
  onClose?: () => void;
  /**
   * Has an effect only together with onClose. Left out, a press outside still puts the keyboard
   * away.
   */
  dismissOnPressOutside?: boolean;
  title?: string;
  description?: string;
  confirmLabel?: string;
  cancelLabel?: string;
  /**
   * The feedback is an empty string when no face was chosen, and the input is passed as typed,
   * with its outer spaces. The caller hides the modal afterwards if it should go.
   */
  onConfirm?: (answer: { feedback: Feedback | ""; input: string }) => void;
  enableInput?: boolean;
  enableFeedback?: boolean;
};

/** A question over the blurred screen, with faces and a text field if asked for. The answer outlives a hiding. */
export function ReanimatedModal({
  visible,
  onClose,
  dismissOnPressOutside,
  title = "Title",
  description = "Description",
  confirmLabel = "Confirm",
  cancelLabel = "Cancel",
  onConfirm,
  enableInput = false,
  enableFeedback = false,
}: ReanimatedModalProps) {
  // An empty string means that no face is chosen yet. Pressing another face replaces the choice;
  // pressing the same one again keeps it.
  const [feedback, setFeedback] = useState<Feedback | "">("");
  const [input, setInput] = useState("");
  const isKeyboardShown = useGetKeyboardVisibility();
  // The hooks have to stay above the early return below, since React needs the same hooks in the
  // same order at every render. The arrow function copes with a missing onClose.
  useDismissKey(visible, () => onClose?.());
  if (!visible) return null;

  // Confirming is held back only if both faces and field are offered and both are empty. A field
  // holding two spaces trims to nothing and counts as empty, so without a face the button is
  // disabled; choosing "like" or typing one letter enables it. With just one of the two switched
  // on, the answer is optional and may arrive empty.
  const isUnanswered = enableFeedback && enableInput && !feedback && !input.trim();
  return (
    <Cover>
      <Animated.View exiting={FadeOut} style={[StyleSheet.absoluteFill, styles.above]}>
        <PopIn from={{ scale: 1 }} style={styles.layer}>
          <BlurView intensity={15} style={StyleSheet.absoluteFill} />
          <Pressable
            accessible={false}
            tabIndex={-1}
            onPress={() => {
              // The pressable fills the layer behind the card, so this runs for presses beside the
              // card. The keyboard goes first, whether or not the press also closes the modal.
              Keyboard.dismiss();
              if (dismissOnPressOutside) onClose?.();
            }}
            style={StyleSheet.absoluteFill}
          />
          <Animated.View
            layout={LinearTransition}
            {...asDialog(title)}
            style={[styles.card, isKeyboardShown ? styles.top : styles.raised]}
          >
            <Text role="heading" aria-level={2} style={styles.title}>
              {title}
            </Text>
            <Text style={styles.description}>{description}</Text>
            {enableInput && (
              <TextInput
                multiline
                submitBehavior="blurAndSubmit"
                placeholder="Tell us more..."
                value={input}
                onChangeText={setInput}
                style={styles.input}
              />
            )}
            {enableFeedback && (
              <Row role="radiogroup" justify="space-between" style={styles.faces}>
                {faces.map(({ type, face, label }) => (
                  <Press
                    key={type}
                    accessibilityRole="radio"
                    accessibilityLabel={label}
                    accessibilityState={{ checked: feedback === type }}
                    onPress={() => setFeedback(type)}
                    style={{ padding: 8, opacity: feedback === type ? 1 : 0.4 }}
                  >
                    <Text style={styles.face}>{face}</Text>
                  </Press>
                ))}
              </Row>
            )}
            <Press
              accessibilityLabel={confirmLabel}
              disabled={isUnanswered}
              onPress={() => onConfirm?.({ feedback, input })}
              style={[styles.confirm, isUnanswered && { opacity: 0.5 }]}
            >
              <Text style={styles.confirmLabel}>{confirmLabel}</Text>
            </Press>
            {onClose && (
              <Press accessibilityLabel={cancelLabel} onPress={onClose} style={styles.cancel}>
                <Text style={styles.cancelLabel}>{cancelLabel}</Text>
              </Press>
            )}
          </Animated.View>
        </PopIn>
      </Animated.View>
    </Cover>
  );
}

/**
 * The raised and top styles take turns on the card: 32 points of bottom margin lift it a little
 * above the centre, while top takes it out of the centring and pins it 96 points from the upper
 * edge. The layout transition animates the change between them.
 */
const styles = createStyles(() => ({
  above: view({ zIndex: 99999 }),
  layer: view({
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(0,0,0,0.5)",
  }),
  card: view({
    width: "80%",
    maxWidth: 440,
    padding: 16,
    borderRadius: 24,
    alignItems: "center",
    backgroundColor: "white",
  }),
  raised: view({ marginBottom: 32 }),
  top: view({ position: "absolute", top: 96 }),
  title: text({ fontSize: 18, lineHeight: 24, fontWeight: "700", textAlign: "center", marginBottom: 8 }),
  description: text({
    fontSize: 14,
    lineHeight: 20,
    color: "#52525B",
    textAlign: "center",
    marginBottom: 16,
  }),
  input: text({
    width: "100%",
    height: 56,
    padding: 8,
    marginBottom: 16,
    borderRadius: 6,
    fontSize: 14,
    backgroundColor: "#F4F4F5",
    textAlignVertical: "top",
  }),
  faces: view({ width: "100%", paddingHorizontal: 16, marginBottom: 16 }),
  face: text({ fontSize: 35, lineHeight: 44 }),
  confirm: view({
    width: "80%",
    padding: 12,
    borderRadius: 9999,
    alignItems: "center",
    backgroundColor: "#2563EB",
  }),
  confirmLabel: text({ color: "white", fontWeight: "700" }),
  cancel: view({ marginTop: 4, padding: 12, borderRadius: 9999 }),
  cancelLabel: text({ fontSize: 12, fontWeight: "600", color: "#52525B" }),
}));
