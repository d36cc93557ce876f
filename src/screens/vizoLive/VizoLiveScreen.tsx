// Renovates the open project's photo step by step from spoken instructions. Its parameters only tell how the user came.
import { type RouteProp, useIsFocused } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { View } from "react-native";
import { useDismissKey } from "@/components/overlays/useDismissKey";
import type { RouteParams } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { closeLeftProject, keepProjectOpen } from "@/flows/workspace/liveRenders";
import { useProjectJobs } from "@/flows/workspace/renovation/useProjectJobs";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectWorkspaceOperationLoading } from "@/store/workspace/progressSelectors";
import {
  selectInputImageId,
  selectWorkspaceProjectCollectionId,
  selectWorkspaceRedoStack,
  selectWorkspaceRenovationGridOutput,
  selectWorkspaceUndoStack,
} from "@/store/workspace/projectSelectors";
import { createStyles, view } from "@/theme/createStyles";
import { CompareControl } from "./CompareControl";
import { LiveControls } from "./LiveControls";
import { LiveViewer } from "./LiveViewer";
import { TextSheet } from "./TextSheet";
import { useLiveExits } from "./useLiveExits";
import { useLivePrompt } from "./useLivePrompt";
import { VizoLiveHeader } from "./VizoLiveHeader";
import { useVoiceInstruction } from "./voice/useVoiceInstruction";

/**
 * Joins the store, the prompt, the voice and the exits to the parts on screen. Spoken words go
 * from the voice hook to submitPrompt, typed ones from the sheet to the same function, and the
 * picture on show is read back from the store. The parts do not talk to each other: what they
 * share, such as isComparing, is held here.
 */
export function VizoLiveScreen({ route }: { route: RouteProp<RouteParams, "VizoLiveScreen"> }) {
  // The route may come without parameters. They are used for tracking only; the pictures are read
  // from the store.
  const { assetId, source } = route.params ?? {};
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const projectId = useAppSelector(selectWorkspaceProjectCollectionId);
  const originalAssetId = useAppSelector(selectInputImageId);
  const result = useAppSelector(selectWorkspaceRenovationGridOutput);
  const isGenerating = useAppSelector(selectWorkspaceOperationLoading);
  // Counts both stacks, since whoever has undone every step has an empty undo but still has
  // versions: 0 + 2 is above zero.
  const hasVersions = useAppSelector(
    (state) => selectWorkspaceUndoStack(state).length + selectWorkspaceRedoStack(state).length > 0,
  );
  // Until there is a result the photo itself is on show, and the viewer gets the same id for both
  // of its layers.
  const currentAssetId = result ?? originalAssetId;
  // Versions count even without a result, so the header keeps its redo button when the photo is on
  // show again.
  const hasGeneratedImage = Boolean(result) || hasVersions;
  // Written by the compare button and read by the viewer.
  const [isComparing, setIsComparing] = useState(false);
  const [areControlsShown, setControlsShown] = useState(true);

  const prompt = useLivePrompt();
  const voice = useVoiceInstruction({
    isFocused,
    onRecording: prompt.clear,
    // A transcript is submitted as it arrives, without a step to confirm or edit it.
    onTranscript: (words) => prompt.submitPrompt(words, "voice"),
    onTypeInstead: prompt.openTextSheet,
  });
  const exits = useLiveExits({ originalAssetId, currentAssetId, hasGeneratedImage });
  const isRecording = voice.phase === "recording";
  /** The words are meant for this project, also when their user has left it by the time they come. */
  const onSpoken = async () => {
    // projectId is the one from the render in which the words were submitted, so opening another
    // project meanwhile does not change it.
    await keepProjectOpen(projectId, voice.stopRecordingAndTranscribe());
    // Asked for again here, because the cleanup for leaving may have run while the transcription
    // was still under way.
    dispatch(closeLeftProject(projectId));
  };

  useProjectJobs();
  useDismissKey(true, exits.onBack);
  // Does nothing on mount, only returns a cleanup. That runs on unmount and also when the project
  // changes, then with the id of the project being left.
  useEffect(() => () => dispatch(closeLeftProject(projectId)), [dispatch, projectId]);
  useEffect(() => {
    trackEvent("vizo_live_session_started", { source: source ?? "unknown", initial_asset_id: assetId });
  }, [assetId, source]);

  // The viewer and the header wait until both picture ids are known, while the controls are drawn
  // regardless. The compare button goes as soon as a render starts or the sheet opens; its cleanup
  // then resets isComparing, so the viewer does not stay on the original.
  return (
    <View style={styles.screen}>
      {originalAssetId && currentAssetId && (
        <>
          <LiveViewer
            imageId={currentAssetId}
            originalId={originalAssetId}
            {...{ isComparing, isGenerating, isFocused, setControlsShown }}
          />
          <VizoLiveHeader
            {...{ currentAssetId, hasGeneratedImage, isGenerating, isRecording }}
            onBack={exits.onBack}
            onDownload={exits.onDownload}
            onSaveToProject={exits.onSaveToProject}
          />
        </>
      )}
      {result && !isGenerating && !prompt.isTextSheetOpen && (
        <CompareControl key={result} isComparing={isComparing} setIsComparing={setIsComparing} />
      )}
      <LiveControls
        areControlsShown={areControlsShown}
        isTextSheetOpen={prompt.isTextSheetOpen}
        promptText={prompt.promptText}
        voice={voice}
        onSpoken={() => void onSpoken()}
        isGenerating={isGenerating}
        onKeyboard={() => {
          // Counts presses of the keyboard button only. The voice hook can open the same sheet
          // through onTypeInstead, and that is not tracked here.
          trackEvent("vizo_live_keyboard_pressed");
          prompt.openTextSheet();
        }}
        onRetake={exits.handleRetakePress}
      />
      {prompt.isTextSheetOpen && (
        <TextSheet
          value={prompt.promptText}
          onChangeText={prompt.setPromptText}
          onSubmit={() => prompt.submitPrompt(prompt.promptText, "text")}
          onClose={prompt.clear}
        />
      )}
    </View>
  );
}

const styles = createStyles((theme) => ({
  screen: view({ flex: 1, overflow: "hidden", backgroundColor: theme.colors.background }),
}));
