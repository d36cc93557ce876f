import { copyPicture } from "@/core/device/clipboard";
import { runHaptic } from "@/core/device/haptics";
import { saveImage } from "@/core/device/useSaveImage";
import { navigate, noteShownScreen } from "@/core/navigation";
import { showDialog, showToast } from "@/core/overlays";
import { imageUrl } from "@/core/utils/imageUrl";
import { selectShownImageId } from "@/flows/workspace/renovation/renovationSelectors";
import { useAppStore } from "@/store/hooks";
import { selectInputImageId, selectWorkspaceRenovationGridOutput } from "@/store/workspace/projectSelectors";

/** Takes any picture reference, and tells the user how it went. */
export async function copyImage(reference: string) {
  runHaptic();
  const isCopied = await copyPicture(reference);
  showToast({
    title: isCopied ? "Copied to Clipboard" : "Failed to copy image",
    preset: isCopied ? "done" : "error",
    duration: 1500,
  });
}

/** Takes any picture reference. True when it was saved; a failure is told by `saveImage`. */
export async function downloadImage(reference: string) {
  const isSaved = await saveImage(reference);
  if (isSaved) showToast({ title: "Saved to Photos", preset: "done", duration: 1500 });
  return isSaved;
}

/** Takes the shown picture out of the app. */
export function useImageActions() {
  const { getState } = useAppStore();

  /** The screen that celebrates a saved picture follows only one that is saved, for a user who is still here. */
  const download = async () => {
    const state = getState();
    const savedImageId = selectWorkspaceRenovationGridOutput(state);
    if (!savedImageId) {
      showDialog({
        title: "No Image to Download",
        message: "Olvo couldn't detect any changes. Are you sure you want to download?",
        buttons: [{ text: "Ok", style: "cancel" }],
      });
      return;
    }
    const originalImageId = selectInputImageId(state);
    const savedImageUrl = imageUrl(savedImageId, "original");
    const isStillShown = noteShownScreen();
    if (!(await saveImage(savedImageUrl))) return;
    const hasMovedOn = !isStillShown() || selectInputImageId(getState()) !== selectInputImageId(state);
    if (hasMovedOn) return void showToast({ title: "Image saved to Photos", preset: "done" });
    navigate("AfterSaveScreen", {
      savedImageId,
      originalImageId,
      originalBeforeImageUrl: originalImageId && imageUrl(originalImageId, "public"),
      savedImageUrl,
    });
  };

  const copy = async () => {
    const imageId = selectShownImageId(getState());
    if (imageId) await copyImage(imageId);
  };

  return { download, copy };
}
