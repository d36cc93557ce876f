// Presents the tool or mode that the remote configuration names, once in a run of the app. It waits unseen until its
// video has loaded, so that it opens on a playing one.
import { useEffect, useEffectEvent, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { BlurView } from "@/components/layout/BlurView";
import { Screen } from "@/components/layout/Screen";
import { useDismissKey } from "@/components/overlays/useDismissKey";
import { VideoPlayer } from "@/components/pictures/VideoPlayer";
import { Text } from "@/components/text/Text";
import { runAppVersionCheck } from "@/core/appActions/runAppVersionCheck";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import type { HomeIntroModalConfig } from "@/core/services/remoteConfig/types";
import { useProjectFlow } from "@/flows/projectFlow/useProjectFlow";
import { Modes } from "@/flows/tools/modes";
import { Tools } from "@/flows/tools/tools";
import { useAppSelector } from "@/store/hooks";
import { selectHomeIntroModal } from "@/store/session/remoteConfigSelectors";
import {
  selectIsUpdateAvailable,
  selectShouldForceUpdate,
  selectShowHomeIntroModal,
} from "@/store/session/sessionSelectors";
import { createStyles, text, view } from "@/theme/createStyles";

/**
 * Shared by the fade in and the fade out, so both take 300 ms.
 */
const fade = { duration: 300, easing: Easing.inOut(Easing.ease) };

/**
 * Decides whether the intro exists at all. `Intro` is mounted as soon as there is a video address,
 * well before it may be seen, because the video has to load inside it.
 */
export function HomeIntroModal() {
  const config = useAppSelector(selectHomeIntroModal);
  const [isGone, setIsGone] = useState(false);
  // A missing configuration and an empty address both end here, so no player is created without a
  // source.
  if (isGone || !config?.assetUrl) return null;
  // `assetUrl` is passed again by itself because the check above narrows that property, but not
  // the type of the spread object. `onGone` unmounts the intro and its player.
  return <Intro {...config} assetUrl={config.assetUrl} onGone={() => setIsGone(true)} />;
}

/**
 * `Required` lets `Intro` read the fields without checks of its own, though only `assetUrl` has
 * been tested at run time.
 */
type IntroProps = Required<HomeIntroModalConfig> & { onGone: () => void };

function Intro({ enabled, toolId, title, subTitle, assetUrl, onGone }: IntroProps) {
  const isAskedFor = useAppSelector(selectShowHomeIntroModal);
  const isUpdateAvailable = useAppSelector(selectIsUpdateAvailable);
  const isUpdateForced = useAppSelector(selectShouldForceUpdate);
  const { onQuickActionPress } = useProjectFlow();
  const [isVideoLoaded, setIsVideoLoaded] = useState(false);
  // The phases run one way, from hidden to visible to closing. Nothing sets "hidden" again, so an
  // intro that has been closed can't reopen while it waits to be unmounted.
  const [phase, setPhase] = useState<"hidden" | "visible" | "closing">("hidden");
  // Setting state while rendering makes React render again at once, and the test for "hidden"
  // keeps that from looping. The conditions may come true in any order: a video that loads first
  // simply waits until the store asks for the modal.
  if (phase === "hidden" && isAskedFor && enabled && isVideoLoaded) setPhase("visible");

  // The configured id may belong to a tool or to a mode, so both lists are searched. If neither
  // knows it, both results stay undefined.
  const tool = Tools.find(({ id }) => id === toolId);
  const mode = Modes.find(({ id }) => id === toolId);
  const report = (event: string) => trackEvent(event, { tool: tool?.id, mode: mode?.id });

  const opacity = useSharedValue(0);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  // As an effect event it sees the current tool and mode without being a dependency, so a change
  // in them can't replay the fade or report a second showing.
  const appear = useEffectEvent(() => {
    animateNextLayout();
    opacity.set(withTiming(1, fade));
    report("home_intro_modal_shown");
  });
  useEffect(() => {
    if (phase === "visible") appear();
  }, [phase]);

  // Both ways out end here. The "closing" phase stops touches at once, so a second tap during the
  // fade can't leave twice, while the view stays mounted until the fade is over.
  function leave(event: string) {
    setPhase("closing");
    // The callback of `withTiming` runs on the UI thread, and `onGone` sets React state, so the
    // call has to be scheduled back to the JavaScript side.
    opacity.set(withTiming(0, fade, () => scheduleOnRN(onGone)));
    report(event);
  }
  const close = () => leave("home_intro_modal_closed");
  // The dismiss key is handled only while the intro is visible, neither while it waits unseen nor
  // during the fade out.
  useDismissKey(phase === "visible", close);

  // A matching tool wins over a mode, and a mode marked `soon` counts as not startable. For such a
  // mode, or an unknown id, the version check runs and the intro stays open, since `leave` is
  // never reached.
  function start() {
    const startable = tool ?? (mode?.soon ? undefined : mode);
    // What this version cannot start, a later one can.
    if (!startable) return runAppVersionCheck(true, isUpdateAvailable, isUpdateForced);
    // The intro starts to fade before the project flow takes over, and the fade goes on while that
    // flow navigates.
    leave("home_intro_modal_clicked");
    onQuickActionPress(startable.id, "navigate", true);
  }

  // The whole tree is rendered even when hidden. The player must be mounted to report that it has
  // loaded, and that report is what allows the phase to change; returning null here would leave
  // the intro hidden for good.
  return (
    <Animated.View
      role="dialog"
      aria-label="What's new"
      accessibilityViewIsModal
      style={[styles.overlay, phase !== "visible" && styles[phase], fading]}
    >
      <BlurView intensity={70} />
      <Screen style={styles.veil}>
        <View style={styles.top}>
          <IconButton icon="close" label="Close" color="white" onPress={close} />
          <Text style={styles.kicker}>{"WHAT'S NEW"}</Text>
          <View style={styles.emptyCell} />
        </View>
        <ScrollView contentContainerStyle={styles.column}>
          <Text role="heading" aria-level={2} style={styles.title}>
            {title}
          </Text>
          <Text style={styles.subTitle}>{subTitle}</Text>
          <VideoPlayer
            source={assetUrl}
            loop
            shouldPlay
            isMuted
            volume={0}
            onPlaybackStatusUpdate={({ isLoaded }) => isLoaded && setIsVideoLoaded(true)}
            style={styles.video}
          />
          <Button label="Let's go!" size="lg" onPress={start} style={styles.start} />
        </ScrollView>
      </Screen>
    </Animated.View>
  );
}

/**
 * `hidden` and `closing` are looked up by the name of the phase, so these keys must match the
 * phase values. `emptyCell` fills the right end of the top row, which keeps the kicker near the
 * middle opposite the close button.
 */
const styles = createStyles(({ colors, spacing, fontFamily, textVariants, displayVariants }) => ({
  overlay: view({ ...StyleSheet.absoluteFill, zIndex: 30 }),
  hidden: view({ display: "none" }),
  closing: view({ pointerEvents: "none" }),
  veil: view({ backgroundColor: "rgba(0,0,0,0.45)" }),
  top: view({
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    padding: spacing.sm,
  }),
  kicker: text({
    ...textVariants.sm,
    letterSpacing: 1,
    fontFamily: fontFamily.bold,
    color: colors.gray[200],
  }),
  emptyCell: view({ width: 40 }),
  column: view({
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.base,
    paddingHorizontal: "10%",
    paddingBottom: spacing.xl4,
  }),
  title: text({
    ...displayVariants.lg,
    fontFamily: fontFamily.semibold,
    color: "white",
    textAlign: "center",
  }),
  subTitle: text({
    ...textVariants.base,
    fontFamily: fontFamily.semibold,
    color: "white",
    textAlign: "center",
  }),
  video: view({ width: "100%", maxWidth: 400, aspectRatio: 1 }),
  start: view({ width: "70%", backgroundColor: colors.primary }),
}));
