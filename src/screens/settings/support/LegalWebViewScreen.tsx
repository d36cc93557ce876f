// One of the makers' legal or contact pages, chosen by its title.
import type { RouteProp } from "@react-navigation/native";
import { Platform, View } from "react-native";
import { WizardHeader } from "@/components/headers/WizardHeader";
import { Row } from "@/components/layout/Row";
import { Screen } from "@/components/layout/Screen";
import { EmbeddedPage } from "@/components/pages/EmbeddedPage";
import { Text } from "@/components/text/Text";
import { config } from "@/core/config";
import { openLink, WEB_SCHEMES } from "@/core/device/openLink";
import { goBack } from "@/core/navigation";
import type { RouteParams } from "@/core/routes";
import { createStyles, text, view } from "@/theme/createStyles";
import { SocialIcon } from "@/flows/support/SocialIcon";

/**
 * Each value is at once the header text, the route parameter and the key into `pages`, so
 * rewording one changes all three together.
 */
export const LegalTitles = {
  PrivacyPolicy: "Privacy Policy",
  TermsOfService: "Terms of Service",
  ContactUs: "Contact Us",
  Feedback: "Feedback",
} as const;

/**
 * Contact Us has no entry because it is drawn with native components instead of an embedded page.
 */
const pages = new Map<string, string>([
  [LegalTitles.PrivacyPolicy, config.pages.privacy],
  [LegalTitles.TermsOfService, config.pages.terms],
  [LegalTitles.Feedback, config.pages.feedbackForm],
]);

export function LegalWebViewScreen({ route }: { route: RouteProp<RouteParams, "MobileLegalWebViewScreen"> }) {
  const { title } = route.params;
  // A title without a page gives undefined, and no page is embedded. Contact Us then shows its own
  // content; an unknown title would leave just the header.
  const address = pages.get(title);
  return (
    <Screen style={styles.screen}>
      <View style={styles.header}>
        <WizardHeader header={title} onBackPress={goBack} />
      </View>
      {title === LegalTitles.ContactUs && <ContactUs />}
      {address ? <EmbeddedPage {...{ address, title }} /> : null}
    </Screen>
  );
}

function writeEmail() {
  // Both texts go into the query of a mailto link, where spaces and characters such as "&" would
  // break the fields apart. Encoding turns "Plinthora Support" into "Plinthora%20Support".
  const [subject, body] = ["Plinthora Support", "Hi Plinthora Team,"].map(encodeURIComponent);
  void openLink(`mailto:${config.supportEmail}?subject=${subject}&body=${body}`, ["mailto"]);
}

/**
 * Tries the Messenger app first and falls back to its web page when the app link did not open. On
 * the web the first attempt is skipped, since its answer could not be relied on and the fallback
 * would never run.
 */
async function openMessenger() {
  // A browser says that it has opened any link.
  const isOpened =
    Platform.OS !== "web" &&
    (await openLink(config.messengerAppLink, ["fb-messenger"], { unavailable: null }));
  if (!isOpened) await openLink(config.pages.messenger, WEB_SCHEMES);
}

/**
 * The Facebook icon starts a Messenger conversation, with its own fallback, while Instagram opens
 * a web address directly.
 */
const ContactUs = () => (
  <View style={styles.contact}>
    <Text style={styles.line}>You can reach us at any of the following platforms:</Text>
    <Row justify="space-evenly">
      <SocialIcon icon="mail-outline" title="Email" onPress={writeEmail} />
      <SocialIcon
        icon="logo-instagram"
        title="Instagram"
        onPress={() => openLink(config.pages.instagram, WEB_SCHEMES)}
      />
      <SocialIcon icon="logo-facebook" title="Facebook" onPress={openMessenger} />
    </Row>
  </View>
);

const styles = createStyles(({ colors, spacing, textVariants }) => ({
  screen: view({ backgroundColor: colors.background }),
  header: view({ paddingVertical: 15 }),
  contact: view({ gap: spacing.xl2, padding: spacing.xl2 }),
  line: text({ ...textVariants.base, textAlign: "center" }),
}));
