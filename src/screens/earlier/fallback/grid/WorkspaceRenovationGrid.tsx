// The result area: the renders that wait to be confirmed, or else the chosen one, or else the project's own picture.
import { useEffect, useState } from "react";
import { useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { selectIsSelectionViewActive } from "@/flows/workspace/renovation/renovationSelectors";
import { AllPhotosModal } from "../../allPhotos/AllPhotosModal";
import { RenovationLevelToggle } from "@/screens/earlier/levels/RenovationLevelToggle";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectEnableRenovationLevels } from "@/store/session/remoteConfigSelectors";
import {
  selectInputImageId,
  selectTempOutputsToConfirm,
  selectWorkspaceImageRatio,
  selectWorkspaceRenovationGridOutput,
} from "@/store/workspace/projectSelectors";
import { selectShowAllPhotosModal, selectWorkspaceSubView } from "@/store/workspace/screenSelectors";
import { setRenovationGridCurrentOutput, setShowAllPhotosModal } from "@/store/workspace/workspaceActions";
import { createStyles, view } from "@/theme/createStyles";
import { SmartPopUpManager } from "../popUps/SmartPopUpManager";
import { BeforeButton } from "./BeforeButton";
import { FullQualityBanner } from "./FullQualityBanner";
import { imageAreaSize } from "./imageAreaSize";
import { RenderDots } from "./RenderDots";
import { RendersPager } from "./RendersPager";
import { ResultPicture } from "./ResultPicture";
import { UndoRedoPill } from "./UndoRedoPill";

/** What must fit under the picture: the dots while renders load, and the banner too while they wait. */
const ROOM_BELOW = { nothing: 8, dots: 28, banner: 110 };
/**
 * Keeps the picture visible on very short screens. A column of 300 with a top margin of 110 and
 * the banner's 110 leaves 80, which is raised to 120.
 */
const SMALLEST_HEIGHT = 120;
/** The least in which the three names stand whole. */
const LEVELS_WIDTH = 260;

/**
 * Measures the column, works out one size for the picture and lays the pager or the single render,
 * the input picture and the controls into it. The choice among them rests on the store, apart from
 * the comparing flag and the measured height.
 */
export function WorkspaceRenovationGrid() {
  const dispatch = useAppDispatch();
  const currentOutput = useAppSelector(selectWorkspaceRenovationGridOutput);
  const inputImageId = useAppSelector(selectInputImageId);
  // The selector gives a boolean, so another render joining the list does not redraw the grid
  // through this line.
  const hasWaiting = useAppSelector((state) => selectTempOutputsToConfirm(state).length > 0);
  const isChoosing = useAppSelector(selectIsSelectionViewActive);
  const isPreserving = useAppSelector(selectWorkspaceSubView) === "preserve";
  const hasLevels = useAppSelector(selectEnableRenovationLevels);
  const ratio = useAppSelector(selectWorkspaceImageRatio);
  const showsAllPhotos = useAppSelector(selectShowAllPhotosModal);
  // Kept here because `BeforeButton` sets it and the input picture's opacity depends on it. The
  // button sets it back to false when it unmounts.
  const [isComparing, setIsComparing] = useState(false);
  // Until the first layout there is no height limit, so the first size follows from the window's
  // width alone.
  const [columnHeight, setColumnHeight] = useState(Infinity);

  useEffect(() => trackEvent("workspace_view", { view: "block" }), []);

  // Wide and square pictures get 60 above them, upright ones 30, on top of the safe area.
  const marginTop = useSafeAreaInsets().top + (ratio >= 1 ? 60 : 30);
  // Waiting renders are tested first, because the banner's 110 already holds the dots: 28 for the
  // row, 19 of margin and at least 56 for the banner make 103. In a column of 700 with a top
  // margin of 110, that leaves 480 for the picture.
  const room = columnHeight - marginTop - ROOM_BELOW[hasWaiting ? "banner" : isChoosing ? "dots" : "nothing"];
  const { width: windowWidth } = useWindowDimensions();
  // The pager takes this width as its key. A new width remounts it, since its page offsets are
  // multiples of the width, and it then jumps to the current render again.
  const size = imageAreaSize(ratio, windowWidth, Math.max(room, SMALLEST_HEIGHT));
  // The input picture lies over the render and is shown while the button is held, when there is no
  // render yet, and in the preserve view.
  const showsInput = isComparing || !currentOutput || isPreserving;

  return (
    <>
      <SmartPopUpManager />
      {showsAllPhotos && (
        <AllPhotosModal
          isOpen
          isNonBubble
          onClose={() => dispatch(setShowAllPhotosModal(false))}
          onImagePress={(imageId) => {
            // Picking a photo sets the current output and closes the modal; closing it by itself
            // leaves the output as it was.
            dispatch(setRenovationGridCurrentOutput(imageId));
            dispatch(setShowAllPhotosModal(false));
          }}
        />
      )}
      <View onLayout={({ nativeEvent }) => setColumnHeight(nativeEvent.layout.height)} style={styles.column}>
        <View style={[size, { marginTop }]}>
          {hasWaiting ? (
            <RendersPager key={size.width} size={size} />
          ) : (
            currentOutput && (
              <ResultPicture
                source={currentOutput}
                size="original"
                alt="Current render"
                style={isPreserving && styles.unseen}
              />
            )
          )}
          <View aria-hidden={!showsInput} style={[styles.input, !showsInput && styles.unseen]}>
            <ResultPicture source={inputImageId} alt="Original image" />
          </View>
          {currentOutput && <BeforeButton isComparing={isComparing} setIsComparing={setIsComparing} />}
        </View>
        {hasLevels && !isChoosing && (
          // It keeps its width where the picture has had to give way.
          <View
            pointerEvents="box-none"
            style={[
              styles.levels,
              { top: marginTop, width: Math.max(imageAreaSize(ratio, windowWidth).width, LEVELS_WIDTH) },
            ]}
          >
            <RenovationLevelToggle />
          </View>
        )}
        {isChoosing && <RenderDots />}
        {hasWaiting && <FullQualityBanner />}
        {!isChoosing && !isPreserving && <UndoRedoPill />}
      </View>
    </>
  );
}

/**
 * `input` lets touches through to the pager beneath it, as it stays mounted on top even when
 * unseen.
 */
const styles = createStyles(() => ({
  column: view({ flex: 1, alignItems: "center", backgroundColor: "#F4F6F6" }),
  // It stays loaded, so that comparing shows it within the frame.
  input: view({ position: "absolute", inset: 0, pointerEvents: "none" }),
  levels: view({ position: "absolute", height: 52 }),
  unseen: { opacity: 0 },
}));
