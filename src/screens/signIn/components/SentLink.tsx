/*
 * Tells the user which address the link went to and offers buttons that open a mail app. It sends
 * nothing itself: MobileEmailLoginComponent shows it in place of the form once the link is out,
 * and passes the address in for display.
 */
import { View } from "react-native";
import { Picture } from "@/components/pictures/Picture";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { iconAssets } from "@/assets/icons";
import { openGmail, openHotMail } from "@/core/device/otherApps";
import { createStyles, image, text, view } from "@/theme/createStyles";

/**
 * Each entry becomes one button, in this order. name is both the visible label and the React key,
 * so it must be unique.
 */
const mailApps = [
  { name: "Gmail", icon: iconAssets.Gmail, open: openGmail },
  { name: "Outlook", icon: iconAssets.Outlook, open: openHotMail },
];

export function SentLink({ email }: { email: string }) {
  // JSX folds a line break in the source into a space, so the explicit newline is what starts the
  // second sentence on a line of its own.
  return (
    <View style={styles.box}>
      <Text style={styles.text}>
        A link was sent to {email} to continue the sign in process.{"\n"}Please check your inbox or select
        your email client below to continue.
      </Text>
      <View style={styles.line} />
      <Text style={[styles.text, styles.heading]}>Open your email client:</Text>
      {mailApps.map(({ name, icon, open }) => (
        <Press key={name} onPress={open} style={styles.button}>
          <Picture source={icon} style={styles.icon} />
          <Text style={styles.label}>{name}</Text>
        </Press>
      ))}
    </View>
  );
}

/**
 * heading adds just the font to text, so the two are used together, with heading last.
 */
const styles = createStyles(({ spacing, fontFamily, fontSize }) => ({
  box: view({ width: "80%", maxWidth: 420, gap: spacing.lg }),
  text: text({ fontSize: fontSize.base, lineHeight: 24, color: "#FFFFFF", textAlign: "center" }),
  heading: text({ fontFamily: fontFamily.semibold }),
  line: view({ height: 1, backgroundColor: "rgba(255, 255, 255, 0.4)" }),
  button: view({
    height: 50,
    borderRadius: 25,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.sm,
    backgroundColor: "#FFFFFF",
  }),
  icon: image({ width: 24, height: 24 }),
  label: text({ fontFamily: fontFamily.semibold, fontSize: fontSize.base, color: "#000000" }),
}));
