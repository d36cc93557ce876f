// The picture that the user works on, in its rounded frame: zoomed and moved by the fingers, compared with the original,
// and with the tools for selecting an area of it.
import { BlurTargetView } from "expo-blur";
import { type RefObject, useState } from "react";
import { Image, Keyboard, StyleSheet, View } from "react-native";
import { GestureDetector } from "react-native-gesture-handler";
import Animated from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { SelectionToolsProps } from "@/components/marking/selection/SelectionTools";
import { useGetKeyboardVisibility } from "@/components/keyboard/useGetKeyboardVisibility";
import { useRestingWindow } from "@/components/layout/useRestingWindow";
import { selectShownImageId } from "@/flows/workspace/renovation/renovationSelectors";
import { selectFeedbackModalSettings } from "@/store/bubble/bubbleSelectors";
import { containedSize } from "@/core/utils/geometry";
import { imageUrl } from "@/core/utils/imageUrl";
import { useAppSelector } from "@/store/hooks";
import { selectInputImageId, selectWorkspaceOutputImageSize } from "@/store/workspace/projectSelectors";
import { selectMarkedArea } from "@/store/workspace/workspaceOptionSelectors";
import { createStyles, view } from "@/theme/createStyles";
import { RenovationLoadingOverlay } from "../RenovationLoadingOverlay";
import { CompareButton } from "../rating/CompareButton";
import { RatingButtons } from "../rating/RatingButtons";
import { AREA_MARGIN, areaBox, coverScaleOf, outlineIn } from "./canvasArea";
import { CanvasPicture } from "./CanvasPicture";
import { pictureTexts } from "./pictureTexts";
import { pictureToBlur } from "./pictureToBlur";
import { SelectionOverlay } from "./SelectionOverlay";
import { useCanvasZoom } from "./useCanvasZoom";
import { useScreenshotEvent } from "@/flows/workspace/useScreenshotEvent";

/**
 * The three omitted props are worked out here: the dimensions come from the box, the picture's
 * size from fitting it into that box, and loading from zedeVivavuLoading. The other selection
 * props are passed on to SelectionOverlay as they come.
 */
type DisplayImageSectionProps = Omit<SelectionToolsProps, "imageDimensions" | "pictureSize" | "loading"> & {
  /** A confirmed area is held, and stays drawn. */
  hasActiveSelection: boolean;
  /** The area is being sent with a prompt. */
  zedeVivavuLoading: boolean;
  /** Bound to the picture with the area drawn on it, for a capture. */
  selectionViewShotRef: RefObject<View | null>;
};

/**
 * Draws the picture up to twice. The lower copy is zoomed, compared and used as the blur target.
 * The second exists only while an area is being drawn or held, and lies over the first inside the
 * view that gets captured, together with the drawn area. Both copies use the same box and the same
 * zoom.contentStyle, so they cover each other exactly; a change to the size or style of one must
 * be made to the other too, or the outline would no longer fit what is seen beneath it.
 */
