// What lies over a story's picture: its caption, a button that shows the room as it was while it is held, and a heart.
import { LinearGradient } from "expo-linear-gradient";
import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { iconAssets } from "@/assets/icons";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { BlurView } from "@/components/layout/BlurView";
import { useScreenDimensions } from "@/components/layout/useScreenDimensions";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Confetti } from "@/components/motion/Confetti";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import type { StoryContent, StoryGroup } from "@/core/api/storiesApi";
import { shouldShowStoryHelper } from "@/core/device/flags";
import { runHaptic } from "@/core/device/haptics";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOnMount } from "@/core/useOnMount";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectIsContentLikedById } from "@/store/session/sessionSelectors";
import { pushLikedContent } from "@/store/session/sessionSlice";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { calculateEstimatedNumberOfLinesByWindowWidth } from "./storyTexts";

/**
 * Shared by the caption and the heart, so both leave and return at the same pace around the
 * "before" picture.
 */
const transition = { duration: 240 };
const fading = { initial: { opacity: 0 }, animate: { transition }, exit: { transition } };
/**
 * The 600 in `duration` repeats `throwDuration`, so the two change together; the whole comes to
 * 1900.
 */
const burst = { count: 200, delay: 0, throwDuration: 600, duration: 600 + 1300 };

type StoryViewProps = {
  item: StoryContent;
  /**
   * Goes into the analytics event only; likes are stored by `content_id` alone.
   */
  group_id: StoryGroup["id"];
  setInteraction: (isOn: boolean) => void;
};

/**
 * The like is read from the store and so outlasts this view, while the held picture, the confetti,
 * the opened caption and the hint are local and start over with each mount.
 */
export function StoryView({ item: { content_id, content }, group_id, setInteraction }: StoryViewProps) {
  const dispatch = useAppDispatch();
  const isLiked = useAppSelector((state) => selectIsContentLikedById(state, content_id));
  const { width } = useScreenDimensions();
  const { bottom } = useSafeAreaInsets();
  const [showBefore, setShowBefore] = useState(false);
  const [showConfetti, setShowConfetti] = useState(false);
  const [expanded, setExpanded] = useState(false);
  const [showHint, setShowHint] = useState(false);
  // The hint starts hidden and waits for the answer of `shouldShowStoryHelper`; a rejected promise
  // is swallowed and leaves it hidden.
  useOnMount(() => {
    shouldShowStoryHelper().then(setShowHint, () => undefined);
    // A control that goes under a finger reports no release.
    return () => setInteraction(true);
  });

  // `||` rather than `??`, so a blank "after" text also gives way to the "before" one. The last
  // fallback keeps this a string, whose length the estimate below reads.
  const description = content.after_image_description || content.before_image_description || "";
  // The estimate is an unrounded fraction, taken from the length and not from the layout. With a
  // window 390 wide a line holds (390 - 40) / 13, about 26.9 characters, so 53 characters give
  // 1.97 and no "See More", while 54 give 2.01 and show it.
  const hasMore = !expanded && calculateEstimatedNumberOfLinesByWindowWidth(description) > 2;
  // For the caption and the heart: the story's clock stands still while a finger is on them, and
  // runs on at release. Such touches do not reach the player's halves, so its own `isHeld` knows
  // nothing of them.
  const suspending = { onPressIn: () => setInteraction(false), onPressOut: () => setInteraction(true) };

  // Makes the handler for one end of the hold: `hold(true)` for the press, `hold(false)` for the
  // release. The picture and the interaction move in opposite ways, so while the "before" picture
  // shows, the story neither runs on nor takes taps. Either end gives a haptic and puts the hint
  // away.
  const hold = (isHeld: boolean) => () => {
    setShowHint(false);
    runHaptic();
    setShowBefore(isHeld);
    setInteraction(!isHeld);
  };

  // Works once per mount: `expanded` makes `hasMore` false, and nothing sets it back. The caption
  // stays pressable afterwards, but a press then gives no haptic.
  function expand() {
    if (!hasMore) return;
    runHaptic();
    setExpanded(true);
  }

  // There is no way back from a like here. Once the store reports the content as liked, a further
  // press neither pushes the id nor sends the event again. The confetti flag is not reset either,
  // so it bursts at most once per mount.
  function like() {
    if (isLiked) return;
    runHaptic();
    setShowConfetti(true);
    dispatch(pushLikedContent(content_id));
    trackEvent("like_story", { content_id, group_id }, true);
  }

  // The "before" picture is mounted from the start at opacity 0, so it can load ahead of the first
  // hold; until then `aria-hidden` keeps it from screen readers. The caption and the heart fade
  // out during a hold, but the compare button must stay outside `AnimatedPresence`: if it went
  // away under the finger, the release that ends the hold would not come.
  return (
    <>
      <View aria-hidden={!showBefore} style={[styles.before, { opacity: showBefore ? 1 : 0 }]}>
        <BlurView intensity={30} />
        <Picture
          source={content.before_image}
          alt="Before"
          placeholder={null}
          contentFit="contain"
          transition={120}
          style={StyleSheet.absoluteFill}
        />
      </View>
      <View style={[styles.foot, { paddingBottom: bottom + 16 }]}>
        <LinearGradient
          colors={["transparent", "rgba(0, 0, 0, 0.65)"]}
          locations={[0, 0.3]}
          style={styles.shade}
        />
        <AnimatedPresence visible={!showBefore} {...fading}>
          <Pressable role="button" {...suspending} onPress={expand} style={styles.caption}>
            <Text style={styles.style}>{content.style}</Text>
            <Text numberOfLines={expanded ? undefined : 2} style={styles.words}>
              {description}
            </Text>
            {hasMore && <Text style={[styles.words, styles.more]}>See More</Text>}
          </Pressable>
        </AnimatedPresence>
        <View style={styles.controls}>
          <Press
            onPressIn={hold(true)}
            onPressOut={hold(false)}
            onPress={() => undefined}
            style={styles.compare}
          >
            <View style={styles.circle}>
              <Picture source={iconAssets.BeforeAfter} style={[styles.icon, showBefore && styles.dimmed]} />
            </View>
            <Text selectable={false} style={styles.label}>
              Before / After
            </Text>
          </Press>
          {showHint && (
            <View style={styles.hint}>
              <AnimationView source={Animations.HandMarkWhite} speed={1.5} style={styles.hand} />
              <Text style={styles.words}>Tap and hold</Text>
            </View>
          )}
          <AnimatedPresence visible={!showBefore} {...fading} style={styles.heart}>
            <IconButton
              icon={isLiked ? "heart" : "heart-outline"}
              label={isLiked ? "Liked" : "Like"}
              size={48}
              iconSize={32}
              color={isLiked ? Colors.rose[500] : "white"}
              haptic={false}
              {...suspending}
              onPress={like}
            />
          </AnimatedPresence>
        </View>
      </View>
      {showConfetti && <Confetti key={content_id} {...burst} origin={{ x: width, y: -10 }} />}
    </>
  );
}

