import { useEffect, useEffectEvent } from "react";
import type { Material } from "@/core/api/projectTypes";
import { useDraft } from "@/core/useDraft";
import { getFirstMaterialMention } from "@/core/utils/mentions";
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks";
import type { RootState } from "@/store/rootState";
import { openWish } from "@/store/workspace/canvasSteps";
import { selectWorkspaceCollectionId } from "@/store/workspace/projectSelectors";
import { selectWorkspaceTellOlvoInputText } from "@/store/workspace/screenSelectors";
import { awaitSentWords, setTellOlvoInputText } from "@/store/workspace/workspaceActions";
import { startListeningWorkspaceState } from "@/store/workspace/workspaceListeners";

/** A prompt with the material that it mentions, and the request that took it along. */
type KeptPrompt = { prompt: string; material?: Material; sentAs?: string };

const noPrompt: KeptPrompt = { prompt: "" };

function promptToKeep({ workspace }: RootState): KeptPrompt {
  const { prompt, sentAs, choice } = openWish(workspace) ?? { prompt: "" };
  const [material] = (getFirstMaterialMention(prompt) && choice?.selectedMaterials) || [];
  return { prompt, material, sentAs };
}

/** A prompt that has no picture yet waits for its project, and stands there again when that is opened. */
export function useKeptPrompt() {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const projectId = useAppSelector(selectWorkspaceCollectionId);
  const { draft, setDraft } = useDraft(`prompt for ${projectId}`, noPrompt);
  const hasDraft = draft.prompt !== "";

  const putBack = useEffectEvent(() => {
    if (selectWorkspaceTellOlvoInputText(getState())) return;
    dispatch(setTellOlvoInputText(draft.prompt, draft.material));
    if (draft.sentAs) dispatch(awaitSentWords(draft.sentAs));
  });
  useEffect(() => {
    if (hasDraft) putBack();
  }, [hasDraft]);

  const keep = useEffectEvent((now: RootState, before: RootState) => {
    // Opening and closing a project empties the field, and is no change of its words.
    if ([now, before].some((state) => selectWorkspaceCollectionId(state) !== projectId)) return;
    const [kept, last] = [now, before].map(promptToKeep);
    if (kept!.prompt !== last!.prompt || kept!.sentAs !== last!.sentAs) setDraft(kept!);
  });
  useEffect(
    () =>
      startListeningWorkspaceState({
        predicate: (_, now, before) => now.workspace !== before.workspace,
        effect: (_, api) => keep(api.getState(), api.getOriginalState()),
      }),
    [],
  );
}
