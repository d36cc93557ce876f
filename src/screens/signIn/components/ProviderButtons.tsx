/*
 * Draws a divider and a button for each sign-in provider that isOffered accepts, and hands the
 * pressed provider to onChoose; the sign-in itself is the caller's work. The filtered list decides
 * the rest as well: when it is empty the divider goes too, and its length picks the way room is
 * made for the keyboard.
 */
import { View } from "react-native";
import { KeyboardSpacer } from "@/components/keyboard/KeyboardSpacer";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { isOffered } from "@/core/services/auth/providerDialogs";
import type { ProviderName } from "@/core/services/auth/wire";
import { createStyles, text, view } from "@/theme/createStyles";
import { ProviderLogo } from "@/components/icons/ProviderLogo";

/**
 * The order here is the order on screen, since filter keeps it. ink colours both the logo and the
 * label, so it has to be readable on background. A provider without an entry gets no button, even
 * if it is offered.
 */
const looks: { provider: ProviderName; label: string; background: string; ink: string }[] = [
  { provider: "apple", label: "Continue with Apple", background: "#000000", ink: "#FFFFFF" },
  { provider: "google", label: "Continue with Google", background: "#FFFFFF", ink: "#000000" },
  { provider: "facebook", label: "Continue with Facebook", background: "#0866FF", ink: "#FFFFFF" },
];

type ProviderButtonsProps = { isKeyboardVisible: boolean; onChoose: (provider: ProviderName) => void };

/** The field above them is to stand over the keyboard, to which one button is not enough. */
export function ProviderButtons({ isKeyboardVisible, onChoose }: ProviderButtonsProps) {
  const offered = looks.filter(({ provider }) => isOffered(provider));
  // The two spacers exclude each other. With none or one offered, KeyboardSpacer is mounted
  // whether or not the keyboard shows. With two or three, a fixed block of 150 appears while it is
  // open: for two, that makes 100 of buttons plus 150 below the field.
  return (
    <>
      {offered.length > 0 && (
        <View style={styles.divider}>
          <View style={styles.line} />
          <Text style={styles.or}>or</Text>
          <View style={styles.line} />
        </View>
      )}
      {offered.map(({ provider, label, background, ink }) => (
        <Press
          key={provider}
          onPress={() => onChoose(provider)}
          style={[styles.button, { backgroundColor: background }]}
        >
          <ProviderLogo provider={provider} size={20} color={ink} />
          <Text style={[styles.label, { color: ink }]}>{label}</Text>
        </Press>
      ))}
      {offered.length < 2 && <KeyboardSpacer />}
      {offered.length > 1 && isKeyboardVisible && <View style={styles.keyboardSpace} />}
    </>
  );
}

/**
 * Width and maxWidth match those of the e-mail form, so the edges line up when both stand in the
 * same parent. The two divider lines share equally what the word between them leaves.
 */
const styles = createStyles(({ spacing, fontFamily, fontSize }) => ({
  divider: view({
    width: "80%",
    maxWidth: 420,
    flexDirection: "row",
    alignItems: "center",
    gap: spacing.base,
  }),
  line: view({ flex: 1, height: 1, backgroundColor: "rgba(211, 211, 211, 0.6)" }),
  or: text({ fontFamily: fontFamily.bold, fontSize: fontSize.sm, color: "#FFFFFF" }),
  button: view({
    width: "80%",
    maxWidth: 420,
    height: 50,
    borderRadius: 25,
    // The black one stands out from a dark frame by it.
    borderWidth: 1,
    borderColor: "rgba(255, 255, 255, 0.25)",
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.sm,
  }),
  label: text({ fontFamily: fontFamily.semibold, fontSize: fontSize.base }),
  keyboardSpace: view({ height: 150 }),
}));
