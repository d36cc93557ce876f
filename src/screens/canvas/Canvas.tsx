// The open project's canvas: header, picture and prompt, with what they share while it is shown.
import { useRef } from "react";
import type { View } from "react-native";
import { GENERATE_COUNT } from "@/theme/constants";
import { Screen } from "@/components/layout/Screen";
import { runHaptic } from "@/core/device/haptics";
import { InspirationLibrarySheet } from "@/flows/library/InspirationLibrarySheet";
import { selectShownImageId } from "@/flows/workspace/renovation/renovationSelectors";
import { useGenerate } from "@/flows/workspace/renovation/useGenerate";
import { useRenovationPrompt } from "@/flows/workspace/renovation/useRenovationPrompt";
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks";
import { selectWorkspaceOperationLoading } from "@/store/workspace/progressSelectors";
import { selectWorkspaceUndoStack } from "@/store/workspace/projectSelectors";
import { addPromptToHistory } from "@/store/workspace/workspaceActions";
import { selectPrompt } from "@/store/workspace/workspaceOptionSelectors";
import { createStyles, view } from "@/theme/createStyles";
import { CanvasLayers } from "./CanvasLayers";
import { ControlFooter, type ControlFooterProps } from "./footer/ControlFooter";
import { CanvasHeader } from "./header/CanvasHeader";
import { useAreaSelection } from "./hooks/useAreaSelection";
import { useKeptPrompt } from "./hooks/useKeptPrompt";
import { useLassoEdit } from "./hooks/useLassoEdit";
import { useLibrarySheet } from "./hooks/useLibrarySheet";
import { useLowConfidence } from "./hooks/useLowConfidence";
import { LandscapePreview } from "@/components/pictures/landscape/LandscapePreview";
import type { useLandscape } from "@/components/pictures/landscape/useLandscape";
import { LowConfidenceBottomSheet } from "./LowConfidenceBottomSheet";
import { DisplayImageSection } from "./picture/DisplayImageSection";

/**
 * The landscape state belongs to the caller; the canvas only reads it and asks for it to be
 * closed.
 */
type CanvasProps = { isReturning: boolean; landscape: ReturnType<typeof useLandscape> };

/**
 * Holds the state that header, picture and footer share, and decides what pressing generate does.
 * In landscape the preview takes the place of the whole upright layout, but the hooks here stay
 * mounted, so a selection held by them outlives the turn.
 */
export function Canvas({ isReturning, landscape }: CanvasProps) {
  const dispatch = useAppDispatch();
  // Handlers read the store at the moment of the press, so they get the latest prompt and undo
  // stack without Canvas subscribing to either.
  const { getState } = useAppStore();
  const onGenerate = useGenerate({ isReturning });
  const lowConfidence = useLowConfidence({ isReturning });
  const library = useLibrarySheet();
  // Given both to the picture section and to useLassoEdit, so that both refer to the same view. It
  // is null while no view is attached, as in landscape.
  const selectionView = useRef<View>(null);
  // The four actions are taken out by name because the remaining fields are spread into
  // DisplayImageSection as props.
  const { enterSelection, confirmSelection, clearSelection, setSelectionMode, ...selection } =
    useAreaSelection();
  const shownImageId = useAppSelector(selectShownImageId);
  // Together with lassoEdit.isSending this disables the header while a result is under way.
  const isRendering = useAppSelector(selectWorkspaceOperationLoading);
  const lassoEdit = useLassoEdit(selectionView);

  // The prompt goes into the history first, because both ways of generating need that. A selected
  // area with a mask is then sent as a lasso edit, which ends the handler; everything else
  // generates from the whole picture.
  const handleGeneratePress = () => {
    const prompt = selectPrompt(getState());
    // A blank prompt is kept out of the history but does not stop the generation.
    if (prompt.trim()) dispatch(addPromptToHistory(prompt));
    // Both conditions are needed: a selection that has no mask yet falls through to the ordinary
    // generation.
    if (selection.hasActiveSelection && selection.currentMaskUri)
      return void lassoEdit.sendLassoEdit(selection.currentMaskUri);
    runHaptic();
    // With an empty undo stack there is no question to ask, and onConfidenceLow stays undefined.
    // With one entry or more, prepareChoice runs now, at the press, and what it returns is passed
    // along for use if confidence turns out low.
    const hasChoice = selectWorkspaceUndoStack(getState()).length > 0;
    void onGenerate({
      count: GENERATE_COUNT.multiple,
      onConfidenceLow: hasChoice ? lowConfidence.prepareChoice() : undefined,
    });
  };

  return (
    <>
      {landscape.isLandscape ? (
        <LandscapePreview inputImageId={shownImageId} onClose={landscape.closeLandscape} />
      ) : (
        <CanvasLayers>
          <Screen style={styles.screen}>
            <CanvasHeader
              selectionMode={selection.selectionMode}
              currentMaskUri={selection.currentMaskUri}
              onEnterSelectionMode={enterSelection}
              onExitSelectionMode={clearSelection}
              onConfirmSelection={confirmSelection}
              disabled={isRendering || lassoEdit.isSending}
            />
            <DisplayImageSection
              {...selection}
              zedeVivavuLoading={lassoEdit.isSending}
              selectionViewShotRef={selectionView}
            />
            <PromptFooter
              librarySheetActions={library.librarySheetActions}
              handleGeneratePress={handleGeneratePress}
              selectionMode={selection.selectionMode}
              setSelectionMode={setSelectionMode}
              currentMaskUri={selection.currentMaskUri}
              zedeVivavuLoading={lassoEdit.isSending}
              hasActiveSelection={selection.hasActiveSelection}
              onRemoveSelection={clearSelection}
            />
            <InspirationLibrarySheet {...library.sheet} />
          </Screen>
        </CanvasLayers>
      )}
      <LowConfidenceBottomSheet {...lowConfidence.sheet} />
    </>
  );
}

/** Typing draws the footer alone. */
function PromptFooter(props: Omit<ControlFooterProps, "inputText" | "onChangeInputText">) {
  // Reading the text here is what keeps keystrokes away from Canvas. Moved up there, this hook
  // would redraw the header and the picture with each letter.
  const { inputText, setInputText } = useRenovationPrompt();
  useKeptPrompt();
  return <ControlFooter {...props} inputText={inputText} onChangeInputText={setInputText} />;
}

const styles = createStyles((theme) => ({
  screen: view({ backgroundColor: theme.colors.background }),
}));
