/*
 * Draws the error screen with texts from the remote settings, each with a built-in one to fall
 * back on. The first button resets the app; the second opens the chat or the feedback flow, as
 * `useSecondAction` decides. What is to follow a sent bug report is handed up through
 * `registerOnSubmitBug`, because the report is sent from another screen.
 */
import { useNavigation } from "@react-navigation/native";
import { useEffect } from "react";
import { View } from "react-native";
import Animated, { FadeIn, FadeInDown, ZoomIn } from "react-native-reanimated";
import { FadingPress } from "@/components/buttons/FadingPress";
import { AppLogo } from "@/components/icons/AppLogo";
import { Text } from "@/components/text/Text";
import { spokenAs } from "@/components/text/spokenAs";
import { showDialog } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { openLiveChat } from "@/core/services/support/openLiveChat";
import { useAppSelector } from "@/store/hooks";
import { selectErrorFallbackConfig } from "@/store/session/remoteConfigSelectors";
import { selectIsLoggedIn } from "@/store/session/sessionSelectors";
import { createStyles, text, view } from "@/theme/createStyles";

type ErrorFallbackProps = {
  resetError: () => void;
  /** Takes what is to happen once a bug report was sent. */
  registerOnSubmitBug: (handler: () => void) => void;
};

/**
 * The delays in use are 80, 140, 200 and 260, so each part starts 60 ms after the one above it and
 * the last is in place after 560 ms.
 */
const rise = (delay: number) => FadeInDown.duration(300).delay(delay);

export function ErrorFallback({ resetError, registerOnSubmitBug }: ErrorFallbackProps) {
  // With no settings at all, the empty object lets each text below fall back by itself. They use
  // `||`, so an empty text counts as missing too.
  const settings = useAppSelector(selectErrorFallbackConfig) ?? {};
  const second = useSecondAction();
  const { alertTitle, alertMessage, alertButtonLabel } = settings;

  // The empty list makes it one event for each time the screen is mounted, however often it
  // renders.
  useEffect(() => trackEvent("error_fallback_caught"), []);

  // Registers again whenever a text or a callback changes, so a report sent later shows the
  // current settings. An earlier handler needs no cleanup, as the new one replaces it.
  useEffect(() => {
    const message =
      alertMessage || "Thank you for your feedback. We'll review it and work on fixing the issue.";
    registerOnSubmitBug(() => {
      // A sent report also resets the app, so the user does not come back to the error screen. The
      // dialog comes from the shared overlays, not from this component, which the reset takes
      // away.
      resetError();
      // A dialog needs a title. With an `alertTitle` the message stands below it; without one the
      // message itself becomes the title and the body stays empty, so it is not shown twice.
      showDialog({
        title: alertTitle || message,
        message: alertTitle ? message : undefined,
        buttons: [{ text: alertButtonLabel || "OK" }],
      });
    });
  }, [alertTitle, alertMessage, alertButtonLabel, registerOnSubmitBug, resetError]);

  // Tracked first, because the reset takes this screen away.
  const reset = () => {
    trackEvent("error_fallback_reset_pressed");
    resetError();
  };

  return (
    <Animated.View
      entering={FadeIn.duration(300)}
      {...spokenAs("alert")}
      aria-label="Error screen"
      style={styles.page}
    >
      <Animated.View entering={ZoomIn.duration(350)} style={styles.logo}>
        <AppLogo centred width={200} height={52} />
      </Animated.View>
      <Animated.View entering={rise(80)}>
        <Text role="heading" style={styles.title}>
          {settings.screenTitle || "Something went wrong."}
        </Text>
      </Animated.View>
      <Animated.View entering={rise(140)}>
        <Text style={styles.message}>
          {settings.screenMessage || "We've identified the error, and we're on it!"}
        </Text>
      </Animated.View>
      <View style={styles.buttons}>
        <PillButton
          isDark
          delay={200}
          name="Try again"
          label={settings.resetButtonLabel || "Try again"}
          onPress={reset}
        />
        <PillButton delay={260} label={second.label} onPress={second.press} />
      </View>
    </Animated.View>
  );
}

/**
 * `name` is what a screen reader says, and is the label unless given. The reset button fixes it to
 * "Try again", so it stays the same when the settings change the visible label.
 */
type PillButtonProps = { label: string; name?: string; isDark?: boolean; delay: number; onPress: () => void };

function PillButton({ label, name = label, isDark, delay, onPress }: PillButtonProps) {
  return (
    <Animated.View entering={rise(delay)}>
      <FadingPress
        aria-label={name}
        onPress={onPress}
        style={[styles.button, isDark ? styles.first : styles.second]}
      >
        <Text style={[styles.label, isDark && styles.firstLabel]}>{label}</Text>
      </FadingPress>
    </Animated.View>
  );
}

/** Only a named account gets the label and the action that the remote setting names. */
function useSecondAction() {
  // This is the navigation of `ErrorFallbackNavigator`'s own container, so the route name used
  // below has to be one of the two that stack declares.
  const navigation = useNavigation<{ navigate: (name: string, params: object) => void }>();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const settings = useAppSelector(selectErrorFallbackConfig);
  // Label and action fall back separately. Someone who is not logged in gets "Chat with us" and
  // the chat, even where the settings name a label and "feedback".
  const label = (isLoggedIn && settings?.secondaryButtonLabel) || "Chat with us";
  const action = (isLoggedIn && settings?.secondaryButtonAction) || "chat";
  const press = () => {
    trackEvent("error_fallback_secondary_pressed", { action });
    if (action === "chat") openLiveChat();
    if (action === "feedback")
      navigation.navigate("FeedbackNavigator", { isFromErrorFallback: true, selectedCategory: "bug" });
  };
  return { label, press };
}

/**
 * Where a style spreads a text variant, its own keys come after the spread, so that the font and
 * colour given here win.
 */
const styles = createStyles(({ spacing, colors, fontFamily, textVariants, displayVariants }) => ({
  page: view({
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    padding: spacing.xl2,
    gap: spacing.base,
    backgroundColor: "#FFFFFF",
  }),
  logo: view({ marginBottom: spacing.xl }),
  title: text({ ...displayVariants.sm, fontFamily: fontFamily.semibold, textAlign: "center" }),
  message: text({ ...textVariants.base, color: colors.gray[600], textAlign: "center" }),
  buttons: view({ alignSelf: "stretch", marginTop: spacing.xl2, gap: spacing.base }),
  button: view({ alignItems: "center", paddingVertical: spacing.lg, borderRadius: 999 }),
  first: view({ backgroundColor: colors.gray[900] }),
  second: view({ borderWidth: 1, borderColor: colors.gray[300], backgroundColor: "#FFFFFF" }),
  label: text({ ...textVariants.base, fontFamily: fontFamily.semibold }),
  firstLabel: text({ color: "#FFFFFF" }),
}));
