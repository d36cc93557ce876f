// The panel's picture, with the layers and bars of its tool.
import { Keyboard, View } from "react-native";
import { BlurView } from "@/components/layout/BlurView";
import { useAnnouncedPicture } from "@/components/pictures/useAnnouncedPicture";
import type { ToolId } from "@/core/api/projectTypes";
import { windowHeight } from "@/core/constants";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import {
  selectIsPaintEraseEnabled,
  selectPaintSelectedAction,
  selectPanelSelectedHouseColorView,
} from "@/store/workspace/paintSelectors";
import {
  selectPanelImageRatio,
  selectPanelImageWidth,
  selectPanelSelectedToolId,
} from "@/store/workspace/panelSelectors";
import { selectPanelTransformSelectedOption } from "@/store/workspace/transformSelectors";
import { setPanelImageDimensions } from "@/store/workspace/workspaceActions";
import { createStyles, view } from "@/theme/createStyles";
import { BackgroundPicture } from "../canvas/BackgroundPicture";
import { CanvasFrame } from "../canvas/CanvasFrame";
import { ColorMarkers } from "../canvas/ColorMarkers";
import { RemovalLayer } from "../canvas/RemovalLayer";
import { ResultComparison } from "../canvas/ResultComparison";
import { useMeasuredRatio } from "../canvas/useMeasuredRatio";
import { WallDetections } from "../canvas/WallDetections";
import { BrushStick } from "../paint/BrushStick";
import { HouseColorToggle } from "../paint/HouseColorToggle";
import { PaintActionController } from "../paint/PaintActionController";
import { PaintTapAnimation } from "../paint/PaintTapAnimation";
import { PaintTapLayer } from "../paint/PaintTapLayer";
import { TransformHistoryRow } from "../transform/TransformHistoryRow";
import { TransformLayers } from "../transform/TransformLayers";
import type { TransformRefs } from "../transform/transformRefs";
import { panelPictureWidth } from "./panelPictureWidth";
import { PinchAnimation } from "./PinchAnimation";
import { selectHasResult, useToolOutcome } from "./toolOutcome";

/**
 * `undefined` is part of the element type so that `includes` accepts the tool id while no tool is
 * selected.
 */
const paintTools: (ToolId | undefined)[] = ["paintExterior", "paintInterior", "paintCabinets"];

/**
 * Works out from the store which layers and bars the tool needs, then stacks them. Layers go
 * inside CanvasFrame with the picture, while bars, toggles and animations are its siblings and
 * stay outside the frame.
 */
export function PanelImageContainer(refs: TransformRefs) {
  const dispatch = useAppDispatch();
  const toolId = useAppSelector(selectPanelSelectedToolId);
  const { shown, after, toSave } = useToolOutcome();
  // Undefined is passed until there is a result, so the picture a tool was merely opened on isn't
  // handed over for announcement.
  useAnnouncedPicture(useAppSelector(selectHasResult) ? toSave : undefined);
  const ratio = useAppSelector(selectPanelImageRatio);
  // The chooser gives a stored picture of unknown size one pixel.
  const isGuess = useAppSelector(selectPanelImageWidth) === 1;
  // Nothing of the canvas is drawn until this is true. The measured size goes to the store, from
  // where the ratio is selected again and sets the frame's width and shape.
  const hasSize = useMeasuredRatio({ ratio, uri: shown, isGuess }, (size) =>
    dispatch(setPanelImageDimensions(size)),
  );

  const isPaintActive = paintTools.includes(toolId);
  // The selector hook stands to the left of `&&` so that it runs on every render. With the order
  // swapped, a false left side would skip it and break React's rule that hooks run in the same
  // order. The same holds for the two conditions below.
  const isBrushActive = useAppSelector(selectPaintSelectedAction) === "paint" && isPaintActive;
  // The removal layer serves two purposes: erasing within a paint tool, and the object removal
  // tool itself. The erase flag alone isn't enough, because it counts only while a paint tool is
  // selected.
  const isObjectRemovalActive =
    (useAppSelector(selectIsPaintEraseEnabled) && isPaintActive) || toolId === "removeObject";
  // Taps paint only on an exterior in its "custom" view. The same condition tells RemovalLayer,
  // through `wipesPaint`, that it is working on that kind of paint.
  const takesPaintTaps =
    useAppSelector(selectPanelSelectedHouseColorView) === "custom" && toolId === "paintExterior";
  const isTransformationActive = toolId === "transform";
  const is3DPropsEnabled = useAppSelector(selectPanelTransformSelectedOption) === "props";

  // Later siblings lie over earlier ones, so the picture has to stay first. The tap layer gives
  // way while the brush is active, which keeps the two from competing for the same touches. When
  // there is an after image, the comparison takes the place of this whole stack.
  const layers = (
    <>
      <BackgroundPicture source={shown} />
      {takesPaintTaps && !isBrushActive && <PaintTapLayer />}
      {toolId === "paintInterior" && <WallDetections />}
      {toolId === "findColors" && <ColorMarkers />}
      {isObjectRemovalActive && <RemovalLayer wipesPaint={takesPaintTaps} />}
      {isBrushActive && <BrushStick />}
      {isTransformationActive && <TransformLayers {...refs} />}
    </>
  );

  return (
    <View
      onTouchStart={Keyboard.dismiss}
      style={[
        styles.canvas,
        isPaintActive && styles.aboveBar,
        toolId === "paintExterior" && styles.belowToggle,
      ]}
    >
      {hasSize && (
        <>
          <CanvasFrame
            width={panelPictureWidth(ratio)}
            ratio={ratio}
            still={is3DPropsEnabled || (!toolId && !after)}
          >
            {after ? <ResultComparison before={shown} after={after} /> : layers}
          </CanvasFrame>
          {isObjectRemovalActive && <PinchAnimation />}
          {isTransformationActive && <TransformHistoryRow />}
          {takesPaintTaps && <PaintTapAnimation />}
          {toolId === "paintExterior" && <HouseColorToggle />}
          {isPaintActive && (
            <View style={styles.bar}>
              <BlurView intensity={100} />
              <PaintActionController />
            </View>
          )}
        </>
      )}
    </View>
  );
}

/**
 * The toggle's room depends on the window's height: at 700 the top padding is 0, at 720 it is 56.
 * `overflow: "hidden"` on the bar clips the blur behind the buttons to the rounded corners.
 */
const styles = createStyles(({ spacing, borderRadius, shadows }) => ({
  canvas: view({ flex: 1, alignItems: "center", overflow: "hidden", backgroundColor: "#F4F6F6" }),
  // The unzoomed picture keeps clear of what floats over the canvas.
  aboveBar: view({ paddingBottom: spacing.xl7 }),
  // A small phone has no height to spare for that.
  belowToggle: view({ paddingTop: windowHeight < 720 ? 0 : 56 }),
  bar: view({
    position: "absolute",
    bottom: spacing.lg,
    overflow: "hidden",
    borderRadius: borderRadius.xl3,
    ...shadows.base,
  }),
}));
