// Everything that can be read of the open project and done with it, for a piece that needs most of it. It is put
// together from the small hooks beside it: a piece that needs one verb calls that hook and is not drawn again for
// the rest.
import { useState } from "react";
import { GENERATE_COUNT } from "@/theme/constants";
import { runHaptic } from "@/core/device/haptics";
import { navigate } from "@/core/navigation";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectOnboardingConfig, selectShowCostEstimate } from "@/store/session/remoteConfigSelectors";
import { selectEnableBackupPipeline } from "@/store/session/sessionSelectors";
import { fetchAndUpdateCollectionObjects } from "@/store/workspace/analysisThunks";
import { selectWorkspaceOperationLoading } from "@/store/workspace/progressSelectors";
import {
  selectInputImageId,
  selectTempOutputsToConfirm,
  selectUserMaskId,
  selectWorkspaceCollectionId,
  selectWorkspaceProjectSpaceType,
  selectWorkspaceRenovationGridOutput,
} from "@/store/workspace/projectSelectors";
import { setStyleId, setWorkspaceSubView } from "@/store/workspace/workspaceActions";
import {
  selectIsExteriorRenovation,
  selectWorkspaceSelectedMaskLabelIds,
  selectWorkspaceSelectedStyle,
} from "@/store/workspace/workspaceOptionSelectors";
import {
  selectIsSelectionViewActive,
  selectIsViewingOriginalImage,
  selectLoadingChips,
  selectShownOutput,
} from "./renovationSelectors";
import { type GenerateOptions, useGenerate } from "./useGenerate";
import { useHelperTips } from "./useHelperTips";
import { useOutputChoice } from "./useOutputChoice";
import { useOutputCost } from "./useOutputCost";
import { usePlaceholderText } from "./usePlaceholderText";
import { useRenovationPrompt } from "./useRenovationPrompt";
import { useSaveOutput } from "./useSaveOutput";
import { useThumbs } from "./useThumbs";

/** What the flow does with the prompt's text field. */
type InputHandle = { focus: () => void; blur: () => void };

/**
 * Derived from the hook, so whatever a spread hook starts to return becomes part of this type
 * without a second declaration.
 */
export type RenovationFlow = ReturnType<typeof useRenovationFlow>;

/**
 * Every selector here is a subscription of the calling component, so a change in any one of these
 * values draws it again. The hooks run inside the object literal, which is allowed because their
 * order is fixed and none is conditional.
 */
function useProjectFacts() {
  const enableBackupPipeline = useAppSelector(selectEnableBackupPipeline);
  const isExterior = useAppSelector(selectIsExteriorRenovation);
  return {
    projectId: useAppSelector(selectWorkspaceCollectionId),
    /** The picture shown as the current result; none while the input is shown. */
    selectedOutput: useAppSelector(selectWorkspaceRenovationGridOutput),
    inputImageId: useAppSelector(selectInputImageId),
    /** A render of any style is under way. */
    loading: useAppSelector(selectWorkspaceOperationLoading),
    loadingChips: useAppSelector(selectLoadingChips),
    selectedStyle: useAppSelector(selectWorkspaceSelectedStyle),
    tempOutputsToConfirm: useAppSelector(selectTempOutputsToConfirm),
    currentMaskId: useAppSelector(selectUserMaskId),
    selectedMaskLabels: useAppSelector(selectWorkspaceSelectedMaskLabelIds),
    onboardingConfig: useAppSelector(selectOnboardingConfig),
    showCostEstimate: useAppSelector(selectShowCostEstimate),
    enableBackupPipeline,
    spaceType: useAppSelector(selectWorkspaceProjectSpaceType),
    isSelectionViewActive: useAppSelector(selectIsSelectionViewActive),
    isViewingOriginalImage: useAppSelector(selectIsViewingOriginalImage),
    selectedTempOutupt: useAppSelector(selectShownOutput),
    rotatingPlaceholderText: usePlaceholderText(enableBackupPipeline, isExterior),
  };
}

/**
 * isReturning goes only to useGenerate, which reports it with the edit event.
 */
export function useRenovationFlow({ isReturning = false }: { isReturning?: boolean } = {}) {
  const dispatch = useAppDispatch();
  // The handle is kept in state and not in a ref, so storing a new one draws the caller again with
  // the current inputRef.
  const [inputRef, setRef] = useState<InputHandle | null>(null);
  const [showClearInput, setShowClearInput] = useState(false);
  const onGenerate = useGenerate({ isReturning });
  // Wrapped in a function so that the handle is looked up when the focus is asked for. Before a
  // field has registered, the call does nothing.
  const helperTips = useHelperTips({ focusInput: () => inputRef?.focus() });

  // Shared by the handlers that take the user away from typing. Without a registered field only
  // the haptic runs.
  const leaveInput = () => {
    runHaptic();
    inputRef?.blur();
  };

  // Later spreads win over earlier ones, and the members written out below win over all of them. A
  // name returned by two of these hooks would be replaced without an error, so new members need
  // names that are not taken.
  return {
    ...useProjectFacts(),
    ...useRenovationPrompt(),
    ...useOutputChoice(),
    ...useSaveOutput(),
    ...useOutputCost(),
    ...useThumbs(),
    ...helperTips,

    inputRef,
    // This function is new at every draw. Used as a callback ref, React calls the old one with
    // null and the new one with the field. Skipping null keeps the handle steady through that, and
    // also means the last handle stays after the field is gone.
    setInputRef: (input: InputHandle | null) => {
      if (input) setRef(input);
    },
    showClearInput,
    setShowClearInput,

    onGenerate,
    // Handing over onConfidenceLow is also what switches the confidence check on in useGenerate;
    // without it the request is sent with the check off.
    handleGeneratePress: ({ onConfidenceLow }: Pick<GenerateOptions, "onConfidenceLow"> = {}) => {
      leaveInput();
      return onGenerate({ count: GENERATE_COUNT.multiple, onConfidenceLow });
    },
    // Gives no onConfidenceLow, so this render is asked for without the confidence check. The
    // field is not blurred here, as onGenerate dismisses the keyboard itself.
    handleGenerateMore: () => {
      runHaptic();
      trackEvent("generate_1_more");
      return onGenerate({ count: GENERATE_COUNT.single });
    },
    handleDeselectStyle: () => void dispatch(setStyleId("")),
    // The field is left before navigating, so that it does not hold the focus behind the new
    // screen.
    handleMicPress: () => {
      trackEvent("workspace_vizo_live_btn_clicked");
      leaveInput();
      navigate("VizoLiveScreen", { source: "mic_button" });
    },
    // The refresh of the objects is not waited for. The preserve view opens at once and may first
    // show what the store already holds.
    handleSettingsPress: () => {
      leaveInput();
      void dispatch(fetchAndUpdateCollectionObjects());
      dispatch(setWorkspaceSubView("preserve"));
    },
  };
}
