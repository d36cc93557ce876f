// What the sheet's choices do to the workspace.
import { toChosenMaterial } from "@/core/api/libraryMaterial";
import type { Material } from "@/core/api/projectTypes";
import { type PickedImage, selectPhotoFromGallery } from "@/core/device/pickImage";
import { showFailure } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks";
import { analyzerStylesAsyncThunk } from "@/store/workspace/analysisThunks";
import { selectWorkspaceImageAnalyzerStylesLoading } from "@/store/workspace/progressSelectors";
import { selectWorkspaceCollectionId } from "@/store/workspace/projectSelectors";
import { setSelectedMaterials, setStyleId } from "@/store/workspace/workspaceActions";
import type { LibraryState } from "./browser/useLibraryState";
import { captionOf } from "./community/imageRecords";
import { selectStyleEntries } from "./styles/styleEntries";
import { useLibraryUploads } from "./useLibrary";
import { useMaterials } from "./useMaterials";

type Closing = { dismiss: () => void; onCloseSheet?: () => void };

const fromStyles = { source: "styles" };

export function useSheetChoice(library: LibraryState, { dismiss, onCloseSheet }: Closing) {
  const { tab, styleId, materialId, selectedAsset } = library;
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const projectId = useAppSelector(selectWorkspaceCollectionId);
  const isAnalyzing = useAppSelector(selectWorkspaceImageAnalyzerStylesLoading);
  // The two lists load apart: an upload may be in its own before the whole library has it.
  const materials = [...useMaterials(), ...useLibraryUploads().uploads];
  const material = materials.find(({ id }) => id === materialId);

  /** Returns the name of what was chosen. */
  const applyChoice = () => {
    if (tab === "styles" && styleId) {
      dispatch(setStyleId(styleId));
      const style = selectStyleEntries(getState()).find(({ id }) => id === styleId);
      return style?.name || style?.style_name;
    }
    if (tab === "materials") {
      if (material) dispatch(setSelectedMaterials([toChosenMaterial(material)]));
      return material?.attributes?.name || material?.filename;
    }
    return selectedAsset && captionOf(selectedAsset);
  };

  const makeStyleOf = async (localAsset: PickedImage) => {
    const outcome = await dispatch(analyzerStylesAsyncThunk({ localAsset }));
    if (analyzerStylesAsyncThunk.rejected.match(outcome)) {
      showFailure("Could not make a style of this picture");
      return trackEvent("workspace_inspo_asset_upload_failed", fromStyles);
    }
    trackEvent("workspace_inspo_asset_upload_succeeded", fromStyles);
    onCloseSheet?.();
  };

  const pending = { styles: styleId, materials: material, community: selectedAsset, upload: selectedAsset };

  return {
    isAnalyzing,
    hasSelection: Boolean(pending[tab]),
    makeStyleOf,
    confirm: () => {
      const name = applyChoice();
      onCloseSheet?.();
      trackEvent("workspace_inspo_asset_select_confirmed", { source: tab, asset_name: name || "unknown" });
    },
    cancel: () => {
      library.dropChoices();
      trackEvent("workspace_inspo_asset_select_cancelled");
      dismiss();
    },
    pickReferencePicture: async () => {
      trackEvent("workspace_inspo_asset_upload_started", fromStyles);
      const picture = await selectPhotoFromGallery({ disableCropper: true });
      if (!picture) return;
      trackEvent("workspace_inspo_asset_upload_picked", fromStyles);
      await makeStyleOf(picture);
    },
    /** Unless its user has gone on while it was on its way. */
    applyUploadedMaterial: (uploaded: Material) => {
      if (selectWorkspaceCollectionId(getState()) !== projectId || library.hasGoneOn()) return;
      dispatch(setSelectedMaterials([uploaded]));
      onCloseSheet?.();
    },
  };
}
