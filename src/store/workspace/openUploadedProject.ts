// Where a fresh project leads: to the live camera when it was made for that, else to the canvas, with a first render
// when a style was chosen beforehand.
import type { ProjectAnswer } from "@/core/api/projectTypes";
import { keyValueStore } from "@/core/device/keyValueStore";
import { navigate, returnTo } from "@/core/navigation";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { newUUID } from "@/core/utils/newUUID";
import { addBubbleToWorkspace } from "../bubble/bubbleActions";
import type { AppDispatch, RootState } from "../rootState";
import { renovateAsyncThunk } from "./renovateThunk";
import type { UploadImageArgs } from "./uploadImageThunk";
import { setStyleId } from "./workspaceActions";

const destinationKey = "post_creation_navigate_to";

type UploadDestination = "VizoLiveScreen";

/** Asks for a screen in the canvas's place, for the next upload; without one it takes an earlier wish back. */
export const setDestination = (destination: UploadDestination | undefined) =>
  destination ? keyValueStore.set(destinationKey, destination) : keyValueStore.remove(destinationKey);

/** The screen that the picture intake asked for. It counts for one upload, whether that succeeds or not. */
export async function takeDestination() {
  const destination = await keyValueStore.get(destinationKey);
  if (destination !== null) await keyValueStore.remove(destinationKey);
  return destination;
}

type Answer = ProjectAnswer & { preSelectedStyleId?: string };

export async function openUploadedProject(
  { collection, project, preSelectedStyleId }: Answer,
  { consultationId, onboardingAssetId }: UploadImageArgs = {},
  { dispatch, getState }: { dispatch: AppDispatch; getState: () => RootState },
) {
  const destination = await takeDestination();
  // Whoever opened another project during the upload stays there.
  const isOpen = getState().workspace.project?.project_id === project?.project_id;
  if (destination === "VizoLiveScreen") {
    if (isOpen) navigate("VizoLiveScreen", { assetId: collection?.input?.initialImageId });
    return;
  }

  trackEvent("project_created", consultationId ? { consultation_id: consultationId } : undefined);
  // The guided first renovation shows its example itself.
  if (!isOpen || onboardingAssetId) return;
  const style = collection?.customStyles?.find(({ id }) => id === preSelectedStyleId);
  if (style) {
    dispatch(
      addBubbleToWorkspace({
        index: 0,
        bubbleType: "reference_image",
        contenType: "image",
        label: "Reference Style",
        status: "filled",
        content: style.previewImage,
        bubbleId: style.id,
      }),
    );
    dispatch(setStyleId(style.id));
    void dispatch(
      renovateAsyncThunk({ styleIdOverride: style.id, chipNumber: 1, overrideRenovationGroupId: newUUID() }),
    );
  }
  returnTo("MobileWorkspaceScreen");
}
