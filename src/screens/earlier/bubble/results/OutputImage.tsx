// One result, large, with what can be done on it. It fills its page.
import { StatusBar } from "expo-status-bar";
import { useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { GestureDetector } from "react-native-gesture-handler";
import Animated from "react-native-reanimated";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { blurHash } from "@/core/constants";
import { useManagedTimeouts } from "@/core/useManagedTimeouts";
import type { Size } from "@/core/utils/geometry";
import { setHideBubbleView } from "@/store/bubble/bubbleActions";
import { selectProjectInputImage } from "@/store/bubble/bubbleSelectors";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import { editCurrentOutput } from "../editCurrentOutput";
import { springy } from "../motion";
import { BubblePreview } from "./BubblePreview";
import { CompareCorner } from "./CompareCorner";
import { RatingBox } from "./RatingBox";
import { useFullView } from "./useFullView";

/**
 * In milliseconds. `preview` holds back the small ring's entrance after a comparison as well,
 * since the ring is mounted anew each time.
 */
const delays = { tapsAgain: 1000, editorCovers: 300, preview: 700 };

type OutputImageProps = {
  /** The picture's, while it is not zoomed. */
  size: Size;
  /**
   * Also the key by which `RatingBox` looks up whether the picture was rated, so the same picture
   * must keep the same string.
   */
  imageURL: string;
  /**
   * An edited picture carries a badge in the place where the thumbs would be.
   */
  isEdited: boolean;
  /**
   * True for the page in view. Neighbouring pages are drawn too, but without the original, the
   * small ring or the hidden status bar, and their tap and zoom handling is told to stay off.
   */
  isSelected: boolean;
};

export function OutputImage({ size, imageURL, isEdited, isSelected }: OutputImageProps) {
  const dispatch = useAppDispatch();
  const original = useAppSelector(selectProjectInputImage);
  const { scheduleTimeout, clearManagedTimeout } = useManagedTimeouts();
  // Set by the compare corner alone. It uncovers the original, puts up the "ORIGINAL" label and
  // takes the small ring away.
  const [isComparing, setComparing] = useState(false);
  /** A finger that slips off a button is not meant for the picture. */
  const [blockTapZoom, setBlockTapZoom] = useState(false);
  // The id of the pending timer, 0 before the first. It is kept in a ref because no drawing
  // depends on it.
  const unblocking = useRef(0);
  // The hook gets the unzoomed size and whether it may react at all. What it returns is spread
  // over three nested views: `frame` on the outer one that receives the gesture, then `zoomStyle`,
  // then `dragStyle` on the box that has the picture's size. In full view the controls below are
  // unmounted, so the hint and the ring start afresh on the way back.
  const { isFullView, isZoomed, handleImageTap, gesture, frame, zoomStyle, dragStyle } = useFullView(
    size,
    isSelected && !blockTapZoom,
  );

  // Shared by the thumbs and the compare corner. A press blocks taps on the picture at once; a
  // release lifts the block one second later. The pending timer is cleared first in either case:
  // with a release at 0 ms and a new press at 600 ms, the old timer would otherwise lift the block
  // at 1000 ms, in the middle of the second hold.
  function onHold(isHeld: boolean) {
    clearManagedTimeout(unblocking.current);
    if (isHeld) setBlockTapZoom(true);
    else unblocking.current = scheduleTimeout(() => setBlockTapZoom(false), delays.tapsAgain);
  }

  // The editor is asked for first, and the full view is told of the change 300 ms later, when the
  // editor is meant to cover the picture. In the other order the picture would be seen changing
  // before the editor came.
  function onEditPress() {
    dispatch(editCurrentOutput());
    scheduleTimeout(() => handleImageTap(false), delays.editorCovers);
  }

  // Shared by the result and the original, so that both fill the same box and lie exactly on each
  // other during a comparison. The original sits inside the zoomed and dragged views for the same
  // reason.
  const picture = { style: StyleSheet.absoluteFill, transition: 80 };
  return (
    <View style={isFullView ? StyleSheet.absoluteFill : [size, styles.card]}>
      {isFullView && isSelected && <StatusBar hidden />}
      <GestureDetector gesture={gesture}>
        <View {...frame} style={styles.frame}>
          <Animated.View style={zoomStyle}>
            <Animated.View style={[size, dragStyle]}>
              <Picture
                {...picture}
                source={imageURL}
                alt="The renovation"
                placeholder={{ blurhash: blurHash }}
              />
              {/* Loaded ahead, so that a hold shows it at once. */}
              {isSelected && (
                <View style={[styles.overlay, { opacity: isComparing ? 1 : 0 }]}>
                  <Picture {...picture} source={original} />
                </View>
              )}
            </Animated.View>
          </Animated.View>
        </View>
      </GestureDetector>
      {!isFullView && (
        <>
          {isSelected && !isComparing && (
            <AnimatedPresence
              visible
              initial={{ opacity: 0, translateY: 25 }}
              animate={springy(400, delays.preview)}
              style={styles.preview}
            >
              <BubblePreview scale={0.8} onPress={() => dispatch(setHideBubbleView(false))} />
            </AnimatedPresence>
          )}
          {isComparing && <Text style={styles.original}>ORIGINAL</Text>}
          {isEdited ? (
            <Row gap={4} style={styles.edited}>
              <Icon name="auto-fix" size={14} color="white" />
              <Text style={styles.editedText}>Edited</Text>
            </Row>
          ) : (
            <RatingBox imageURL={imageURL} onHold={onHold} />
          )}
          <CompareCorner
            isSelected={isSelected}
            isComparing={isComparing}
            onHold={(isHeld) => {
              // The comparison ends with the release, while the block on taps lasts a second
              // longer. The thumbs pass `onHold` directly and so block taps without uncovering the
              // original.
              setComparing(isHeld);
              onHold(isHeld);
            }}
          />
        </>
      )}
      {isZoomed && (
        <Press onPress={onEditPress} style={styles.edit}>
          <Text style={styles.editText}>Edit</Text>
        </Press>
      )}
    </View>
  );
}

/**
 * `overlay` takes no touches because the original stays mounted above the result even when its
 * opacity is 0. The badge, the ring and the label are placed absolutely and take no room from the
 * picture.
 */
const styles = createStyles(({ borderRadius, fontFamily }) => ({
  card: view({ overflow: "hidden", borderRadius: 24 }),
  frame: view({ flex: 1, alignItems: "center", justifyContent: "center", overflow: "hidden" }),
  overlay: view({ ...StyleSheet.absoluteFill, pointerEvents: "none" }),
  preview: view({ position: "absolute", top: 10, left: 0 }),
  original: text({
    position: "absolute",
    top: 12,
    right: 16,
    paddingHorizontal: 8,
    overflow: "hidden",
    borderRadius: 6,
    fontSize: 10,
    lineHeight: 20,
    fontFamily: fontFamily.bold,
    backgroundColor: "white",
  }),
  edited: view({
    position: "absolute",
    bottom: 12,
    left: 16,
    height: 26,
    paddingHorizontal: 10,
    borderRadius: borderRadius.full,
    backgroundColor: colors.primary,
  }),
  editedText: text({ fontSize: 11, fontFamily: fontFamily.semibold, color: "white" }),
  edit: view({
    position: "absolute",
    top: 52,
    right: 32,
    paddingVertical: 8,
    paddingHorizontal: 18,
    borderRadius: borderRadius.full,
    backgroundColor: "#3F3F46",
  }),
  editText: text({ fontSize: 14, lineHeight: 20, fontFamily: fontFamily.semibold, color: "white" }),
}));
