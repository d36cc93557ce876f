import { LoadingIndicator } from "@/components/loaders/LoadingIndicator";
import { ImageSavingProgressBarLoading } from "@/screens/earlier/loaders/ImageSavingProgressBarLoading";
import { useAppSelector } from "@/store/hooks";
import {
  selectWorkspaceFullScreenLoading,
  selectWorkspaceImageSavingLoading,
} from "@/store/workspace/progressSelectors";

/** The last child of a screen: it covers the others while a picture is upscaled or saved. */
export function WaitingOverlays() {
  const isUpscaling = useAppSelector(selectWorkspaceFullScreenLoading);
  const isSaving = useAppSelector(selectWorkspaceImageSavingLoading);
  return (
    <>
      {isUpscaling && <LoadingIndicator />}
      {isSaving && <ImageSavingProgressBarLoading />}
    </>
  );
}
