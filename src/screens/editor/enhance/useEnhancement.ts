// The three stages of the stand-alone upscaler: a picture is chosen, enhanced, and saved to the device.
import { useState } from "react";
import { enhancePicture, type Upscaled } from "@/core/api/panelToolsApi";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { runHaptic } from "@/core/device/haptics";
import { type PickedImage, selectPhotoFromGallery } from "@/core/device/pickImage";
import { useSaveImage } from "@/core/device/useSaveImage";
import { showDialog, showToast } from "@/core/overlays";
import type { RouteParams } from "@/core/routes";
import { useWhileShown } from "../useWhileShown";

/**
 * Holds the state of the upscaler and derives from it the one action that comes next: pick a
 * picture, enhance it, or save the result. A picture given by `imageId` skips the picking. No
 * stage is stored: a result leads to saving, otherwise a source leads to enhancing, and with
 * neither the user is asked for a picture.
 */
export function useEnhancement({
  imageId,
  width,
  height,
}: RouteParams["MobileOneShotUploadImageScreen"] = {}) {
  const saveImage = useSaveImage();
  const whileShown = useWhileShown();
  const [picked, setPicked] = useState<PickedImage>();
  const [result, setResult] = useState<Upscaled>();
  const [isSaved, setIsSaved] = useState(false);
  const [isLoading, setIsLoading] = useState(false);

  async function pick() {
    const picture = await selectPhotoFromGallery();
    if (picture) setPicked(picture);
  }

  async function enhance() {
    // A failure becomes undefined here, so `run` still gets to clear the loading state. The check
    // of the signal comes before the dialog, so that a user who has left is not told of a failure.
    const upscaled = await enhancePicture(picked ? { file: picked.uri } : { reference: imageId }).catch(
      () => undefined,
    );
    if (whileShown.aborted) return;
    if (!upscaled) return void showDialog({ title: "Something went wrong, please try again later." });
    animateNextLayout();
    setResult(upscaled);
  }

  async function save({ afterImage }: Upscaled) {
    // Without success `isSaved` stays false, and the screen goes on asking before the result is
    // dropped.
    if (!(await saveImage(afterImage, true))) return;
    setIsSaved(true);
    runHaptic();
    showToast({ title: "Image Saved to Photos", preset: "done", placement: "top", duration: 2500 });
  }

  async function run(work: () => Promise<void>) {
    animateNextLayout();
    setIsLoading(true);
    await work();
    setIsLoading(false);
  }

  const source = imageId || picked?.uri;
  // The passed size counts only when it is complete. For example, 1200 by 800 gives a ratio of
  // 1.5, while an id without a height falls to the picked picture's size and, with none, to 1.
  const size = imageId && width && height ? { width, height } : picked;
  const ready = { label: "Enhance Image", busyLabel: "Enhancing..", onPress: () => void run(enhance) };
  const empty = { label: "Upload Image", busyLabel: "Enhancing..", onPress: () => void pick() };
  const done = result && {
    label: "Save Image",
    busyLabel: "Saving..",
    onPress: () => void run(() => save(result)),
  };

  return {
    source,
    ratio: (size && size.width / size.height) || 1,
    result,
    isSaved,
    isLoading,
    /** What the stage leads to. */
    next: done ?? (source ? ready : empty),
    cancel: result || isLoading || imageId ? undefined : () => setPicked(undefined),
  };
}
