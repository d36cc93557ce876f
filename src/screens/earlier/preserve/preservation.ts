// What a render leaves unchanged: detected objects, or a shade drawn by hand. The workspace and the bubble slice each
// keep such a choice; a panel works on either through this one record.
import type { LabeledObject, ProjectInput } from "@/core/api/projectTypes";
import { navigate } from "@/core/navigation";
import { showFailure } from "@/core/overlays";
import {
  removeBubbleFromWorkspace,
  resetLabelMaskIds,
  updateLabelMaskIds,
} from "@/store/bubble/bubbleActions";
import {
  selectBubbleImageAspectRatio,
  selectBubbles,
  selectLabeledObjects,
  selectProjectInput,
  selectSelectedMaskIds,
} from "@/store/bubble/bubbleSelectors";
import { updateProjectMaskAsyncThunk } from "@/store/bubble/bubbleThunks";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import type { AppDispatch, RootState } from "@/store/rootState";
import {
  selectCollectionLabeledObjects,
  selectWorkspaceOutputImageRatio,
  selectWorkspaceProjectInput,
} from "@/store/workspace/projectSelectors";
import { updateCollectionMaskAsyncThunk } from "@/store/workspace/projectThunks";
import { addMaskLabelId, clearMaskLabelIds, removeMaskLabelId } from "@/store/workspace/workspaceActions";
import { selectWorkspaceSelectedMaskLabelIds } from "@/store/workspace/workspaceOptionSelectors";

export type Preservation = {
  objects: LabeledObject[];
  chosenIds: string[];
  imageId: string | undefined;
  ratio: number;
  maskId: string | undefined;
  /** "user" for a drawn mask, "auto" for one that the service made of the guidance. */
  maskSource: string | undefined;
  /** The objects that the stored mask was made of. */
  maskedIds: string[] | undefined;
  /** The way in use. Taking the other one discards it, so the user is asked first. */
  way: "objects" | "shade" | undefined;
  toggle: (labelId: string) => void;
  forgetObjects: () => void;
  deleteMask: () => void;
  openBrush: () => void;
};

const deletion = { mask: "", deleteMask: true };
const noObjects: LabeledObject[] = [];
/** A drawn shade that no object is about to replace. */
const isShaded = (input: ProjectInput | undefined, chosenIds: string[]) =>
  Boolean(input?.mask_asset) && input?.mask_source === "user" && !chosenIds.length;
const sayMaskStays = () => showFailure("Shade Not Removed");

export function useWorkspacePreservation(): Preservation {
  const dispatch = useAppDispatch();
  const input = useAppSelector(selectWorkspaceProjectInput);
  const chosenIds = useAppSelector(selectWorkspaceSelectedMaskLabelIds);
  const maskId = input?.mask_asset?.asset_id;
  return {
    objects: useAppSelector(selectCollectionLabeledObjects) ?? noObjects,
    chosenIds,
    imageId: input?.user_asset?.asset_id,
    ratio: useAppSelector(selectWorkspaceOutputImageRatio),
    maskId,
    maskSource: input?.mask_source,
    maskedIds: input?.current_mask_object_ids,
    way: isShaded(input, chosenIds) ? "shade" : maskId && chosenIds.length ? "objects" : undefined,
    toggle: (id) => dispatch(chosenIds.includes(id) ? removeMaskLabelId(id) : addMaskLabelId(id)),
    forgetObjects: () => dispatch(clearMaskLabelIds()),
    deleteMask: () =>
      dispatch(updateCollectionMaskAsyncThunk({ ...deletion, keepsChosenObjects: true }))
        .unwrap()
        .catch(sayMaskStays),
    openBrush: () => navigate("MobileBrusherScreen", { isNonBubble: true }),
  };
}

const selectPreserveBubble = (state: RootState) =>
  selectBubbles(state).find(({ bubbleId }) => bubbleId === "preserve");

const removePreserveBubble = (dispatch: AppDispatch, getState: () => RootState) => {
  const bubble = selectPreserveBubble(getState());
  if (bubble) dispatch(removeBubbleFromWorkspace(bubble.index));
};

const waysByBubble: Record<string, Preservation["way"]> = { mask_labels: "objects", mask_image: "shade" };

/**
 * Here a way is in use once it has become a bubble, and the bubble goes with what it stands for. Where there are no
 * bubbles, a drawn shade speaks for itself.
 */
export function useBubblePreservation(): Preservation {
  const dispatch = useAppDispatch();
  const input = useAppSelector(selectProjectInput);
  const chosenIds = useAppSelector(selectSelectedMaskIds);
  const bubble = useAppSelector(selectPreserveBubble);
  const way = waysByBubble[bubble?.bubbleType ?? ""] ?? (isShaded(input, chosenIds) ? "shade" : undefined);
  return {
    objects: useAppSelector(selectLabeledObjects),
    chosenIds,
    imageId: input?.user_asset?.asset_id,
    ratio: useAppSelector(selectBubbleImageAspectRatio),
    maskId: input?.mask_asset?.asset_id,
    maskSource: input?.mask_source,
    maskedIds: input?.current_mask_object_ids,
    way,
    toggle: (id) => dispatch(updateLabelMaskIds(id)),
    forgetObjects: () => {
      if (way === "objects") dispatch(removePreserveBubble);
      dispatch(resetLabelMaskIds());
    },
    deleteMask: () => {
      dispatch(removePreserveBubble);
      dispatch(updateProjectMaskAsyncThunk(deletion)).unwrap().catch(sayMaskStays);
    },
    openBrush: () => navigate("MobileBrusherScreen"),
  };
}