/**
 * `before` and `shade` fill areas that hold controls or lie over the player's halves, so they take
 * no touches. `foot` uses `box-none` for the same reason: its buttons work, and the gaps between
 * them let a tap through. Its `marginTop: "auto"` pushes it to the bottom of the parent.
 */
const styles = createStyles(({ spacing, fontFamily, textVariants }) => ({
  before: view({ ...StyleSheet.absoluteFill, pointerEvents: "none" }),
  foot: view({
    marginTop: "auto",
    gap: spacing.base,
    paddingTop: spacing.xl5,
    paddingHorizontal: spacing.xl,
    pointerEvents: "box-none",
  }),
  shade: view({ ...StyleSheet.absoluteFill, pointerEvents: "none" }),
  caption: view({ gap: spacing.xs }),
  style: text({ ...textVariants.lg, fontFamily: fontFamily.bold, color: "white" }),
  words: text({ fontSize: 13, lineHeight: 18, fontFamily: fontFamily.semibold, color: "white" }),
  more: text({ alignSelf: "flex-end", textDecorationLine: "underline" }),
  controls: view({ flexDirection: "row", alignItems: "flex-start" }),
  compare: view({ alignItems: "center", gap: spacing.xs }),
  circle: view({ padding: 10, borderRadius: 24, backgroundColor: "rgba(255, 255, 255, 0.2)" }),
  icon: image({ width: 28, height: 28 }),
  dimmed: image({ opacity: 0.5 }),
  label: text({ fontSize: 11, lineHeight: 14, fontFamily: fontFamily.medium, color: "white" }),
  hint: view({ flexDirection: "row", alignItems: "center", gap: spacing.xs }),
  hand: view({ width: 48, height: 48, transform: [{ rotate: "-135deg" }] }),
  heart: view({ marginLeft: "auto" }),
}));
