// What the service reads out of the project's picture, and the guidance that the user gives it.
import { appendFile } from "@/core/api/filePart";
import {
  analyzeStyles,
  describePicture,
  fetchObjects,
  suggestInstructions,
  suggestStyles,
  updateGuidance,
} from "@/core/api/projectApi";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { imageUrl } from "@/core/utils/imageUrl";
import { required } from "@/core/utils/required";
import { createAppThunk } from "../createAppThunk";
import type { RootState } from "../rootState";
import { selectObjectsLoading } from "./progressSelectors";
import {
  selectInputImageId,
  selectWorkspaceProjectCollectionId as openProjectId,
  selectWorkspaceRenovationGridOutput,
} from "./projectSelectors";
import { selectWorkspaceSelectedStyle } from "./workspaceOptionSelectors";

export const analyzerImageDescriptionAsyncThunk = createAppThunk(
  "workspace/analyzeImage",
  async (_: void, { getState }) => {
    const projectId = openProjectId(getState());
    const { collection } = await describePicture({ collectionId: projectId });
    return { collection: required(collection), projectId };
  },
);

/** The picture to read styles from is the first that is given; without one the service takes the project's. */
type AnalyzeStylesArgs = {
  localAsset?: { uri: string };
  userAsset?: { id: string };
  imageUri?: string;
  /** Renders with the new style at once. */
  autoRenovate?: boolean;
};

export const analyzerStylesAsyncThunk = createAppThunk(
  "workspace/analyzeStyles",
  async (args: AnalyzeStylesArgs | undefined = {}, { getState }) => {
    const state = getState();
    const { localAsset, userAsset, imageUri } = args;
    const form = new FormData();
    if (localAsset) await appendFile(form, "image", localAsset.uri);
    else if (userAsset) form.append("userAssetId", userAsset.id);
    else if (imageUri) form.append("imageUri", imageUri);
    form.append("collectionId", openProjectId(state) ?? "");
    form.append("styleIdFromGallery", selectWorkspaceSelectedStyle(state)?.id ?? "");
    form.append("selectedMaskLabelIds", JSON.stringify(state.workspace.options.maskLabelIds));
    const { collection, project } = await analyzeStyles(form);
    return { collection, project };
  },
);

export type GuidanceArgs = {
  guidance?: string;
  /** Has the service make styles of the guidance, and with `autoRenovate` a render of them. */
  autoGenerateStyles?: boolean;
  autoRenovate?: boolean;
};

export const updateCollectionGuidance = createAppThunk(
  "workspace/updateCollectionGuidance",
  async ({ guidance, autoGenerateStyles, autoRenovate }: GuidanceArgs, { getState, dispatch }) => {
    const state = getState();
    const collectionId = openProjectId(state);
    const { collection, project } = await updateGuidance({
      collectionId,
      guidance,
      selectedMaskLabelIds: state.workspace.options.maskLabelIds,
    });
    if (autoGenerateStyles && openProjectId(getState()) === collectionId) {
      void dispatch(analyzerStylesAsyncThunk({ autoRenovate }));
    }
    return { collection, project };
  },
);

/** Objects are looked for once in a project. */
export const fetchAndUpdateCollectionObjects = createAppThunk(
  "workspace/fetchAndUpdateCollectionObjects",
  async (_: void, { getState }) => {
    const state = getState();
    if (state.workspace.collection?.input?.segmentsInfo) throw new Error("Collection already has objects");
    try {
      const { collection, project } = await fetchObjects({ collectionId: openProjectId(state) });
      return { collection, project };
    } catch (cause) {
      trackEvent("fetch_objects_failed");
      throw new Error("Something went wrong", { cause });
    }
  },
  {
    condition: (_, { getState }) =>
      !selectObjectsLoading(getState()) && !getState().workspace.project?.input?.segmentation_info,
  },
);

export const fetchWorkspaceCopilotStyleSuggestions = createAppThunk(
  "workspace/copilotStyleSuggestions",
  async (_: void, { getState }) => {
    const state = getState();
    const { customGuidance } = state.workspace.options;
    const { styleSuggestions } = await suggestStyles({ collectionId: openProjectId(state), customGuidance });
    return { styleSuggestions };
  },
);

const shownImageId = (state: RootState) =>
  selectWorkspaceRenovationGridOutput(state) ?? selectInputImageId(state);

export const refreshTellOlvoSuggestionsAsyncThunk = createAppThunk(
  "workspace/refreshTellOlvoSuggestions",
  async (_: void, { getState }) => {
    const imageId = shownImageId(getState());
    const { suggestions } = await suggestInstructions({
      before_image: imageId && imageUrl(imageId, "public"),
      previous_user_guidances: [],
    });
    if (shownImageId(getState()) !== imageId) throw new Error("Another picture is shown by now");
    return { suggestions };
  },
);
