// Stands above the notifications while the app may not show any, until it is dismissed for this visit.
import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useState } from "react";
import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { showPermissionDialog } from "@/core/device/appSettings";
import { useReturnToForeground } from "@/core/device/appState";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { reportFailure } from "@/core/services/crashReporting/reportFailure";
import { pushPlatform } from "@/core/services/push/platform";
import { requestPushPermission } from "@/core/services/push/pushPermission";
import { useOnMount } from "@/core/useOnMount";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

const location = "NotificationPermissionBanner";
const RECHECK_MS = 1000;

const offerSettings = () =>
  showPermissionDialog(
    "Please enable notifications in your device settings to stay updated with important updates.",
    "Notifications Disabled",
  );

export function NotificationPermissionBanner() {
  const [isMissing, setIsMissing] = useState(false);
  const [isDismissed, setIsDismissed] = useState(false);
  const isFocused = useIsFocused();
  const shouldShow = isMissing && !isDismissed;

  const check = () =>
    void pushPlatform
      .getPermission()
      .then(
        (permission) => setIsMissing(permission !== "granted"),
        reportFailure(location, "checkPermissions", { shouldShow, isDismissed }),
      );
  useOnMount(check);
  useReturnToForeground(check);
  const recheck = useEffectEvent(check);
  useEffect(() => {
    if (!isFocused) return;
    const timer = setTimeout(() => recheck(), RECHECK_MS);
    return () => clearTimeout(timer);
  }, [isFocused]);
  useEffect(() => {
    if (shouldShow) trackEvent("notification_permission_banner_shown");
  }, [shouldShow]);

  if (!shouldShow) return null;

  const ask = () => {
    trackEvent("notification_permission_banner_tapped");
    requestPushPermission().then(
      (isGranted) => {
        if (!isGranted) return void offerSettings();
        setIsMissing(false);
        trackEvent("notification_permission_granted", { source: "banner" });
      },
      reportFailure(location, "handleBannerPress", {
        uri: "notification_permission_request",
        source: "banner_press",
      }),
    );
  };
  const dismiss = () => {
    setIsDismissed(true);
    trackEvent("notification_permission_banner_dismissed");
  };

  return (
    <View style={styles.banner}>
      <Press onPress={ask} style={styles.content}>
        <Icon name="settings-outline" size={20} color={Colors.warning[700]} />
        <View style={styles.words}>
          <Text style={styles.title}>Enable notifications to stay updated</Text>
          <Text style={styles.line}>Tap to enable notifications</Text>
        </View>
      </Press>
      <IconButton icon="close" label="Dismiss" size={34} color={Colors.warning[700]} onPress={dismiss} />
    </View>
  );
}

const styles = createStyles(({ colors, spacing, fontFamily, textVariants }) => ({
  banner: view({
    flexDirection: "row",
    alignItems: "center",
    marginHorizontal: spacing.lg,
    marginBottom: spacing.xs,
    paddingRight: spacing.xs,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: colors.warning[200],
    backgroundColor: colors.warning[50],
  }),
  content: view({
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    padding: 12,
    paddingRight: 0,
  }),
  words: view({ flex: 1 }),
  title: text({ fontSize: 13, lineHeight: 18, fontFamily: fontFamily.semibold, color: colors.warning[800] }),
  line: text({ ...textVariants.xs, color: colors.warning[700] }),
}));
