// The user's hub: the account, support, notifications, the legal pages and the way out.
import { useFocusEffect } from "@react-navigation/native";
import { useRef } from "react";
import { Pressable, ScrollView, View } from "react-native";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { Screen } from "@/components/layout/Screen";
import type { SheetHandle } from "@/components/overlays/sheets/useSheetHandle";
import { Text } from "@/components/text/Text";
import { config } from "@/core/config";
import { appVersion, isDeveloperAccessCode } from "@/core/constants";
import { openLink } from "@/core/device/openLink";
import { goBack, navigate } from "@/core/navigation";
import { showDialog } from "@/core/overlays";
import { appAnalytics } from "@/core/services/analytics/appAnalytics";
import { auth } from "@/core/services/auth/auth";
import { isOtaLaunch } from "@/core/services/updates/launch";
import { useUnreadCount } from "@/flows/notifications/sharedNotifications";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { signOut } from "@/store/session/leaveAccount";
import {
  selectIsLoggedIn,
  selectUser,
  selectUserName,
  selectYearRecapData,
} from "@/store/session/sessionSelectors";
import { setFeedbackBottomSheetVisible } from "@/store/session/sessionSlice";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { ApplyReferralCodeScreen } from "./ApplyReferralCodeScreen";
import {
  MobileSettingsRow,
  MobileSettingsSection,
  type SettingsRowItem,
} from "./components/MobileSettingsSection";
import { RenovationSetttingsSection } from "./components/RenovationSetttingsSection";
import { LegalTitles } from "./support/LegalWebViewScreen";
import { MobileHomeFooter } from "@/flows/support/MobileHomeFooter";

/**
 * `more` is spread last, so its fields win over the defaults: the feedback row gains its highlight
 * this way and the guest row its description.
 */
const link = (label: string, onPress: () => void, more?: SettingsRowItem): SettingsRowItem => ({
  label,
  onPress,
  showChevronRight: true,
  ...more,
});

/**
 * Built once when the module loads, so `link` must stand above it. The same LegalTitles value is
 * the row's label and the route parameter, and LegalWebViewScreen looks its page up by that
 * parameter.
 */
const legalRows = [
  ...[LegalTitles.TermsOfService, LegalTitles.PrivacyPolicy].map((title) =>
    link(title, () => navigate("MobileLegalWebViewScreen", { title })),
  ),
  link("Business Inquiry", () => void openLink(`mailto:${config.supportEmail}`, ["mailto"])),
];

/**
 * These skip `link`, so they show no chevron. `confirmSignOut` is read while the module loads,
 * which works because function declarations are hoisted; turned into a `const` further down, it
 * would throw here.
 */
const memberRows: SettingsRowItem[] = [
  { label: "My Boards", onPress: () => navigate("BoardsScreen") },
  { label: "Log out", labelColor: Colors.error[700], onPress: confirmSignOut },
];

/**
 * Kept outside the component so that its identity never changes. useFocusEffect runs again
 * whenever it gets a new function, so an inline one would log a view on each render instead of
 * each focus.
 */
const reportView = () => appAnalytics.logEvent("settings_screen_viewed");

/**
 * Reads just the login state, which decides whether the member rows appear. The account and
 * general sections subscribe for themselves, so a new unread count redraws GeneralSection without
 * this whole screen.
 */
export function SettingsScreen() {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const referralSheet = useRef<SheetHandle>(null);
  useFocusEffect(reportView);

  return (
    <Screen>
      <HeaderRow onBack={goBack} backIcon="close" />
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <View style={styles.account}>
          <AccountRow />
          <MobileHomeFooter />
        </View>
        <GeneralSection />
        <RenovationSetttingsSection />
        <MobileSettingsSection title="Legal & Business" rows={legalRows} />
        {isLoggedIn && <MobileSettingsSection title="Settings" rows={memberRows} />}
        <Pressable testID="version" accessible={false} tabIndex={-1} onLongPress={askForAccessCode}>
          <Text style={styles.version}>{isOtaLaunch() ? `${appVersion} (OTA)` : appVersion}</Text>
        </Pressable>
      </ScrollView>
      <ApplyReferralCodeScreen bottomSheetModalRef={referralSheet} />
    </Screen>
  );
}

