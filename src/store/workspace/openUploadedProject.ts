// Where a fresh project leads: to the live camera when it was made for that, else to the canvas, with a first render
// when a style was chosen beforehand. Nowhere, when the user has gone on to something else. And what follows when
// there is none.
import type { Project, ProjectAnswer, Style } from "@/core/api/projectTypes";
import { keyValueStore } from "@/core/device/keyValueStore";
import { closeScreens, navigate, returnTo } from "@/core/navigation";
import { showDialog, showFailure, showToast } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { newUUID } from "@/core/utils/newUUID";
import { addBubbleToWorkspace } from "../bubble/bubbleActions";
import { isOfEarlierAccount } from "../createAppThunk";
import type { AppDispatch, RootState } from "../rootState";
import { renovateAsyncThunk } from "./renovateThunk";
import type { UploadImageArgs } from "./uploadImageThunk";
import { setStyleId, setWorkspaceProject } from "./workspaceActions";

const destinationKey = "post_creation_navigate_to";

type UploadDestination = "VizoLiveScreen";

/** Asks for a screen in the canvas's place, for the next upload; without one it takes an earlier wish back. */
export const setDestination = (destination: UploadDestination | undefined) =>
  destination ? keyValueStore.set(destinationKey, destination) : keyValueStore.remove(destinationKey);

/** The screen that the picture intake asked for. It counts for one upload, whether that succeeds or not. */
async function takeDestination() {
  const destination = await keyValueStore.get(destinationKey);
  if (destination !== null) await keyValueStore.remove(destinationKey);
  return destination;
}

type Answer = ProjectAnswer & { preSelectedStyleId?: string; isUserThere: boolean };
type Api = { dispatch: AppDispatch; getState: () => RootState };

export async function openUploadedProject(
  { collection, project, preSelectedStyleId, isUserThere }: Answer,
  { consultationId, onboardingAssetId }: UploadImageArgs = {},
  api: Api,
) {
  const isLive = (await takeDestination()) === "VizoLiveScreen";
  if (!isLive)
    trackEvent("project_created", consultationId ? { consultation_id: consultationId } : undefined);
  // The guided first renovation shows its example itself.
  if (onboardingAssetId) return;

  const isOpen = api.getState().workspace.project?.project_id === project?.project_id;
  if (!isOpen || !isUserThere) offerProject(project, api);
  else if (isLive) return navigate("VizoLiveScreen", { assetId: collection?.input?.initialImageId });
  else returnTo("MobileWorkspaceScreen");

  const style = collection?.customStyles?.find(({ id }) => id === preSelectedStyleId);
  if (isOpen && style) renderIn(style, api.dispatch);
}

export async function endFailedUpload(
  failure: { meta: { requestId: string } },
  api: Api & { getOriginalState: () => RootState },
) {
  const { awaitedUpload } = api.getOriginalState().workspace;
  const isAwaited = awaitedUpload?.requestId === failure.meta.requestId;
  if (isAwaited && awaitedUpload.replaced) api.dispatch(setWorkspaceProject(awaitedUpload.replaced));
  if (!isOfEarlierAccount(failure)) tellOfFailure(isAwaited, api);
  await takeDestination();
}

function tellOfFailure(isAwaited: boolean, { getState }: Api) {
  trackEvent("error_operation");
  if (!isAwaited) return showFailure("Project Not Created");
  // A canvas that opened for this upload has nothing to show.
  const closeEmptyCanvas = () => getState().workspace.project || closeScreens(["MobileWorkspaceScreen"]);
  showDialog({
    title: "Something went wrong, please try again later! if the problem persists please contact us.",
    buttons: [{ text: "Ok", onPress: () => void closeEmptyCanvas() }],
    cancelable: false,
  });
}

/** Whoever has gone on to something else stays there. */
export function offerProject(project: Project | undefined, { dispatch, getState }: Api) {
  showToast({
    id: "uploaded_project",
    title: "Your project is ready",
    message: "Press to open it",
    preset: "done",
    onPress: () => {
      if (getState().workspace.project?.project_id !== project?.project_id)
        dispatch(setWorkspaceProject(project));
      returnTo("MobileWorkspaceScreen");
    },
  });
}

function renderIn({ id, previewImage }: Style, dispatch: AppDispatch) {
  dispatch(
    addBubbleToWorkspace({
      index: 0,
      bubbleType: "reference_image",
      contenType: "image",
      label: "Reference Style",
      status: "filled",
      content: previewImage,
      bubbleId: id,
    }),
  );
  dispatch(setStyleId(id));
  void dispatch(
    renovateAsyncThunk({ styleIdOverride: id, chipNumber: 1, overrideRenovationGroupId: newUUID() }),
  );
}
