// Asks an anonymous user to keep their work. Shown while the session says so; closing it completes the back press
// that opened it.
import { useEffect } from "react";
import { ActivityIndicator, View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Sheet } from "@/components/overlays/sheets/Sheet";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { useCloseWithScreen } from "@/core/navigation";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { isOffered } from "@/core/services/auth/providerDialogs";
import type { ProviderName } from "@/core/services/auth/wire";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectShowLoginSheet } from "@/store/session/sessionSelectors";
import { setShowLoginSheet } from "@/store/session/sessionSlice";
import { createStyles, text, view } from "@/theme/createStyles";
import { ProviderLogo } from "@/components/icons/ProviderLogo";
import { useProviderSignIn } from "./hooks/useProviderSignIn";

/**
 * The order here is the order of the tiles. Providers that `isOffered` turns down are filtered out
 * at render, so an entry in this list does not guarantee a tile.
 */
const providers: { provider: ProviderName; name: string; color?: string }[] = [
  { provider: "google", name: "Google" },
  { provider: "apple", name: "Apple", color: "#000000" },
  { provider: "facebook", name: "Facebook", color: "#0866FF" },
];

/**
 * Visibility lives in the store and not in the component: the close button, the sheet's own
 * closing and a completed sign-in all go through `close`, which clears the flag. The sheet stays
 * rendered while hidden and is told through `visible` when to show.
 */
export function LoginBottomSheet() {
  const dispatch = useAppDispatch();
  const isVisible = useAppSelector(selectShowLoginSheet);
  const close = () => void dispatch(setShowLoginSheet(false));
  // The returned function goes to `onClosed`, not `onClose`. So the flag is cleared first, and the
  // pending back press is completed once the sheet reports that it has closed. Swapping the two
  // would leave the flag set when the user closes the sheet.
  const closeScreen = useCloseWithScreen(isVisible, close);
  // Passed as the completion callback, so a successful sign-in closes the sheet just as the user
  // would.
  const { isRunning, signIn } = useProviderSignIn(close);

  // The component can be mounted long before the sheet is shown, so the events depend on
  // `isVisible` and not on mounting. Each change to visible logs both once; other renders and the
  // change back to hidden log nothing.
  useEffect(() => {
    if (!isVisible) return;
    trackEvent("login_sheet_viewed", {}, true);
    trackEvent("login_prompt", {}, true);
  }, [isVisible]);

  return (
    <Sheet
      label="Save Your Progress"
      visible={isVisible}
      onClose={close}
      onClosed={closeScreen}
      contentStyle={styles.content}
    >
      <ActivityIndicator size="large" animating={isRunning} />
      <IconButton icon="x" label="Close" onPress={close} style={styles.close} />
      <Text role="heading" aria-level={2} style={styles.title}>
        Save Your Progress
      </Text>
      <Text style={styles.message}>
        Create an account or sign in now to save and access your projects from any device
      </Text>
      <View style={styles.row}>
        {providers
          .filter(({ provider }) => isOffered(provider))
          .map(({ provider, name, color }) => (
            <Press
              key={provider}
              accessibilityLabel={`Continue with ${name}`}
              onPress={() => signIn(provider)}
              style={styles.provider}
            >
              <ProviderLogo provider={provider} size={32} color={color} />
            </Press>
          ))}
      </View>
    </Sheet>
  );
}

/**
 * The close button is positioned absolutely, so it takes no part in the centred column or its
 * gaps. The provider row needs its full width: in a centred column it would otherwise shrink to
 * its tiles and leave nothing to distribute. Three tiles of 80 in a row 360 wide leave 120, shared
 * out as four spaces of 30.
 */
const styles = createStyles(({ spacing, fontFamily, colors }) => ({
  content: view({ alignItems: "center", gap: spacing.lg }),
  close: view({ position: "absolute", top: 0, left: spacing.lg }),
  title: text({ fontSize: 24, lineHeight: 32, fontFamily: fontFamily.semibold }),
  message: text({ fontSize: 16, lineHeight: 24, textAlign: "center", color: colors.gray[500] }),
  row: view({ width: "100%", flexDirection: "row", justifyContent: "space-evenly", paddingTop: spacing.sm }),
  provider: view({
    width: 80,
    height: 80,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 15,
    borderWidth: 2,
    borderColor: "#D3D3D3",
  }),
}));
