// The ways out of the live camera: to the tabs, to another photo, to the canvas, and to the gallery with a version.
import { useNavigation } from "@react-navigation/native";
import { saveImage } from "@/core/device/useSaveImage";
import { navigate, replace, returnTo } from "@/core/navigation";
import { showDialog, showToast } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOneAtATime } from "@/core/useOneAtATime";
import { imageUrl } from "@/core/utils/imageUrl";
import type { FlowNavigation } from "@/flows/projectFlow/flowNavigation";
import { openCanvas } from "@/flows/projectFlow/openCanvas";
import { useAppDispatch } from "@/store/hooks";
import { setRenovationGridCurrentOutput, setWorkspaceSavedImageId } from "@/store/workspace/workspaceActions";

/**
 * Either id may be missing, and `download` then does nothing. `hasGeneratedImage` alone decides
 * whether a retake has to be confirmed.
 */
type Versions = { originalAssetId?: string; currentAssetId?: string; hasGeneratedImage: boolean };

export function useLiveExits({ originalAssetId, currentAssetId, hasGeneratedImage }: Versions) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation<FlowNavigation>();
  const saving = useOneAtATime();

  // Runs directly or from the dialog's "Yes, Retake", so a retake that was cancelled is never
  // tracked as pressed.
  function retake() {
    trackEvent("vizo_live_retake_pressed");
    replace("AssetsScreen", { finalDestination: "VizoLiveScreen" });
  }

  function handleRetakePress() {
    // Without a render there is no progress to replace, so the question is skipped.
    if (!hasGeneratedImage) return retake();
    showDialog({
      title: "Progress will be saved in Projects",
      message:
        "This will save your progress in Projects, but will replace your existing progress. Are you sure?",
      buttons: [
        { text: "Yes, Retake", style: "destructive", onPress: retake },
        { text: "Cancel", style: "cancel" },
      ],
    });
  }

  function onSaveToProject() {
    trackEvent("vizo_live_proceed_to_workspace", { asset_id: currentAssetId });
    // Both store writes come before `openCanvas`, so the canvas finds the shown version as its
    // current output when it opens.
    dispatch(setRenovationGridCurrentOutput(currentAssetId));
    // The canvas would open on the last render enlarged, whichever version is on show.
    dispatch(setWorkspaceSavedImageId(undefined));
    openCanvas(navigation, "replace", {});
  }

  async function download() {
    // Both versions are needed, because the screen after saving gets the original along with the
    // saved image.
    if (!originalAssetId || !currentAssetId) return;
    const savedImageUrl = imageUrl(currentAssetId, "original");
    // A falsy result ends the download here, with neither a toast nor a change of screen.
    if (!(await saveImage(savedImageUrl))) return;
    // Saving takes a while, and the user may have gone elsewhere meanwhile. They then get a toast
    // instead of being pulled to another screen.
    if (!navigation.isFocused()) return void showToast({ title: "Image saved to Photos", preset: "done" });
    navigate("AfterSaveScreen", {
      originalImageId: originalAssetId,
      savedImageId: currentAssetId,
      originalBeforeImageUrl: imageUrl(originalAssetId, "original"),
      savedImageUrl,
    });
  }

  return {
    onBack: () => returnTo("BottomTabNavigator"),
    handleRetakePress,
    onSaveToProject,
    // `download` goes through `saving`, and its promise is dropped, so the button gets a plain
    // callback.
    onDownload: () => void saving.run(download),
  };
}
