// Sign-in without a password: a link goes out to the typed address, then the mail apps are offered.
import { useState } from "react";
import { ActivityIndicator, View } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { Press } from "@/components/buttons/Press";
import { TextInput } from "@/components/fields/TextInput";
import { useOneAtATime } from "@/core/useOneAtATime";
import { validateEmail } from "@/core/utils/validateEmail";
import { sendSignInLinkToEmail } from "@/store/session/signIn";
import { createStyles, text, view } from "@/theme/createStyles";
import { FieldError } from "./FieldError";
import { SentLink } from "./SentLink";

type MobileEmailLoginProps = {
  /** Whether a link has been sent; turning it off brings the emptied form back. */
  hideButtons: boolean;
  setHideButtons: (value: boolean) => void;
};

/**
 * The parent keeps the flag and this component keeps the address. The address can't live in
 * EmailForm, which unmounts as soon as the flag goes up and loses its state; that loss is also why
 * the form comes back empty.
 */
export function MobileEmailLoginComponent({ hideButtons, setHideButtons }: MobileEmailLoginProps) {
  const [sentTo, setSentTo] = useState("");
  // Returns after the useState call, so the hooks run in the same order in both states.
  if (hideButtons) return <SentLink email={sentTo} />;
  const onSent = (email: string) => {
    // The address is set before the flag, so SentLink does not appear ahead of the address it has
    // to show.
    setSentTo(email);
    setHideButtons(true);
  };
  return <EmailForm onSent={onSent} />;
}

/**
 * Checks the address, sends the link and reports the address through onSent. What follows a sent
 * link is left to the parent.
 */
function EmailForm({ onSent }: { onSent: (email: string) => void }) {
  const [email, setEmail] = useState("");
  const [error, setError] = useState("");
  const { isRunning: isSending, run } = useOneAtATime();

  const change = (typed: string) => {
    setEmail(typed);
    setError("");
  };

  const send = () => {
    // The disabled button doesn't cover the keyboard's submit key, which calls send directly. An
    // address already refused is therefore stopped here until change clears the error.
    if (error) return;
    if (!validateEmail(email)) return setError("Please enter a valid email");
    void run(async () => {
      // A falsy result leaves the form standing with its text. The field stays editable during
      // sending, but email is the value from the render that started it, so onSent gets the
      // address the link was requested for.
      if (await sendSignInLinkToEmail(email)) onSent(email);
    });
  };

  // Sending or an error disables the button. An empty field merely dims it: a press still goes
  // through the validation in send.
  const isBlocked = isSending || error !== "";
  return (
    <View style={styles.form}>
      <View style={[styles.pill, error !== "" && styles.refused]}>
        <TextInput
          value={email}
          onChangeText={change}
          onSubmitEditing={send}
          placeholder="Enter your email..."
          placeholderTextColor="rgba(255, 255, 255, 0.6)"
          keyboardType="email-address"
          autoCapitalize="none"
          autoCorrect={false}
          style={styles.field}
        />
        <Press
          accessibilityLabel="Send sign-in link"
          onPress={send}
          disabled={isBlocked}
          style={(isBlocked || !email) && styles.faint}
        >
          {isSending ? (
            <ActivityIndicator size="small" color="#FFFFFF" style={styles.spinner} />
          ) : (
            <Icon name="chevron-forward-circle-outline" size={35} color="#FFFFFF" />
          )}
        </Press>
      </View>
      {error !== "" && <FieldError>{error}</FieldError>}
    </View>
  );
}

/**
 * The border belongs to the pill, which encloses field and button, so refused goes there and not
 * on the field. The spinner is 35 square like the icon it replaces, which keeps the field's width
 * steady while sending.
 */
const styles = createStyles(({ spacing }) => ({
  form: view({ width: "80%", maxWidth: 420, gap: spacing.sm }),
  pill: view({
    flexDirection: "row",
    alignItems: "center",
    height: 50,
    paddingLeft: spacing.xl,
    paddingRight: spacing.sm,
    borderRadius: 25,
    borderWidth: 1,
    borderColor: "#FFFFFF",
  }),
  refused: view({ borderColor: "#FF6B6B" }),
  field: text({ flex: 1, height: "100%", fontSize: 16, color: "#FFFFFF" }),
  faint: view({ opacity: 0.5 }),
  spinner: view({ width: 35, height: 35 }),
}));
