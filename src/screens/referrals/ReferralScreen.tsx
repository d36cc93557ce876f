// The user's referral code and link, between the service's own texts.
import { useFocusEffect } from "@react-navigation/native";
import { ScrollView, View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { MobileGeneralButton } from "@/components/buttons/MobileGeneralButton";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Screen } from "@/components/layout/Screen";
import { Loading } from "@/components/loaders/Loading";
import { NotLoaded } from "@/components/states/NotLoaded";
import { Text } from "@/components/text/Text";
import type { ReferralDetails } from "@/core/api/sessionTypes";
import { useAxiosGet } from "@/core/api/useAxiosGet";
import { config } from "@/core/config";
import { copyText } from "@/core/device/clipboard";
import { runSuccessHaptic } from "@/core/device/haptics";
import { incomingLinks } from "@/core/device/incomingLinks";
import { goBack, navigate } from "@/core/navigation";
import { showFailure, showToast } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOnMount } from "@/core/useOnMount";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

/**
 * The words are the beginnings of field names: "first" reads content.firstStepTitle and
 * content.firstStepDescription. as const keeps them literal, so the compiler can check the built
 * names. Their order is the order on the screen.
 */
const steps = ["first", "second", "third"] as const;
/**
 * Lists just the code and the page title as expected texts; the other content fields, such as
 * shareMessage, aren't named here. It stands outside the component so that the hook receives the
 * same object on every render.
 */
const request = { expect: { referralCode: "text", content: { pageTitle: "text" } } } as const;

/**
 * useFocusEffect runs again whenever its callback changes. A function made once, outside the
 * component, therefore reports one view for each focus and not one for each render. void makes it
 * return nothing, as the hook accepts only a cleanup there.
 */
const reportView = () => void trackEvent("referral_screen_viewed");

/**
 * Loads the details on mount only, while the view is reported on each focus. Coming back from the
 * contacts list thus counts as another view but doesn't fetch again.
 */
export function ReferralScreen() {
  const { data, error, loading, fetchData } = useAxiosGet<ReferralDetails>("/referral/details", request);
  useOnMount(() => void fetchData());
  useFocusEffect(reportView);
  // An error counts only when no load is running, so a retry goes back to the spinner. The spinner
  // also covers the first render, before the fetch has begun. Both are used only without data:
  // once details are there, a later error doesn't hide them.
  const missing = error && !loading ? <Failure onRetry={() => fetchData()} /> : <Loading size="small" />;
  return (
    <Screen>
      <HeaderRow onBack={goBack} backIcon="close" />
      {data ? <Details {...data} /> : missing}
    </Screen>
  );
}

const Failure = ({ onRetry }: { onRetry: () => unknown }) => (
  <View style={styles.failure}>
    <Icon name="warning-outline" size={48} color={Colors.warning[500]} />
    <NotLoaded title="Something went wrong" onRetry={onRetry} />
  </View>
);

/**
 * Rendered only when the details exist, so it needs no empty state. The link is built once here,
 * and the copy box and the invitation both get the same one.
 */
function Details({ referralCode, content }: ReferralDetails) {
  // With || instead of ??, an empty setting falls back to the app's own address just as a missing
  // one does.
  const base = config.referralLinkBase || incomingLinks.ownAddress;
  // Encoding keeps the code a single parameter: "A&B" becomes "A%26B" and doesn't start a second
  // one.
  const referralLink = `${base}?referralCode=${encodeURIComponent(referralCode)}`;
  // Passes the link and the words separately; the contacts screen joins them, words first, and
  // leaves out whichever is absent.
  const invite = () => {
    navigate("ReferralContactsListScreen", { referralLink, shareMessage: content.shareMessage });
    trackEvent("referral_code_invite_press");
  };
  // The three dots link a step to the next one, so the last has none: indexes 0 and 1 get them,
  // index 2 doesn't. Stretching the row makes the rail as tall as the words beside it, over which
  // the number and dots are spread.
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <View style={styles.group}>
        <Text role="heading" style={styles.title}>
          {content.pageTitle}
        </Text>
        <Text style={styles.line}>{content.pageSubtitle}</Text>
      </View>
      <Row gap={6}>
        <Icon name="information-circle-outline" size={20} />
        <Text style={styles.heading}>How it works</Text>
      </Row>
      <View>
        {steps.map((step, index) => (
          <Row key={step} gap={12} align="stretch">
            <View style={styles.rail}>
              <Text style={styles.number}>{index + 1}</Text>
              {index < steps.length - 1 && [1, 2, 3].map((dot) => <View key={dot} style={styles.dot} />)}
            </View>
            <View style={styles.grow}>
              <Text style={styles.heading}>{content[`${step}StepTitle`]}</Text>
              <Text style={styles.line}>{content[`${step}StepDescription`]}</Text>
            </View>
          </Row>
        ))}
      </View>
      <CopyBox label="Referral Code" value={referralCode} copied="Referral code copied" />
      <CopyBox label="Referral Link" value={referralLink} copied="Referral link copied" />
      <MobileGeneralButton label="Share Invite" onPress={invite} />
    </ScrollView>
  );
}

/**
 * The value is cut to one line on the screen, but the button copies it in full. The label also
 * goes into the button's accessible name, which tells the two boxes apart for a screen reader.
 */
function CopyBox({ label, value, copied }: { label: string; value: string; copied: string }) {
  async function copy() {
    // A falsy answer means that nothing was copied: the failure notice is shown, and the event,
    // the haptic and the toast are skipped.
    if (!(await copyText(value))) return showFailure("Not Copied");
    // Both boxes send this event, so it doesn't tell a copied link from a copied code.
    trackEvent("referral_code_copied");
    runSuccessHaptic();
    showToast({ id: "referral-copied", title: copied, preset: "done" });
  }
  return (
    <View style={styles.group}>
      <Text style={styles.line}>{label}</Text>
      <Row gap={8} style={styles.box}>
        <Text selectable numberOfLines={1} style={[styles.heading, styles.grow]}>
          {value}
        </Text>
        <Button label="Copy" accessibilityLabel={`Copy ${label}`} size="sm" variant="soft" onPress={copy} />
      </Row>
    </View>
  );
}

/**
 * The number is a text drawn as a circle: the radius of 18 is half the width of 36, the equal line
 * height centres the figure vertically, and the hidden overflow clips the background to the round
 * corners.
 */
const styles = createStyles(({ colors, spacing, fontFamily, textVariants, displayVariants }) => ({
  failure: view({ flex: 1, alignItems: "center", justifyContent: "center" }),
  content: view({ padding: spacing.xl, paddingTop: 0, gap: spacing.xl }),
  group: view({ gap: 6 }),
  grow: { flex: 1 },
  title: text({ ...displayVariants.md, fontFamily: fontFamily.bold }),
  heading: text({ ...textVariants.base, fontFamily: fontFamily.semibold }),
  line: text({ ...textVariants.sm, color: colors.gray[600] }),
  rail: view({ alignItems: "center", justifyContent: "space-between", gap: 6, paddingBottom: 6 }),
  number: text({
    width: 36,
    lineHeight: 36,
    borderRadius: 18,
    overflow: "hidden",
    textAlign: "center",
    fontFamily: fontFamily.bold,
    color: colors.secondary,
    backgroundColor: colors.indigo[50],
  }),
  dot: view({ width: 3, height: 3, borderRadius: 2, backgroundColor: colors.gray[400] }),
  box: view({
    padding: spacing.sm,
    paddingLeft: spacing.lg,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: colors.gray[200],
  }),
}));
