// The guided first renovation works in the ordinary workspace, which it has to itself while it is shown.
import { useRef, useState } from "react";
import type { OnboardingSample } from "@/core/api/sessionTypes";
import { resetTo } from "@/core/navigation";
import { showDialog, showFailure } from "@/core/overlays";
import { routes } from "@/core/routes";
import { useOnMount } from "@/core/useOnMount";
import { useProjectJobs } from "@/flows/workspace/renovation/useProjectJobs";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectWorkspaceOutputImagesGrouped } from "@/store/workspace/collectionSelectors";
import { selectWorkspaceOperationLoading } from "@/store/workspace/progressSelectors";
import { updateCollectionMaskAsyncThunk } from "@/store/workspace/projectThunks";
import { renovateAsyncThunk } from "@/store/workspace/renovateThunk";
import { uploadImageAsyncThunk } from "@/store/workspace/uploadImageThunk";
import {
  setWorkspaceCollection,
  setWorkspaceCustomInputVisibility,
  setWorkspaceStepsType,
} from "@/store/workspace/workspaceActions";
import { selectWorkspaceCustomInputValue } from "@/store/workspace/workspaceOptionSelectors";
import { type GuidedState, isDoneStep, isGuideStep } from "./guidedSteps";

/**
 * Resets the navigation instead of pushing, so there is no way back into the guided renovation.
 */
const finish = () => resetTo({ name: "BottomTabNavigator", params: { screen: routes.renovate } });

/**
 * Holds the local half of the guided state (sample, shading, busy) and reads the other half
 * (rounds, guidance, rendering) from the workspace store. Both meet in `state`, from which
 * `guidedSteps` derives the step, the assistant's line and the button's label.
 */
export function useGuidedRenovation() {
  const dispatch = useAppDispatch();
  const groups = useAppSelector(selectWorkspaceOutputImagesGrouped);
  const isRendering = useAppSelector(selectWorkspaceOperationLoading);
  // Trimmed, so that guidance of nothing but spaces counts as none.
  const guidance = useAppSelector(selectWorkspaceCustomInputValue)?.trim() ?? "";
  const [sample, setSample] = useState<OnboardingSample>();
  const [isShading, setIsShading] = useState(false);
  const [hasShade, setHasShade] = useState(false);
  // Spans a whole chain of requests, so `isWorking` does not drop between the upload or mask
  // update and the renovation that follows it.
  const [isBusy, setIsBusy] = useState(false);
  const [showsShadingIntro, setShowsShadingIntro] = useState(false);
  // A ref and not state, because the async functions below read it after an await, when their
  // closure would still hold an old state value.
  const hasLeft = useRef(false);

  useProjectJobs();
  // The collection is cleared on the way in, so that older pictures don't count as rounds, and
  // again on the way out, so that the ordinary workspace doesn't open with the example.
  useOnMount(() => {
    dispatch(setWorkspaceCollection(undefined));
    return () => {
      hasLeft.current = true;
      dispatch(setWorkspaceCollection(undefined));
    };
  });

  const state: GuidedState = {
    hasStyles: Boolean(sample?.styles?.length),
    rounds: groups.length,
    isShading,
    hasShade,
    isWorking: isBusy || isRendering,
    guidance,
  };

  function chooseSample(chosen: OnboardingSample) {
    setSample(chosen);
    dispatch(setWorkspaceStepsType(chosen.type ?? "renovate"));
  }

  // The renovation needs the uploaded photo, so it starts only if the upload succeeded and the
  // screen is still shown.
  async function chooseStyle(customStyle: string) {
    setIsBusy(true);
    const upload = await dispatch(uploadImageAsyncThunk({ onboardingAssetId: sample?.id }));
    if (upload.meta.requestStatus === "fulfilled" && !hasLeft.current)
      await dispatch(renovateAsyncThunk({ customStyle, customStyleSource: "copilot", newCustomStyle: true }));
    setIsBusy(false);
  }

  // An empty or unfinished mask changes no state, so the user stays in shading mode after the
  // dialog.
  async function completeShading(mask: string, isComplete: boolean) {
    if (!mask || !isComplete)
      return void showDialog({ title: "Please shade the image by using your finger" });
    setHasShade(true);
    setIsShading(false);
    setIsBusy(true);
    const update = await dispatch(updateCollectionMaskAsyncThunk({ mask }));
    if (hasLeft.current) return;
    if (update.meta.requestStatus === "fulfilled") await dispatch(renovateAsyncThunk(undefined));
    else {
      // Without the shade, `isGuideStep` is false again and the user can go back to shading.
      setHasShade(false);
      showFailure("Shade Not Saved");
    }
    setIsBusy(false);
  }

  // One button for the whole course. The first picture makes 1 round, the shaded one 2 and the
  // guided one 3, at which point a press with guidance finishes. If the shaded round failed,
  // guidance brings the count only to 2, so the next press renovates with it once more.
  function act() {
    // One round short, too: the shaded one may have failed.
    if (guidance && groups.length <= 2) {
      dispatch(setWorkspaceCustomInputVisibility(false));
      void dispatch(
        renovateAsyncThunk({ customStyle: guidance, customStyleSource: "user", newCustomStyle: true }),
      );
    } else if (isDoneStep(state)) finish();
    else if (isGuideStep(state)) dispatch(setWorkspaceCustomInputVisibility(true));
    else {
      setShowsShadingIntro(true);
      setIsShading(true);
    }
  }

  // Leaves at once when idle; during work the user has to confirm, and the dialog can't be
  // dismissed past its two buttons.
  function skip() {
    if (!state.isWorking) return finish();
    showDialog({
      title: "Renovation in progress",
      message: "Do you want to skip renovation?",
      buttons: [
        { text: "Cancel", style: "cancel" },
        { text: "Skip", onPress: finish },
      ],
      cancelable: false,
    });
  }

  return {
    state,
    sample,
    resultId: groups[0]?.images[0]?.imageId,
    shadingIntro: { showMaskIntroModal: showsShadingIntro, setShowMaskIntroModal: setShowsShadingIntro },
    chooseSample,
    chooseStyle,
    completeShading,
    act,
    skip,
  };
}
