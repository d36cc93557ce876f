// A tutorial's video over the whole screen. It plays as soon as it shows.
import { useEffect, useEffectEvent } from "react";
import { StyleSheet, View } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import { Text } from "@/components/text/Text";
import { useScreenDimensions } from "@/components/layout/useScreenDimensions";
import { VideoPlayer } from "@/components/pictures/VideoPlayer";
import { setAudioModeAsync } from "@/core/device/audio";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { createStyles, text, view } from "@/theme/createStyles";

/** Where the video was opened from. */
export type TutorialContext = { tutorialId: string; surface: string; sectionSource?: string };

type VideoModalProps = {
  visible: boolean;
  /**
   * The caller owns `visible` and has to set it to false here; the modal does not hide itself.
   */
  onClose: () => void;
  videoUrl: string;
  title?: string;
  /**
   * Without it the video works the same but nothing is tracked.
   */
  analyticsContext?: TutorialContext;
};

/**
 * Shape of the video box, used in both directions: to get a height from the width, and the width
 * back from the final height.
 */
const widthToHeight = 270 / 517;
/**
 * Kept free for the title row, which is at least 44 high and has a margin below it.
 */
const roomForControls = 80;

export function OlvoTutorialVideoModal({
  visible,
  onClose,
  videoUrl,
  title,
  analyticsContext,
}: VideoModalProps) {
  const insets = useSafeAreaInsets();
  const window = useScreenDimensions();
  const available = window.height - insets.top - insets.bottom - roomForControls;
  // The tallest box that fits both ways. In a window of 400 by 800 with insets of 50 and 30, the
  // width would allow 0.88 * 400 / 0.522, about 674, but only 640 is available. The box becomes
  // 640 high and about 334 wide.
  const height = Math.min((0.88 * window.width) / widthToHeight, available);

  // An effect event reads the latest context without being a dependency. As a dependency, a new
  // context object on a later render would report the opening again.
  const reportOpening = useEffectEvent(() => report("olvo_tutorial_video_opened", analyticsContext));
  useEffect(() => {
    if (!visible) return;
    // Not awaited, and a failure is swallowed, so trouble with the audio mode neither delays nor
    // prevents the video.
    setAudioModeAsync().catch(() => undefined);
    reportOpening();
  }, [visible]);

  // Makes one handler for each way of closing, so that all of them share the check, the report and
  // the call to `onClose`.
  const closeBy = (close_method: "backdrop" | "close_button" | "system_back") => () => {
    // A press that arrives after hiding, while the window may still be on screen, is neither
    // reported nor passed on.
    if (!visible) return;
    report("olvo_tutorial_video_closed", analyticsContext, { close_method });
    onClose();
  };

  return (
    <OverlayWindow
      visible={visible}
      backdropColor="rgba(0, 0, 0, 0.8)"
      onRequestClose={closeBy("system_back")}
    >
      <View style={styles.centre}>
        <Animated.View entering={FadeIn.duration(250)} style={{ width: height * widthToHeight }}>
          <View style={styles.top}>
            <Text role="heading" aria-level={2} numberOfLines={2} style={styles.title}>
              {title}
            </Text>
            <IconButton
              icon="close"
              label="Close tutorial video"
              accessibilityHint="Returns to the previous screen"
              color="white"
              hitSlop={16}
              onPress={closeBy("close_button")}
              style={styles.close}
            />
          </View>
          <View
            role="group"
            aria-label={title ? `${title} video` : "Tutorial video"}
            style={[styles.box, { height }]}
          >
            <VideoPlayer
              source={videoUrl}
              shouldPlay={visible}
              resizeMode="cover"
              nativeControls
              fullScreen
            />
          </View>
        </Animated.View>
      </View>
      <Press
        accessibilityLabel="Dismiss video"
        accessibilityHint="Closes the tutorial player"
        activeScale={1}
        haptic={false}
        onPress={closeBy("backdrop")}
        style={StyleSheet.absoluteFill}
      />
    </OverlayWindow>
  );
}

/**
 * Sends an event with the context in the snake case of the analytics keys. For tutorial "t1" on
 * surface "home", closed by the backdrop, it sends `tutorial_id: "t1"`, `surface: "home"` and
 * `close_method: "backdrop"`.
 */
function report(event: string, context: TutorialContext | undefined, more?: object) {
  if (!context) return;
  const { tutorialId, surface, sectionSource } = context;
  // Leaves the key out entirely when there is no section, instead of sending it as undefined.
  const source = sectionSource ? { section_source: sectionSource } : {};
  trackEvent(event, { tutorial_id: tutorialId, surface, ...source, ...more });
}

/**
 * `box-none` lets a press beside the video pass through the centring view to the backdrop's
 * button, while the video and the close button still receive theirs.
 */
const styles = createStyles((theme) => ({
  // Above the backdrop's button, which follows it so that the focus starts on the close button.
  centre: view({
    flex: 1,
    zIndex: 1,
    alignItems: "center",
    justifyContent: "center",
    pointerEvents: "box-none",
  }),
  top: view({
    flexDirection: "row",
    alignItems: "center",
    gap: theme.spacing.base,
    minHeight: 44,
    marginBottom: theme.spacing.sm,
  }),
  title: text({
    flex: 1,
    fontSize: 17,
    lineHeight: 22,
    fontFamily: theme.fontFamily.semibold,
    color: "white",
  }),
  close: view({ backgroundColor: "rgba(255, 255, 255, 0.2)" }),
  box: view({ borderRadius: 24, overflow: "hidden", backgroundColor: "black" }),
}));
