/*
 * Carries out what the developer screen's controls ask for. A press arrives as an entry id, which
 * is looked up in FLAGS: buttons run the handler filed under that id, toggles write one remote
 * config field to the store. Just the reset touches `loading`, which the screen shows as a
 * spinner.
 */
import { useState } from "react";
import { copyText } from "@/core/device/clipboard";
import { clearKeyValueStore } from "@/core/device/keyValueStore";
import { logger } from "@/core/logger";
import { navigate } from "@/core/navigation";
import { showDialog, showFailure } from "@/core/overlays";
import { auth } from "@/core/services/auth/auth";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";
import { useAppDispatch } from "@/store/hooks";
import { setRemoteConfig } from "@/store/session/sessionSlice";
import { type FlagId, FLAGS } from "./flags";

/** Who is signed in, with either identity service, and where that account's push messages go. */
const sessionKeys = /^(accountSession|accountHoldings|pushTokenHolders|browserPushToken|firebase:.*)$/;

async function copyAuthToken() {
  // A failed token request becomes undefined, so it ends in the same failure message as a missing
  // token or an unsuccessful copy.
  const token = await auth.getIdToken().catch(() => undefined);
  if (token && (await copyText(token))) showDialog({ title: "Copied to clipboard" });
  else showFailure("Token Not Copied");
}

function testCrashReporting() {
  // Wraps a sender so that the success dialog follows it; if `send` throws, no success is shown.
  const sent = (what: string, send: () => void) => () => {
    send();
    showDialog({ title: "Success", message: `Test ${what} sent to Sentry` });
  };
  const error = () => crashReporting.captureException(new Error("Test error from PowerUser screen"));
  const message = () => crashReporting.captureMessage("Test message from PowerUser screen", "info");
  // Left unwrapped, since a dialog after the throw would never be reached.
  const crash = () => {
    throw new Error("Test crash from PowerUser screen");
  };
  showDialog({
    title: "Test Sentry Error",
    message: "Choose error type to test",
    buttons: [
      { text: "Test Error", onPress: sent("error", error) },
      { text: "Test Crash", onPress: crash },
      { text: "Test Message", onPress: sent("message", message) },
      { text: "Cancel", style: "cancel" },
    ],
  });
}

export function useGetActions() {
  const dispatch = useAppDispatch();
  const [loading, setLoading] = useState(false);

  // Both outcomes are handled inside `then`, so a failed clearing is logged and the spinner still
  // goes away. The Redux state is not reset here, and the dialog asks for a restart.
  async function reset() {
    setLoading(true);
    await clearKeyValueStore(sessionKeys).then(
      () => showDialog({ title: "Reset successful", message: "Please close and reopen the app" }),
      (error) => logger.error("Failed to clear the device's values:", error),
    );
    setLoading(false);
  }

  // The property names must match the button ids in FLAGS, because `onPress` finds the handler by
  // id.
  const buttons = {
    "copy-auth-token": copyAuthToken,
    "test-sentry-error": testCrashReporting,
    reset,
    survey: () => navigate("WhatsNextSurveyScreen"),
    onboarding: () => navigate("MobileIntroNavigator", { screen: "OnboardingV2" }),
  };

  function onPress(id: FlagId, { flag = false } = {}) {
    // The `!` relies on the id coming from an entry of FLAGS itself, as the developer screen does
    // it.
    const entry = FLAGS.find((one) => one.id === id)!;
    // `void` drops the promise of the async handlers. Past this line the entry is a toggle:
    // "masonry-feed" with `flag` true dispatches `{ enableMasonryFeed: true }`.
    if (entry.type === "BUTTON") return void buttons[entry.id]();
    // Bubbles can only be turned on.
    dispatch(setRemoteConfig({ [entry.key]: flag || entry.key === "enableBubbles" }));
  }

  return { onPress, loading };
}
