// Keeps a picture in the user's gallery. The workspace shows the progress of a picture that has to be fetched first.
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { logger } from "@/core/logger";
import { showDialog } from "@/core/overlays";
import { dispatch } from "@/core/storeAccessors";
import { openAppSettings } from "./appSettings";
import { localFiles } from "./files";
import { gallery } from "./gallery";
import { withLocalImage } from "./pictures";

/** Takes any picture reference. True once the picture is in the gallery; the user has been told of a failure. */
export async function saveImage(
  reference: string,
  silent = false,
  report: (event: string) => void = trackEvent,
): Promise<boolean> {
  const isFetched = !localFiles.isLocal(reference) && !reference.startsWith("data:");
  const showsProgress = isFetched && !silent;
  if (showsProgress) setSaving(true);
  try {
    const isSaved = await withLocalImage(reference, keep, {
      onProgress: showsProgress ? setProgress : undefined,
    });
    if (isSaved) report("image_downloaded");
    return isSaved;
  } catch (error) {
    logger.error("Saving the picture failed", error);
    showDialog({
      title: "Something went wrong",
      message: "Could not download the image. Please try again later",
    });
    return false;
  } finally {
    if (showsProgress) setSaving(false);
  }
}

export const useSaveImage = () => saveImage;

/** The answer to a long press on an enlarged picture. */
export const offerToSaveImage = (reference: string) =>
  showDialog({
    title: "Save this image?",
    buttons: [
      { text: "Cancel", style: "cancel" },
      { text: "Save", onPress: () => void saveImage(reference) },
    ],
  });

async function keep(uri: string) {
  if (!(await hasPermissionForSavingImage())) return false;
  await gallery.save(uri);
  return true;
}

export async function hasPermissionForSavingImage() {
  const isGranted = await gallery.askPermission();
  if (!isGranted) {
    showDialog({
      title: "Permission Required",
      message: "You need to grant permission to save the image to your gallery",
      buttons: [{ text: "Open Settings", onPress: () => void openAppSettings() }],
    });
  }
  return isGranted;
}

/** Keeps a photo that was just taken. A refusal or a failure is the user's business, not the caller's. */
export async function saveImageToCameraRoll(uri: string) {
  try {
    if (uri.startsWith("file://") && (await gallery.askPermission())) await gallery.save(uri);
  } catch (error) {
    logger.error("saveImageToCameraRoll", error);
  }
}

// The workspace's own actions, by name: the store is built from modules that use this one.
const setSaving = (isSaving: boolean) =>
  dispatch({ type: "workspace/setWorkspaceImageSavingLoading", payload: isSaving });

const setProgress = (written: number, expected: number) =>
  dispatch({
    type: "workspace/setWorkspaceImageSavingProgress",
    payload: expected ? (written / expected) * 100 : 0,
  });
