import { useEffect, useState } from "react";
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks";
import { selectWorkspaceCollectionId } from "@/store/workspace/projectSelectors";
import { selectWorkspaceTellOlvoInputText } from "@/store/workspace/screenSelectors";
import { giveBackWish, setTellOlvoInputText } from "@/store/workspace/workspaceActions";
import { noPrompt, usePromptDraft } from "./usePromptDraft";

/**
 * Call the result once the service has taken a render: its prompt goes, and comes back if that render ends or is given up
 * without a picture.
 */
export function useSentRender() {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const projectId = useAppSelector(selectWorkspaceCollectionId);
  const { setDraft } = usePromptDraft(projectId);
  const [watched, setWatched] = useState<string>();
  const isLost = useAppSelector(({ workspace }) => Boolean(watched && workspace.operation.setbacks[watched]));
  useEffect(() => {
    if (isLost && watched) dispatch(giveBackWish(watched));
  }, [dispatch, isLost, watched]);

  return (requestId: string, prompt: string) => {
    // Also for whoever has left. What was typed meanwhile is the next prompt.
    setDraft((kept) => (kept.prompt === prompt ? noPrompt : kept));
    if (selectWorkspaceCollectionId(getState()) !== projectId) return;
    if (selectWorkspaceTellOlvoInputText(getState()) === prompt) dispatch(setTellOlvoInputText(""));
    setWatched(requestId);
  };
}
