// Makes a new project of the picture that the creation steps picked. The upload belongs to the screen on which it begins,
// so a caller opens the canvas first.
import { createProject } from "@/core/api/projectApi";
import { appendFile } from "@/core/api/filePart";
import { isInStack, navigationRef, shownScreenKey } from "@/core/navigation";
import { required } from "@/core/utils/required";
import { setBubbleImageUploadLoading } from "../bubble/bubbleActions";
import { createAccountThunk } from "../createAppThunk";
import { selectAssetFromSteps } from "./stepSelectors";
import { leaveUpload } from "./workspaceActions";
import type { WorkspaceSteps } from "./workspaceState";

export type UploadImageArgs = {
  /** A remote picture. */
  imageUrl?: string;
  /** An example of the onboarding. */
  onboardingAssetId?: string;
  drawnSketchBase64?: string;
  /** The sketch that was found in the photo. */
  detectedSketchBase64?: string;
  guidance?: string;
  /** "combined" sends the photo along. */
  sketchType?: string;
  /** An area to preserve. */
  base64UserMask?: string;
  preSelectedStyleId?: string;
  /** Only reported. */
  consultationId?: string;
};

/** A canvas shows whatever upload the workspace awaits. */
const canvas = "MobileWorkspaceScreen";

export const uploadImageAsyncThunk = createAccountThunk(
  "workspace/uploadImage",
  async (args: UploadImageArgs | undefined = {}, { getState, dispatch, requestId }) => {
    const begunOn = shownScreenKey();
    const isUserThere = () =>
      shownScreenKey() === begunOn || navigationRef.getCurrentRoute()?.name === canvas;
    const { workspace, session } = getState();
    const steps = { ...workspace.steps, photoUri: selectAssetFromSteps(getState())?.uri };
    const source =
      steps.asset || args.imageUrl || args.onboardingAssetId || args.drawnSketchBase64 || steps.assetId;
    required(source, "No asset/file found");
    required(steps.renovationType, "No renovation type found");

    dispatch(setBubbleImageUploadLoading(true));
    try {
      const form = await newProjectForm(args, steps, Boolean(session.remoteConfig.enableUpscaledRenovation));
      const answer = await createProject(form, session.projects);
      return {
        preSelectedStyleId: args.preSelectedStyleId,
        ...answer,
        collection: required(answer.collection),
        isUserThere: isUserThere(),
      };
    } finally {
      dispatch(setBubbleImageUploadLoading(false));
      if (!isUserThere() && !isInStack(canvas)) dispatch(leaveUpload(requestId));
    }
  },
);

/** Under a sketch a stored picture, too, travels as a file. */
type Steps = WorkspaceSteps & { photoUri?: string };

async function newProjectForm(args: UploadImageArgs, steps: Steps, upscaled: boolean) {
  const form = new FormData();
  await addPicture(form, args, steps);
  if (args.preSelectedStyleId) form.append("preSelectedStyleId", args.preSelectedStyleId);
  form.append("roomId", steps.roomId ?? "room_none");
  form.append("renovationType", steps.renovationType ?? "");
  form.append("useNewFlowForStaging", "true");
  form.append("enableUpscaledRenovation", String(upscaled));
  if (args.base64UserMask) {
    form.append("base64UserMask", args.base64UserMask);
    form.append("reverseMask", "true");
  }
  return form;
}

async function addPicture(
  form: FormData,
  args: UploadImageArgs,
  { photoUri, assetId, renovationType }: Steps,
) {
  const addPhoto = () => appendFile(form, "image", required(photoUri, "No asset/file found"));
  const hasSketch = Boolean(args.drawnSketchBase64 || args.detectedSketchBase64);

  if (args.imageUrl) return form.append("imageUrl", args.imageUrl);
  if (args.onboardingAssetId) return form.append("onboardingAssetId", args.onboardingAssetId);
  if (renovationType === "renovateSketch" && hasSketch) {
    for (const field of ["drawnSketchBase64", "detectedSketchBase64", "guidance", "sketchType"] as const) {
      form.append(field, args[field] ?? "");
    }
    return args.sketchType === "combined" ? addPhoto() : undefined;
  }
  return assetId ? form.append("userAssetId", assetId) : addPhoto();
}
