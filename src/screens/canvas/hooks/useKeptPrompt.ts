/*
 * Keeps one unsent prompt per project, with its style and first material. One effect puts a stored
 * draft back into the store, the other saves the draft anew when the prompt or its choices change.
 */
import { useEffect, useEffectEvent, useRef } from "react";
import type { Material } from "@/core/api/projectTypes";
import { useDraft } from "@/core/useDraft";
import { readsAlike } from "@/core/utils/mentions";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import {
  selectWorkspaceCollectionId,
  selectWorkspaceProjectOutputs,
} from "@/store/workspace/projectSelectors";
import { selectWorkspaceTellOlvoInputText } from "@/store/workspace/screenSelectors";
import { setSelectedMaterials, setStyleId, setTellOlvoInputText } from "@/store/workspace/workspaceActions";
import {
  selectWorkspaceSelectedMaterials,
  selectWorkspaceStyleId,
} from "@/store/workspace/workspaceOptionSelectors";

/** A prompt with the style or the material that was chosen for it. */
type KeptPrompt = { prompt: string; styleId?: string; material?: Material };

const noPrompt: KeptPrompt = { prompt: "" };

/** What was typed waits for its project. What was sent is under "Recently Used". */
export function useKeptPrompt() {
  const dispatch = useAppDispatch();
  const projectId = useAppSelector(selectWorkspaceCollectionId);
  const { draft, setDraft } = useDraft(`prompt for ${projectId}`, noPrompt);
  const prompt = useAppSelector(selectWorkspaceTellOlvoInputText);
  const outputs = useAppSelector(selectWorkspaceProjectOutputs);
  const sent = useAppSelector(({ workspace }) => workspace.sent);
  const styleId = useAppSelector(selectWorkspaceStyleId);
  const [material] = useAppSelector(selectWorkspaceSelectedMaterials) ?? [];

  const putBack = useEffectEvent(() => {
    // Typing the first letter also fills the draft and so runs this again. Without this check the
    // draft would be dispatched over the words being typed.
    if (prompt) return;
    if (draft.styleId) dispatch(setStyleId(draft.styleId));
    if (draft.material) dispatch(setSelectedMaterials([draft.material]));
    dispatch(setTellOlvoInputText(draft.prompt));
  });
  const hasDraft = draft.prompt !== "";
  useEffect(() => {
    if (hasDraft) putBack();
  }, [hasDraft]);

  const keep = useEffectEvent(() => {
    // The empty string is listed so that an emptied field counts as already said, and clears the
    // draft.
    const said = ["", sent?.prompt, ...outputs.map(({ user_guidance }) => user_guidance)];
    const isNew = !said.some((words = "") => readsAlike(words, prompt));
    setDraft(isNew ? { prompt, styleId, material } : noPrompt);
  });
  // The first run is skipped: the prompt may still be empty then, and keeping it would replace the
  // stored draft with noPrompt just as it is being put back.
  const isOpening = useRef(true);
  useEffect(() => {
    if (!isOpening.current) keep();
    isOpening.current = false;
  }, [prompt, sent, styleId, material?.material_id]);
}
