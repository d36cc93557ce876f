// Keeps a picture in the user's gallery. A toast tells of one that has to be fetched first.
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { logger } from "@/core/logger";
import { hideToast, showDialog, showToast } from "@/core/overlays";
import { dispatch } from "@/core/storeAccessors";
import { openAppSettings } from "./appSettings";
import { localFiles } from "./files";
import { gallery } from "./gallery";
import { withLocalImage } from "./pictures";

/** A second press would keep a second copy. */
const underWay = new Set<string>();

/**
 * Takes any picture reference. True once the picture is in the gallery; the user has been told of a failure. A caller
 * that shows by itself that it is busy asks for a `silent` save.
 */
export async function saveImage(
  reference: string,
  silent = false,
  report: (event: string) => void = trackEvent,
): Promise<boolean> {
  if (underWay.has(reference)) return false;
  underWay.add(reference);
  const isFetched = !localFiles.isLocal(reference) && !reference.startsWith("data:");
  const showsProgress = isFetched && !silent;
  if (showsProgress) setSaving(true);
  const notice = showsProgress && showToast({ title: "Saving image...", preset: "info", duration: Infinity });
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
    underWay.delete(reference);
    if (notice) {
      setSaving(false);
      hideToast(notice);
    }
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
