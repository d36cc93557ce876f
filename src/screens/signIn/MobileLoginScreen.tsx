// The full sign-in screen: an e-mail link or a provider turns the anonymous account into a named one.
import { type RouteProp, useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useState } from "react";
import { ActivityIndicator, Keyboard, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Icon } from "@/components/icons/Icon";
import { Press } from "@/components/buttons/Press";
import { useGetKeyboardVisibility } from "@/components/keyboard/useGetKeyboardVisibility";
import { goBack, openTab } from "@/core/navigation";
import type { RouteParams, SignInParams } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { createStyles, view } from "@/theme/createStyles";
import { IntroBackground } from "@/components/pictures/IntroBackground";
import { LegalNote } from "@/components/text/LegalNote";
import { MobileEmailLoginComponent } from "./components/MobileEmailLoginComponent";
import { ProviderButtons } from "./components/ProviderButtons";
import { useProviderSignIn } from "./hooks/useProviderSignIn";

/**
 * Exactly one way out is taken. A callback has precedence even when `from` is "Workspace"; without
 * either, the user returns to the screen before.
 */
function onSignInComplete({ callback, from, isRenovated }: SignInParams) {
  if (callback) callback();
  else if (from === "Workspace") openTab("Projects", { from, isRenovated });
  else goBack();
}

type MobileLoginScreenProps = { route: RouteProp<RouteParams, "MobileLoginScreen"> };

/**
 * The parameters default to an empty object because the settings screen opens this one without
 * them. In that case there is no back button, and completion simply goes back.
 */
export function MobileLoginScreen({ route: { params = {} } }: MobileLoginScreenProps) {
  const insets = useSafeAreaInsets();
  const isKeyboardVisible = useGetKeyboardVisibility();
  const [isSignedIn, setIsSignedIn] = useState(false);
  // A finished sign-in just sets a flag. Leaving the screen is left to the effect below, which
  // also waits for focus.
  const { isRunning, signIn } = useProviderSignIn(() => setIsSignedIn(true));
  const isInFront = useIsFocused();
  /** Once a link has been sent, only that matters. */
  const [hideButtons, setHideButtons] = useState(false);

  // Logged once per mount, so returning from another screen does not count as a new prompt.
  useEffect(() => trackEvent("login_prompt"), []);
  // Somebody who is reading the terms meanwhile comes back first. Who has left gets nothing done that needed the sign-in.
  const complete = useEffectEvent(() => onSignInComplete(params));
  // Needs both flags, in whichever order they come. If sign-in finishes while a legal page is in
  // front, `isSignedIn` turns true and nothing happens; coming back turns `isInFront` true and
  // `complete` runs. As an effect event, `complete` sees the latest `params` without being a
  // dependency.
  useEffect(() => {
    if (isSignedIn && isInFront) complete();
  }, [isSignedIn, isInFront]);

  // Sibling order sets the stacking: the background, then the layer that dismisses the keyboard,
  // then the controls. While the buttons are hidden, the back arrow brings them back first, and
  // the next press leaves the screen.
  return (
    <View style={styles.screen}>
      <IntroBackground isBlurred={hideButtons || isKeyboardVisible} />
      <View aria-hidden onTouchStart={Keyboard.dismiss} style={styles.outside} />
      {params.modal && (
        <Press
          leadsOn
          accessibilityLabel="Back"
          onPress={() => (hideButtons ? setHideButtons(false) : goBack())}
          style={[styles.back, { top: insets.top + 8 }]}
        >
          <Icon name="chevron-left" size={32} color="#FFFFFF" />
        </Press>
      )}
      <View style={[styles.content, { paddingBottom: insets.bottom + 16 }]}>
        <ActivityIndicator size="large" color="#FFFFFF" animating={isRunning} />
        <MobileEmailLoginComponent hideButtons={hideButtons} setHideButtons={setHideButtons} />
        {!hideButtons && <ProviderButtons isKeyboardVisible={isKeyboardVisible} onChoose={signIn} />}
        <LegalNote />
      </View>
    </View>
  );
}

/**
 * `content` fills the screen above `outside`, so it must be "box-none": touches on its empty parts
 * then fall through and dismiss the keyboard, while its children still respond. The top of `back`
 * is set inline because the safe area inset is known only at render.
 */
const styles = createStyles(({ spacing }) => ({
  screen: view({ flex: 1, backgroundColor: "#000000" }),
  outside: view({ position: "absolute", inset: 0 }),
  content: view({
    flex: 1,
    alignItems: "center",
    justifyContent: "flex-end",
    gap: spacing.lg,
    pointerEvents: "box-none",
  }),
  back: view({ position: "absolute", left: spacing.base, padding: spacing.xs }),
}));