const providerLabels: Record<string, string> = { google: "Google", apple: "Apple" };

const guestRow = link("Sign In or Create Account", () => navigate("MobileLoginScreen"), {
  description: "Sign in to access your projects and save them.",
});

function AccountRow() {
  const user = useAppSelector(selectUser);
  const name = useAppSelector(selectUserName);
  // An anonymous user is present in the store but still counts as a guest, so both cases lead to
  // the login screen rather than the profile.
  if (!user || user.isAnonymous) return <MobileSettingsRow row={guestRow} />;
  // `||` replaces an empty name as well as a missing one; `??` would leave the row without a
  // visible label.
  const row = link(name || "No name", () => navigate("MobileProfileScreen"), {
    description: describeAccount(user),
  });
  return <MobileSettingsRow row={row} />;
}

/**
 * The first provider id picks the word before the colon: "google" without an e-mail gives "Google:
 * No email". No current user, no provider or an id outside the table gives "Email". The provider
 * is read from `auth` during render, not through a selector, so a change there does not redraw the
 * row by itself.
 */
const describeAccount = ({ email }: { email?: string | null }) =>
  `${providerLabels[auth.currentUser()?.providers[0] ?? ""] ?? "Email"}: ${email || "No email"}`;

function GeneralSection() {
  const dispatch = useAppDispatch();
  const hasRecap = useAppSelector(selectYearRecapData)?.show_2025_year_recap;
  const unread = useUnreadCount();
  // Without a recap the first entry is falsy and gets skipped, yet it keeps its place, so the
  // index keys of the rows below stay the same. With 3 unread the label ends in "(3)" and turns
  // blue; with 0 the count goes and the undefined colour falls back to the row's default.
  const rows = [
    hasRecap && link("Year in Recap 🎉", () => navigate("YearInRecapScreen")),
    link(
      unread > 0 ? `Notifications 🔔 (${unread})` : "Notifications 🔔",
      () => navigate("NotificationsScreen"),
      {
        labelColor: unread > 0 ? Colors.blue[600] : undefined,
      },
    ),
    link("See What's New 🎉", () => navigate("WhatsNewScreen")),
    link("Give us feedback 👍", () => dispatch(setFeedbackBottomSheetVisible(true)), { highlight: true }),
  ];
  return <MobileSettingsSection title="General" rows={rows} />;
}

/**
 * Nothing is signed out until the user presses Ok; `signOut` is handed over as the handler, not
 * called here.
 */
function confirmSignOut() {
  showDialog({
    title: "Sign Out",
    message: "You will be signed out and continue as guest user. Do you want to continue?",
    buttons: [
      { text: "Cancel", style: "cancel" },
      { text: "Ok", style: "destructive", onPress: signOut },
    ],
  });
}

/**
 * Opened by a long press on the version line, which is kept out of the tab order and is not an
 * accessibility element. An absent input counts as empty text, and a code that
 * isDeveloperAccessCode refuses leads nowhere.
 */
function askForAccessCode() {
  showDialog({
    title: appVersion,
    input: { placeholder: "Enter code" },
    buttons: [
      { text: "Cancel", style: "cancel" },
      { text: "OK", onPress: (typed = "") => isDeveloperAccessCode(typed) && navigate("PowerUser") },
    ],
  });
}

const styles = createStyles(({ spacing, colors, textVariants }) => ({
  content: view({ paddingHorizontal: spacing.lg, gap: spacing.xl }),
  account: view({ gap: spacing.xl }),
  version: text({ ...textVariants.xs, height: 40, textAlign: "center", color: colors.gray[500] }),
}));
