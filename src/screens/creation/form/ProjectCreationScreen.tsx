// The last step before a project exists, for the modes that need more than a photo. The steps say which mode it is.
import { useEffect } from "react";
import { Screen } from "@/components/layout/Screen";
import { forProject, selectPhotoFromGallery } from "@/core/device/pickImage";
import { logger } from "@/core/logger";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectAssetFromSteps, selectStepsRenovationType } from "@/store/workspace/stepSelectors";
import type { UploadImageArgs } from "@/store/workspace/uploadImageThunk";
import {
  setWorkspaceRenovationType,
  setWorkspaceStepsAsset,
  setWorkspaceStepsRoomId,
} from "@/store/workspace/workspaceActions";
import { useStartProject } from "../useStartProject";
import { PhotoForm } from "./PhotoForm";
import { SketchForm } from "./SketchForm";

export function ProjectCreationScreen() {
  const dispatch = useAppDispatch();
  const mode = useAppSelector(selectStepsRenovationType);
  const photo = useAppSelector(selectAssetFromSteps);
  const startProject = useStartProject();
  const isSketch = mode === "renovateSketch";

  // What was chosen here must not find its way into the next project. An upload has read it by then.
  useEffect(
    () => () => {
      dispatch(setWorkspaceStepsAsset(undefined));
      dispatch(setWorkspaceStepsRoomId(undefined));
    },
    [dispatch],
  );

  async function askForImage() {
    const picked = await forProject(selectPhotoFromGallery).catch((error) =>
      logger.error("Failed to pick a photo:", error),
    );
    if (picked) dispatch(setWorkspaceStepsAsset(picked));
  }

  function create(args: UploadImageArgs, customStyle?: string) {
    if (mode) dispatch(setWorkspaceRenovationType(mode));
    startProject(args, { isProjectCreation: true, customStyle, autoStyle: isSketch });
  }

  const Form = isSketch ? SketchForm : PhotoForm;
  return (
    <Screen>
      <Form photo={photo} askForImage={() => void askForImage()} onCreate={create} />
    </Screen>
  );
}
