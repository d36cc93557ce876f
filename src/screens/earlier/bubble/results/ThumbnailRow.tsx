// The results as slivers, the selected one wider and in the middle. Dragging the row leafs through them; the entry that it
// comes to rest on is selected. Only those within the window are drawn.
import { useEffect } from "react";
import { Pressable, StyleSheet, useWindowDimensions, View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, {
  Easing,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { Thumbnail } from "@/components/pictures/thumbnail";
import { runHaptic } from "@/core/device/haptics";
import { clamp } from "@/core/utils/geometry";
import type { ProjectOutputWithExtras } from "@/store/bubble/bubbleState";
import { colors } from "@/theme/colors";
import { createStyles, view } from "@/theme/createStyles";
import { finishedImageOf, keyOf } from "./useOutputSelection";

const THUMBNAIL_WIDTH = 26;
const THUMBNAIL_HEIGHT = 36;
const THUMBNAIL_SPACING = 3;
/**
 * The distance from one resting sliver to the next, 29. `offset` is counted in it: entry 4 is in
 * the middle at 116.
 */
const PITCH = THUMBNAIL_WIDTH + THUMBNAIL_SPACING;
const PADDING = 16;
/** A throw goes on as far as it would in this time. */
const COAST_SECONDS = 0.15;

/**
 * The slivers and the padding above and below, 68 in all. The results screen subtracts it from the
 * picture's room.
 */
export const THUMBNAIL_ROW_HEIGHT = THUMBNAIL_HEIGHT + 2 * PADDING;

/**
 * Half the spacing on either side makes 26 + 3 = 29, one pitch. Without that match the offsets
 * would drift away from the slivers.
 */
const resting = { width: THUMBNAIL_WIDTH, margin: THUMBNAIL_SPACING / 2 };
/**
 * With its margins it takes 36 + 16 = 52. The track starts 26, half of that, left of the middle,
 * so the selected sliver is centred exactly.
 */
const chosen = { width: 36, margin: 8 };
const coast = { duration: 350, easing: Easing.out(Easing.cubic) };

type ThumbnailRowProps = {
  entries: ProjectOutputWithExtras[];
  selectedIndex: number;
  /**
   * The parent holds it; undefined means that no drag is under way. The row sets it through
   * `onScrub` and relies on `onSelect` to clear it.
   */
  scrubbed: number | undefined;
  enabled: boolean;
  onScrub: (index: number) => void;
  onSelect: (index: number) => void;
};

export function ThumbnailRow({
  entries,
  selectedIndex,
  scrubbed,
  enabled,
  onScrub,
  onSelect,
}: ThumbnailRowProps) {
  const { width } = useWindowDimensions();
  const offset = useSharedValue(selectedIndex * PITCH);
  // True from the start of a drag until the coast has landed. Meanwhile the finger or the coast
  // owns `offset`, and the effect below must not move it.
  const isDriven = useSharedValue(false);
  const isScrubbing = scrubbed !== undefined;
  const last = entries.length - 1;

  // Brings the row along when the selection changes elsewhere, by a turned page or a pressed
  // sliver.
  useEffect(() => {
    if (!isDriven.get()) offset.set(withTiming(selectedIndex * PITCH));
  }, [selectedIndex, isDriven, offset]);

  const leafTo = (index: number) => {
    runHaptic("light");
    onScrub(index);
  };
  // Tells each entry that passes the middle, in the drag and in the coast. The change comes
  // halfway between two: an offset of 43 is still entry 1, 44 is entry 2. The -1 of a row at rest
  // makes the first entry of a new drag count as a change, so scrubbing begins at once.
  useAnimatedReaction(
    () => (isDriven.get() ? Math.round(offset.get() / PITCH) : -1),
    (index, before) => {
      if (index >= 0 && index !== before) scheduleOnRN(leafTo, index);
    },
  );

  const pan = Gesture.Pan()
    .enabled(enabled && last > 0)
    .activeOffsetX([-6, 6])
    .onStart(() => isDriven.set(true))
    .onChange(({ changeX }) => offset.set(clamp(offset.get() - changeX, 0, last * PITCH)))
    .onEnd(({ velocityX }) => {
      // The landing place is worked out from the speed: at offset 100 with a velocity of -400, 100
      // + 60 = 160 is 5.5 pitches, which rounds to entry 6 and an offset of 174. The clamp keeps a
      // hard throw within the entries.
      const index = clamp(Math.round((offset.get() - velocityX * COAST_SECONDS) / PITCH), 0, last);
      offset.set(
        withTiming(index * PITCH, coast, (hasArrived) => {
          // A new drag interrupts the coast. Its entry must then not be selected, and `isDriven`
          // stays true for the drag that took over.
          if (!hasArrived) return;
          isDriven.set(false);
          scheduleOnRN(onSelect, index);
        }),
      );
    });

  const track = useAnimatedStyle(() => ({ transform: [{ translateX: -offset.get() }] }));

  function press(index: number) {
    // A mouse that has dragged the row also clicks what it held.
    if (isScrubbing) return;
    runHaptic("light");
    onSelect(index);
  }

  const middle = scrubbed ?? selectedIndex;
  // At a width of 390 this is 14. With entry 20 in the middle, entries 6 to 33 are drawn, enough
  // to pass both edges of the window.
  const reach = Math.ceil(width / PITCH);
  const first = Math.max(0, middle - reach);
  // The slivers left out before `first` take no room, so the track is moved right by their
  // pitches, here 6 * 29 = 174. Without this the row would jump whenever `first` changes.
  return (
    <GestureDetector gesture={pan}>
      <View collapsable={false} style={styles.frame}>
        <Animated.View style={[styles.track, { left: width / 2 - THUMBNAIL_WIDTH + first * PITCH }, track]}>
          {entries.slice(first, middle + reach).map((entry, place) => (
            <Sliver
              key={keyOf(entry)}
              label={`Result ${first + place + 1}`}
              imageId={finishedImageOf(entry)}
              isSelected={!isScrubbing && first + place === selectedIndex}
              disabled={!enabled}
              onPress={() => press(first + place)}
            />
          ))}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

type SliverProps = {
  label: string;
  /**
   * Undefined while the picture is unfinished; the sliver then shows its grey background.
   */
  imageId?: string;
  isSelected: boolean;
  disabled: boolean;
  onPress: () => void;
};

function Sliver({ label, imageId, isSelected, ...press }: SliverProps) {
  const { width, margin } = isSelected ? chosen : resting;
  // Width and margins glide to their new values when the selection changes. During a drag no
  // sliver is selected, so they are all brought to one pitch.
  const size = useAnimatedStyle(() => ({
    width: withTiming(width),
    marginLeft: withTiming(margin),
    marginRight: withTiming(margin),
  }));
  return (
    <Animated.View style={[styles.sliver, size]}>
      <Pressable
        role="radio"
        aria-label={label}
        aria-checked={isSelected}
        {...press}
        style={StyleSheet.absoluteFill}
      >
        {imageId && (
          <Thumbnail source={imageId} size="smallpreview" transition={160} style={StyleSheet.absoluteFill} />
        )}
      </Pressable>
    </Animated.View>
  );
}

const styles = createStyles(() => ({
  frame: view({ height: THUMBNAIL_ROW_HEIGHT, overflow: "hidden" }),
  track: view({ position: "absolute", top: PADDING, flexDirection: "row" }),
  sliver: view({
    height: THUMBNAIL_HEIGHT,
    overflow: "hidden",
    borderRadius: 5,
    backgroundColor: colors.gray200,
  }),
}));
