/*
 * Feeds the scanning loader from the store: whether a result is being made, which picture lies
 * under the animation, and at what ratio. The editor's own image takes precedence, and the panel's
 * picture stands in while the editor has no initial image.
 */
import { FullImageScanningLoading } from "@/components/loaders/FullImageScanningLoading";
import {
  selectEditorActiveImage,
  selectEditorAspectRatio,
  selectInitalEditorImage,
} from "@/store/editor/editorSelectors";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import {
  selectPanelBeforeImageUrl,
  selectPanelImageProcessing,
  selectPanelImageRatio,
  selectPanelSelectedToolId,
} from "@/store/workspace/panelSelectors";
import { setPanelImageProcessing } from "@/store/workspace/workspaceActions";

/** Covers the screen while a style or an upscale is made. Closing it aborts the request. */
export function PanelImageLoading() {
  const dispatch = useAppDispatch();
  const loading = useAppSelector(selectPanelImageProcessing);
  // Without an initial image this yields a falsy value, so the `||` below falls through to the
  // panel's ratio. An editor ratio of 0 or NaN falls through in the same way.
  const editorRatio = useAppSelector(
    (state) => selectInitalEditorImage(state) && selectEditorAspectRatio(state),
  );
  const panelRatio = useAppSelector(selectPanelImageRatio);
  const picture = useAppSelector((state) =>
    selectInitalEditorImage(state) ? selectEditorActiveImage(state) : selectPanelBeforeImageUrl(state),
  );
  const isUpscaling = useAppSelector(selectPanelSelectedToolId) === "clarityUpscaler";
  return (
    <FullImageScanningLoading
      loading={loading}
      aspectRatio={editorRatio || panelRatio}
      imageUrl={picture}
      animationType={isUpscaling ? "dots" : "scanning"}
      disableClose={isUpscaling}
      onClose={() => dispatch(setPanelImageProcessing(false))}
    />
  );
}
