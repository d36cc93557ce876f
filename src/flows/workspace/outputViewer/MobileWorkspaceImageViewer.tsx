// One result on the whole screen, with what can be done to it. The workspace's `imageViewer` record opens it.
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { IconButton } from "@/components/buttons/IconButton";
import { lazyComponent } from "@/components/loaders/lazyComponent";
import { imageUrl } from "@/core/utils/imageUrl";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectIsCollectionFavorite } from "@/store/workspace/collectionSelectors";
import {
  selectFocusedImage,
  selectImageViewerImage,
  selectImageViewerImageId,
  selectWorkspaceImageViewerModalVisible,
} from "@/store/workspace/projectSelectors";
import { setImageViewerModalVisibility } from "@/store/workspace/workspaceActions";
import { OptionsOverlay } from "./OptionsOverlay";

/**
 * Loaded on demand, so the viewer's code is not needed until a result is first opened.
 */
const ImageViewer = lazyComponent(
  () => import("@/components/pictures/imageViewer/ImageViewer"),
  "ImageViewer",
);

type ViewerProps = {
  /**
   * Takes away the toggle that unfolds the options, and with it "High Resolution" and "Delete".
   */
  disableExtraTools?: boolean;
  /**
   * Called after the close button or the viewer itself has asked to close. The options hide the
   * viewer with a dispatch of their own, which does not come through here.
   */
  onViewerClose?: () => void;
  /** These two are for a result of a project that is not open. */
  isFavorite?: boolean;
  collectionId?: string;
};

/**
 * Picks the picture from the store, not from props; the props only adjust what can be done with
 * it.
 */
export function MobileWorkspaceImageViewer({
  disableExtraTools,
  onViewerClose,
  isFavorite,
  collectionId,
}: ViewerProps) {
  const dispatch = useAppDispatch();
  const { top } = useSafeAreaInsets();
  const isVisible = useAppSelector(selectWorkspaceImageViewerModalVisible);
  const focused = useAppSelector(selectFocusedImage);
  const image = useAppSelector(selectImageViewerImage);
  const namedId = useAppSelector(selectImageViewerImageId);
  // An id named in the viewer's record goes before the focused picture. The `upscaled` flag below
  // is chosen by the same test, so that it describes the picture on screen; change the two
  // together.
  const imageId = namedId || focused?.imageId || "";
  // Used only if the host gives no `isFavorite`. A given false counts too, because `??` passes
  // over null and undefined alone.
  const isMarked = useAppSelector((state) => selectIsCollectionFavorite(state, imageId));
  // Returning null also unmounts the options, so they start folded and idle the next time, and
  // answers still on their way find their viewer closed.
  if (!isVisible) return null;

  const close = () => {
    dispatch(setImageViewerModalVisibility(false));
    onViewerClose?.();
  };
  const controls = (
    <>
      <IconButton
        icon="close"
        label="Close"
        tone="dark"
        onPress={close}
        style={{ position: "absolute", top: top + 8, right: 8 }}
      />
      <OptionsOverlay
        fullScreen
        {...{ imageId, collectionId, disableExtraTools }}
        isFavorite={isFavorite ?? isMarked}
        is4kDisabled={Boolean((namedId ? image : focused)?.upscaled)}
      />
    </>
  );
  // The single picture is shown in its original size, and both ways of closing share one handler.
  return <ImageViewer uris={[imageUrl(imageId, "original")]} onClose={close} controls={controls} />;
}
