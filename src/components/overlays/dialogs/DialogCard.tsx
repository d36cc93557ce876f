/*
 * Draws a dialog as a card with its texts, an optional field and its buttons. The typed text is
 * kept here and goes to `onChoose` together with the chosen button; the card does not close
 * itself. The number of buttons and the length of their labels decide the layout, the colours and
 * which part scrolls.
 */
import { useState } from "react";
import { KeyboardAvoidingView, ScrollView, View } from "react-native";
import type { Dialog, DialogButton } from "@/core/overlays";
import { createStyles, text, view } from "@/theme/createStyles";
import { BalancedText } from "@/components/text/BalancedText";
import { Button, type ButtonProps } from "@/components/buttons/Button";
import { TextField } from "@/components/fields/TextField";
import { centred } from "@/components/overlays/centred";
import { PopIn } from "@/components/motion/PopIn";

type DialogCardProps = { dialog: Dialog; onChoose: (button: DialogButton, typed?: string) => void };

/** Longer labels, or more than two buttons, stand under each other. */
const longestLabelInRow = 14;
/** Up to here the text gives way on a low screen; a longer list of choices scrolls itself. */
const mostFixedButtons = 4;

export function DialogCard({ dialog, onChoose }: DialogCardProps) {
  const { title, message, buttons, input } = dialog;
  // The default is read on the first render only, so a later change of it leaves the typed text
  // alone.
  const [typed, setTyped] = useState(input?.defaultValue ?? "");
  // Undefined means that the dialog has no field; a field left empty gives an empty string.
  const choose = (button: DialogButton) => onChoose(button, input ? typed : undefined);
  // "Cancel" and "Delete" share a row, while "Delete everything", with 17 characters, puts both
  // buttons under each other.
  const inRow = buttons.length === 2 && buttons.every(({ text }) => text.length <= longestLabelInRow);
  // A button without a style counts as a default one. Submitting the field chooses the first of
  // these, and does nothing if there is none.
  const main = buttons.filter((button) => (button.style ?? "default") === "default");

  // A single button is primary whatever its style.
  const choices = (
    <View style={[styles.buttons, inRow && styles.inRow]}>
      {buttons.map((button, index) => (
        <Button
          key={`${index}-${button.text}`}
          label={button.text}
          variant={buttons.length === 1 ? "primary" : variantOf(button, main.length)}
          onPress={() => choose(button)}
          style={inRow && styles.half}
        />
      ))}
    </View>
  );
  // With four buttons the texts shrink and scroll while the buttons keep their height. With five
  // the texts stop shrinking, are at most 160 high, and the buttons scroll instead.
  const choicesScroll = buttons.length > mostFixedButtons;

  return (
    <KeyboardAvoidingView behavior="padding" style={[centred, styles.margins]}>
      <PopIn role="alertdialog" accessibilityViewIsModal aria-label={title} style={styles.card}>
        <ScrollView
          bounces={false}
          style={[styles.scroll, choicesScroll && styles.whole]}
          contentContainerStyle={styles.texts}
        >
          <BalancedText role="heading" aria-level={2} style={styles.title}>
            {title}
          </BalancedText>
          {message ? <BalancedText style={styles.message}>{message}</BalancedText> : null}
        </ScrollView>
        {input && (
          <TextField
            autoFocus
            value={typed}
            onChangeText={setTyped}
            placeholder={input.placeholder}
            accessibilityLabel={input.placeholder ?? title}
            onSubmitEditing={() => main[0] && choose(main[0])}
          />
        )}
        {choicesScroll ? (
          <ScrollView bounces={false} keyboardShouldPersistTaps="handled" style={styles.scroll}>
            {choices}
          </ScrollView>
        ) : (
          choices
        )}
      </PopIn>
    </KeyboardAvoidingView>
  );
}

/** One main action stands out; several equal choices look alike. */
function variantOf({ style }: DialogButton, mainCount: number): ButtonProps["variant"] {
  if (style === "destructive") return "danger";
  if (style === "cancel") return "neutral";
  // Beside a cancel button, one default button is primary; two default ones are both soft.
  return mainCount === 1 ? "primary" : "soft";
}

/**
 * `whole` must follow `scroll` in the style list, since it overrides its `flexShrink`. Neither
 * scroll area grows, so a short dialog stays as low as its content.
 */
const styles = createStyles((theme) => ({
  margins: view({ padding: theme.spacing.xl2 }),
  card: view({
    width: "100%",
    maxWidth: 360,
    maxHeight: "90%",
    padding: theme.spacing.xl2,
    gap: theme.spacing.xl,
    borderRadius: 28,
    backgroundColor: theme.colors.surface,
    boxShadow: "0px 24px 48px -12px rgba(16, 24, 40, 0.28)",
  }),
  scroll: view({ flexGrow: 0, flexShrink: 1 }),
  whole: view({ flexShrink: 0, maxHeight: 160 }),
  texts: view({ gap: theme.spacing.sm }),
  title: text({
    ...theme.textVariants.lg,
    lineHeight: 24,
    fontFamily: theme.fontFamily.semibold,
    textAlign: "center",
  }),
  message: text({ fontSize: 15, lineHeight: 22, color: theme.colors.gray[600], textAlign: "center" }),
  buttons: view({ gap: theme.spacing.sm }),
  inRow: view({ flexDirection: "row" }),
  half: view({ flex: 1, paddingHorizontal: theme.spacing.sm }),
}));
