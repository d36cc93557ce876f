import { useRef, useState } from "react";
import type { SheetHandle } from "@/components/overlays/sheets/useSheetHandle";
import { useGenerate } from "@/flows/workspace/renovation/useGenerate";
import { useAppDispatch, useAppStore } from "@/store/hooks";
import type { RootState } from "@/store/rootState";
import {
  selectInputImageId,
  selectWorkspaceProjectOutputs,
  selectWorkspaceRenovationGridOutput,
  selectWorkspaceUndoStack,
} from "@/store/workspace/projectSelectors";
import { setRenovationGridCurrentOutput } from "@/store/workspace/workspaceActions";
import { selectPrompt } from "@/store/workspace/workspaceOptionSelectors";

/** Image ids of the pictures that the prompt may have been meant for; an empty one is not offered. */
type Choice = { imageOption1: string; imageOption2: string; prompt: string };

function choiceOf(state: RootState): Choice {
  const undo = selectWorkspaceUndoStack(state);
  const before = undo.length > 1 ? undo.at(-2) : selectInputImageId(state);
  // The service lists the newest first.
  const latest = selectWorkspaceProjectOutputs(state)[0]?.asset.asset_id;
  return {
    imageOption1: before ?? "",
    imageOption2: selectWorkspaceRenovationGridOutput(state) ?? undo.at(-1) ?? latest ?? "",
    prompt: selectPrompt(state).trim(),
  };
}

/** Lets the user say which picture a prompt is meant for, when the service could not tell. */
export function useLowConfidence({ isReturning }: { isReturning: boolean }) {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const onGenerate = useGenerate({ isReturning });
  const bottomSheetRef = useRef<SheetHandle>(null);
  const [choice, setChoice] = useState<Choice>();

  return {
    /** Call it when a render starts: what it returns offers the pictures as they were then. */
    prepareChoice: () => {
      const atStart = choiceOf(getState());
      return () => {
        setChoice(atStart);
        bottomSheetRef.current?.present();
      };
    },
    sheet: {
      bottomSheetRef,
      imageOption1: choice?.imageOption1,
      imageOption2: choice?.imageOption2,
      prompt: choice?.prompt ?? "",
      onConfirm: (imageId: string) => {
        void onGenerate({ overrideInputImageId: imageId });
        dispatch(setRenovationGridCurrentOutput(imageId));
      },
      onDismiss: () => setChoice(undefined),
    },
  };
}
