// Where a chosen picture goes: to the screen that asked for it, or on to what the chooser was opened for.
import type { ToolId } from "@/core/api/projectTypes";
import type { UserAsset } from "@/core/api/sessionTypes";
import { createVirtualStagingProject } from "@/core/api/virtualStagingApi";
import type { PickedImage } from "@/core/device/pickImage";
import { logger } from "@/core/logger";
import { showDialog } from "@/core/overlays";
import type { AssetsScreenParams, PictureTarget } from "@/core/routes";
import { setChatAttachment } from "@/store/designerGpt/designerGptSlice";
import type { AppDispatch } from "@/store/rootState";
import { setDestination } from "@/store/workspace/openUploadedProject";
import { detectObjectsAsyncThunk } from "@/store/workspace/productSearchThunks";
import { uploadImageAsyncThunk } from "@/store/workspace/uploadImageThunk";
import {
  clearPanelState,
  resetWorkspaceProductSearchState,
  setPanelBeforeImageId,
  setPanelImageDimensions,
  setPanelTempAsset,
  setProductSearchImageId,
  setStyleId,
  setWorkspaceStepsAsset,
  setWorkspaceStepsType,
  setWorkspaceUserAssetId,
} from "@/store/workspace/workspaceActions";
import { type FlowNavigation, screenOpener } from "./flowNavigation";
import { openCanvas } from "./openCanvas";
import { sorryTitle } from "./pictureSources";
import { toolRoutes } from "./toolRoutes";

/** A picture of the device, or one stored earlier; its record is missing when the shown list lacks it. */
export type ChosenPicture = { localAsset?: PickedImage; assetId?: string; userAsset?: UserAsset };

type Choice = {
  picture: ChosenPicture;
  target: PictureTarget | undefined;
  params: AssetsScreenParams;
  navigation: FlowNavigation;
  dispatch: AppDispatch;
  /** Starts the tool that the picture is for, in the chooser's place. */
  openTool: (toolId: ToolId) => void;
};

type Target = (choice: Choice) => void | Promise<void>;

export async function routeChosenAsset(choice: Choice) {
  const { picture, target, params, navigation, dispatch } = choice;
  await setDestination(params.finalDestination);
  if (params.onAssetSelected) {
    params.onAssetSelected({ userAsset: picture.userAsset, localAsset: picture.localAsset });
    return navigation.goBack();
  }
  if (picture.localAsset) dispatch(setWorkspaceStepsAsset(picture.localAsset));
  else if (picture.assetId) dispatch(setWorkspaceUserAssetId(picture.assetId));
  if (target && target !== "copilotChat" && toolRoutes[target].takesPicture)
    return openPanelTool(choice, target);
  return ((target && targets[target]) || startPlainProject)(choice);
}

/** The workspace's listeners answer its end. */
const upload = ({ dispatch, params: { preSelectedStyleId } }: Choice) =>
  void dispatch(uploadImageAsyncThunk({ preSelectedStyleId }));

/** In the mode that the chooser's opener has set. */
const startProject: Target = (choice) => {
  const { dispatch, navigation, params } = choice;
  openCanvas(navigation, "navigate");
  upload(choice);
  if (params.preSelectedStyleId) dispatch(setStyleId(params.preSelectedStyleId));
};

const startPlainProject: Target = (choice) => {
  choice.dispatch(setWorkspaceStepsType("renovate"));
  openCanvas(choice.navigation, "replace");
  upload(choice);
};

const startStaging: Target = async ({ picture: { localAsset, userAsset }, navigation }) => {
  try {
    const virtualStagingProject = await createVirtualStagingProject({
      assetId: userAsset?.id,
      fileUri: localAsset?.uri,
    });
    if (navigation.isFocused())
      screenOpener(navigation, "navigate")("NewVirtualStagingScreen", { virtualStagingProject });
  } catch (error) {
    logger.error("Creating a staging project failed:", error);
    showDialog({ title: sorryTitle });
  }
};

const openSketchForm: Target = ({ navigation }) =>
  screenOpener(navigation, "navigate")("MobileStepsNavigator", { screen: "StepTwo" });

const attachToChat: Target = ({ picture: { localAsset, userAsset }, dispatch, navigation }) => {
  dispatch(setChatAttachment({ asset: localAsset, existingAsset: userAsset }));
  navigation.goBack();
};

function openPanelTool({ picture: { localAsset, userAsset }, dispatch, openTool }: Choice, tool: ToolId) {
  // A picture whose tool never opened is still there, and would win over this one.
  dispatch(clearPanelState());
  if (userAsset) {
    dispatch(setPanelBeforeImageId(userAsset.asset_id));
    dispatch(setPanelImageDimensions({ width: userAsset.width || 1, height: userAsset.height || 1 }));
  } else if (localAsset) {
    dispatch(setPanelTempAsset(localAsset));
  }
  openTool(tool);
}

const searchProducts: Target = ({ picture: { localAsset, userAsset }, dispatch, navigation }) => {
  const shown = localAsset ?? userAsset;
  dispatch(resetWorkspaceProductSearchState());
  dispatch(setProductSearchImageId(userAsset?.asset_id));
  void dispatch(detectObjectsAsyncThunk({ imageFile: localAsset }));
  screenOpener(navigation, "navigate")("VisualSearchScreen", {
    tempAspectRatio: shown?.width && shown.height ? shown.width / shown.height : 1,
    tempImageUri: localAsset?.uri,
  });
};

/** Beside these, a tool that takes a picture is opened on it, and any other target starts a plain project. */
const targets: Partial<Record<PictureTarget, Target>> = {
  renovate: startProject,
  renovateExterior: startProject,
  virtualStaging: startStaging,
  renovateSketch: openSketchForm,
  copilotChat: attachToChat,
  visualSearch: searchProducts,
};
