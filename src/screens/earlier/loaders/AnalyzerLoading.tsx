/*
 * Feeds the scanning loader from the store: the upload flag decides whether it shows, and the
 * photo from the steps gives its picture and shape.
 */
import { FullImageScanningLoading } from "@/components/loaders/FullImageScanningLoading";
import { useAppSelector } from "@/store/hooks";
import { selectWorkspaceImageAnalyzerLoading } from "@/store/workspace/progressSelectors";
import { selectAssetFromSteps } from "@/store/workspace/stepSelectors";

/** Covers its parent with the photo for as long as that is being uploaded. */
export function AnalyzerLoading() {
  const isUploading = useAppSelector(selectWorkspaceImageAnalyzerLoading);
  const photo = useAppSelector(selectAssetFromSteps);
  // A missing or zero side gives a square instead of a division by zero; 4000 by 3000 gives about
  // 1.33.
  return (
    <FullImageScanningLoading
      loading={isUploading}
      imageUrl={photo?.uri ?? ""}
      aspectRatio={photo?.width && photo.height ? photo.width / photo.height : 1}
      loadingLabel="Inspiring the AI..."
      animationType="dots"
      disableClose
    />
  );
}
