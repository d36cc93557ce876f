// The editor's picture, with the layer of its tool.
import type { ComponentType } from "react";
import Animated, { useAnimatedStyle } from "react-native-reanimated";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { useAnnouncedPicture } from "@/components/pictures/useAnnouncedPicture";
import type { ToolId } from "@/core/api/projectTypes";
import { windowWidth } from "@/core/constants";
import {
  selectEditorActiveImage,
  selectEditorAspectRatio,
  selectEditorToolId,
  selectInitalEditorImage,
  selectUndoStack,
} from "@/store/editor/editorSelectors";
import { setEditorImageSize } from "@/store/editor/editorSlice";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectPaintLoading } from "@/store/workspace/paintSelectors";
import { selectPanelHighResResultImage } from "@/store/workspace/panelSelectors";
import { setPanelImageDimensions } from "@/store/workspace/workspaceActions";
import { createStyles, view } from "@/theme/createStyles";
import { BackgroundPicture } from "../canvas/BackgroundPicture";
import { CanvasFrame, useCanvas } from "../canvas/CanvasFrame";
import { ColorMarkers } from "../canvas/ColorMarkers";
import { RemovalLayer } from "../canvas/RemovalLayer";
import { ResultComparison } from "../canvas/ResultComparison";
import { useMeasuredRatio } from "../canvas/useMeasuredRatio";
import { WallDetections } from "../canvas/WallDetections";
import { TransformHistoryRow } from "../transform/TransformHistoryRow";

/**
 * Shows the editor's current picture in a zoomable frame and puts the chosen tool's layer over it.
 * The picture, tool and ratio come from the store, and a measured size goes back there. Right
 * after an upscale a comparison with the previous picture takes the place of both picture and
 * layer. A tool without an entry in this table leaves the picture bare.
 */
const layers: Partial<Record<ToolId, ComponentType>> = {
  removeObject: RemovalLayer,
  paintInterior: WallDetections,
  findColors: ColorMarkers,
};

/** An upright picture leaves room for the controls of a tool. */
const displayWidth = (ratio: number, hasTool: boolean) =>
  ratio < 1 && hasTool ? windowWidth / 1.5 : windowWidth;

export function EditorImageContainer() {
  const dispatch = useAppDispatch();
  const toolId = useAppSelector(selectEditorToolId);
  const initial = useAppSelector(selectInitalEditorImage);
  const picture = useAppSelector(selectEditorActiveImage);
  useAnnouncedPicture(picture);
  // The comparison's left side is the entry before the newest one. With a single step on the stack
  // `at(-2)` is undefined, and the picture the editor was opened with is used instead.
  const previous = useAppSelector((state) => selectUndoStack(state).at(-2)?.payload.imageUri);
  const upscaled = useAppSelector(selectPanelHighResResultImage);
  // After an undo or another tool's step, the comparison would give other pictures the upscale's sizes.
  const isCompared = toolId === "clarityUpscaler" && Boolean(upscaled) && upscaled === picture;
  const isPainting = useAppSelector(selectPaintLoading);
  const ratio = useAppSelector(selectEditorAspectRatio);
  // An opener gives a picture of unknown size one pixel.
  const hasSize = useMeasuredRatio({ ratio, uri: initial?.uri, isGuess: initial?.width === 1 }, (size) => {
    dispatch(setEditorImageSize(size));
    dispatch(setPanelImageDimensions(size));
  });
  if (!hasSize) return null;

  const Layer = toolId ? layers[toolId] : undefined;
  return (
    <>
      <CanvasFrame width={displayWidth(ratio, Boolean(toolId))} ratio={ratio}>
        {isCompared ? (
          <ResultComparison before={previous ?? initial?.uri} after={picture} />
        ) : (
          <>
            <BackgroundPicture source={picture} />
            {isPainting && <PaintLoadingMarker />}
            {Layer && <Layer />}
          </>
        )}
      </CanvasFrame>
      {toolId === "transform" && <TransformHistoryRow />}
    </>
  );
}

/**
 * Must be drawn inside `CanvasFrame`, whose zoom it reads. The marker shrinks as the picture is
 * enlarged: 70 up to a zoom of 1, 70 - 8 * 2 = 54 at 2, and 38 at 4. The zoom is read within the
 * animated style, so the size follows a pinch without rendering the component again.
 */
function PaintLoadingMarker() {
  const { zoom } = useCanvas();
  const size = useAnimatedStyle(() => {
    const side = zoom.get() > 1 ? 70 - 8 * zoom.get() : 70;
    return { width: side, height: side };
  });
  return (
    <Animated.View style={[styles.marker, size]}>
      <AnimationView source={Animations.PaintLoading} style={styles.fill} />
    </Animated.View>
  );
}

const styles = createStyles(() => ({
  marker: view({ position: "absolute", opacity: 0.6 }),
  fill: view({ flex: 1 }),
}));
