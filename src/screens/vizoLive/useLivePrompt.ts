import { useState } from "react";
import { Keyboard } from "react-native";
import { useOwnScreen } from "@/core/navigation";
import { showDialog, showFailure } from "@/core/overlays";
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks";
import { selectWorkspaceOperationLoading } from "@/store/workspace/progressSelectors";
import {
  selectWorkspaceProjectCollectionId,
  selectWorkspaceRedoStack,
} from "@/store/workspace/projectSelectors";
import { type InstructionKind, renderLive } from "./renderLive";

/** The screen's one instruction, typed or spoken, and the way from it to a render. */
export function useLivePrompt() {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const projectId = useAppSelector(selectWorkspaceProjectCollectionId);
  const { isInFront } = useOwnScreen();
  const [promptText, setPromptText] = useState("");
  const [isTextSheetOpen, setIsTextSheetOpen] = useState(false);

  function clear() {
    setIsTextSheetOpen(false);
    setPromptText("");
  }

  /** Words that come late, or wait for an answer, are meant for the project that they were said in. */
  const isStillOpen = () => selectWorkspaceProjectCollectionId(getState()) === projectId;

  async function generateFromPrompt(instruction: string, kind: InstructionKind) {
    if (!isStillOpen()) return;
    Keyboard.dismiss();
    setIsTextSheetOpen(false);
    setPromptText(instruction);
    if (await dispatch(renderLive(instruction, kind))) setPromptText("");
  }

  function submitPrompt(instruction: string, kind: InstructionKind) {
    // A second press of "Generate" would be refused, and reported as a failure of the first.
    const isRepeat = kind === "text" && selectWorkspaceOperationLoading(getState());
    if (!instruction.trim() || isRepeat) return;
    const generate = () => void generateFromPrompt(instruction, kind);
    const mustAsk = selectWorkspaceRedoStack(getState()).length > 0;
    if (!isStillOpen() || (mustAsk && !isInFront())) {
      setPromptText(instruction);
      return showFailure("Instruction Not Sent");
    }
    if (!mustAsk) return generate();
    showDialog({
      title: "Generating on a Previous Image",
      message:
        "This will save your current progress in Projects, but will replace your existing forward progress. Are you sure you want to continue?",
      buttons: [
        { text: "Yes, Continue", style: "destructive", onPress: generate },
        { text: "Cancel", style: "cancel", onPress: () => setPromptText("") },
      ],
    });
  }

  return {
    promptText,
    setPromptText,
    isTextSheetOpen,
    openTextSheet: () => setIsTextSheetOpen(true),
    clear,
    submitPrompt,
  };
}
