// Obtains a picture from any source and hands it to what the shown screen wants it for. The image chooser uses all of
// it; other screens take single sources and leave out the chooser's start-up steps.
import { useRoute } from "@react-navigation/native";
import { useRef, useState } from "react";
import { useSharedValue } from "react-native-reanimated";
import type { ToolId } from "@/core/api/projectTypes";
import { forProject, type PickedImage, type PictureFile, takeUpProjectPhoto } from "@/core/device/pickImage";
import { logger } from "@/core/logger";
import { showDialog } from "@/core/overlays";
import type { AssetsScreenParams } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOnMount } from "@/core/useOnMount";
import { afterNextFrame } from "@/core/utils/afterNextFrame";
import { isRenovationType } from "@/core/utils/isRenovationType";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { getUserAssets } from "@/store/session/accountThunks";
import { selectRecentRenovationAssets, selectUserAssets } from "@/store/session/sessionSelectors";
import { uploadImageAsyncThunk } from "@/store/workspace/uploadImageThunk";
import { setWorkspaceStepsType } from "@/store/workspace/workspaceActions";
import type { FlowNavigation } from "./flowNavigation";
import { type PictureSource, pictureSources } from "./pictureSources";
import { type ChosenPicture, routeChosenAsset } from "./routeChosenAsset";
import { useMediaAccess } from "./useMediaAccess";
import { useProjectFlow } from "./useProjectFlow";

/** The user's own pictures, or the latest renovations. */
export type AssetTab = "original" | "edited";

type AssetFlowOptions = {
  navigation: FlowNavigation;
  /** What the picture is for, before anything that the route says. */
  overrideModeOrToolId?: ToolId;
  /** Loads the stored pictures, checks the access to photos and opens the source that the route names. */
  enableAssetsScreenInit?: boolean;
};

export type AssetFlow = ReturnType<typeof useAssetFlow>;

export function useAssetFlow({
  navigation,
  overrideModeOrToolId,
  enableAssetsScreenInit = true,
}: AssetFlowOptions) {
  const params = (useRoute().params ?? {}) as AssetsScreenParams;
  const { mode, toolId, defaultAction, finalDestination, preSelectedStyleId } = params;
  const dispatch = useAppDispatch();
  const { onQuickActionPress } = useProjectFlow();
  const assets = useAppSelector(selectUserAssets);
  const recentRenovationAssets = useAppSelector(selectRecentRenovationAssets);
  const [selectedTab, setSelectedTab] = useState<AssetTab>("original");
  const [isRemoteImageUrlUploading, setIsRemoteImageUrlUploading] = useState(false);
  const isRouting = useRef(false);
  const target = overrideModeOrToolId || mode || toolId;
  const [isHandingOn, setIsHandingOn] = useState(false);
  const isPermissionGranted = useSharedValue(false);
  const { checkMediaAccess, ...mediaAccess } = useMediaAccess(enableAssetsScreenInit);

  /** One picture at a time: a second press must not start a second project. */
  async function route(picture: ChosenPicture) {
    if (isRouting.current) return;
    isRouting.current = true;
    setIsHandingOn(true);
    // The cover is drawn before the next screen is.
    await new Promise<void>(afterNextFrame);
    await routeChosenAsset({
      picture,
      target,
      params,
      navigation,
      dispatch,
      openTool: (tool) => onQuickActionPress(tool, "replace"),
    }).catch((error) => logger.error("Handing on a picture failed:", error));
    isRouting.current = false;
    setIsHandingOn(false);
  }

  async function handOn(source: PictureSource, localAsset: PickedImage | undefined) {
    if (!localAsset) return;
    trackEvent("asset_selected", { source });
    await route({ localAsset });
  }

  // The photo editor crops by itself.
  const skipsCrop = toolId === "photoEdit";
  const makesProject = !params.onAssetSelected && (!target || isRenovationType(target));

  function pick(source: "photos" | "camera") {
    const pickPhoto = () => pictureSources[source](skipsCrop);
    return makesProject ? forProject(pickPhoto) : pickPhoto();
  }

  async function onAlbumPress() {
    const photo = await pick("photos");
    void checkMediaAccess();
    await handOn("photos", photo);
  }

  async function onCameraPress() {
    const photo = await pick("camera");
    if (!photo && finalDestination === "VizoLiveScreen")
      showDialog({ title: "Choose from Photos or Files below" });
    await handOn("camera", photo);
  }

  const resumeLostPhoto = async () => handOn("camera", await takeUpProjectPhoto());
  const onFilesPress = async () => handOn("files", await pictureSources.files());
  const onClipboardPaste = async (pasted?: PictureFile) =>
    handOn("clipboard", await pictureSources.clipboard(pasted));
  const onAssetDrop = async (file: PictureFile) => handOn("drop", await pictureSources.drop(file));

  function onAssetPress(assetId: string) {
    trackEvent("asset_select", { mode, tool: toolId });
    const shown = selectedTab === "original" ? assets : recentRenovationAssets;
    return route({ assetId, userAsset: shown.find(({ id }) => id === assetId) });
  }

  /** The workspace's listeners open the project, or say that it failed. */
  async function onRemoteImageUrlPress(
    imageUrl: string,
    { consultationId }: { consultationId?: string } = {},
  ) {
    if (isRemoteImageUrlUploading) return;
    setIsRemoteImageUrlUploading(true);
    dispatch(
      setWorkspaceStepsType(isRenovationType(overrideModeOrToolId) ? overrideModeOrToolId : "renovate"),
    );
    await dispatch(uploadImageAsyncThunk({ imageUrl, preSelectedStyleId, consultationId }));
    setIsRemoteImageUrlUploading(false);
  }

  useOnMount(() => {
    if (!enableAssetsScreenInit) return;
    void dispatch(getUserAssets());
    void checkMediaAccess();
    trackEvent("assets_screen_viewed");
    const open = { camera: onCameraPress, photos: onAlbumPress, files: onFilesPress };
    if (defaultAction) void open[defaultAction]?.();
  });

  return {
    ...mediaAccess,
    selectedTab,
    setSelectedTab,
    isPermissionGranted,
    assets,
    recentRenovationAssets,
    onAlbumPress,
    onCameraPress,
    /** Goes on with a project's photo that was being chosen or taken when Android ended the app. */
    resumeLostPhoto,
    onFilesPress,
    onAssetPress,
    onAssetDrop,
    onClipboardPaste,
    onRemoteImageUrlPress,
    isRemoteImageUrlUploading,
    /** While the chosen picture is on its way to whatever it is for. */
    isHandingOn,
  };
}
