import { isAnyOf } from "@reduxjs/toolkit";
import { useEffect, useEffectEvent } from "react";
import { getFirstMaterialMention } from "@/core/utils/mentions";
import { usePromptDraft } from "@/flows/workspace/renovation/usePromptDraft";
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks";
import type { RootState } from "@/store/rootState";
import { selectWorkspaceCollectionId } from "@/store/workspace/projectSelectors";
import { selectWorkspaceTellOlvoInputText } from "@/store/workspace/screenSelectors";
import {
  giveBackWish,
  setSelectedMaterials,
  setStyleId,
  setTellOlvoInputText,
} from "@/store/workspace/workspaceActions";
import { startListeningWorkspaceState } from "@/store/workspace/workspaceListeners";
import { selectWorkspaceSelectedMaterials } from "@/store/workspace/workspaceOptionSelectors";

/** What changes the words that are to be sent. Undo and redo only show others for a while. */
const isWritten = isAnyOf(setTellOlvoInputText, giveBackWish, setSelectedMaterials, setStyleId);

function promptOf(state: RootState) {
  const prompt = selectWorkspaceTellOlvoInputText(state);
  const [material] = selectWorkspaceSelectedMaterials(state) ?? [];
  return getFirstMaterialMention(prompt) ? { prompt, material } : { prompt };
}

/** A prompt that was not sent waits for its project, and stands there again when that is opened. */
export function useKeptPrompt() {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const { draft, setDraft } = usePromptDraft(useAppSelector(selectWorkspaceCollectionId));
  const hasDraft = draft.prompt !== "";

  const putBack = useEffectEvent(() => {
    if (!selectWorkspaceTellOlvoInputText(getState()))
      dispatch(setTellOlvoInputText(draft.prompt, draft.material));
  });
  useEffect(() => {
    if (hasDraft) putBack();
  }, [hasDraft]);

  const keep = useEffectEvent((state: RootState) => setDraft(promptOf(state)));
  useEffect(
    () =>
      startListeningWorkspaceState({
        matcher: isWritten,
        effect: (_, api) => keep(api.getState()),
      }),
    [],
  );
}
