// Shows the panel's custom mask over its picture. "Edit" draws a new one, and then returns here.
import { useState } from "react";
import { OverlayImageModal } from "@/components/marking/OverlayImageModal";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import {
  selectPanelBeforeImageUrl,
  selectPanelCustomMask,
  selectPanelImageRatio,
} from "@/store/workspace/panelSelectors";
import { setPanelCustomBase64Mask, setSelectedPanelSubOptionId } from "@/store/workspace/workspaceActions";
import { CustomDrawModal } from "./CustomDrawModal";

/**
 * Two modals take turns here. `isDrawing` hides the viewer while the drawing modal is up, and
 * closing that one brings the viewer back as long as the host still passes `isVisible`.
 */
export function HighlightViewer({ isVisible, onClose }: { isVisible: boolean; onClose: () => void }) {
  const dispatch = useAppDispatch();
  const picture = useAppSelector((state) => selectPanelBeforeImageUrl(state));
  const ratio = useAppSelector(selectPanelImageRatio);
  const { base64, maskId } = useAppSelector(selectPanelCustomMask);
  const [isDrawing, setIsDrawing] = useState(false);

  // Mask and sub-option are cleared together, or the panel would keep a choice whose mask is gone.
  function onDelete() {
    dispatch(setPanelCustomBase64Mask(undefined));
    dispatch(setSelectedPanelSubOptionId(undefined));
    onClose();
  }

  // A mask held as base64 is wrapped into a PNG data URL and goes before `maskId`, which is used
  // when there is no base64. A newly drawn mask reaches the viewer through the same selector.
  return (
    <>
      <OverlayImageModal
        isVisible={isVisible && !isDrawing}
        title="Highlight Viewer"
        description="Preview the areas set for renovation. Darkened zones on the image indicate the sections slated for transformation."
        originalImage={picture}
        overlayImage={base64 ? `data:image/png;base64,${base64}` : maskId}
        {...{ ratio, onClose, onDelete }}
        onEdit={() => setIsDrawing(true)}
      />
      <CustomDrawModal
        isVisible={isDrawing}
        onClose={() => setIsDrawing(false)}
        onSubOptionPress={(id) => dispatch(setSelectedPanelSubOptionId(id))}
      />
    </>
  );
}