export function DisplayImageSection({
  selectionMode,
  hasActiveSelection,
  zedeVivavuLoading,
  selectionViewShotRef,
  ...selection
}: DisplayImageSectionProps) {
  const window = useRestingWindow();
  const box = areaBox(window, useSafeAreaInsets());
  const pictureSize = useAppSelector(selectWorkspaceOutputImageSize);
  // The margin is taken off on both sides, as styles.area applies it all round: a window 400 wide
  // with a margin of 10 would leave 380.
  const coverScale = coverScaleOf(pictureSize, box, window.width - 2 * AREA_MARGIN);

  const inputImageId = useAppSelector(selectInputImageId);
  const shownImageId = useAppSelector(selectShownImageId);
  // False for the project's own picture, and also while both ids are still missing.
  const isResult = shownImageId !== inputImageId;
  const isKeyboardVisible = useGetKeyboardVisibility();
  const [isComparing, setIsComparing] = useState(false);
  const isSelecting = Boolean(selectionMode);
  // Neither drawing nor holding an area. Rating and comparing are offered only in this state.
  // While comparing, the rating buttons go but the compare button stays, so that comparing can be
  // ended. With the keyboard up, the compare button goes, and the rating buttons stay only if the
  // feedback form is open.
  const isFree = !isSelecting && !hasActiveSelection;
  const { showFeedbackModal } = useAppSelector(selectFeedbackModalSettings);
  // One zoom serves the whole section: its gesture goes to the detector, its frame props to the
  // view inside that, and its content style to both copies of the picture.
  const zoom = useCanvasZoom({ box, coverScale, isSelecting, hasSelection: hasActiveSelection });
  // Without a marked area an empty object is passed. The result is given to SelectionOverlay after
  // the spread of the selection props, so it takes the place of any currentPathData among them;
  // the order of those props matters.
  const outline = outlineIn(box, pictureSize, useAppSelector(selectMarkedArea) ?? {});
  useScreenshotEvent();

  const texts = pictureTexts({ isComparing, isResult, isSelecting, hasActiveSelection, isKeyboardVisible });
  return (
    <View style={[styles.area, { height: box.height }]}>
      <View
        style={styles.fill}
        // A touch closes the keyboard, and is still the picture's. The view around it also hears the feedback form.
        onStartShouldSetResponderCapture={() => {
          if (isKeyboardVisible) Keyboard.dismiss();
          // Returning true would make this view the responder and keep the touch from the views
          // inside it.
          return false;
        }}
      >
        <GestureDetector gesture={zoom.gesture}>
          <View {...zoom.frame} accessible role="img" {...texts} style={styles.frame}>
            <BlurTargetView ref={pictureToBlur} style={[StyleSheet.absoluteFill, styles.centre]}>
              <Animated.View pointerEvents="none" style={[box, zoom.contentStyle]}>
                {inputImageId && shownImageId && (
                  <CanvasPicture
                    inputImageId={inputImageId}
                    shownImageId={shownImageId}
                    isComparing={isComparing}
                  />
                )}
              </Animated.View>
            </BlurTargetView>
          </View>
        </GestureDetector>
        {(isSelecting || hasActiveSelection) && (
          <View
            ref={selectionViewShotRef}
            collapsable={false}
            pointerEvents="box-none"
            style={StyleSheet.absoluteFill}
          >
            {/* A capture cannot read the other picture, which lies in the graphics card's memory on a phone. */}
            <View aria-hidden pointerEvents="none" style={styles.frame}>
              <Animated.View style={[box, zoom.contentStyle]}>
                {shownImageId && (
                  <Image
                    source={{ uri: imageUrl(shownImageId, "public") }}
                    resizeMode="contain"
                    fadeDuration={0}
                    style={StyleSheet.absoluteFill}
                  />
                )}
              </Animated.View>
            </View>
            <SelectionOverlay
              {...selection}
              currentPathData={outline}
              selectionMode={selectionMode}
              imageDimensions={box}
              pictureSize={containedSize(pictureSize, box)}
              loading={zedeVivavuLoading}
            />
          </View>
        )}
      </View>
      {isFree && !isComparing && (!isKeyboardVisible || showFeedbackModal) && <RatingButtons />}
      {isFree && !isKeyboardVisible && <CompareButton {...{ isComparing, setIsComparing }} />}
      <RenovationLoadingOverlay />
    </View>
  );
}

/**
 * The hidden overflow cuts a zoomed picture off at the rounded frame. Both copies are centred in
 * the same way, by frame and centre, which keeps them aligned.
 */
const styles = createStyles((theme) => ({
  area: view({ margin: AREA_MARGIN, borderRadius: theme.borderRadius.xl, overflow: "hidden" }),
  fill: view({ flex: 1 }),
  frame: view({ flex: 1, alignItems: "center", justifyContent: "center" }),
  centre: view({ alignItems: "center", justifyContent: "center" }),
}));
