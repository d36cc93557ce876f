// The four ways to a screenshot. Each ends in an upload, whose address goes to the caller.
import { featureRequestAPI } from "@/core/api/featureRequestAPI";
import { pickImageFile, selectPhotoFromGallery, takePhoto } from "@/core/device/pickImage";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOneAtATime } from "@/core/useOneAtATime";
import { imageUrl } from "@/core/utils/imageUrl";
import { showError } from "../shared/alerts";

const failures = {
  camera: "Failed to take photo. Please try again.",
  photos: "Failed to select photo. Please try again.",
  files: "Failed to upload file. Please try again.",
  existing_asset: "Failed to select asset. Please try again.",
};

type Pick = () => Promise<{ uri: string } | undefined>;

export function useScreenshotSources(isStillWanted: () => boolean, onUploaded: (url: string) => void) {
  const { isRunning: isUploading, run } = useOneAtATime();

  const upload = async (source: keyof typeof failures, pick: Pick) => {
    const picked = await pick();
    if (!picked) return;
    await run(async () => {
      trackEvent("feedback_asset_selected", { source });
      const { url } = await featureRequestAPI.uploadScreenshot(picked.uri);
      if (isStillWanted()) onUploaded(url);
      else await featureRequestAPI.deleteScreenshot(url);
    });
  };

  const from = (source: keyof typeof failures, pick: Pick) =>
    void requestAnimationFrame(() =>
      upload(source, pick).catch(() => isStillWanted() && showError(failures[source])),
    );

  return {
    isUploading,
    fromCamera: () => from("camera", () => takePhoto(false)),
    fromPhotos: () => from("photos", () => selectPhotoFromGallery(false)),
    fromFiles: () => from("files", pickImageFile),
    fromStored: (assetId: string) =>
      from("existing_asset", async () => ({ uri: imageUrl(assetId, "original") })),
  };
}
