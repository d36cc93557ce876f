/*
 * Puts the pictures before and after a tool's work under one slider, both drawn at the size of the
 * canvas box so that they line up. The store supplies the resolutions for the captions and tells
 * when a result is there, which triggers the slider's animation.
 */
import { ComparisonSlider } from "@/components/pictures/ComparisonSlider";
import { Picture } from "@/components/pictures/Picture";
import type { Resolution } from "@/core/api/panelToolsApi";
import { useAppSelector } from "@/store/hooks";
import {
  selectPanelAfterImageId,
  selectPanelHighRes,
  selectPanelImageProcessing,
} from "@/store/workspace/panelSelectors";
import { useCanvas } from "./CanvasFrame";

const FADE_MS = 120;

export const pixelsOf = (size?: Resolution) => (size ? `${size.width}x${size.height}px` : undefined);

/** Stands in the place of all other layers. After an upscale it names both sizes. */
export function ResultComparison({
  before,
  after,
}: {
  before: string | undefined;
  after: string | undefined;
}) {
  const { box, zoom } = useCanvas();
  const { beforeRes, afterRes } = useAppSelector(selectPanelHighRes);
  // Needs both an image and the end of processing, so a result left from an earlier run does not
  // count while a new one is being made.
  const isFresh = useAppSelector(
    (state) => !selectPanelImageProcessing(state) && !!selectPanelAfterImageId(state),
  );
  return (
    <ComparisonSlider
      key={box.width}
      width={box.width}
      before={<Picture source={before} alt="Before" transition={FADE_MS} style={box} />}
      after={<Picture source={after} alt="After" transition={FADE_MS} style={box} />}
      leftSubText={pixelsOf(beforeRes)}
      rightSubText={pixelsOf(afterRes)}
      triggerAnimation={isFresh}
      zoom={zoom}
    />
  );
}
